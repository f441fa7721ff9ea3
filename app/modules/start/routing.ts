import { CommonActions } from '@react-navigation/native';
import { getEdition } from '@/shared/edition';
import { onSignedOut } from '@/services/session/authWatch';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import type { RouteName, RouteOpener } from '@/shared/routes';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { FETCH_ALL_READY, getReadyPull } from '@/storage/syncStorage';

/** A stack with only this screen. If the screen is already open, it keeps its state. */
const switchRoute = (name: RouteName, open: readonly { name: string }[] = []) => ({
  index: 0,
  routes: [open.find((route) => route.name === name) ?? { name }],
});

/** Leaves only the main tabs in the stack, with the screen `above` on top if there is one. */
export const openTabs = (navigation: RouteOpener, above?: 'SYNC_SCREEN') =>
  navigation.dispatch((state) => {
    const { routes } = switchRoute('APP_TAB', state.routes);
    if (above) routes.push({ name: above });
    return CommonActions.reset({ ...state, index: routes.length - 1, routes });
  });

/** Long enough to read the tables, even on a slow device. */
const LIMIT = 3_000;

/** Whether the tabs have something to show. That may be the code for which an officer has just asked. */
async function hasRecords(): Promise<boolean> {
  const asking = import('@/storage/sync/account').then(({ hasRows }) => hasRows(accountKeyOf(useAuthStore.getState())));
  return raceTimeOut(asking, LIMIT).catch(() => false);
}

/** Opens the tabs. On a new device, a page above the tabs waits for the first download. */
async function enter(navigation: RouteOpener): Promise<void> {
  // When the session has ended, nothing can be downloaded, so there is no reason to wait.
  const isFilling = getEdition() === 'global' && !getReadyPull(FETCH_ALL_READY) && !useAuthStore.getState().isEnded;
  openTabs(navigation, isFilling && !(await hasRecords()) ? 'SYNC_SCREEN' : undefined);
}

let stopWatch = () => {};

/** After this call, a sign-out on any screen leads back to the tabs. */
function watchSignOut(navigation: RouteOpener) {
  stopWatch = onSignedOut(() => {
    stopWatch();
    openTabs(navigation);
  });
}

/** Opens the first screen when the app has started. */
export function canActiveAuthWelcome(navigation: RouteOpener): void {
  stopWatch();
  if (getEdition() === 'mainland' || !useAuthStore.getState().user) return openTabs(navigation);
  watchSignOut(navigation);
  void enter(navigation);
}

/** Opens the screen that follows a sign-in. */
export function canActiveAuth(navigation: RouteOpener): void {
  stopWatch();
  watchSignOut(navigation);
  void enter(navigation);
}
