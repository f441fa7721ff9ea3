/*
 * Builds one top tab for each entry that arrivalTabs derives from the route parameters and the
 * edition, and puts an ArrivalList in each. ListingPage surrounds the tabs with the title and, in
 * the global edition only, receives the filter. Tabs are lazy, so a list is first rendered when
 * its tab is needed.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { useEdition } from '@/services/edition/current';
import { strings } from '@/shared/i18n/catalogue';
import type { RouteParameters } from '@/shared/routes';
import { STYLES } from '@/shared/ui/styles';
import { TopTabBar } from '@/shared/ui/TopTabBar';
import { usePagePadding } from '@/shared/ui/usePagePadding';
import { ArrivalList } from './ArrivalList';
import { arrivalTabs } from './arrivalTabs';
import { ListingPage } from './ListingPage';

/**
 * Created once at module level: a navigator made during a render would be a new component each
 * time and lose its state.
 */
const Tabs = createMaterialTopTabNavigator();

/** The route "ARRIVAL_TAB": the account's declarations by status or kind. */
export function ArrivalTabScreen() {
  // The route may be opened without parameters; the empty default lets the title and the filter be
  // read all the same.
  const { params = {} } = useRoute<RouteProp<RouteParameters, 'ARRIVAL_TAB'>>();
  const edition = useEdition();
  const paddingHorizontal = usePagePadding();
  const isGlobal = edition === 'global';
  return (
    <ListingPage title={params.title ?? (isGlobal ? 'Orvanta' : strings('myEArrivalDrafts'))} filterOption={isGlobal ? params.filterOption : undefined}>
      <Tabs.Navigator
        screenOptions={{ lazy: true, sceneStyle: STYLES.transparent }}
        tabBar={({ state, navigation }) => (
          <View style={[STYLES.bgWhite, { paddingHorizontal }]}>
            <TopTabBar state={state} navigation={navigation} />
          </View>
        )}
      >
        {arrivalTabs(params, edition).map(({ name, ...list }) => (
          <Tabs.Screen key={name} name={name}>
            {() => <ArrivalList {...list} />}
          </Tabs.Screen>
        ))}
      </Tabs.Navigator>
    </ListingPage>
  );
}
