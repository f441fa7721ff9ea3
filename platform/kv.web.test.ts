/*
 * Tests the browser's store against a small fake storage. Each `openPage` loads the module anew,
 * so a value gets from one page to the next only through `disk`. `tell` plays the storage event of
 * another tab, and reaches the stores of the page that was opened last.
 */
import { beforeEach, expect, test, vi } from 'vitest';

/** A browser's store with room for 300 characters. */
class SmallStorage {
  [name: string]: unknown;
  getItem = (name: string) => (Object.hasOwn(this, name) ? String(this[name]) : null);
  removeItem = (name: string) => {
    delete this[name];
  };
  setItem = (name: string, value: string) => {
    // The methods are fields of the object too, so only texts count towards the room. The value
    // about to be replaced doesn't count.
    const others = Object.entries(this).filter(([key, kept]) => key !== name && typeof kept === 'string');
    if (others.reduce((length, [, kept]) => length + String(kept).length, value.length) > 300) throw new Error('QuotaExceededError');
    this[name] = value;
  };
}

let tell: (event: { key: string | null; newValue?: string | null }) => void = () => {};

/** Loads the page anew in the same browser. */
async function openPage(localStorage: SmallStorage) {
  // Otherwise the import would give the same module again, whose map still holds the opened
  // stores, and nothing would be read from the disk.
  vi.resetModules();
  const listeners: (typeof tell)[] = [];
  tell = (event) => listeners.forEach((listener) => listener(event));
  vi.stubGlobal('window', { localStorage, addEventListener: (_name: string, listener: typeof tell) => listeners.push(listener) });
  return (await import('./kv.web')).openStore;
}

let disk: SmallStorage;
beforeEach(() => {
  disk = new SmallStorage();
});

test('values outlive the page in their own kind and store', async () => {
  const open = await openPage(disk);
  // Saved as JSON, the text keeps its quotation marks and the flag has none, which tells them
  // apart after loading.
  open('a').set('text', 'true');
  open('a').set('flag', true);
  open('b').set('text', 'other');
  open('b').remove('text');

  const store = (await openPage(disk))('a');
  expect([store.getText('text'), store.getFlag('text'), store.getFlag('flag'), store.getText('flag')]).toEqual(['true', undefined, true, undefined]);
  expect((await openPage(disk))('b').keys()).toEqual([]);
});

test('a value without room serves this page, and the next one misses it rather than reads the old one', async () => {
  const cache = (await openPage(disk))('cache');
  cache.set('pages', 'old');
  // With its quotation marks the text has 402 characters, more than 300, so `setItem` throws and
  // the store removes 'old' from the disk.
  cache.set('pages', 'x'.repeat(400));
  cache.set('small', 'kept');
  expect(cache.getText('pages')).toHaveLength(400);

  const next = (await openPage(disk))('cache');
  expect([next.getText('pages'), next.getText('small')]).toEqual([undefined, 'kept']);
});

test('what another tab changes arrives here', async () => {
  const store = (await openPage(disk))('a');
  const heard: string[] = [];
  store.subscribe((key) => heard.push(key));
  store.set('token', 'old');
  tell({ key: 'a\\token', newValue: '"new"' });
  tell({ key: 'b\\token', newValue: '"foreign"' });
  expect(store.getText('token')).toBe('new');
  // Without a name the event clears the store, which tells of its one key: the third entry in
  // `heard`, after the own `set` and the other tab's change.
  tell({ key: null });
  expect(store.keys()).toEqual([]);
  expect(heard).toEqual(['token', 'token', 'token']);
});
