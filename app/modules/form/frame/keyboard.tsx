import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useKeyboardHeight } from '@/platform/keyboard';

export { KeyboardProvider, KeyboardScrollView } from '@/platform/keyboard';

/** An empty space as high as the keyboard, which lifts the parts above it. `isFixed` says that the page around it doesn't scroll. */
export function KeyboardSpace(_place: { isFixed?: boolean }) {
  const height = useKeyboardHeight();
  const { bottom } = useSafeAreaInsets();
  const style = useAnimatedStyle(() => ({ height: Math.max(0, height.get() - bottom) }));
  return <Animated.View style={style} />;
}
