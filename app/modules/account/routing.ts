import { CommonActions } from '@react-navigation/native';
import { getEdition } from '@/services/edition/current';
import { canActive } from '@/services/session/authWatch';
import { useAuthStore } from '@/services/session/store';
import type { Navigation } from '@/shared/routes';

type Stack = Pick<Navigation, 'dispatch'>;

/** Makes the main tabs the whole stack. Tabs that are open already stay as they are. */
const openTabs = (navigation: Stack) =>
  navigation.dispatch((state) => {
    const tabs = state.routes.find(({ name }) => name === 'APP_TAB') ?? { name: 'APP_TAB' };
    return CommonActions.reset({ ...state, index: 0, routes: [tabs] });
  });

let stopWatch = () => {};

/** Wherever somebody signs out later on, that leads back to the tabs. It outlives the screen that began it. */
function watchSignOut(navigation: Stack) {
  stopWatch = canActive((person) => {
    if (person) return;
    stopWatch();
    openTabs(navigation);
  });
}

/** Where the application begins. */
export function canActiveAuthWelcome(navigation: Stack): void {
  stopWatch();
  if (getEdition() === 'global' && useAuthStore.getState().user) watchSignOut(navigation);
  openTabs(navigation);
}

/** Where somebody goes who has just signed in. */
export function canActiveAuth(navigation: Stack): void {
  stopWatch();
  watchSignOut(navigation);
  openTabs(navigation);
}
