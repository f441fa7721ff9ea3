/*
 * Builds a synchronous store over a map that the caller hands in. A change reaches the map first,
 * then the backing, then the listeners, so a listener already reads the new value.
 */
import type { KeyValueStore } from './kv.types';

interface Backing {
  save(key: string, value: string | boolean): void;
  forget(key: string): void;
}

/** A store that keeps its values in a map, and passes changes on to the backing if there is one. */
export function storeOver(values: Map<string, string | boolean>, backing?: Backing) {
  const listeners = new Set<(key: string) => void>();
  const tell = (key: string) => listeners.forEach((listener) => listener(key));
  const remove = (key: string) => {
    // A key that isn't in the map reaches neither the backing nor the listeners.
    if (!values.delete(key)) return;
    backing?.forget(key);
    tell(key);
  };

  const store: KeyValueStore = {
    getText(key) {
      const value = values.get(key);
      return typeof value === 'string' ? value : undefined;
    },
    getFlag(key) {
      const value = values.get(key);
      return typeof value === 'boolean' ? value : undefined;
    },
    set(key, value) {
      values.set(key, value);
      backing?.save(key, value);
      tell(key);
    },
    remove,
    // Walks a copy of the keys, because `remove` deletes from the map meanwhile.
    clear: () => [...values.keys()].forEach(remove),
    keys: () => [...values.keys()],
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  // With `tell` the map's owner can announce a change made directly in the map, without saving it
  // again.
  return { store, tell };
}
