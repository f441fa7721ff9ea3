import { BlurView, type BlurViewProps } from 'expo-blur';
import { Platform, View } from 'react-native';
import { THEME } from '../theme/theme';

interface BlurAndViewProps extends BlurViewProps {
  /** The colour on Android, which draws a plain translucent layer instead. Without it, the colour follows from `tint` or `blurType`. */
  androidBackground?: string;
  /** Chooses the colour on Android when there is no `tint`. */
  blurType?: string;
}

const LIGHT: readonly (string | undefined)[] = ['light', 'xlight', 'chromeMaterialLight', 'ultraThinMaterialLight'];

/** A blurred background behind bars, headers and overlays. */
export function BlurAndView({ androidBackground, tint, blurType, style, ...rest }: BlurAndViewProps) {
  if (Platform.OS !== 'android') return <BlurView {...rest} tint={tint} style={style} />;
  const ground = LIGHT.includes(tint ?? blurType) ? 'rgba(255,255,255,.25)' : THEME.PLACE_HOLDER;
  return <View {...rest} style={[style, { backgroundColor: androidBackground ?? ground }]} />;
}
