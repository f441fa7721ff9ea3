import { Pressable, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MovingProperty } from './moving.types';

// The browser moves styles by itself: the animation library, larger than all the
// rest of a first screen, is left to the screens that need more than that.
export const MovingView = View;
export const MovingText = Text;
export const MovingPressable = Pressable;

const CSS_NAMES: Partial<Record<MovingProperty, string>> = { flexGrow: 'flex-grow' };

/** Part of a style: from now on these properties take so many milliseconds to reach a new value. */
export const moving = (duration: number, ...properties: MovingProperty[]): ViewStyle & TextStyle =>
  ({
    transitionProperty: properties.map((name) => CSS_NAMES[name] ?? name).join(', '),
    transitionDuration: `${duration}ms`,
  }) as ViewStyle & TextStyle;

/** Part of a style sheet: grows from this part of its size to all of it and back, half a second each way, without end. */
export const pulsing = (scale: number): ViewStyle =>
  ({
    // In key frames the browser's styles take `transform` as a text only.
    animationKeyframes: { from: { transform: `scale(${scale})` }, to: { transform: 'scale(1)' } },
    animationDuration: '500ms',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  }) as ViewStyle;
