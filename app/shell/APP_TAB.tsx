/*
 * Builds the bottom tabs of the running edition. The edition picks the tab names from APP_TABS,
 * and each name is looked up in SCREENS, with PlainScreen standing in for a name that has no entry
 * there. It also picks the bar: the global one joins an add button to AddMenuSheet through one
 * shared ref, while the mainland one can scroll the home screen to its top. A counter device gets
 * fewer parts: no notification tab, and in the global edition no photo, add button or sheet.
 */
import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentType, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useEdition } from '@/shared/edition';
import { fetchLater, firstScreenDrawn } from '@/services/firstScreen';
import { isCounterDevice } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { FirstMoment } from '@/shared/ui/overlay/FirstMoment';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { TabBar } from '@/shared/ui/tabs/TabBar';
import { MAIN_TAB_BAR } from '@/shared/ui/tabs/tabBarLooks';
import { APP_TABS, TAB_DATA } from '@/shared/ui/tabs/tabs';
import { THEME } from '@/shared/ui/theme/theme';
import { HomeContainer } from '@/app/modules/home';
import { featureScreen } from '../featureScreen';
import { journey } from '../journey';
import { AddMenuSheet } from './AddMenuSheet';
import { PlainScreen } from './PlainScreen';

/**
 * Created once, outside the component: a navigator made during a render would be a new component
 * type each time, and React would mount all tabs again and lose their state.
 */
const Tabs = createBottomTabNavigator();

// Most buttons on the tabs lead to a screen of this script, so it is fetched early.
void fetchLater(journey);

/**
 * The keys must match the names in APP_TABS, since a mistyped key shows PlainScreen instead of
 * failing. Home is imported directly, so it comes with this module; the others give featureScreen
 * a loader and a function that picks the component from what was loaded.
 */
const SCREENS: Record<string, ComponentType> = {
  HomeTab: HomeContainer,
  Tutorial: featureScreen(
    () => import('@/app/modules/help'),
    ({ TutorialContainer }) => TutorialContainer,
  ),
  Tourism: featureScreen(journey, ({ tourism }) => tourism.DiscoverTopTab),
  NotificationTab: featureScreen(
    () => import('@/app/modules/notices'),
    ({ NotificationContainer }) => NotificationContainer,
  ),
  MoreTab: featureScreen(
    () => import('@/app/modules/menu_tab'),
    ({ MoreContainer }) => MoreContainer,
  ),
};

/** The route "APP_TAB": the main tabs of the edition that runs. */
export function APP_TAB() {
  const edition = useEdition();
  const isCounter = useAuthStore(isCounterDevice);
  // The notification tab is dropped for a counter in both editions, and no Tabs.Screen exists for
  // it then, so nothing may navigate to that name there.
  const tabs = APP_TABS[edition].filter((name) => !(isCounter && name === 'NotificationTab'));
  // A timer runs only after the browser has painted the screen.
  useEffect(() => {
    const timer = setTimeout(firstScreenDrawn);
    // If the tabs go away before the timer has run, firstScreenDrawn isn't called from here.
    return () => clearTimeout(timer);
  }, []);
  return (
    <FirstMoment isKnown>
      <Tabs.Navigator
        screenOptions={{ headerShown: false, tabBarHideOnKeyboard: true }}
        tabBar={(props) => (edition === 'global' ? <GlobalTabBar {...props} isCounter={isCounter} /> : <MainlandTabBar {...props} />)}
      >
        {tabs.map((name) => (
          <Tabs.Screen key={name} name={name} component={SCREENS[name] ?? PlainScreen} />
        ))}
      </Tabs.Navigator>
    </FirstMoment>
  );
}

function GlobalTabBar({ isCounter, ...bar }: BottomTabBarProps & { isCounter: boolean }) {
  // Draws the button and its sheet again when the language changes.
  useHookLanguage();
  // Undefined while there is no user. An empty address counts as no photo too, because the bar
  // below falls back with || and not with ??.
  const photo = useAuthStore(({ user }) => user?.socialPhotoUrl);
  const sheet = useRef<PopupModalHandle>(null);
  // This return has to stay below the hooks above, as React needs the same hooks in the same order
  // when isCounter changes.
  if (isCounter) return <TabBar {...bar} tabData={TAB_DATA.global} look={MAIN_TAB_BAR.global} />;
  return (
    <>
      <TabBar
        {...bar}
        tabData={TAB_DATA.global}
        look={MAIN_TAB_BAR.global}
        photo={photo || IMAGES.PROFILE}
        addButton={<AddButton onPress={() => sheet.current?.open()} />}
      />
      <AddMenuSheet ref={sheet} />
    </>
  );
}

function MainlandTabBar(bar: BottomTabBarProps) {
  // The ref belongs to the home screen and reaches the bar through the orientation hook, as the
  // two have no closer common owner here.
  const { homeRef } = useOrientation();
  return (
    <TabBar
      {...bar}
      tabData={TAB_DATA.mainland}
      look={MAIN_TAB_BAR.mainland}
      onPressSelected={(name) => {
        // Other tabs do nothing here. While no home screen has set the ref, the call is skipped.
        if (name === 'HomeTab') homeRef.current?.scrollTo({ y: 0, animated: true });
      }}
    />
  );
}

function AddButton({ onPress }: { onPress: () => void }) {
  // The button shows only a glyph, so the label is the one text that a screen reader can read out.
  return (
    <PressableScale haptic accessibilityRole="button" accessibilityLabel={strings('Add')} style={[styles.add, STYLES.shadow_light]} onPress={onPress}>
      <LinearGradient colors={THEME.SKYPE_GRADIENT} style={styles.gradient}>
        <Glyph name="add" size={THEME.FONT_H2} color={THEME.WHITE} />
      </LinearGradient>
    </PressableScale>
  );
}

/**
 * The height of 44 and the ratio of 1.2 make the add button 52.8 wide. Without the hidden
 * overflow, the gradient would cover the rounded corners.
 */
const styles = StyleSheet.create({
  add: {
    height: 44,
    aspectRatio: 1.2,
    marginHorizontal: 12,
    marginBottom: 2,
    borderWidth: 2,
    borderColor: THEME.WHITE,
    borderRadius: THEME.CARD_RADIUS,
    overflow: 'hidden',
  },
  gradient: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
