import { clientStorage, draftStore, KEPT_ANSWERS } from '../keyValue';
import { forgetPersonalFiles } from '../personalFiles';
import { unsubscribeAllTopics, unsubscribeTopics } from '../topics';
import { onUnsubscribeAccountRef } from './account';
import { isCounterDevice } from './counter';
import { renewSession } from './current';
import { tellPersonLeft, tellSessionReset } from './events';
import { accountKeyOf, useAuthStore } from './store';

/** The next person must not get this one's messages, also when the device could not be registered anew. */
async function leaveTopics(account: string) {
  if (account) await unsubscribeTopics(account);
  await unsubscribeAllTopics();
}

/** Forgets the person who was signed in. The configuration stays, and its listener goes on. */
export function resetAuthStore(): void {
  if (!isCounterDevice()) void leaveTopics(accountKeyOf(useAuthStore.getState()));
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
  clientStorage.removeItem(KEPT_ANSWERS);
  draftStore.clear();
  forgetPersonalFiles();
  tellPersonLeft();
}
