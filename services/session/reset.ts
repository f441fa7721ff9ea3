import { clientPersister, clientStorage, draftStore } from '../keyValue';
import { forgetPersonalFiles } from '../personalFiles';
import { onUnsubscribeAccountRef } from './account';
import { renewSession } from './current';
import { tellPersonLeft, tellSessionReset } from './events';
import { useAuthStore } from './store';

/** Forgets the person who was signed in. The configuration stays, and its listener goes on. */
export function resetAuthStore(): void {
  onUnsubscribeAccountRef();
  clientStorage.clear();
  draftStore.clear();
  forgetPersonalFiles();
  useAuthStore.getState().action.onResetAuthStore();
  tellPersonLeft();
  tellSessionReset();
}

/** Forgets a traveller at a counter, with all that they began. Whoever serves there stays signed in. */
export function endVisit(): void {
  renewSession();
  void clientPersister.removeClient();
  draftStore.clear();
  forgetPersonalFiles();
  tellPersonLeft();
}
