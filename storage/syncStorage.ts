import { useSyncExternalStore } from 'react';
import { openStore } from '@/platform/kv';

/** A first download, as the job that does it and the flag that says that it is done. */
export type DownloadName = `FETCH_${string}`;

/** A flag alone: every table that the first screens need has been filled once. */
export const FETCH_ALL_READY = 'FETCH_ALL_READY';

/** Notes of the synchronisation, above all which first downloads are done. Whoever clears it starts all of them again. */
export const syncStorage = openStore('sync-v18');

export const clearSyncStorage = () => syncStorage.clear();

export const setReadyPull = (name: DownloadName) => syncStorage.set(name, true);

export const getReadyPull = (name: DownloadName): boolean => syncStorage.getFlag(name) ?? false;

export const subscribeToFlags = (listener: () => void) => syncStorage.subscribe(listener);

/** Draws its component again when the flag changes. */
export const useReadyPull = (name: DownloadName): boolean => useSyncExternalStore(subscribeToFlags, () => getReadyPull(name));
