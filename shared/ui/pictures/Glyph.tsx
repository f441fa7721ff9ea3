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

/** A small sign beside a text or in a button, which name it: it says nothing by itself. */
export function Glyph({ name, set = 'ionicons', size = THEME.FONT_H4, color = THEME.TEXT, style }: GlyphProps) {
  return (
    // Keeps the place while the icon font is loading.
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={[{ width: size, height: size }, style]}>
      <Sign name={name} set={set} size={size} color={color} />
    </View>
  );
}
