/*
 * Draws the page on which a way to sign in is chosen: a picture with logo and name above, and a
 * white sheet with one button for each given way below. It keeps no sign-in state of its own. What
 * runs and what is locked comes in through properties, and a press goes back out through
 * `onSignIn` with the way as its argument.
 */
import { StatusBar } from 'expo-status-bar';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppleSignInPage } from '@/platform/signInProviders';
import { providerLabel } from '@/services/session/signIn';
import type { AppConfig } from '@/services/session/types';
import { strings } from '@/shared/i18n/catalogue';
import { AppFooter } from '@/shared/ui/screen/AppFooter';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { IMAGES } from '@/shared/ui/pictures/images';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { Picture } from '@/shared/ui/pictures/Picture';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import type { SignInWay } from './signInWays';
import { SocialButton } from './SocialButton';

/**
 * The titles are functions, so the text is looked up at each drawing and not once when the module
 * loads, when another language may be set. The `Record` type makes the compiler demand an entry
 * for every `SignInWay`.
 */
const BUTTONS: Record<SignInWay, { title: () => string; logo?: number }> = {
  guest: { title: () => strings('signInAsGuest') },
  apple: { title: () => providerLabel('Apple'), logo: IMAGES.APPLE_LOGO },
  google: { title: () => providerLabel('Google'), logo: IMAGES.GOOGLE_LOGO },
};

/**
 * `running` and `isLocked` are separate because a way can run without locking the page: its button
 * then shows progress while the buttons can still be pressed.
 */
interface NoAccountScreenProps {
  /**
   * The buttons appear in the order of this list, and a way must not occur twice, since it is also
   * the React key.
   */
  ways: readonly SignInWay[];
  running?: SignInWay;
  isLocked: boolean;
  /**
   * May be null, and is passed on to the footer as it is.
   */
  config: AppConfig | null;
  /** Without this function there is no back button. */
  onBack?: () => void;
  onSignIn: (way: SignInWay) => void;
}

export function NoAccountScreen({ ways, running, isLocked, config, onBack, onSignIn }: NoAccountScreenProps) {
  const { isTablet, ipadPadding } = useOrientation();
  usePageTitle(strings('signIn'));
  // The backdrop is positioned absolutely and comes before the two areas, so they are drawn over
  // it. The content is at least as high as the page, and the upper area takes the height left
  // over, which pushes the sheet to the bottom. When both don't fit, the page scrolls.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content} bounces={false}>
      <StatusBar style="light" />
      <Picture alt="" source={IMAGES.BG_HOME} contentPosition="top" style={styles.backdrop} />
      <SafeArea edges="safeTop" style={styles.top}>
        <View style={styles.bar}>
          {onBack && <IconButton icon="chevron-back" label={strings('GoBack')} size={THEME.FONT_H2} color={THEME.WHITE} disabled={isLocked} onPress={onBack} />}
        </View>
        <Picture alt="" source={IMAGES.WEXMORLOGO_WHITE} style={styles.logo} />
        <Text weight="bold" accessibilityRole="header" style={styles.title}>
          Orvanta
        </Text>
      </SafeArea>

      <SafeArea edges="safeBottom" style={[styles.sheet, isTablet && { paddingHorizontal: ipadPadding }]}>
        {ways.map((way) => (
          <SocialButton
            key={way}
            logo={BUTTONS[way].logo}
            title={BUTTONS[way].title()}
            progress={running === way}
            disable={isLocked}
            onPress={() => onSignIn(way)}
            {...(way === 'guest' && { style: styles.main, textStyle: styles.mainTitle })}
          />
        ))}
        <View style={styles.divider} />
        <AppFooter config={config} />
      </SafeArea>
      <AppleSignInPage />
    </ScrollView>
  );
}

/**
 * `bar` keeps its height of 52 even without a back button, so the logo begins at 52 + 12 = 64
 * below the top inset in both cases. On tablets `ipadPadding` replaces the 24 at the sides of
 * `sheet`.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: THEME.WHITE },
  content: { flexGrow: 1 },
  backdrop: { ...StyleSheet.absoluteFill },
  top: { flexGrow: 1, alignItems: 'center', minHeight: 300 },
  bar: { alignSelf: 'stretch', alignItems: 'flex-start', height: 52, paddingHorizontal: 4 },
  logo: { width: 84, height: 84, marginTop: 12 },
  title: { marginTop: 12, fontSize: THEME.FONT_H1, color: THEME.WHITE },
  sheet: { gap: 12, paddingTop: 24, paddingHorizontal: 24, paddingBottom: 8, borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: THEME.WHITE },
  main: { borderColor: THEME.PRIMARY, backgroundColor: THEME.PRIMARY },
  mainTitle: { color: THEME.WHITE },
  divider: { ...STYLES.itemSeparator, marginVertical: 8 },
});
