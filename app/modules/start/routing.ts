import { CommonActions } from '@react-navigation/native';
import { getEdition } from '@/shared/edition';
import { onSignedOut } from '@/services/session/authWatch';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import type { RouteName, RouteOpener } from '@/shared/routes';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { FETCH_ALL_READY, getReadyPull } from '@/storage/syncStorage';

/** A stack of one screen, with nothing behind it. If that screen is among those that are open, it stays as it is. */
const switchRoute = (name: RouteName, open: readonly { name: string }[] = []) => ({
  index: 0,
  routes: [open.find((route) => route.name === name) ?? { name }],
});

/** Makes the main tabs the whole stack, or all that lies under `above`. */
export const openTabs = (navigation: RouteOpener, above?: 'SYNC_SCREEN') =>
  navigation.dispatch((state) => {
    const { routes } = switchRoute('APP_TAB', state.routes);
    if (above) routes.push({ name: above });
    return CommonActions.reset({ ...state, index: routes.length - 1, routes });
  });

/** Long enough to ask the device, also a slow one. */
const LIMIT = 3_000;

/** Whether the tabs have something to show: perhaps the code that an officer has just asked for. */
async function hasRecords(): Promise<boolean> {
  const asking = import('@/storage/sync/account').then(({ hasRows }) => hasRows(accountKeyOf(useAuthStore.getState())));
  return raceTimeOut(asking, LIMIT).catch(() => false);
}

/** Opens the tabs. On a new device a page above them waits for the first download. */
async function enter(navigation: RouteOpener): Promise<void> {
  // When the session has ended nothing can be downloaded: don't wait.
  const isFilling = getEdition() === 'global' && !getReadyPull(FETCH_ALL_READY) && !useAuthStore.getState().isEnded;
  openTabs(navigation, isFilling && !(await hasRecords()) ? 'SYNC_SCREEN' : undefined);
}

let stopWatch = () => {};

/** From now on a sign-out on any screen leads back to the tabs. */
function watchSignOut(navigation: RouteOpener) {
  stopWatch = onSignedOut(() => {
    stopWatch();
    openTabs(navigation);
  });
}

/** Where the app begins. */
export function canActiveAuthWelcome(navigation: RouteOpener): void {
  stopWatch();
  if (getEdition() === 'mainland' || !useAuthStore.getState().user) return openTabs(navigation);
  watchSignOut(navigation);
  void enter(navigation);
}

/** Where somebody goes who has just signed in. */
export function canActiveAuth(navigation: RouteOpener): void {
  stopWatch();
  watchSignOut(navigation);
  void enter(navigation);
}
