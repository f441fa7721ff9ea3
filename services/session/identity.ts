import type { UserCredential } from './types';

/** Copies only the fields that the device may keep, because the cloud's object for the person also contains tokens. */
export const identityOf = ({ uid, email, displayName, photoURL, isAnonymous }: UserCredential): UserCredential => ({
  uid,
  email,
  displayName,
  photoURL,
  isAnonymous,
});
