/*
 * Props of both `Lottie` components, which take their proportions from `w / h`.
 */
import type { StyleProp, ViewStyle } from 'react-native';

export interface LottieProps {
  /** An animation from `LOTTIES`. */
  source: { w: number; h: number };
  style?: StyleProp<ViewStyle>;
  loop?: boolean;
  speed?: number;
}
