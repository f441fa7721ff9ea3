import type { StyleProp, ViewStyle } from 'react-native';

/** Use it once `requestCamera` has given 'ready'. */
export interface QrCameraProps {
  /** Off while another screen covers this one or the app is in the background. */
  isActive: boolean;
  hasLight?: boolean;
  /** Called again and again while a code is in view, dark on light or light on dark. */
  onCode: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}
