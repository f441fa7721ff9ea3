import { clientStorage, draftStore, KEPT_ANSWERS } from '../keyValue';
import { forgetPersonalFiles } from '../personalFiles';
import { unsubscribeAllTopics, unsubscribeTopics } from '../topics';
import { onUnsubscribeAccountRef } from './account';
import { isCounterDevice } from './counter';
import { renewSession } from './current';
import { tellPersonLeft, tellSessionReset } from './events';
import { rememberLeft } from './left';
import { accountKeyOf, useAuthStore } from './store';

/** Ends the push messages for this person. Their own topic is left first, in case the device can't be registered anew. */
async function leaveTopics(account: string) {
  if (account) await unsubscribeTopics(account);
  await unsubscribeAllTopics();
}

/** Deletes everything of the person who was signed in. The configuration stays and is still followed. */
export function resetAuthStore(): void {
  const account = accountKeyOf(useAuthStore.getState());
  if (account) rememberLeft(account);
  if (!isCounterDevice()) void leaveTopics(account);
  onUnsubscribeAccountRef();
  clientStorage.clear();
  draftStore.clear();
  forgetPersonalFiles();
  useAuthStore.getState().action.onResetAuthStore();
  tellPersonLeft();
  tellSessionReset();
}

/** Deletes everything that a traveller has begun at a counter. The officer stays signed in. */
export function endVisit(): void {
  renewSession();
  clientStorage.removeItem(KEPT_ANSWERS);
  draftStore.clear();
  forgetPersonalFiles();
  tellPersonLeft();
}
