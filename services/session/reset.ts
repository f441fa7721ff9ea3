import { clientStorage, draftStore } from '../keyValue';
import { forgetPersonalFiles } from '../personalFiles';
import { onUnsubscribeAccountRef } from './account';
import { tellSessionReset } from './events';
import { useAuthStore } from './store';

/** Forgets the person who was signed in. The configuration stays, and its listener goes on. */
export function resetAuthStore(): void {
  onUnsubscribeAccountRef();
  clientStorage.clear();
  draftStore.clear();
  forgetPersonalFiles();
  useAuthStore.getState().action.onResetAuthStore();
  tellSessionReset();
}
