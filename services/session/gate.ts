import { getEdition } from '@/shared/edition';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { useAuthStore } from './store';

/** Opens the sign-in; at a counter, the one for officers. */
export function openSignIn(navigation: RouteOpener): void {
  const isOfficers = getEdition() === 'global' && useAuthStore.getState().config?.is_counter;
  openRoute(navigation, isOfficers ? 'SIGN_IN' : 'NO_ACCOUNT', { nextScreenName: 'APP_TAB' });
}

/**
 * True when an action that needs a signed-in person may go on. If nobody is signed in, this opens the
 * sign-in. While the operator has switched off submissions, the result is false without a message.
 */
export function checkValidAuth(navigation: RouteOpener): boolean {
  const { user, userCredential, config, isEnded } = useAuthStore.getState();
  if (!isEnded && (user || (getEdition() === 'global' && userCredential))) return !config?.disableSubmit;
  openSignIn(navigation);
  return false;
}

/** Calls `open`, unless the operator has switched off groups: then this tells the person. */
export function unlessGroupsAreOff(open: () => void): void {
  if (useAuthStore.getState().config?.disable_group_submission) showAlert(strings('temporarilyDisable'));
  else open();
}
