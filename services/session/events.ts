import { accountKeyOf, type AuthStoreState, useAuthStore } from './store';

/** For whatever keeps something of the person who is signed in. */

function event() {
  const listeners = new Set<() => void>();
  const listen = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  return [listen, () => listeners.forEach((listener) => listener())] as const;
}

/** Calls back when the account was signed out: nothing of it may stay. */
export const [onSessionReset, tellSessionReset] = event();

/** Calls back when a person has left, at a counter without signing anybody out: nothing that they did may stay. */
export const [onPersonLeft, tellPersonLeft] = event();

/** Calls back with the key of the account that is signed in from now on, the empty text for nobody; or with another key of the session. */
export const onAccountChanged = (listener: (key: string) => void, keyOf: (state: AuthStoreState) => string = accountKeyOf): (() => void) =>
  useAuthStore.subscribe((state, before) => {
    const key = keyOf(state);
    if (key !== keyOf(before)) listener(key);
  });
