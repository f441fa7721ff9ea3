import { storeOver } from './kv.memory';
import type { KeyValueStore } from './kv.types';

export type { KeyValueStore, StoreOptions } from './kv.types';

/**
 * In characters. A browser gives a site room for about five million characters. A longer value,
 * such as a cache that has grown, stays in memory, so that there is always room for the small ones.
 */
const LONGEST_KEPT = 2_000_000;

const stores = new Map<string, KeyValueStore>();

/** Opens a store. The same id always gives the same object. `secret` has no effect here, because a browser can't keep a key safe. */
export function openStore(id = 'default'): KeyValueStore {
  const opened = stores.get(id);
  if (opened) return opened;

  const prefix = `${id}\\`;
  const values = new Map<string, string | boolean>();
  const disk = openDisk();
  for (const name of disk ? Object.keys(disk) : []) {
    if (name.startsWith(prefix)) values.set(name.slice(prefix.length), parse(disk?.getItem(name) ?? ''));
  }

  const { store, tell } = storeOver(values, {
    save(key, value) {
      const text = JSON.stringify(value);
      try {
        if (text.length > LONGEST_KEPT) disk?.removeItem(prefix + key);
        else disk?.setItem(prefix + key, text);
      } catch {
        // There is no room for the new value. After a reload no value is better than the old one.
        disk?.removeItem(prefix + key);
      }
    },
    forget: (key) => disk?.removeItem(prefix + key),
  });
  stores.set(id, store);

  // Another tab has changed a value, or has cleared everything: then there is no name.
  window.addEventListener('storage', ({ key: name, newValue }) => {
    if (name === null) return store.clear();
    if (!name.startsWith(prefix)) return;
    const key = name.slice(prefix.length);
    if (newValue === null) values.delete(key);
    else values.set(key, parse(newValue));
    tell(key);
  });
  return store;
}

/** Undefined where the browser doesn't let the page keep data. */
function openDisk(): Storage | undefined {
  try {
    return window.localStorage;
  } catch {
    return undefined;
  }
}

function parse(text: string): string | boolean {
  try {
    const value: unknown = JSON.parse(text);
    return typeof value === 'boolean' ? value : String(value);
  } catch {
    return text;
  }
}
