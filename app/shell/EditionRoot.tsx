import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { type RefObject, useCallback, useRef } from 'react';
import type { Edition } from '@/shared/domain/edition';
import { isCounterDevice } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { LanguageProvider } from '@/shared/i18n/LanguageProvider';
import { openRoute, type RouteParameters } from '@/shared/routes';
import { ActionSheetHost } from '@/shared/ui/actionSheet';
import { FontGate } from '@/shared/ui/languageFonts';
import { InactivityWatcher } from './InactivityWatcher';
import { linking } from './linking';
import { HOME_STACK } from './HOME_STACK';
import { EmptySlashScreen } from './EmptySlashScreen';

const INACTIVE_TIMER = 60_000;

/** The screens of one edition. Another edition brings a new tree that begins at its first route. */
export function EditionRoot({ edition }: { edition: Edition }) {
  const navigation = useRef<NavigationContainerRef<RouteParameters>>(null);
  return (
    <LanguageProvider>
      <FontGate fallback={<EmptySlashScreen />}>
        <NavigationContainer ref={navigation} linking={linking} documentTitle={{ formatter: () => 'Orvanta' }}>
          {edition === 'global' ? (
            <CounterReturn navigation={navigation}>
              <HOME_STACK edition={edition} />
            </CounterReturn>
          ) : (
            <HOME_STACK edition={edition} />
          )}
        </NavigationContainer>
        <ActionSheetHost />
      </FontGate>
    </LanguageProvider>
  );
}

/** At a counter, a screen that nobody touches makes room for the next traveller. */
function CounterReturn({ navigation, children }: { navigation: RefObject<NavigationContainerRef<RouteParameters> | null>; children: React.ReactNode }) {
  const isCounter = useAuthStore(isCounterDevice);
  const period = useAuthStore(({ config }) => config?.inactiveTimer) || INACTIVE_TIMER;
  const resetNavigation = useCallback(() => {
    if (isCounter && navigation.current) openRoute(navigation.current, 'APP_TAB');
  }, [isCounter, navigation]);
  return (
    <InactivityWatcher period={period} onInactive={resetNavigation}>
      {children}
    </InactivityWatcher>
  );
}
