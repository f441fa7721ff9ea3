import { createContext, useContext } from 'react';
import { StyleSheet, Text as PlatformText, type TextProps as PlatformTextProps } from 'react-native';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type FontWeight, isKhmerFace, KHMER_LINE_HEIGHT, switchFont } from './fonts';
import { THEME } from './theme';

export interface TextProps extends PlatformTextProps {
  weight?: FontWeight;
}

const InsideText = createContext(false);

/**
 * Text in the font of the language, with room for the marks of Khmer. Takes the
 * platform's properties; a font or line height in `style` wins.
 */
export function Text({ weight, style, children, ...rest }: TextProps) {
  const { language } = useHookLanguage();
  const isInside = useContext(InsideText);
  const own = StyleSheet.flatten(style) ?? {};
  // A text inside a text goes on in its style.
  const base = isInside ? weight && switchFont(language, weight) : { ...styles.text, ...switchFont(language, weight) };
  const merged = { ...base, ...own };
  if (!merged.lineHeight && merged.fontSize && isKhmerFace(merged.fontFamily)) {
    merged.lineHeight = Math.round(merged.fontSize * KHMER_LINE_HEIGHT);
  }
  return (
    <PlatformText {...rest} style={merged}>
      {typeof children === 'string' ? children : <InsideText value>{children}</InsideText>}
    </PlatformText>
  );
}

const styles = StyleSheet.create({ text: { fontSize: THEME.FONT, color: THEME.TEXT } });
