import { useSyncExternalStore } from 'react';
import { openStore } from '@/platform/kv';

/** The name of a first download: of the job that does it, and of the flag that says that it is done. */
export type DownloadName = `FETCH_${string}`;

/** The flag that all tables for the first screens have been filled. No job has this name. */
export const FETCH_ALL_READY = 'FETCH_ALL_READY';

/** The store of the synchronisation, above all the flags of finished first downloads. Clearing it starts all of them again. */
export const syncStorage = openStore('sync-v18');

export const clearSyncStorage = () => syncStorage.clear();

export const setReadyPull = (name: DownloadName) => syncStorage.set(name, true);

export const getReadyPull = (name: DownloadName): boolean => syncStorage.getFlag(name) ?? false;

export const subscribeToFlags = (listener: () => void) => syncStorage.subscribe(listener);

/** Reads a flag. The component is drawn again when the flag changes. */
export const useReadyPull = (name: DownloadName): boolean => useSyncExternalStore(subscribeToFlags, () => getReadyPull(name));
