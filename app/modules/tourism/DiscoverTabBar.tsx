/*
 * Draws the tab bar that floats over the tourism pages and switches its colours with the selected
 * tab. The parent owns the selection: a press is reported through `onSelectedTab`, and the bar
 * changes when a new `stateTab` comes back. `TabRow` deals only in keys and names, so the bar
 * looks up the full tab by its key before drawing or reporting it.
 */
import { StyleSheet } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { BlurAndView } from '@/shared/ui/pictures/BlurAndView';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { moving, MovingText } from '@/shared/ui/motion/moving';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { OverlayTabIndicator } from '@/shared/ui/tabs/TabHighlight';
import { TabRow } from '@/shared/ui/tabs/TabRow';
import { useTextStyle } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import type { TouristTab } from './touristTabs';

/** The height of the bar below the top inset. Pages that begin with text leave this space free. */
export const DISCOVER_TAB_BAR_HEIGHT = 52;

interface DiscoverTabBarProps {
  /**
   * The order carries meaning: the first tab is the one drawn in white without a background.
   */
  tabData: readonly TouristTab[];
  /**
   * Has to be an object out of `tabData`, since it is compared by identity. For an equal copy,
   * `indexOf` would give -1 and no tab would count as selected.
   */
  stateTab: TouristTab;
  onSelectedTab: (tab: TouristTab) => void;
  /** Shows the back button. */
  goBack?: () => void;
}

/** The tabs over the top of the tourism pages: white over the films, dark over the bright pages. */
export function DiscoverTabBar({ tabData, stateTab, onSelectedTab, goBack }: DiscoverTabBarProps) {
  const dark = stateTab !== tabData[0];
  return (
    <SafeArea edges="safeTop" style={styles.bar}>
      {dark && <BlurAndView tint="systemChromeMaterialLight" intensity={100} androidBackground={THEME.WHITE_AL} style={StyleSheet.absoluteFill} />}
      <TabRow
        routes={tabData.map(({ key, label }) => ({ key, name: label }))}
        index={tabData.indexOf(stateTab)}
        colourful={false}
        style={styles.row}
        renderHighlight={(selectedTab) => <OverlayTabIndicator selectedTab={selectedTab} dark={dark} />}
        renderTab={({ key }, selected) => <DiscoverTabItem tab={tabData.find((tab) => tab.key === key)!} selected={selected} dark={dark} />}
        onPress={({ key }) => onSelectedTab(tabData.find((tab) => tab.key === key)!)}
      />
      {goBack && (
        <IconButton
          icon="chevron-back"
          label={strings('GoBack')}
          size={THEME.FONT_H2}
          color={dark ? THEME.TEXT : THEME.WHITE}
          onPress={goBack}
          style={styles.back}
        />
      )}
    </SafeArea>
  );
}

function DiscoverTabItem({ tab, selected, dark }: { tab: TouristTab; selected: boolean; dark: boolean }) {
  // Selected and other tabs differ in shade on both backgrounds, so the colour depends on two
  // conditions.
  const color = dark ? (selected ? THEME.TEXT : THEME.DARK_TEXT) : selected ? THEME.WHITE : THEME.WHITE_SUB;
  // Only white text gets a shadow, to stay legible over moving pictures. On the bright pages the
  // entry is `false`, which a style list ignores.
  const style = useTextStyle([{ fontSize: THEME.FONT_H5, color }, !dark && STYLES.text_light_shadow], 'bold');
  return <MovingText style={[style, moving(150, 'color')]}>{strings(tab.label)}</MovingText>;
}

/**
 * The back button is positioned absolutely and takes no room in the row, so the tabs stay centred
 * with or without it. The side padding of 44 keeps them clear of it.
 */
const styles = StyleSheet.create({
  bar: { ...STYLES.absoluteTop, zIndex: 10 },
  row: { justifyContent: 'center', minHeight: DISCOVER_TAB_BAR_HEIGHT, paddingHorizontal: 44, borderBottomWidth: 0 },
  back: { position: 'absolute', left: 4, bottom: 4 },
});
