/*
 * Gives one memory store for each id, so callers with the same id share values and listeners until
 * the process ends.
 */
import { storeOver } from './kv.memory';
import type { KeyValueStore } from './kv.types';

export type { KeyValueStore, StoreOptions } from './kv.types';

const stores = new Map<string, KeyValueStore>();

export function openStore(id = 'default'): KeyValueStore {
  const store = stores.get(id) ?? storeOver(new Map()).store;
  stores.set(id, store);
  return store;
}
