/*
 * Wraps Pressable so that one shared value, 0 at rest and 1 while pressed, drives its scale.
 * Touches start the timing on that value and then call the caller's own handlers.
 */
import type { PropsWithChildren, Ref } from 'react';
import { type GestureResponderEvent, Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useReducedMotion, useSharedValue, withTiming } from 'react-native-reanimated';
import { impactLight } from '@/platform/haptics';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export interface PressableScaleProps extends PropsWithChildren<Omit<PressableProps, 'children' | 'style'>> {
  ref?: Ref<View>;
  /** Milliseconds towards the pressed size and back. */
  duration?: number;
  /** Size while pressed. */
  scale?: number;
  /** A light tap that the finger feels. */
  haptic?: boolean;
  disableScale?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What is pressed gives way a little under the finger. */
export function PressableScale({
  duration = 150,
  scale,
  haptic,
  disableScale,
  disabled,
  onPress,
  onPressIn,
  onPressOut,
  style,
  ...rest
}: PressableScaleProps) {
  const progress = useSharedValue(0);
  // Any one of these leaves out the transform; the press itself and the haptic tap don't depend on
  // it.
  const still = useReducedMotion() || disableScale || disabled;
  // Because of `||`, a scale of 0 also becomes 0.98.
  const pressedSize = scale || 0.98;
  // Halfway through a press to 0.98 the scale is 0.99. This style comes last, so its transform
  // replaces one given in `style`.
  const size = useAnimatedStyle(() => (still ? {} : { transform: [{ scale: interpolate(progress.value, [0, 1], [1, pressedSize], 'clamp') }] }));

  // The tap comes before the handler, so slow work in `onPress` doesn't hold it back.
  const press = (event: GestureResponderEvent) => {
    if (haptic) impactLight();
    onPress?.(event);
  };

  return (
    <AnimatedPressable
      accessibilityRole="button"
      {...rest}
      disabled={disabled}
      onPress={press}
      onPressIn={(event) => {
        progress.value = withTiming(1, { duration });
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        progress.value = withTiming(0, { duration });
        onPressOut?.(event);
      }}
      style={[style, size]}
    />
  );
}
