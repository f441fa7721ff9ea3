import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { STYLES } from '@/shared/ui/theme/styles';
import { TopTabBar } from '@/shared/ui/tabs/TopTabBar';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import type { TableAccess } from '@/storage/DBLocal';
import type { Query } from '@/storage/query';

const Tabs = createMaterialTopTabNavigator();

interface ListingTabsProps<Tab, Row> {
  /** A tab's name is the text on it. */
  tabs: readonly Tab[];
  /** Each list is made when its tab is first shown. */
  renderList: (tab: Tab) => ReactNode;
  /** Where the records lie, and what a tab asks for: the first one that holds something is open at first. */
  access: TableAccess<Row>;
  queryOf: (tab: Tab) => Query<Row>;
  /** Only the first list can be reached. */
  isBarHidden?: boolean;
}

/** Several lists of records, side by side. */
export function ListingTabs<Tab extends { name: string }, Row>({ tabs, renderList, access, queryOf, isBarHidden = false }: ListingTabsProps<Tab, Row>) {
  const paddingHorizontal = usePagePadding();
  const [opened, open] = useState<string>();
  const findFirst = useEffectEvent(async () => {
    const holds = async (tab: Tab) => (await access.get({ ...queryOf(tab), take: 1 })).length > 0;
    const answers = isBarHidden ? [] : await Promise.all(tabs.map(holds)).catch(() => []);
    return tabs[Math.max(0, answers.indexOf(true))]?.name;
  });
  useEffect(() => void findFirst().then(open), []);
  if (!opened) return <View style={STYLES.flx1} />;
  return (
    <Tabs.Navigator
      initialRouteName={opened}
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
