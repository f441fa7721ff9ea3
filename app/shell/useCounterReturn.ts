import type { NavigationContainerRef, NavigationState } from '@react-navigation/native';
import { type RefObject, useEffect, useRef } from 'react';
import { followActivity } from '@/services/activity';
import { useEdition } from '@/shared/edition';
import { isCounterDevice } from '@/services/session/counter';
import { endVisit } from '@/services/session/reset';
import { useAuthStore } from '@/services/session/store';
import { openRoute, type RouteParameters } from '@/shared/routes';

const INACTIVE_TIMER = 60_000;

/**
 * Prepares a counter for the next traveller. When nobody touches a screen for a while, the counter returns to the tabs, except in the mainland
 * edition. Somebody who returns to the tabs has ended their visit. The hook returns the function to call when the screens change.
 */
export function useCounterReturn(navigation: RefObject<NavigationContainerRef<RouteParameters> | null>): (state: NavigationState | undefined) => void {
  const isGlobal = useEdition() === 'global';
  const isCounter = useAuthStore(isCounterDevice);
  const period = useAuthStore(({ config }) => config?.inactiveTimer) || INACTIVE_TIMER;

  useEffect(() => {
    if (!isGlobal || !isCounter) return undefined;
    const leave = () => {
      const { current } = navigation;
      // Without the first download the tabs would be empty.
      if (!current || current.getCurrentRoute()?.name === 'SYNC_SCREEN') return;
      const isAtStart = current.getRootState()?.routes.length === 1;
      openRoute(current, 'APP_TAB');
      // The visitor only looked at the tabs, perhaps changed the language, and left.
      if (isAtStart) endVisit();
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

  const isVisited = useRef(false);
  return (state) => {
    const isAtStart = state?.routes.length === 1;
    if (isAtStart && isVisited.current && isCounter) endVisit();
    isVisited.current = !isAtStart;
  };
}
