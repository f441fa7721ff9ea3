import { type PropsWithChildren, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { THEME } from './theme';

/** The place of a tab within its row. */
export interface TabLayout {
  x: number;
  y: number;
  width: number;
  height: number;
}

const NOWHERE: TabLayout = { x: 0, y: 0, width: 0, height: 0 };
const SPRING = { dampingRatio: 1, duration: 250 };

/** Slides over the selected tab; drawn behind the tabs. */
export function TabHighlight({ selectedTab, children }: PropsWithChildren<{ selectedTab?: TabLayout }>) {
  // The first place is taken at once; from then on the eye can follow.
  const shown = useRef(false);
  const { x, y, width, height } = selectedTab ?? NOWHERE;
  const frame = useSharedValue({ x, y, width, height, moves: false });
  useEffect(() => {
    frame.value = { x, y, width, height, moves: shown.current };
    shown.current = width > 0;
  }, [frame, x, y, width, height]);
  const place = useAnimatedStyle(() => {
    const to = (value: number) => (frame.value.moves ? withSpring(value, SPRING) : value);
    return { width: to(frame.value.width), height: to(frame.value.height), transform: [{ translateX: to(frame.value.x) }, { translateY: to(frame.value.y) }] };
  });
  return <Animated.View style={[styles.highlight, place]}>{children}</Animated.View>;
}

/** The line under the selected tab of a text row. */
export const TabIndicator = ({ selectedTab }: { selectedTab?: TabLayout }) => (
  <TabHighlight selectedTab={selectedTab}>
    <View style={[styles.line, styles.roundTop, { backgroundColor: THEME.LINK }]} />
  </TabHighlight>
);

/** The line under the selected tab of a header that lies over pictures. */
export const OverlayTabIndicator = ({ selectedTab, dark }: { selectedTab?: TabLayout; dark?: boolean }) => (
  <TabHighlight selectedTab={selectedTab}>
    <View style={[styles.line, styles.round, { backgroundColor: dark ? THEME.TEXT : THEME.WHITE }]} />
  </TabHighlight>
);

/** The white shape behind the selected tab. */
export const Bubble = ({ selectedTab }: { selectedTab?: TabLayout }) => (
  <TabHighlight selectedTab={selectedTab}>
    <View style={[StyleSheet.absoluteFill, styles.bubble]} />
  </TabHighlight>
);

const styles = StyleSheet.create({
  highlight: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  line: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 4 },
  roundTop: { borderTopLeftRadius: 100, borderTopRightRadius: 100 },
  round: { borderRadius: 100 },
  bubble: { borderRadius: THEME.RADIUS_BUTTON, backgroundColor: THEME.WHITE },
});
