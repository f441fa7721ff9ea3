import { getEdition } from '@/shared/edition';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/alerts';
import { useAuthStore } from './store';

/**
 * True when an action that needs a session may go on. Without one the person
 * is led to the sign-in. While submissions are switched off it refuses silently.
 */
export function checkValidAuth(navigation: RouteOpener): boolean {
  const { user, userCredential, config } = useAuthStore.getState();
  const isGlobal = getEdition() === 'global';
  if (user || (isGlobal && userCredential)) return !config?.disableSubmit;

  const signIn = isGlobal && config?.is_counter ? 'SIGN_IN' : 'NO_ACCOUNT';
  openRoute(navigation, signIn, { nextScreenName: 'APP_TAB' });
  return false;
}

/** The operator can switch groups off for a while: whoever wants to open one is told so. */
export function unlessGroupsAreOff(open: () => void): void {
  if (useAuthStore.getState().config?.disable_group_submission) showAlert(strings('temporarilyDisable'));
  else open();
}
