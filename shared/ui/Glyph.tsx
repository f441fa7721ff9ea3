import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, lazy, Suspense } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { GlyphSet } from '@/shared/domain/menus';
import { THEME } from './theme';

// Large, and missing on the first screens.
const MaterialIcons = lazy(() => import('@expo/vector-icons/MaterialCommunityIcons'));

export interface GlyphProps {
  /** A name of the glyph set, also one that comes from data. */
  name: string;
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
      {set === 'material' ? (
        <Suspense>
          <MaterialIcons name={name as ComponentProps<typeof MaterialIcons>['name']} size={size} color={color} />
        </Suspense>
      ) : (
        <Ionicons name={name as ComponentProps<typeof Ionicons>['name']} size={size} color={color} />
      )}
    </View>
  );
}
