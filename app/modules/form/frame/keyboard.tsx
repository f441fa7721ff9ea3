import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useKeyboardHeight } from '@/platform/keyboard';

export { KeyboardProvider, KeyboardScrollView } from '@/platform/keyboard';

/** Lifts what stands above it over the keyboard. */
export function KeyboardSpace() {
  const height = useKeyboardHeight();
  const { bottom } = useSafeAreaInsets();
  const style = useAnimatedStyle(() => ({ height: Math.max(0, height.get() - bottom) }));
  return <Animated.View style={style} />;
}
