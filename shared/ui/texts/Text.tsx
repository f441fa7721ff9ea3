import { createContext, type ReactNode, useContext } from 'react';
import { Platform, type StyleProp, StyleSheet, Text as PlatformText, type TextProps as PlatformTextProps, type TextStyle } from 'react-native';
import type { LanguageCode } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type FontWeight, lineHeightOf, switchFont, weightOf } from '../fonts/fonts';
import { THEME } from '../theme/theme';
import { wholeWords } from '../fonts/wholeWords';

export interface TextProps extends PlatformTextProps {
  weight?: FontWeight;
  /** Marks the text as a heading for a part of the screen. With screen readers, people can move from heading to heading. */
  subheading?: boolean;
}

/** Adds the weight of the font. A browser uses it for letters that the font lacks, such as Chinese ones. */
const withWeight = (style: TextStyle): TextStyle => (Platform.OS === 'web' && style.fontFamily ? { fontWeight: weightOf(style.fontFamily), ...style } : style);

/** The style of texts in the current language, for animated texts and input fields. */
export function useTextStyle(style: StyleProp<TextStyle>, weight?: FontWeight): TextStyle {
  const { language } = useHookLanguage();
  const whole = { ...styles.text, ...switchFont(language, weight), ...StyleSheet.flatten(style) };
  return { lineHeight: lineHeightOf(whole.fontSize, whole.fontFamily), ...withWeight(whole) };
}

const withWholeWords = (content: ReactNode, language: LanguageCode): ReactNode => {
  if (typeof content === 'string') return wholeWords(content, language);
  return Array.isArray(content) ? (content as ReactNode[]).map((part) => (typeof part === 'string' ? wholeWords(part, language) : part)) : content;
};

const InsideText = createContext(false);

/**
 * A text with the font and line height for the current language. A font or line height in
 * `style` replaces them.
 */
export function Text({ weight, subheading, style, children, ...rest }: TextProps) {
  const { language } = useHookLanguage();
  const whole = useTextStyle(style, weight);
  // A text inside another text has the same style.
  const isInside = useContext(InsideText);
  const content = withWholeWords(children, language);
  const own = isInside ? [weight && withWeight(switchFont(language, weight)), style] : whole;
  return (
    <PlatformText {...(subheading && { accessibilityRole: 'header', 'aria-level': 2 })} {...rest} style={own}>
      {typeof children === 'string' ? content : <InsideText value>{content}</InsideText>}
    </PlatformText>
  );
}

const styles = StyleSheet.create({ text: { fontSize: THEME.FONT, color: THEME.TEXT } });
