import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Fragment, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { BlurAndView } from '../pictures/BlurAndView';
import { Glyph } from '../pictures/Glyph';
import { Picture } from '../pictures/Picture';
import { PressableScale } from '../buttons/PressableScale';
import { SafeArea } from '../screen/SafeArea';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';
import type { TabItem } from './tabs';

type Tint = 'light' | 'dark';

/** Blurred backgrounds on which the labels can be read over any page. */
const MATERIAL = { light: 'systemChromeMaterialLight', dark: 'systemThickMaterialDark' } as const;
const OTHER_COLOUR = { light: THEME.SUB_TEXT, dark: THEME.WHITE_SUB_LIGHT };

/** The look of a tab bar. */
export interface TabBarLook {
  /** The bar is dark while this route is selected. */
  darkRoute?: string;
  selectedColour: Record<Tint, string>;
  iconSize: number;
  glyphWhenUnselected: 'same' | 'outline';
  label: { size: number; weight?: 'semi' };
  background: Record<Tint, string>;
  blur?: boolean;
  height?: number;
}

interface TabBarProps extends Pick<BottomTabBarProps, 'state' | 'descriptors' | 'navigation'> {
  tabData: Record<string, TabItem>;
  look: TabBarLook;
  /** A button between the middle tabs. */
  addButton?: ReactNode;
  /** A photo in place of the sign of "MoreTab". */
  photo?: string | number;
  /** Called when somebody presses the tab that is already selected. */
  onPressSelected?: (name: string) => void;
}

/** The bar at the bottom of the main tabs of both editions, and of the screen for attaching files. */
export function TabBar({ state, descriptors, navigation, tabData, look, addButton, photo, onPressSelected }: TabBarProps) {
  const tint: Tint = state.routes[state.index]!.name === look.darkRoute ? 'dark' : 'light';
  // Makes the labels follow the chosen language.
  useHookLanguage();
  const middle = Math.floor(state.routes.length / 2);

  const press = (index: number) => {
    const route = state.routes[index]!;
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (event.defaultPrevented) return;
    if (index === state.index) {
      onPressSelected?.(route.name);
      return;
    }
    navigation.navigate(route.name);
  };

  return (
    <View style={[styles.bar, look.height ? { height: look.height } : null, !look.blur && { backgroundColor: look.background[tint] }]}>
      {look.blur && <BlurAndView tint={MATERIAL[tint]} intensity={100} androidBackground={look.background[tint]} style={StyleSheet.absoluteFill} />}
      <SafeArea edges="safeBottom" role="tablist" style={styles.row}>
        {state.routes.map((route, index) => {
          const item = Object.values(tabData).find(({ name }) => name === route.name);
          if (!item) return null;
          const selected = index === state.index;
          const colour = selected ? look.selectedColour[tint] : OTHER_COLOUR[tint];
          const { tabBarAccessibilityLabel, tabBarButtonTestID } = descriptors[route.key]!.options;
          return (
            <Fragment key={route.key}>
              {index === middle && addButton && <View style={styles.addRoom} />}
              <PressableScale
                haptic
                style={styles.item}
                accessibilityRole="tab"
                aria-selected={selected}
                accessibilityLabel={tabBarAccessibilityLabel ?? strings(item.label)}
                testID={tabBarButtonTestID}
                onPress={() => press(index)}
                onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
              >
                {photo !== undefined && route.name === 'MoreTab' ? (
                  <Picture alt="" source={photo} style={{ width: look.iconSize, height: look.iconSize, borderRadius: look.iconSize / 2 }} />
                ) : (
                  <TabPicture item={item} selected={selected} colour={colour} look={look} />
                )}
                <Text
                  numberOfLines={1}
                  maxFontSizeMultiplier={1.2}
                  weight={look.label.weight}
                  style={[styles.label, { fontSize: look.label.size, color: colour }]}
                >
                  {strings(item.label)}
                </Text>
              </PressableScale>
            </Fragment>
          );
        })}
      </SafeArea>
      {/* This button isn't a tab, so it is outside the list of tabs that screen readers count. */}
      {addButton && (
        <SafeArea edges="safeBottom" style={styles.add}>
          {addButton}
        </SafeArea>
      )}
    </View>
  );
}

function TabPicture({ item, selected, colour, look }: { item: TabItem; selected: boolean; colour: string; look: TabBarLook }) {
  if (item.icon) {
    const isOutline = !selected && look.glyphWhenUnselected === 'outline';
    return <Glyph name={(isOutline && item.iconOutline) || item.icon} size={THEME.FONT_H2} color={colour} />;
  }
  const Drawing = selected ? item.ComponentFill : item.ComponentOutline;
  return Drawing ? <Drawing fill={colour} width={look.iconSize} height={look.iconSize} /> : null;
}

/** In points: the free room that screens with the main tab bar leave at their bottom. */
export const APP_TAB_HEIGHT = Platform.OS === 'ios' ? 90 : 60;

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, left: 0, right: 0, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'flex-end', paddingVertical: 6 },
  item: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', minHeight: 44 },
  addRoom: { width: 76 },
  add: { position: 'absolute', bottom: 0, alignSelf: 'center', paddingVertical: 6 },
  // A long word may extend into the room between the tabs.
  label: { maxWidth: '115%', paddingTop: 4, textAlign: 'center' },
});
