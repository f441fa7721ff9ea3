import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { isCounterDevice } from './counter';
import { useAuthStore } from './store';

let signIn = () => {};
let takeBack = () => {};

function askToSignIn() {
  takeBack();
  takeBack = showAlert(strings('signInAgain'), strings(isCounterDevice() ? 'counterEnded' : 'sessionEnded'), [
    { text: strings('cancel'), style: 'cancel' },
    { text: strings('signIn'), onPress: signIn },
  ]);
}

/** From now on, a message tells the person when the server has ended their session, and offers to open the sign-in. */
export function followEndedSession(openSignIn: () => void): () => void {
  signIn = openSignIn;
  return useAuthStore.subscribe(({ isEnded }, before) => {
    if (isEnded === before.isEnded) return;
    if (isEnded) askToSignIn();
    else takeBack();
  });
}

/** Opens the sign-in for somebody whose session has ended. */
export const signInAgain = (): void => signIn();

/** Tells the person that a request has failed, and what they can do about it. */
export function sayFailed(title: string, reason = strings('checkInternetCon')): void {
  if (useAuthStore.getState().isEnded) askToSignIn();
  else showAlert(title, reason);
}
