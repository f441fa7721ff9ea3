import { getEdition } from '@/shared/edition';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { useAuthStore } from './store';

/** Leads to the sign-in; at a counter that is an officer's. */
export function openSignIn(navigation: RouteOpener): void {
  const isOfficers = getEdition() === 'global' && useAuthStore.getState().config?.is_counter;
  openRoute(navigation, isOfficers ? 'SIGN_IN' : 'NO_ACCOUNT', { nextScreenName: 'APP_TAB' });
}

/**
 * True when an action that needs a session may go on. Without one the person
 * is led to the sign-in. While submissions are switched off it refuses silently.
 */
export function checkValidAuth(navigation: RouteOpener): boolean {
  const { user, userCredential, config, isEnded } = useAuthStore.getState();
  if (!isEnded && (user || (getEdition() === 'global' && userCredential))) return !config?.disableSubmit;
  openSignIn(navigation);
  return false;
}

/** The operator can switch groups off for a while: whoever wants to open one is told so. */
export function unlessGroupsAreOff(open: () => void): void {
  if (useAuthStore.getState().config?.disable_group_submission) showAlert(strings('temporarilyDisable'));
  else open();
}
