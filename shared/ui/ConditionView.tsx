import type { ViewProps } from 'react-native';
import { moving, MovingView } from './motion/moving';
import { useEntered } from './motion/useEntered';

interface ConditionViewProps extends ViewProps {
  condition: boolean;
  /** Shows this view while the condition is false, over the view that is shown while it is true. */
  primary?: boolean;
}

/** Shows its content while the condition is true. Two of these views, one of them `primary`, fade between an unselected and a selected look. */
export function ConditionView({ condition, primary, style, ...rest }: ConditionViewProps) {
  const holds = useEntered() && condition;
  const pace = moving(holds ? 150 : 50, 'opacity', 'transform');
  const look = primary ? ({ position: 'absolute', opacity: holds ? 0 : 1 } as const) : { opacity: holds ? 1 : 0, transform: [{ scale: holds ? 1 : 0.8 }] };
  return <MovingView {...rest} style={[style, pace, look]} />;
}
