import { logFailure } from '@/platform/logFailure';
import { showAlert } from '@/shared/ui/popups/alerts';
import type { Edition } from '@/shared/domain/edition';
import { getEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { openCloud } from '../cloud';
import { arrivalApiService } from '../rest/clients';
import { resetAuthStore } from './reset';
import { accountKeyOf, useAuthStore } from './store';

/** Signs out of the mainland's services and of the cloud. */
export function onSignOutAll(): Promise<void> {
  arrivalApiService.signOut();
  return signOutOffline();
}

/** Signs out of the cloud. The data on this device is deleted first, so the person is signed out even if no server answers. */
async function signOutOffline(): Promise<void> {
  const state = useAuthStore.getState();
  const { action } = state;
  const account = accountKeyOf(state);
  resetAuthStore();

  action.setProcess(true);
  try {
    const { auth, signOut } = await openCloud();
    await auth.authStateReady();
    // Somebody else may have signed in meanwhile, in another tab.
    if (auth.currentUser?.uid === account) await signOut(auth);
  } catch (error) {
    logFailure('The cloud was not signed out', error);
  } finally {
    action.setProcess(false);
  }
}

let hasUnsent = () => Promise.resolve(false);

/** The storage sets this function. Its answer says whether something that the person has written isn't sent yet. */
export const answerUnsent = (answer: () => Promise<boolean>): void => void (hasUnsent = answer);

/** The warning for a guest, who can't sign in to the same account again. Only in the global edition can they search for what they have handed in. */
const GUEST: Record<Edition, TextKey> = { global: 'guestComesBack', mainland: 'guestSignOut' };

/** Asks the person before the sign-out, and says what they would lose. */
export async function onSignOut(): Promise<void> {
  const isGuest = !useAuthStore.getState().userCredential?.email;
  // On a busy device, don't wait for this answer before asking the person.
  const isUnsent = await raceTimeOut(hasUnsent(), 300).catch(() => false);
  const lines = [isGuest && strings(GUEST[getEdition()]), isUnsent && strings('unsentSignOut'), strings('Doyouwanttosignoutyouraccountnow')];
  showAlert('Orvanta', lines.filter(Boolean).join('\n\n'), [
    { text: strings('No'), style: 'cancel' },
    { text: strings('Yes'), style: isGuest ? 'destructive' : 'default', onPress: () => void onSignOutAll() },
  ]);
}
