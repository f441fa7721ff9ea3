import { Ionicons } from '@expo/vector-icons';
import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { Navigation } from '@/shared/routes';
import { switchFont } from '@/shared/ui/fonts';
import { PressableScale } from '@/shared/ui/PressableScale';
import { SafeArea } from '@/shared/ui/SafeArea';
import { THEME } from '@/shared/ui/theme';

/** "DETAIL_PROFILE_INFO" reads "Detail profile info". */
const titleOf = (route: string) => {
  const words = route.replaceAll('_', ' ').toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
};

/** Stands where a screen is still to come: its title and a way back. */
export function PlainScreen() {
  const { name } = useRoute();
  const navigation = useNavigation<Navigation>();
  const { language } = useHookLanguage();
  return (
    <SafeArea edges="safe" style={styles.page}>
      {navigation.canGoBack() && (
        <PressableScale style={styles.back} accessibilityRole="button" accessibilityLabel={strings('back')} onPress={navigation.goBack}>
          <Ionicons name="chevron-back" size={THEME.FONT_H2} color={THEME.TEXT} />
        </PressableScale>
      )}
      <Text accessibilityRole="header" style={[styles.title, switchFont(language, 'bold')]}>
        {titleOf(name)}
      </Text>
    </SafeArea>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: THEME.WHITE, padding: THEME.BODY_HORIZONTAL },
  back: { width: 44, height: 44, justifyContent: 'center' },
  title: { fontSize: THEME.FONT_H2, color: THEME.TEXT },
});
