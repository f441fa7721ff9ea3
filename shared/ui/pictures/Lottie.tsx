import LottieView, { type AnimationObject } from 'lottie-react-native';
import { View } from 'react-native';
import type { LottieProps } from './Lottie.types';
import { useReducedMotion } from '../motion/useReducedMotion';

/** Plays a vector animation, or shows a still picture when the person has chosen less movement. */
export function Lottie({ source, style, loop = true, speed = 1 }: LottieProps) {
  const still = useReducedMotion();
  return (
    <View style={[{ aspectRatio: source.w / source.h }, style]} accessible={false} importantForAccessibility="no-hide-descendants">
      <LottieView source={source as AnimationObject} style={{ flex: 1 }} loop={loop} speed={speed} autoPlay={!still} progress={still ? 0 : undefined} />
    </View>
  );
}
