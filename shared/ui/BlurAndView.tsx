import { BlurView, type BlurViewProps } from 'expo-blur';
import { Platform, View } from 'react-native';
import { THEME } from './theme';

interface BlurAndViewProps extends BlurViewProps {
  /** Android draws a plain translucent layer; this colour, or one that suits the tint. */
  androidBackground?: string;
}

/** A frosted backdrop behind bars, headers and overlays. */
export function BlurAndView({ androidBackground, tint, style, ...rest }: BlurAndViewProps) {
  if (Platform.OS !== 'android') return <BlurView {...rest} tint={tint} style={style} />;
  const isLight = /^x?light$|MaterialLight$/i.test(tint ?? '');
  return <View {...rest} style={[style, { backgroundColor: androidBackground ?? (isLight ? 'rgba(255,255,255,.25)' : THEME.PLACE_HOLDER) }]} />;
}
