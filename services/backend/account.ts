import { accountKeyOf, useAuthStore } from '../session/store';

/** The key under which the signed-in person's records are kept; the empty text for nobody. */
export const accountKey = (): string => accountKeyOf(useAuthStore.getState());
