import { type Navigation, openRoute } from '@/shared/routes';
import { getEdition } from '@/shared/edition';
import { useAuthStore } from './store';

/**
 * True when an action that needs a session may go on. Without one the person
 * is led to the sign-in. While submissions are switched off it refuses silently.
 */
export function checkValidAuth(navigation: Pick<Navigation, 'dispatch'>): boolean {
  const { user, userCredential, config } = useAuthStore.getState();
  const isGlobal = getEdition() === 'global';
  if (user || (isGlobal && userCredential)) return !config?.disableSubmit;

  const signIn = isGlobal && config?.is_counter ? 'SIGN_IN' : 'NO_ACCOUNT';
  openRoute(navigation, signIn, { nextScreenName: 'APP_TAB' });
  return false;
}
