import type { UserCredential } from './types';

/** Of a signed-in person only the identity is kept: the cloud's own object carries tokens. */
export const identityOf = ({ uid, email, displayName, photoURL, isAnonymous }: UserCredential): UserCredential => ({
  uid,
  email,
  displayName,
  photoURL,
  isAnonymous,
});
