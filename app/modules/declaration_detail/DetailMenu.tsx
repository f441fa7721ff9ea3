/*
 * Draws one pressable tile with an icon and a label, in two forms: a narrow tile that shares a row
 * with others, or a wide one with both side by side. The optional styles are laid over the basic
 * tile, so their order in the list decides which one wins.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ColorValue } from 'react-native';
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface DetailMenuProps {
  title: string;
  /** A name of the "material" glyphs. */
  icon: GlyphName;
  /**
   * Colours the icon and the label alike. The background isn't affected.
   */
  color?: string;
  /** Shows the icon and the label side by side, over the whole width. */
  row?: boolean;
  /** Fills the tile with a gradient. */
  bg_color_line?: readonly [ColorValue, ColorValue];
  /**
   * Stops presses, dims the whole tile to 0.4 and is announced to screen readers. `aria-disabled`
   * gets a real boolean, so leaving this out counts as false.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** A button for a declaration, as a tile in a row of such tiles. */
export function DetailMenu({ title, icon, color = THEME.BLUE_LABEL, row, bg_color_line, disabled, onPress }: DetailMenuProps) {
  const { isTablet, isFoldable } = useOrientation();
  // The wide form, tablets and foldables get the H6 size. Only a narrow tile on an ordinary phone
  // uses the paragraph size.
  const fontSize = row || isTablet || isFoldable ? THEME.FONT_H6 : THEME.FONT_P;
  // The gradient comes before the face, so it is painted behind the icon and the label. `filled`
  // has to follow `tile`: it puts white in place of the blue, which would otherwise shine through
  // a translucent gradient.
  return (
    <PressableScale
      disabled={disabled}
      aria-disabled={Boolean(disabled)}
      onPress={onPress}
      style={[styles.tile, row && styles.wide, bg_color_line && styles.filled, disabled && styles.disabled]}
    >
      {bg_color_line && (
        <LinearGradient colors={bg_color_line} start={THEME.START_LINE_GRADIENT_V} end={THEME.END_LINE_GRADIENT_V} style={StyleSheet.absoluteFill} />
      )}
      <View style={[styles.face, row && styles.inOneLine]}>
        <Glyph name={icon} set="material" size={24} color={color} />
        <Text weight="semi" numberOfLines={2} ellipsizeMode="middle" style={[styles.label, { fontSize, color }]}>
          {title}
        </Text>
      </View>
    </PressableScale>
  );
}

/**
 * `flex: 1` shares the row equally, so three tiles take about a third each, while `maxWidth` keeps
 * a single tile from growing beyond half. `wide` lifts that limit. `overflow: 'hidden'` cuts the
 * gradient to the rounded corners.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, maxWidth: '50%', minHeight: 70, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden', backgroundColor: THEME.RGBA_BLUE },
  wide: { maxWidth: '100%' },
  filled: { backgroundColor: THEME.WHITE },
  disabled: { opacity: 0.4 },
  face: { ...STYLES.center, flex: 1, gap: 4, padding: 8 },
  inOneLine: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  label: { flexShrink: 1, textAlign: 'center' },
});
