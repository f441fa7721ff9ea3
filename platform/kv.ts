import * as keychain from 'expo-secure-store';
import { createMMKV, deleteMMKV } from 'react-native-mmkv';
import type { KeyValueStore, StoreOptions } from './kv.types';
import { randomBytes } from './randomBytes';

export type { KeyValueStore, StoreOptions } from './kv.types';

const stores = new Map<string, KeyValueStore>();

/** Opens a store. The same id always gives the same object, so that every listener is told of every change. */
export function openStore(id = 'default', { secret }: StoreOptions = {}): KeyValueStore {
  const opened = stores.get(id);
  if (opened) return opened;

  const encryptionKey = secret === true ? keptKey(id) : secret || undefined;
  const values = createMMKV({ id, encryptionKey, encryptionType: 'AES-256' });
  const store: KeyValueStore = {
    getText: (key) => values.getString(key),
    getFlag: (key) => values.getBoolean(key),
    set: (key, value) => values.set(key, value),
    remove: (key) => void values.remove(key),
    clear: () => values.clearAll(),
    keys: () => values.getAllKeys(),
    subscribe(listener) {
      const subscription = values.addOnValueChangedListener(listener);
      return () => subscription.remove();
    },
  };
  stores.set(id, store);
  return store;
}

/** The encryption key of a store. The key is created together with the store. */
function keptKey(id: string): string {
  const name = `store-${id}`;
  // A push message may wake the app while the phone is locked: the key must be readable then.
  const options = { keychainAccessible: keychain.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
  const kept = keychain.getItem(name, options);
  if (kept) return kept;

  const made = Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
  keychain.setItem(name, made, options);
  // A store without a key comes from the backup of another phone, where its key has stayed: nobody can read the store.
  deleteMMKV(id);
  return made;
}
