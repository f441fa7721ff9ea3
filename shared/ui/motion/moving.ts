import { Pressable, type TextStyle, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import type { MovingProperty } from './moving.types';

/** Views whose styles change gradually where `moving` says so; the interface thread draws the steps. */
export const MovingView = Animated.View;
export const MovingText = Animated.Text;
export const MovingPressable = Animated.createAnimatedComponent(Pressable);

/** Part of a style: from now on these properties take so many milliseconds to reach a new value. */
export const moving = (duration: number, ...properties: MovingProperty[]): ViewStyle & TextStyle =>
  ({ transitionProperty: properties, transitionDuration: duration }) as ViewStyle & TextStyle;

/** Part of a style sheet: grows from this part of its size to all of it and back, half a second each way, without end. */
export const pulsing = (scale: number): ViewStyle =>
  ({
    animationName: { from: { transform: [{ scale }] }, to: { transform: [{ scale: 1 }] } },
    animationDuration: 500,
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  }) as ViewStyle;
