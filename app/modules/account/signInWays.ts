import { create } from 'zustand';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { useAuthStore } from '@/services/session/store';
import { denySignIn, onSignInWithAnonymously, onSignInWithSocialCredential } from '@/services/session/signIn';
import type { EFormUser } from '@/services/session/types';
import type { Edition } from '@/shared/domain/edition';
import { appleLogin, googleLogin } from './socialLogin';

export type SignInWay = 'guest' | 'apple' | 'google';

export const SIGN_IN_WAYS: Record<Edition, readonly SignInWay[]> = {
  global: ['guest', 'apple', 'google'],
  mainland: ['guest'],
};

/** Each function returns null when nobody was signed in. After a failure the person has already seen a message. */
const SIGN_IN: Record<SignInWay, () => Promise<EFormUser | null>> = {
  guest: onSignInWithAnonymously,
  apple: async () => withCredential(await appleLogin()),
  google: async () => withCredential(await googleLogin()),
};

const withCredential = (credential: Awaited<ReturnType<typeof googleLogin>>) => credential && onSignInWithSocialCredential(credential);

/** Nobody can sign in again as the same guest. Somebody whose session has ended is told what a new account removes from the device, and decides. */
export function askNewcomer(way: SignInWay, goOn: () => void): void {
  const { isEnded, user } = useAuthStore.getState();
  if (!isEnded || (way !== 'guest' && user?.email)) return goOn();
  showAlert(strings('signIn'), strings('newcomer'), [
    { text: strings('cancel'), style: 'cancel' },
    { text: strings('continue'), style: 'destructive', onPress: goOn },
  ]);
}

/** The sign-in that is running now, whichever screen started it. */
export const useRunningSignIn = create<{ way?: SignInWay }>(() => ({}));

/** Signs somebody in and then calls back. While a sign-in runs, further presses are ignored: each would make another account. */
export async function signInBy(way: SignInWay, onSignedIn: () => void): Promise<void> {
  if (useRunningSignIn.getState().way) return;
  useRunningSignIn.setState({ way });
  try {
    if (await SIGN_IN[way]()) onSignedIn();
  } catch (error) {
    denySignIn(error);
  } finally {
    useRunningSignIn.setState({ way: undefined });
  }
}
