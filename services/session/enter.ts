import { isCounterDevice } from './counter';
import { identityOf } from './identity';
import { resetAuthStore } from './reset';
import { accountKeyOf, type AuthStoreState, useAuthStore } from './store';
import type { UserCredential } from './types';

/**
 * Makes somebody the signed-in person, with their account's record from the first moment. If this is the person
 * who was signed in before, they find everything again. For anybody else, the data of the former person is deleted first.
 */
export function enter({ user, userCredential }: Pick<AuthStoreState, 'user' | 'userCredential'>): void {
  const account = accountKeyOf({ user, userCredential });
  const former = accountKeyOf(useAuthStore.getState());
  if (former && former !== account) resetAuthStore();
  const held = useAuthStore.getState().user;
  useAuthStore.setState({ user: held?.key === account ? held : user, userCredential, isEnded: false });
}

/** Enters somebody who has signed in to the cloud. An officer's record is another one, which only the server knows. */
export function enterFromCloud(person: UserCredential): void {
  const { uid: key, email, displayName } = person;
  enter({ user: isCounterDevice() ? null : { key, email, fullName: displayName ?? '' }, userCredential: identityOf(person) });
}
