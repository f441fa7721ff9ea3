/*
 * Connects a navigator's state to TabRow, which gets the routes, the selected index and functions
 * that draw each tab and the mark behind it. Presses go back to the navigator as events, and a
 * press changes the route only when no listener has prevented it.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import type { GlyphName, GlyphSet } from '@/shared/domain/menus';
import { Glyph } from '../pictures/Glyph';
import { Bubble } from './TabHighlight';
import { TabRow } from './TabRow';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

interface BubbleTopTabNavProps extends Pick<MaterialTopTabBarProps, 'state' | 'navigation'> {
  /** The text and sign of each tab, by the name of its route. */
  tabData: Record<string, { label: string; icon?: GlyphName; set?: GlyphSet }>;
}

/** Tabs with a sign and a text. A white shape marks the selected tab. */
export function BubbleTopTabNav({ state, navigation, tabData }: BubbleTopTabNavProps) {
  return (
    <TabRow
      routes={state.routes}
      index={state.index}
      colourful
      endRoom={50}
      renderHighlight={(selectedTab) => <Bubble selectedTab={selectedTab} />}
      renderTab={({ name }, selected) => {
        // A route that has no entry here keeps its place in the row, but without a sign or text.
        const tab = tabData[name];
        const colour = selected ? THEME.TEXT : THEME.DARK_TEXT;
        return (
          <>
            {tab?.icon && <Glyph name={tab.icon} set={tab.set} color={colour} />}
            <Text weight={selected ? 'bold' : undefined} style={{ fontSize: THEME.FONT_H5, color: colour }}>
              {tab?.label}
            </Text>
          </>
        );
      }}
      onPress={({ key, name }, selected) => {
        // Sent for the selected tab too, so that a screen can react to a second press on its own
        // tab.
        const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
        // With merge and no new params, the route keeps the params it already has.
        if (!selected && !event.defaultPrevented) navigation.navigate(name, undefined, { merge: true });
      }}
      onLongPress={({ key }) => navigation.emit({ type: 'tabLongPress', target: key })}
    />
  );
}
