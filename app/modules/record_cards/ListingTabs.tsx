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
  /** The name of each tab is its label. */
  tabs: readonly Tab[];
  /** Makes the list of a tab when the tab is first shown. */
  renderList: (tab: Tab) => ReactNode;
  /** The table with the records, and below it the query of each tab. At first, the first tab with any records is open. */
  access: TableAccess<Row>;
  queryOf: (tab: Tab) => Query<Row>;
  /** Hides the tabs, so that only the first list can be seen. */
  isBarHidden?: boolean;
}

/** Several lists of records in tabs. */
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
