import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useCallback, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableScale } from '../buttons/PressableScale';
import { STYLES } from '../theme/styles';
import type { TabLayout } from './TabHighlight';
import { THEME } from '../theme/theme';

interface TabRoute {
  key: string;
  name: string;
  label?: string;
}

interface TabRowProps {
  routes: readonly TabRoute[];
  index: number;
  colourful: boolean;
  /** In points: the free room after the last tab. */
  endRoom?: number;
  /** Added to the row's own style. */
  style?: ViewStyle;
  renderHighlight: (selectedTab?: TabLayout) => ReactNode;
  renderTab: (route: TabRoute, selected: boolean) => ReactNode;
  onPress: (route: TabRoute, selected: boolean) => void;
  onLongPress?: (route: TabRoute) => void;
}

/** The row of tabs at the top of a navigator. The row scrolls sideways and marks the selected tab. */
export function TabRow({ routes, index, colourful, endRoom = 12, style, renderHighlight, renderTab, onPress, onLongPress }: TabRowProps) {
  const row = useRef<View>(null);
  const selectedTab = useRef<View>(null);
  const [place, setPlace] = useState<TabLayout>();
  const selectedKey = routes[index]?.key ?? '';
  // Browsers report when the size of a tab changes, but not when only its place does, for instance when the device is turned.
  const measure = useCallback(() => {
    if (row.current) selectedTab.current?.measureLayout(row.current, (x, y, width, height) => setPlace({ x, y, width, height }));
  }, []);
  useLayoutEffect(measure, [selectedKey, measure]);
  return (
    <View>
      {colourful && (
        <LinearGradient colors={THEME.CYAN_LINE} start={THEME.START_LINE_GRADIENT_V} end={THEME.END_LINE_GRADIENT_V} style={StyleSheet.absoluteFill} />
      )}
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View ref={row} role="tablist" onLayout={measure} style={[styles.row, { paddingRight: endRoom }, style]}>
          {renderHighlight(place)}
          {routes.map((route) => {
            const selected = route.key === selectedKey;
            return (
              <PressableScale
                key={route.key}
                ref={selected ? selectedTab : undefined}
                accessibilityRole="tab"
                aria-selected={selected}
                onPress={() => onPress(route, selected)}
                onLongPress={onLongPress && (() => onLongPress(route))}
                onLayout={measure}
                style={styles.tab}
              >
                {renderTab(route, selected)}
              </PressableScale>
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  row: { flexDirection: 'row', flexGrow: 1, paddingLeft: 12, borderBottomWidth: 0.5, borderBottomColor: THEME.BORDER_COLOR },
  tab: { ...STYLES.rows, gap: 6, minHeight: 44, paddingHorizontal: 12 },
});
