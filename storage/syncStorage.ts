import { useSyncExternalStore } from 'react';
import { openStore } from '@/platform/kv';
import type { WorkerName } from './jobs/workerNames';

/** The flags that say which first downloads are done. Whoever clears it starts all of them again. */
export const syncStorage = openStore('sync-v18');

export const setReadyPull = (name: WorkerName) => syncStorage.set(name, true);

export const getReadyPull = (name: WorkerName): boolean => syncStorage.getFlag(name) ?? false;

const subscribe = (listener: () => void) => syncStorage.subscribe(listener);

/** Draws its component again when the flag changes. */
export const useReadyPull = (name: WorkerName): boolean => useSyncExternalStore(subscribe, () => getReadyPull(name));
