import { syncStorage } from '../keyValue';

const LEFT = 'leftAccount';

/**
 * Who has signed out here last. The cloud's own session ends a moment later, or in the next
 * run where that was cut off: until then it must sign nobody in again, in no tab.
 */
export const rememberLeft = (uid: string) => syncStorage.setItem(LEFT, uid);

export const hasLeft = (uid: string): boolean => syncStorage.getItem(LEFT) === uid;

/** Forgets that mark when somebody signs in, perhaps the same person. */
export const forgetLeft = () => syncStorage.removeItem(LEFT);
