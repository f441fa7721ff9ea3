import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { moving, MovingView } from '../motion/moving';
import { useReducedMotion } from '../motion/useReducedMotion';
import { THEME } from '../theme/theme';

/** The place and size of a tab in its row. */
export interface TabLayout {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Marks the selected tab. The mark is drawn behind the tabs, and slides when another tab is selected. */
function TabHighlight({ selectedTab, children }: PropsWithChildren<{ selectedTab?: TabLayout }>) {
  const still = useReducedMotion();
  if (!selectedTab) return null;
  const { x, y, width, height } = selectedTab;
  return (
    <MovingView style={[styles.highlight, !still && styles.sliding, { width, height, transform: [{ translateX: x }, { translateY: y }] }]}>
      {children}
    </MovingView>
  );
}

/** The line under the selected tab, for tabs with texts only. */
export const TabIndicator = ({ selectedTab }: { selectedTab?: TabLayout }) => (
  <TabHighlight selectedTab={selectedTab}>
    <View style={[styles.line, styles.roundTop, { backgroundColor: THEME.LINK }]} />
  </TabHighlight>
);

/** The line under the selected tab, for a header over pictures. */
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
  sliding: moving(250, 'transform', 'width', 'height'),
  line: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 4 },
  roundTop: { borderTopLeftRadius: 100, borderTopRightRadius: 100 },
  round: { borderRadius: 100 },
  bubble: { borderRadius: THEME.RADIUS_BUTTON, backgroundColor: THEME.WHITE },
});
