import { accountKeyOf, type AuthStoreState, useAuthStore } from './store';

// Every module that keeps something of the signed-in person listens to these events.

function event() {
  const listeners = new Set<() => void>();
  const listen = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  return [listen, () => listeners.forEach((listener) => listener())] as const;
}

/** Calls back when the account was signed out. Delete everything that belongs to the account. */
export const [onSessionReset, tellSessionReset] = event();

/** Calls back when a person has left; at a counter this happens without a sign-out. Delete everything that they have done. */
export const [onPersonLeft, tellPersonLeft] = event();

/** Calls back with the account's key when somebody else is signed in; the empty text stands for nobody. `keyOf` can choose another key to watch. */
export const onAccountChanged = (listener: (key: string) => void, keyOf: (state: AuthStoreState) => string = accountKeyOf): (() => void) =>
  useAuthStore.subscribe((state, before) => {
    const key = keyOf(state);
    if (key !== keyOf(before)) listener(key);
  });
