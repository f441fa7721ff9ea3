import { BlurView, type BlurViewProps } from 'expo-blur';
import { Platform, View } from 'react-native';
import { THEME } from '../theme/theme';

interface BlurAndViewProps extends BlurViewProps {
  /** Android draws a plain translucent layer; this colour, or one that suits the tint. */
  androidBackground?: string;
  /** Chooses that colour where there is no `tint`. */
  blurType?: string;
}

const LIGHT: readonly (string | undefined)[] = ['light', 'xlight', 'chromeMaterialLight', 'ultraThinMaterialLight'];

/** A frosted backdrop behind bars, headers and overlays. */
export function BlurAndView({ androidBackground, tint, blurType, style, ...rest }: BlurAndViewProps) {
  if (Platform.OS !== 'android') return <BlurView {...rest} tint={tint} style={style} />;
  const ground = LIGHT.includes(tint ?? blurType) ? 'rgba(255,255,255,.25)' : THEME.PLACE_HOLDER;
  return <View {...rest} style={[style, { backgroundColor: androidBackground ?? ground }]} />;
}
