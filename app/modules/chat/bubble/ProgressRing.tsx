import Svg, { Circle } from 'react-native-svg';
import { THEME } from '@/shared/ui/theme';

const RADIUS = 14;
const ROUND = 2 * Math.PI * RADIUS;

/** Fills clockwise from the top; `part` goes from 0 to 1. */
export const ProgressRing = ({ part }: { part: number }) => (
  <Svg width={30} height={30} viewBox="0 0 30 30">
    <Circle cx={15} cy={15} r={RADIUS} fill="none" stroke={THEME.WHITE} strokeOpacity={0.3} strokeWidth={2} />
    <Circle
      cx={15}
      cy={15}
      r={RADIUS}
      fill="none"
      stroke={THEME.WHITE}
      strokeWidth={2}
      strokeLinecap="round"
      strokeDasharray={[ROUND, ROUND]}
      strokeDashoffset={ROUND * (1 - part)}
      transform="rotate(-90 15 15)"
    />
  </Svg>
);
