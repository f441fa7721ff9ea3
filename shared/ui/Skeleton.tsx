/*
 * Draws placeholder cards whose opacity rises and falls without end. One shared value drives the
 * view around all the rows, so they fade in step and need only one animation.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { STYLES } from './styles';
import { THEME } from './theme';

/** The quiet shape of cards that are still on their way. */
export function Skeleton({ rows = 5 }: { rows?: number }) {
  const breath = useSharedValue(1);
  useEffect(() => {
    // -1 repeats without end and `true` runs every second pass backwards: 1 to 0.5 in 900 ms, then
    // back to 1 in another 900, with no jump between.
    breath.value = withRepeat(withTiming(0.5, { duration: 900 }), -1, true);
  }, [breath]);
  const breathing = useAnimatedStyle(() => ({ opacity: breath.value }));
  return (
    <Animated.View aria-busy accessible={false} style={[styles.list, breathing]}>
      {Array.from({ length: rows }, (_, row) => (
        <View key={row} style={[STYLES.sectionBox, styles.card]}>
          <View style={styles.picture} />
          <View style={styles.lines}>
            <View style={[styles.line, styles.title]} />
            <View style={styles.line} />
            <View style={[styles.line, styles.short]} />
          </View>
        </View>
      ))}
    </Animated.View>
  );
}

/**
 * The lines are as high as the picture: 16 + 12 + 12 and two gaps of 8 make 56. Touches pass
 * through the list, as it takes no pointer events.
 */
const styles = StyleSheet.create({
  list: { gap: 12, padding: 12, pointerEvents: 'none' },
  card: { flexDirection: 'row', gap: 12, padding: 16 },
  picture: { width: 56, height: 56, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.IMAGE_BACKGROUND },
  lines: { flex: 1, gap: 8 },
  line: { height: 12, borderRadius: 6, backgroundColor: THEME.IMAGE_BACKGROUND },
  title: { width: '60%', height: 16, borderRadius: 8 },
  short: { width: '40%' },
});
