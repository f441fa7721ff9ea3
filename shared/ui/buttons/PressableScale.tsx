import { type PropsWithChildren, type Ref, useState } from 'react';
import type { GestureResponderEvent, PressableProps, StyleProp, View, ViewStyle } from 'react-native';
import { impactLight } from '@/platform/haptics';
import { moving, MovingPressable } from '../motion/moving';
import { useReducedMotion } from '../motion/useReducedMotion';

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

/** The change of size is hardly seen on a small sign, and missing where movements are off: so the opacity changes as well. */
const PRESSED = { opacity: 0.75 };

/** What is pressed gives way a little under the finger, and pales. */
export function PressableScale({ duration = 150, scale, haptic, disableScale, disabled, onPress, onPressIn, onPressOut, style, ...rest }: PressableScaleProps) {
  const [pressed, setPressed] = useState(false);
  const still = useReducedMotion() || disableScale || disabled;

  const press = (event: GestureResponderEvent) => {
    if (haptic) impactLight();
    onPress?.(event);
  };

  return (
    <MovingPressable
      accessibilityRole="button"
      {...rest}
      disabled={disabled}
      onPress={press}
      onPressIn={(event) => {
        setPressed(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setPressed(false);
        onPressOut?.(event);
      }}
      style={[style, pressed && !disabled && PRESSED, !still && [moving(duration, 'transform'), { transform: [{ scale: pressed ? scale || 0.98 : 1 }] }]]}
    />
  );
}
