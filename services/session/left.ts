import { deviceStorage } from '../keyValue';

const LEFT = 'leftAccount';

/**
 * Remembers who left last, by signing out or because somebody else has signed in. The cloud's session ends a little
 * later, or after the next start if the app was ended too soon. Neither this session nor what another tab still stores
 * may sign this person in again.
 */
export const rememberLeft = (uid: string) => deviceStorage.setItem(LEFT, uid);

export const hasLeft = (uid: string): boolean => deviceStorage.getItem(LEFT) === uid;

/** Call it when somebody signs in, because this may be the person who left last. */
export const forgetLeft = () => deviceStorage.removeItem(LEFT);
