import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { stringsOf } from '@/shared/i18n/catalogue';
import { getLook } from '../theme/looks';
import { moving, MovingText } from '../motion/moving';
import { TabIndicator } from './TabHighlight';
import { TabRow } from './TabRow';
import { useTextStyle } from '../texts/Text';
import { THEME } from '../theme/theme';

/** The row of tabs above lists; pass it as `tabBar` to a top-tab navigator. A tab's text is its label or, without a label, the text for its route's name. */
export function TopTabBar({ state, navigation }: Pick<MaterialTopTabBarProps, 'state' | 'navigation'>) {
  const colourful = getLook().hasColourfulTabs;
  return (
    <TabRow
      routes={state.routes}
      index={state.index}
      colourful={colourful}
      renderHighlight={(selectedTab) => <TabIndicator selectedTab={selectedTab} />}
      renderTab={({ name, label = name }, selected) => <Label name={label} colour={selected ? (colourful ? THEME.DARK_BLUE_LABEL : THEME.BLUE) : THEME.TEXT} />}
      onPress={({ name }) => navigation.navigate(name, undefined, { merge: true })}
    />
  );
}

function Label({ name, colour }: { name: string; colour: string }) {
  const style = useTextStyle({ fontSize: THEME.FONT_H6, color: colour }, 'semi');
  return <MovingText style={[style, moving(150, 'color')]}>{stringsOf(textKeyOf(name))}</MovingText>;
}

/** Routes with the names "DRAFTED" and "drafted" both have the text "Drafted". */
const textKeyOf = (name: string) => name.charAt(0).toUpperCase() + name.slice(1).toLowerCase();
