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
  /** The sign of the way back. */
  arrowIcon?: GlyphName;
  arrowIconColor?: string;
  /** The page is shown as a card, which is closed and not left. */
  isModal?: boolean;
  /** White signs and texts on this colour. */
  backgroundColor?: string;
  /** Shows the flag of the language, which opens the choice of another. */
  onLanguage?: () => void;
  /** The action at the right. */
  onRight?: () => void;
  rightText?: string;
  /** Stands in place of the text, which then only names it. */
  rightIcon?: GlyphName;
  rightColor?: string;
  /** The page is busy: a spinner stands in place of the action. */
  process?: boolean;
  /** The action can't be taken now. */
  error?: boolean;
  /** Without an action: shows `popUpChildren` in its place. */
  popup?: boolean;
  popUpChildren?: ReactNode;
  /** Takes the place of all but the way back. */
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
  // Keeps the width, so that nothing jumps.
  covered: { opacity: 0 },
});
