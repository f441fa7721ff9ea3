import type { ViewProps } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

interface ConditionViewProps extends ViewProps {
  condition: boolean | SharedValue<boolean>;
  /** Shown while the condition is false; lies over its partner. */
  primary?: boolean;
}

/** Shows its content while a condition holds. Two of them cross-fade between an unselected and a selected look. */
export function ConditionView({ condition, primary, style, ...rest }: ConditionViewProps) {
  const progress = useDerivedValue(() => {
    const holds = typeof condition === 'boolean' ? condition : condition.value;
    return withTiming(holds ? 1 : 0, { duration: holds ? 150 : 50 });
  }, [condition]);
  const look = useAnimatedStyle(() =>
    primary
      ? { position: 'absolute', opacity: 1 - progress.value }
      : { opacity: progress.value, transform: [{ scale: interpolate(progress.value, [0, 1], [0.8, 1], 'clamp') }] },
  );
  return <Animated.View {...rest} style={[style, look]} />;
}
