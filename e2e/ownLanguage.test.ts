/*
 * Checks that a country which records keep only in English and Khmer is found and shown in each of
 * nine languages. The loop over the editions registers two tests for each: one before signing in,
 * and one with an application on the server. Both hand a `readBack` to `inEachLanguage`, which
 * restarts the app in a language, searches the country picker and then calls it.
 */
import type { Page } from '@playwright/test';
import { passportTypes } from '../local-server/seed/passportTypes';
import { ports } from '../local-server/seed/ports';
import { accountOf, signInAsGuest } from './arrivalRoad';
import { expect, test } from './fixtures';
import { openScreen } from './openScreen';
import { applyFor } from './visas';

/**
 * The keys are the language codes that the app stores, and also the endings of seed fields such as
 * `name_kh`.
 */
const GERMANY = {
  en: 'Germany',
  kh: 'អាល្លឺម៉ង់',
  ch: '德国',
  japan: 'ドイツ',
  korea: '독일',
  thai: 'เยอรมนี',
  viet: 'Đức',
  fr: 'Allemagne',
  es: 'Alemania',
};
/** The country as records keep it. */
const STORED = { key: 'DEU', alpha_3_code: 'DEU', en_short_name: GERMANY.en, kh_short_name: GERMANY.kh };

/**
 * Despite the cast this gives undefined when no record has the key, or when the record has no name
 * in that language.
 */
const nameIn = (language: string, records: readonly { key: string }[], key: string) =>
  (records.find((record) => record.key === key) as Record<string, unknown> | undefined)?.[`name_${language}`] as string;

/** Starts the app in each language, and finds a country by its name there. Then `readBack` looks at what records keep in English and Khmer only. */
async function inEachLanguage(page: Page, readBack: (language: string, country: string) => Promise<void>) {
  for (const [language, country] of Object.entries(GERMANY)) {
    await page.evaluate((code) => localStorage.setItem('default\\language', JSON.stringify(code)), language);
    await page.reload();
    await openScreen(page, 'DATA_SELECTOR', { listType: 'GEO_COUNTRIES', title: 'Country', field: 'nationality', orderByField: 'en_short_name' });
    await page.getByRole('textbox').fill(country);
    await expect(page.getByRole('button', { name: `${country} (DEU)` })).toBeVisible();
    // `readBack` may leave any screen open, since the next round reloads the page.
    await readBack(language, country);
  }
}

for (const [place, edition] of [
  ['KH', 'global'],
  ['CN', 'mainland'],
] as const) {
  test(`in the ${edition} edition everybody finds and reads their country in their language before they sign in`, async ({ page, operator }) => {
    test.slow();
    // Nobody signs in here, so the place is set directly, before the first page is loaded.
    await operator.place(place);
    await page.goto('/');
    await inEachLanguage(page, async (_language, country) => {
      await openScreen(page, 'EDIT_ARRIVAL_FORM', { nationality: STORED });
      await expect(page.getByText(`${country} · DEU`)).toBeVisible();
    });
  });

  test(`in the ${edition} edition an application is read in the language of the reader`, async ({ page, operator }) => {
    test.slow();
    await signInAsGuest(page, operator, place);
    // The port carries only its Khmer and English names. In the other seven languages the name on
    // the screen can't come from the application itself.
    const portOfEntry = { key: 'PNH', name: nameIn('kh', ports, 'PNH'), name_en: nameIn('en', ports, 'PNH') };
    await applyFor(operator, await accountOf(page), { key: 'visa', birthCountry: STORED, portOfEntry });
    await inEachLanguage(page, async (language, country) => {
      await openScreen(page, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: 'visa' });
      // Khmer words contain invisible joiners, which keep them on one line.
      const read = async () => (await page.locator('body').innerText()).replaceAll('\u2060', '');
      // Each poll reads the whole page again, so names that arrive late are still found.
      for (const name of [country, nameIn(language, passportTypes, 'ordinary'), nameIn(language, ports, 'PNH')]) await expect.poll(read).toContain(name);
    });
  });
}
