import { Pressable, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MovingProperty } from './moving.types';

// The browser itself can change styles gradually. So the first screen doesn't need the animation
// library, which is larger than everything else there. Only screens with other animations load it.
export const MovingView = View;
export const MovingText = Text;
export const MovingPressable = Pressable;

const CSS_NAMES: Partial<Record<MovingProperty, string>> = { flexGrow: 'flex-grow' };

/** Part of a style: changes of these properties take so many milliseconds. */
export const moving = (duration: number, ...properties: MovingProperty[]): ViewStyle & TextStyle =>
  ({
    transitionProperty: properties.map((name) => CSS_NAMES[name] ?? name).join(', '),
    transitionDuration: `${duration}ms`,
  }) as ViewStyle & TextStyle;

/** Part of a style sheet: the view grows from `scale` to its full size and shrinks again, without end. Each direction takes half a second. */
export const pulsing = (scale: number): ViewStyle =>
  ({
    // In key frames, `transform` must be written as a text for browsers.
    animationKeyframes: { from: { transform: `scale(${scale})` }, to: { transform: 'scale(1)' } },
    animationDuration: '500ms',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  }) as ViewStyle;
