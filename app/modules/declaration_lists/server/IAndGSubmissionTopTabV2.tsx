/*
 * Shows declaration lists as top tabs that are all built from one table. Each entry gives a tab
 * its look and a part of the filter; the kind and traveller category come from the route, and the
 * list screen receives both together and does the loading. The tabs are lazy, so a list is not
 * mounted before its tab is first opened. The header stands here, above the tabs, and an overlay
 * covers the screen while the store's processing flag is set.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { useDataStore } from '@/services/records/listStore';
import { validFrom } from '@/services/records/validity';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { GlyphName } from '@/shared/domain/menus';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import type { DeclarationListParams } from '@/shared/routeParameters/declarations';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { LoadingOverlay } from '@/shared/ui/screen/AbsoluteLoading';
import { BubbleTopTabNav } from '@/shared/ui/tabs/BubbleTopTabNav';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';
import { MultiAppHeader } from './MultiAppHeader';
import { ListDeclarationScreen } from './ListDeclarationScreen';

const Tabs = createMaterialTopTabNavigator();

interface Tab {
  label: TextKey;
  icon: GlyphName;
  set?: 'material';
  /**
   * A function, not a value, so that the filter is made when the tab renders. The EXPIRED tab thus
   * asks for its day then, and not once when the module loads.
   */
  list: () => DeclarationListParams;
}

/**
 * Each key is both the name of a tab's route and the key of its look in the tab bar's data, so the
 * two stay matched. The order of the entries is the order of the tabs.
 */
const TABS: Record<string, Tab> = {
  ALL: { label: 'All', icon: 'albums-outline', list: () => ({}) },
  SUBMITTED: { label: 'Submitted', icon: 'barcode-scan', set: 'material', list: () => ({ isSubmitted: true }) },
  DRAFTED: { label: 'Drafted', icon: 'pencil-outline', list: () => ({ isDraft: true }) },
  EXPIRED: { label: 'Expired', icon: 'clock-alert', set: 'material', list: () => ({ dateExpiredKey: validFrom() }) },
};

/** The route "IAndGTab": the declarations of one kind and traveller category, by status. */
export function IAndGSubmissionTopTabV2() {
  const { goBack } = useNavigation<Navigation>();
  // Without parameters both values are undefined, and the lists are then narrowed by the tab's own
  // filter alone.
  const { type, cardType } = useRoute<RouteProp<RouteParameters, 'IAndGTab'>>().params ?? {};
  const isDeleting = useDataStore(({ processing }) => processing);
  // The table holds text keys, and they are translated on each render. SUBMITTED, for example,
  // keeps its icon and set, while its label key is replaced by the text.
  const looks = Object.fromEntries(Object.entries(TABS).map(([name, { label, ...look }]) => [name, { ...look, label: strings(label) }]));
  return (
    <View style={STYLES.containerPrimary}>
      <MultiAppHeader colors={THEME.CYAN_LINE} goBack={goBack} title={strings(isOneOf(type, E_FORM_TYPE.INDIVIDUAL) ? 'IndividualSub' : 'GroupSub')} />
      <Tabs.Navigator
        screenOptions={{ lazy: true, sceneStyle: STYLES.transparent }}
        tabBar={({ state, navigation }) => <BubbleTopTabNav state={state} navigation={navigation} tabData={looks} />}
      >
        {Object.entries(TABS).map(([name, { list }]) => (
          <Tabs.Screen key={name} name={name}>
            {() => <ListDeclarationScreen type={type} cardType={cardType} {...list()} />}
          </Tabs.Screen>
        ))}
      </Tabs.Navigator>
      {isDeleting && <LoadingOverlay />}
    </View>
  );
}
