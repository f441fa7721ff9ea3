import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { Glyph } from '../pictures/Glyph';
import { STYLES } from '../theme/styles';
import { Text } from './Text';
import { THEME } from '../theme/theme';

/** The kinds of notices, with the colours of the background, the text and the sign. */
const colorType = {
  DESCRIPTION: { bg: 'rgba(0,0,0,.1)', main: THEME.TEXT, icon: THEME.TEXT },
  NOTE: { bg: THEME.RGBA_BLUE, main: THEME.LINK, icon: THEME.LINK },
  INFO: { bg: '#e8f0fe', main: '#303f9f', icon: THEME.LINK },
  WARNING: { bg: '#fce8e6', main: '#a50e0e', icon: THEME.LINK },
  NON: { bg: '#f1f3f4', main: '#37474f', icon: THEME.LINK },
  NORMAL: { bg: THEME.WHITE, main: THEME.TEXT, icon: THEME.LINK },
} as const;

interface InfoComponentProps {
  type?: keyof typeof colorType;
  text: string;
  /** The name of a sign on the left. */
  leftIcon?: GlyphName;
}

/** A short notice on a coloured background. */
export function InfoComponent({ type = 'NON', text, leftIcon }: InfoComponentProps) {
  const { bg, main, icon } = colorType[type];
  return (
    <View style={[styles.box, { backgroundColor: bg }]}>
      {leftIcon && <Glyph name={leftIcon} size={24} color={icon} />}
      <Text style={[styles.text, { color: main }]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...STYLES.rows, gap: 8, padding: 12, borderRadius: THEME.CARD_RADIUS },
  text: { flex: 1, fontSize: THEME.FONT_P },
});
