import { type PropsWithChildren, useEffect } from 'react';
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

/** Slides over the selected tab; drawn behind the tabs. */
export function TabHighlight({ selectedTab, children }: PropsWithChildren<{ selectedTab?: TabLayout }>) {
  const frame = useSharedValue(NOWHERE);
  useEffect(() => {
    if (!selectedTab) return;
    // The first one is there at once; from then on the eye can follow.
    frame.value = frame.value.width ? withSpring(selectedTab, { dampingRatio: 1, duration: 250 }) : selectedTab;
  }, [frame, selectedTab]);
  const place = useAnimatedStyle(() => ({
    width: frame.value.width,
    height: frame.value.height,
    transform: [{ translateX: frame.value.x }, { translateY: frame.value.y }],
  }));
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
