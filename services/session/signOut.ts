import { logFailure } from '@/platform/logFailure';
import { showAlert } from '@/shared/ui/popups/alerts';
import type { Edition } from '@/shared/domain/edition';
import { getEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { openCloud } from '../cloud';
import { arrivalApiService } from '../rest/clients';
import { rememberLeft } from './left';
import { resetAuthStore } from './reset';
import { accountKeyOf, useAuthStore } from './store';

/** Signs out of both editions. */
export function onSignOutAll(): Promise<void> {
  arrivalApiService.signOut();
  return signOutOffline();
}

/** Signs out of the cloud. It lasts whatever the servers answer: what this device holds goes first. */
async function signOutOffline(): Promise<void> {
  const state = useAuthStore.getState();
  const { action } = state;
  const account = accountKeyOf(state);

  if (account) rememberLeft(account);
  resetAuthStore();

  action.setProcess(true);
  try {
    const { auth, signOut } = await openCloud();
    await signOut(auth);
  } catch (error) {
    logFailure('The cloud was not signed out', error);
  } finally {
    action.setProcess(false);
  }
}

let hasUnsent = () => Promise.resolve(false);

/** The storage knows whether something that the person has written still waits for the server. */
export const answerUnsent = (answer: () => Promise<boolean>): void => void (hasUnsent = answer);

/** A guest has nothing to sign in with again. Only the global edition offers them the searches that bring back what was handed in. */
const GUEST: Record<Edition, TextKey> = { global: 'guestComesBack', mainland: 'guestSignOut' };

/** Asks first, and says what would be lost. */
export async function onSignOut(): Promise<void> {
  const isGuest = !useAuthStore.getState().userCredential?.email;
  // A busy device doesn't hold up the question.
  const isUnsent = await raceTimeOut(hasUnsent(), 300).catch(() => false);
  const lines = [isGuest && strings(GUEST[getEdition()]), isUnsent && strings('unsentSignOut'), strings('Doyouwanttosignoutyouraccountnow')];
  showAlert('Orvanta', lines.filter(Boolean).join('\n\n'), [
    { text: strings('No'), style: 'cancel' },
    { text: strings('Yes'), style: isGuest ? 'destructive' : 'default', onPress: () => void onSignOutAll() },
  ]);
}
