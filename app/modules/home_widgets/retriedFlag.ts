import { useSyncExternalStore } from 'react';
import { openStore } from '@/platform/kv';

/** The applications whose payment was found by a check. They may still look like drafts for a while. */
const store = openStore();

const nameOf = (visaKey: string) => `@retried_${visaKey}`;

export const setRetried = (visaKey: string, isRetried: boolean): void => store.set(nameOf(visaKey), isRetried);

const subscribe = (listener: () => void) => store.subscribe(listener);

export const useRetried = (visaKey: string): boolean => useSyncExternalStore(subscribe, () => Boolean(store.getFlag(nameOf(visaKey))));
