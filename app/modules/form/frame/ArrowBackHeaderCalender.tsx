import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { LANGUAGES } from '@/shared/i18n/languages';
import { switchFlag } from '@/shared/ui/Flag';
import { Header } from '@/shared/ui/Header';
import { PressableScale } from '@/shared/ui/PressableScale';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';

interface ArrowBackHeaderCalenderProps {
  title: string;
  onGoBack: () => void;
  /** The page is shown as a sheet, which is closed and not left. */
  isModal?: boolean;
  /** Shows the flag of the language, which opens the choice of another. */
  onLanguage?: () => void;
  /** The action at the right. */
  onRight?: () => void;
  rightText?: string;
  /** The page is busy: a spinner stands in place of the action. */
  process?: boolean;
}

/** The header of forms and of the pickers that they open. */
export function ArrowBackHeaderCalender({ title, onGoBack, isModal, onLanguage, onRight, rightText, process }: ArrowBackHeaderCalenderProps) {
  const { language } = useHookLanguage();
  return (
    <Header title={title} goBack={onGoBack} backIcon={isModal ? 'close' : undefined} weight="bold">
      {onLanguage && (
        <PressableScale onPress={onLanguage} accessibilityLabel={LANGUAGES.find(({ code }) => code === language)?.name} style={styles.action}>
          {switchFlag(language)}
        </PressableScale>
      )}
      {onRight && (
        <PressableScale onPress={onRight} disabled={process} aria-busy={Boolean(process)} style={styles.action}>
          <Text weight="semi" style={[styles.text, process && styles.covered]}>
            {rightText}
          </Text>
          {process && (
            <View style={[StyleSheet.absoluteFill, STYLES.center]}>
              <ActivityIndicator color={THEME.LINK} />
            </View>
          )}
        </PressableScale>
      )}
    </Header>
  );
}

const styles = StyleSheet.create({
  action: { minHeight: 44, minWidth: 44, paddingHorizontal: 12, ...STYLES.center },
  text: { fontSize: THEME.FONT_H6, color: THEME.LINK },
  // Keeps the width, so that nothing jumps.
  covered: { opacity: 0 },
});
