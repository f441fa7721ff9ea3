import type { ViewProps } from 'react-native';
import { moving, MovingView } from './motion/moving';
import { useEntered } from './motion/useEntered';

interface ConditionViewProps extends ViewProps {
  condition: boolean;
  /** Shown while the condition is false; lies over its partner. */
  primary?: boolean;
}

/** Shows its content while a condition holds. Two of them cross-fade between an unselected and a selected look. */
export function ConditionView({ condition, primary, style, ...rest }: ConditionViewProps) {
  const holds = useEntered() && condition;
  const pace = moving(holds ? 150 : 50, 'opacity', 'transform');
  const look = primary ? ({ position: 'absolute', opacity: holds ? 0 : 1 } as const) : { opacity: holds ? 1 : 0, transform: [{ scale: holds ? 1 : 0.8 }] };
  return <MovingView {...rest} style={[style, pace, look]} />;
}
