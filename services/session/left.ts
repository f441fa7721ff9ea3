import { syncStorage } from '../keyValue';

const LEFT = 'leftAccount';

/**
 * Remembers who signed out last. The cloud's own session ends a little later, or in the next run
 * if the app ended before. Until then it must not sign that person in again, in any tab.
 */
export const rememberLeft = (uid: string) => syncStorage.setItem(LEFT, uid);

export const hasLeft = (uid: string): boolean => syncStorage.getItem(LEFT) === uid;

/** Forgets that mark when somebody signs in, perhaps the same person. */
export const forgetLeft = () => syncStorage.removeItem(LEFT);
