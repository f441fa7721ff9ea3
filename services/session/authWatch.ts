import { followCloud } from '../cloud';
import { accountKeyOf, useAuthStore } from './store';

/** Calls back when nobody is signed in any more. Whose session was ended by the server stays where they are. */
export const onSignedOut = (listener: () => void): (() => void) =>
  followCloud(({ auth, onAuthStateChanged }) =>
    onAuthStateChanged(auth, (person) => {
      if (!person && !accountKeyOf(useAuthStore.getState())) listener();
    }),
  );
