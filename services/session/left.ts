import { deviceStorage } from '../keyValue';

const LEFT = 'leftAccount';

/**
 * Remembers who signed out last. The cloud's session ends a little later, or after the next start if
 * the app was ended too soon. Until then, the cloud's session must not sign this person in again, in any tab.
 */
export const rememberLeft = (uid: string) => deviceStorage.setItem(LEFT, uid);

export const hasLeft = (uid: string): boolean => deviceStorage.getItem(LEFT) === uid;

/** Call it when somebody signs in, because this may be the person who signed out last. */
export const forgetLeft = () => deviceStorage.removeItem(LEFT);
