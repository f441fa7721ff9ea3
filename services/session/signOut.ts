import { showAlert } from '@/shared/ui/alerts';
import { strings } from '@/shared/i18n/catalogue';
import { openCloud } from '../cloud';
import { reasonOf } from '../reasonOf';
import { arrivalApiService } from '../rest/clients';
import { unsubscribeAllTopics, unsubscribeTopics } from '../topics';
import { rememberLeft } from './left';
import { resetAuthStore } from './reset';
import { accountKeyOf, useAuthStore } from './store';

/** Signs out of both editions. */
export function onSignOutAll(): Promise<void> {
  arrivalApiService.signOut();
  return signOutOffline();
}

/** Signs out of the cloud. It lasts whatever the servers answer: what this device holds goes first. */
export async function signOutOffline(): Promise<void> {
  const state = useAuthStore.getState();
  const { config, action } = state;
  const account = accountKeyOf(state);

  if (account) rememberLeft(account);
  resetAuthStore();
  if (!config?.is_counter) void leaveTopics(account);

  action.setProcess(true);
  try {
    const { auth, signOut } = await openCloud();
    await signOut(auth);
  } catch (error) {
    console.warn('The cloud was not signed out:', reasonOf(error));
  } finally {
    action.setProcess(false);
  }
}

/** The next person must not get this one's messages, also when the device could not be registered anew. */
async function leaveTopics(account: string) {
  if (account) await unsubscribeTopics(account);
  await unsubscribeAllTopics();
}

/** Asks first. A guest has nothing to sign in with again, and hears what that means. */
export function onSignOut(): void {
  const isGuest = !useAuthStore.getState().userCredential?.email;
  const question = strings('Doyouwanttosignoutyouraccountnow');
  showAlert('Orvanta', isGuest ? `${strings('guestSignOut')}\n\n${question}` : question, [
    { text: strings('No'), style: 'cancel' },
    { text: strings('Yes'), style: isGuest ? 'destructive' : 'default', onPress: () => void onSignOutAll() },
  ]);
}
