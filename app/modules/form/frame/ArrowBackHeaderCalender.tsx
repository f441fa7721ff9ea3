import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { LANGUAGES } from '@/shared/i18n/languages';
import { switchFlag } from '@/shared/ui/pictures/Flag';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { Header } from '@/shared/ui/headers/Header';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface ArrowBackHeaderCalenderProps {
  title?: string;
  subTitle?: string;
  pageName?: string;
  isCentred?: boolean;
  onGoBack?: () => void;
  /** The icon of the back button. */
  arrowIcon?: GlyphName;
  arrowIconColor?: string;
  /** Whether the page is shown as a card, which has a button to close it instead of a back button. */
  isModal?: boolean;
  /** The colour of the header. Icons and texts on it are white. */
  backgroundColor?: string;
  /** Shows the flag of the present language. A press on it offers other languages. */
  onLanguage?: () => void;
  /** The action of the button on the right. */
  onRight?: () => void;
  rightText?: string;
  /** An icon in place of the text. Then only screen readers use the text. */
  rightIcon?: GlyphName;
  rightColor?: string;
  /** Whether the page is busy. Then a spinner replaces the action. */
  process?: boolean;
  /** Whether the action isn't possible now. */
  error?: boolean;
  /** Shows `popUpChildren` where the action would be. Only for headers without an action. */
  popup?: boolean;
  popUpChildren?: ReactNode;
  /** Replaces everything except the back button. */
  children?: ReactNode;
}

/** The header of forms and of the pickers that they open. */
export function ArrowBackHeaderCalender(props: ArrowBackHeaderCalenderProps) {
  const {
    title,
    subTitle,
    pageName,
    isCentred,
    onGoBack,
    arrowIcon,
    arrowIconColor,
    isModal,
    backgroundColor,
    onLanguage,
    onRight,
    popup,
    popUpChildren,
    children,
  } = props;
  const { language } = useHookLanguage();
  return (
    <Header
      title={children ? null : title}
      subTitle={subTitle}
      pageName={pageName}
      isCentred={isCentred}
      goBack={onGoBack && (() => onGoBack())}
      backIcon={arrowIcon ?? (isModal ? 'close' : undefined)}
      backIconColor={arrowIconColor}
      backgroundColor={backgroundColor}
      isModal={isModal}
      weight="bold"
    >
      {children ?? (
        <>
          {onLanguage && (
            <PressableScale onPress={() => onLanguage()} accessibilityLabel={LANGUAGES.find(({ code }) => code === language)?.name} style={styles.action}>
              {switchFlag(language)}
            </PressableScale>
          )}
          {onRight ? <RightAction {...props} /> : popup && popUpChildren}
        </>
      )}
    </Header>
  );
}

function RightAction({ onRight, rightText, rightIcon, rightColor = THEME.LINK, backgroundColor, process, error }: ArrowBackHeaderCalenderProps) {
  const color = error ? THEME.SUB_TEXT : backgroundColor ? THEME.WHITE : rightColor;
  return (
    <PressableScale onPress={() => onRight?.()} disabled={process || error} accessibilityLabel={rightText} aria-busy={Boolean(process)} style={styles.action}>
      <View style={process && styles.covered}>
        {rightIcon ? (
          <Glyph name={rightIcon} size={THEME.FONT_H2} color={color} />
        ) : (
          <Text weight="semi" style={[styles.text, { color }]}>
            {rightText}
          </Text>
        )}
      </View>
      {process && (
        <View style={[StyleSheet.absoluteFill, STYLES.center]}>
          <Spinner color={color} />
        </View>
      )}
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  action: { minHeight: 44, minWidth: 44, paddingHorizontal: 12, ...STYLES.center },
  text: { fontSize: THEME.FONT_H6 },
  // The hidden text keeps its width, so that nothing jumps.
  covered: { opacity: 0 },
});
