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

/** From now on a message tells the person when the server has ended their session, and leads to the sign-in. */
export function followEndedSession(openSignIn: () => void): () => void {
  signIn = openSignIn;
  return useAuthStore.subscribe(({ isEnded }, before) => {
    if (isEnded === before.isEnded) return;
    if (isEnded) askToSignIn();
    else takeBack();
  });
}

/** Leads whoever's session has ended to the sign-in. */
export const signInAgain = (): void => signIn();

/** Says that the server didn't do what it was asked for, and what helps. */
export function sayFailed(title: string, reason = strings('checkInternetCon')): void {
  if (useAuthStore.getState().isEnded) askToSignIn();
  else showAlert(title, reason);
}
