import { openStore } from '@/platform/kv';

const defaultStore = openStore();
// Encrypted, because it contains whole answers of the server, and a phone's backup would copy them.
const middleware = openStore('middleware', { secret: true });
const asynchronous = openStore('async');

/** Texts that belong to the device, such as the chosen language. They stay when somebody signs out. */
export const deviceStorage = {
  setItem: (key: string, value: string) => defaultStore.set(key, value),
  getItem: (key: string) => defaultStore.getText(key),
  removeItem: (key: string) => defaultStore.remove(key),
};

/** Texts that belong to the signed-in person: the query cache and all state stores that are kept. A session reset empties it. */
export const clientStorage = {
  setItem: (key: string, value: string) => middleware.set(key, value),
  getItem: (key: string) => middleware.getText(key) ?? null,
  removeItem: (key: string) => middleware.remove(key),
  clear: () => middleware.clear(),
};

/** The key under which `clientStorage` keeps the query cache with the server's answers. */
export const KEPT_ANSWERS = 'REACT_QUERY_OFFLINE_CACHE';

/** What somebody has typed and not saved yet. A session reset empties it. */
export const draftStore = openStore('form-drafts', { secret: true });

/** Texts of the device whose readers can wait for a promise. A missing key gives the empty text. */
export const asyncStorage = {
  async setItem(key: string, value: string) {
    asynchronous.set(key, value);
    return true;
  },
  async getItem(key: string) {
    return asynchronous.getText(key) ?? '';
  },
  async removeItem(key: string) {
    asynchronous.remove(key);
  },
};
