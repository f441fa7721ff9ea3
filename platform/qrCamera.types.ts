import type { StyleProp, ViewStyle } from 'react-native';

/** Draw the camera only after `requestCamera` has given 'ready'. */
export interface QrCameraProps {
  /** False while another screen covers the camera's screen, or the app is in the background. */
  isActive: boolean;
  hasLight?: boolean;
  /** Called again and again while a code is in view, dark on light or light on dark. */
  onCode: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}
