import { followCloud } from '../cloud';
import { accountKeyOf, useAuthStore } from './store';

/** Calls back when the person has signed out. When the server has ended their session, they stay on their screen. */
export const onSignedOut = (listener: () => void): (() => void) =>
  followCloud(({ auth, onAuthStateChanged }) =>
    onAuthStateChanged(auth, (person) => {
      if (!person && !accountKeyOf(useAuthStore.getState())) listener();
    }),
  );
