import { type PropsWithChildren, type Ref, useState } from 'react';
import type { GestureResponderEvent, PressableProps, StyleProp, View, ViewStyle } from 'react-native';
import { impactLight } from '@/platform/haptics';
import { moving, MovingPressable } from '../motion/moving';
import { useReducedMotion } from '../motion/useReducedMotion';

export interface PressableScaleProps extends PropsWithChildren<Omit<PressableProps, 'children' | 'style'>> {
  ref?: Ref<View>;
  /** In milliseconds: the time to change to the pressed size, and the time to change back. */
  duration?: number;
  /** The size while it is pressed, as a part of the normal size. */
  scale?: number;
  /** Lets the phone give a light tap that the finger feels. */
  haptic?: boolean;
  disableScale?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The opacity changes too, because a small sign hardly changes its size, and nothing moves when somebody has switched off movements. */
const PRESSED = { opacity: 0.75 };

/** A touchable area that becomes a little smaller and paler while it is pressed. */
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
