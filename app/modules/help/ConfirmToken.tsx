import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { settings } from '@/platform/settings';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { IMAGES } from '@/shared/ui/pictures/images';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';

/** These texts are English for everybody, like the page to which they lead. */
const OFFERS = [
  ['A verified badge', 'Your audience can trust that you are a real person whose identity was verified.'],
  ['Increased account protection', 'Your identity is monitored, so that nobody can pass for you.'],
  ['Enhanced support', 'A help agent answers by e-mail or chat, in some languages only.'],
  ['Upgraded profile features', 'A header picture shows off what you offer.'],
] as const;

/** The route "CONFIRM_TOKEN_HOTLINE": what the support offers, and a button to its web page. */
export function ConfirmToken() {
  const navigation = useNavigation<Navigation>();
  const user = useAuthStore((state) => state.user);
  // Shared by the scrolling part and the foot, so that the button lines up with the texts. If
  // usePagePadding gives 24, both get 40 on each side.
  const paddingHorizontal = 16 + usePagePadding();
  const onContinue = () => {
    // Read at the moment of the press, so the settings in force then decide the address and title.
    const { address, title } = settings.supportPage;
    // This page must close before the next one opens. In the opposite order, goBack would act on
    // the web page that had just come to the front, and this page would remain.
    navigation.goBack();
    openRoute(navigation, 'WEB_VIEW', { link: address, closeIcon: 'chevron-back', hideRoute: true, onlyTitleDisplay: true, onlyTitle: title });
  };
  // The gradient runs from the bottom right corner (1, 1) to the top left (0, 0), so the first and
  // lightest colour lies at the bottom right. `||` and the truth test on the photo treat an empty
  // string like a missing value: both lead to the standard picture and to 'Guest'. Each offer's
  // title is also its React key, so two offers can't share one.
  return (
    <LinearGradient colors={['#2B3A42', '#26343B', '#212D34', '#1C272D', '#172026', '#12191E']} start={{ x: 1, y: 1 }} end={{ x: 0, y: 0 }} style={STYLES.flx1}>
      <SafeArea edges={Platform.OS === 'ios' ? [] : 'safeTop'} style={styles.bar}>
        <IconButton icon="close" label={strings('cancel')} color={THEME.WHITE} onPress={navigation.goBack} />
      </SafeArea>
      <ScrollView contentContainerStyle={[styles.content, { paddingHorizontal }]}>
        <Text weight="bold" accessibilityRole="header" style={styles.title}>
          Support and Help Center
        </Text>
        <TransformImageView source={user?.socialPhotoUrl ? { uri: user.socialPhotoUrl } : IMAGES.AVATAR_ACCOUNT} size="200" style={styles.photo} />
        <Text weight="bold" style={styles.name}>
          {user?.fullName || 'Guest'}
        </Text>
        {OFFERS.map(([title, description]) => (
          <View key={title} style={styles.offer}>
            <Glyph name="notifications-outline" size={24} color={THEME.WHITE} />
            <View style={STYLES.flx1}>
              <Text weight="semi" style={styles.offerTitle}>
                {title}
              </Text>
              <Text style={styles.text}>{description}</Text>
            </View>
          </View>
        ))}
      </ScrollView>
      <SafeArea edges="safeBottom" style={{ paddingHorizontal }}>
        <Button label={strings('next')} onPress={onContinue} style={styles.next} />
      </SafeArea>
    </LinearGradient>
  );
}

/**
 * The radius 43 is half of 85, rounded up, which turns the square photo into a circle. Change it
 * together with the width and height.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderBottomWidth: 0.5, borderBottomColor: 'rgba(255,255,255,.3)' },
  content: { gap: 16, paddingVertical: 24 },
  title: { fontSize: THEME.FONT_H2, textAlign: 'center', color: THEME.WHITE },
  photo: { alignSelf: 'center', width: 85, height: 85, borderRadius: 43 },
  name: { fontSize: THEME.FONT_H5, textAlign: 'center', color: THEME.WHITE },
  offer: { flexDirection: 'row', gap: 16, paddingVertical: 4 },
  offerTitle: { fontSize: THEME.FONT_H6, color: THEME.WHITE },
  text: { fontSize: THEME.FONT, color: THEME.WHITE },
  next: { marginVertical: 12 },
});
