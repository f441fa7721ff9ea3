import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { STYLES } from '@/shared/ui/styles';
import { TopTabBar } from '@/shared/ui/TopTabBar';
import { usePagePadding } from '@/shared/ui/usePagePadding';

const Tabs = createMaterialTopTabNavigator();

interface ListingTabsProps<Tab> {
  /** A tab's name is the text on it. */
  tabs: readonly Tab[];
  /** Each list is made when its tab is first shown. */
  renderList: (tab: Tab) => ReactNode;
  /** Only the first list can be reached. */
  isBarHidden?: boolean;
}

/** Several lists of records, side by side. */
export function ListingTabs<Tab extends { name: string }>({ tabs, renderList, isBarHidden = false }: ListingTabsProps<Tab>) {
  const paddingHorizontal = usePagePadding();
  return (
    <Tabs.Navigator
      screenOptions={{ lazy: true, sceneStyle: STYLES.transparent, swipeEnabled: !isBarHidden }}
      tabBar={({ state, navigation }) =>
        !isBarHidden && (
          <View style={[STYLES.bgWhite, { paddingHorizontal }]}>
            <TopTabBar state={state} navigation={navigation} />
          </View>
        )
      }
    >
      {tabs.map((tab) => (
        <Tabs.Screen key={tab.name} name={tab.name}>
          {() => renderList(tab)}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  );
}
