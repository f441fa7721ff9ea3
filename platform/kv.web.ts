import { storeOver } from './kv.memory';
import type { KeyValueStore } from './kv.types';

export type { KeyValueStore, StoreOptions } from './kv.types';

/**
 * A browser grants about five million characters to everything together. A longer
 * value (a grown cache) stays in memory, so that the small ones always find room.
 */
const LONGEST_KEPT = 2_000_000;

const stores = new Map<string, KeyValueStore>();

/** One object for each id. The browser has no place for secrets: there `secret` changes nothing. */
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
        // Full: the next run must rather miss the value than find the one before it.
        disk?.removeItem(prefix + key);
      }
    },
    forget: (key) => disk?.removeItem(prefix + key),
  });
  stores.set(id, store);

  // Another tab has changed a value, or (without a name) cleared everything.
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

/** Nothing where the browser forbids the page to keep data. */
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
