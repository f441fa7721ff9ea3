import { openStore } from '@/platform/kv';

const defaultStore = openStore();
// Whole answers of the server lie in it, and a phone's backup takes along what isn't encrypted.
const middleware = openStore('middleware', { secret: true });
const asynchronous = openStore('async');

/** Texts on the default instance. They outlive a sign-out. */
export const syncStorage = {
  setItem: (key: string, value: string) => defaultStore.set(key, value),
  getItem: (key: string) => defaultStore.getText(key),
  removeItem: (key: string) => defaultStore.remove(key),
};

/** Holds every persisted state store and the query cache; a session reset empties it. */
export const clientStorage = {
  setItem: (key: string, value: string) => middleware.set(key, value),
  getItem: (key: string) => middleware.getText(key) ?? null,
  removeItem: (key: string) => middleware.remove(key),
  clear: () => middleware.clear(),
};

/** Under this name lie the answers of the server that the query cache keeps. */
export const KEPT_ANSWERS = 'REACT_QUERY_OFFLINE_CACHE';

/** What somebody typed and has not saved yet. A session reset empties it, whether a form was opened in this run or not. */
export const draftStore = openStore('form-drafts', { secret: true });

/** For the few values whose readers wait anyway. An absent key reads as the empty text. */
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
