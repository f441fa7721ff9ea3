import { followCloud } from '../cloud';
import { arrivalApiService } from '../rest/clients';
import { identityOf } from './identity';
import type { UserCredential } from './types';

/**
 * Calls back with whoever is signed in, now and after every change, and with null when
 * nobody is. A guest who is about to be taken over from the mainland's services is
 * reported when that is done.
 */
export function canActive(onChange: (person: UserCredential | null) => void): () => void {
  let isFirst = true;
  return followCloud(({ auth, onAuthStateChanged }) =>
    onAuthStateChanged(auth, (person) => {
      const isExpected = !person && isFirst && arrivalApiService.refreshToken !== null;
      isFirst = false;
      if (!isExpected) onChange(person && identityOf(person));
    }),
  );
}
