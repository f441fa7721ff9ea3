import { accountKeyOf, useAuthStore } from './store';

/** For whatever keeps something of the person who is signed in. */

const resets = new Set<() => void>();

/** Calls back when the person has left: nothing of theirs may stay. */
export function onSessionReset(listener: () => void): () => void {
  resets.add(listener);
  return () => resets.delete(listener);
}

export const tellSessionReset = () => resets.forEach((listener) => listener());

/** Calls back with the key of the account that is signed in from now on, the empty text for nobody. */
export const onAccountChanged = (listener: (accountKey: string) => void): (() => void) =>
  useAuthStore.subscribe((state, before) => {
    const key = accountKeyOf(state);
    if (key !== accountKeyOf(before)) listener(key);
  });
