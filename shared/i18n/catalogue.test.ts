/*
 * Runs the catalogue against the device's store and checks which language it starts in, how a
 * choice takes over, and what happens to keys without a text. `start` loads the modules anew for
 * each case, because the catalogue keeps its locale and its loaded tables in module variables.
 */
import { expect, it, vi } from 'vitest';

/** Loads the catalogue as after a start of the app, with this language stored on the device. */
async function start(stored?: string) {
  vi.resetModules();
  const store = (await import('@/platform/kv')).openStore();
  if (stored !== undefined) store.set('language', stored);
  // This import must follow the write to the store, because the catalogue reads the stored
  // language once, while it loads.
  const catalogue = await import('./catalogue');
  await catalogue.loadTexts(catalogue.i18n.locale);
  return { ...catalogue, store };
}

it.each([
  [undefined, 'Cancel'],
  ['', 'Cancel'],
  ['fr', 'Annuler'],
  ['de', 'Cancel'],
])('starts in the language that the device holds: %s', async (stored, text) => {
  const { strings, store } = await start(stored);
  expect(strings('cancel')).toBe(text);
  expect(store.getText('language')).toBe(stored);
});

it('answers in a new choice and keeps it on the device at once', async () => {
  const { setLanguage, strings, store } = await start('fr');
  const ready = setLanguage('ch');
  // Before its first wait, `setLanguage` has stored 'ch' but not yet changed the locale, so texts
  // are still French.
  expect(store.getText('language')).toBe('ch');
  expect(strings('cancel')).toBe('Annuler');
  await ready;
  expect(strings('cancel')).toBe('取消');
});

it('ends in the last of two quick choices', async () => {
  const { setLanguage, i18n } = await start();
  // Both calls write to the store before either waits. When the texts for 'kh' arrive, the store
  // holds 'es', so that call leaves the locale alone.
  await Promise.all([setLanguage('kh'), setLanguage('es')]);
  expect(i18n.locale).toBe('es');
});

it('marks a text that no table has', async () => {
  const { labelOf, stringsOf } = await start('kh');
  expect(['Private Craft', 'Zeppelin'].map(labelOf)).toEqual(['នាវាឯកជន', 'Zeppelin']);
  expect(stringsOf('Private Craft')).toBe('នាវាឯកជន');
  // Every object inherits 'constructor', so a plain lookup in the table would find a function
  // instead of reporting a missing text.
  for (const key of ['private craft', 'constructor', '']) expect(stringsOf(key)).toContain('[missing');
});

it('answers in English while a language is out of reach', async () => {
  // `doMock` works for later imports only, so it must come before `start`. `resetModules` doesn't
  // remove it: a test that needs the French texts belongs above this one.
  vi.doMock('./texts/fr', () => {
    throw new Error('no connection');
  });
  const { strings } = await start('fr');
  expect(strings('cancel')).toBe('Cancel');
});
