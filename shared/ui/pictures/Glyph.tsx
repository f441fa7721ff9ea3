import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { GlyphName, GlyphSet } from '@/shared/domain/menus';
import { Sign } from './Sign';
import { THEME } from '../theme/theme';

interface GlyphProps {
  name: GlyphName;
  set?: GlyphSet;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** A small sign beside a text or in a button. Screen readers skip the sign, because the text or the button says the same. */
export function Glyph({ name, set = 'ionicons', size = THEME.FONT_H4, color = THEME.TEXT, style }: GlyphProps) {
  return (
    // Keeps room for the sign while the icon font is loading.
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={[{ width: size, height: size }, style]}>
      <Sign name={name} set={set} size={size} color={color} />
    </View>
  );
}
