import type { ComponentType } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import type { GlyphName, GlyphSet } from '@/shared/domain/menus';
import { Glyph } from '../pictures/Glyph';
import { getLook } from '../theme/looks';
import { STYLES } from '../theme/styles';
import { Text } from './Text';
import { THEME } from '../theme/theme';

interface InfoRowProps {
  value?: string | null;
  icon?: GlyphName;
  set?: GlyphSet;
  /** Draws `icon`, for a sign that isn't in the app's sets. */
  Icon?: ComponentType<{ name: string; size: number; color: string }>;
  /** Added to the style of the text, for instance a font with letters of equal width for codes. */
  font?: StyleProp<TextStyle>;
}

/** A sign with a short value. Draws nothing when there is no value. */
export function InfoRow({ value, icon, set, Icon, font }: InfoRowProps) {
  if (!value) return null;
  // Browsers can't fit the letters into the line: they would cut the value off.
  const oneLine = Platform.OS !== 'web' && getLook().hasShrinkingValues && { numberOfLines: 1, adjustsFontSizeToFit: true };
  const look = { size: THEME.FONT_H4, color: THEME.SUB_TEXT };
  return (
    <View style={styles.row}>
      {icon && (Icon ? <Icon name={icon} {...look} /> : <Glyph name={icon} set={set} {...look} />)}
      <Text {...oneLine} style={[styles.value, font]}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...STYLES.rows, maxWidth: '100%', paddingVertical: 2 },
  value: { flexShrink: 1, fontSize: THEME.FONT_H7, paddingHorizontal: 6 },
});
