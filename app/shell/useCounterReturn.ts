import type { NavigationContainerRef } from '@react-navigation/native';
import { type RefObject, useEffect } from 'react';
import { followActivity } from '@/services/activity';
import { useEdition } from '@/services/edition/current';
import { isCounterDevice } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { openRoute, type RouteParameters } from '@/shared/routes';

const INACTIVE_TIMER = 60_000;

/** At a counter, a screen on which nobody is busy makes room for the next traveller. The mainland's counters stay where they are. */
export function useCounterReturn(navigation: RefObject<NavigationContainerRef<RouteParameters> | null>): void {
  const isGlobal = useEdition() === 'global';
  const isCounter = useAuthStore(isCounterDevice);
  const period = useAuthStore(({ config }) => config?.inactiveTimer) || INACTIVE_TIMER;

  useEffect(() => {
    if (!isGlobal || !isCounter) return undefined;
    const leave = () => {
      // Without the first synchronisation there is nothing to begin with.
      if (navigation.current?.getCurrentRoute()?.name !== 'SYNC_SCREEN') openRoute(navigation.current!, 'APP_TAB');
    };
    let timer = setTimeout(leave, period);
    const stop = followActivity(() => {
      clearTimeout(timer);
      timer = setTimeout(leave, period);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [isGlobal, isCounter, period, navigation]);
}
