import { Pressable, type TextStyle, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import type { MovingProperty } from './moving.types';

/** Views whose styles change gradually, as `moving` describes. The interface thread draws this, so it stays smooth while the app is busy. */
export const MovingView = Animated.View;
export const MovingText = Animated.Text;
export const MovingPressable = Animated.createAnimatedComponent(Pressable);

/** Part of a style: changes of these properties take so many milliseconds. */
export const moving = (duration: number, ...properties: MovingProperty[]): ViewStyle & TextStyle =>
  ({ transitionProperty: properties, transitionDuration: duration }) as ViewStyle & TextStyle;

/** Part of a style sheet: the view grows from `scale` to its full size and shrinks again, without end. Each direction takes half a second. */
export const pulsing = (scale: number): ViewStyle =>
  ({
    animationName: { from: { transform: [{ scale }] }, to: { transform: [{ scale: 1 }] } },
    animationDuration: 500,
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  }) as ViewStyle;
