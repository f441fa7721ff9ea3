/*
 * Draws progress as two circles on top of each other, a faint full one and a bright one whose dash
 * is shifted to show only the finished part.
 */
import { StyleSheet, View } from 'react-native';
import { Circle, Svg } from '@/platform/drawing';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/**
 * Half of the stroke of 2 lies outside the radius: 14 + 1 = 15, exactly half of the 30 wide box,
 * so nothing is cut off.
 */
const RADIUS = 14;
/**
 * The circumference, about 88. At a `part` of 0.25 the dash is shifted by 66, which leaves 22
 * visible.
 */
const ROUND = 2 * Math.PI * RADIUS;

/** A ring that fills clockwise from the top, around the percentage. `part` goes from 0 to 1. */
export const ProgressRing = ({ part }: { part: number }) => (
  <View style={STYLES.center}>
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
    <Text style={styles.percentage}>{Math.round(100 * part)}</Text>
  </View>
);

const styles = StyleSheet.create({ percentage: { position: 'absolute', fontSize: 10, lineHeight: 14, color: THEME.WHITE } });
