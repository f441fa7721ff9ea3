/*
 * Drives the record picker, the DATA_SELECTOR screen, and checks which entries are left when
 * something is typed in its search field. The first test goes through the languages on one
 * signed-in page and takes the expected names from the seed records. The second fixes the edition
 * and the language, and searches cities. Both store the language before a reload, because the app
 * takes it up when it starts.
 */
import { occupations } from '../local-server/seed/occupations';
import { ports } from '../local-server/seed/ports';
import { LANGUAGES } from '../shared/i18n/languages';
import { toPlainLetters } from '../shared/utilities/latinLetters';
import { signInAsGuest } from './arrivalRoad';
import { expect, test } from './fixtures';
import { openScreen } from './openScreen';

/** One list that the device has stored, and one for which the app asks the server. */
const LISTS = [
  { listType: 'OCCUPATION', records: occupations, key: 'guide' },
  { listType: 'PORT_OF_ENTRY', records: ports, key: 'l-poi' },
] as const;

test('a list is searched in the language in which it is read, with and without accents', async ({ page, operator }) => {
  // The app starts nine times, once in each language.
  test.slow();
  await signInAsGuest(page, operator);
  for (const { code } of LANGUAGES) {
    // The key contains a single backslash, and the value is JSON, so a code is stored together
    // with its quotes.
    await page.evaluate((language) => localStorage.setItem('default\\language', JSON.stringify(language)), code);
    await page.reload();
    for (const { listType, records, key } of LISTS) {
      await openScreen(page, 'DATA_SELECTOR', { listType });
      const name = (records.find((record) => record.key === key) as Record<string, unknown>)[`name_${code}`] as string;
      const found = page.getByRole('button', { name });
      for (const typed of [name, toPlainLetters(name).normalize('NFC').toLowerCase()]) {
        // Text that matches nothing empties the list first. Otherwise the button of the round
        // before could pass the check below before the new search has run.
        await page.getByRole('textbox').fill('zzzz');
        await expect(found).toHaveCount(0);
        await page.getByRole('textbox').fill(typed);
        await expect(found, `${code}: ${typed}`).toBeVisible();
      }
    }
  }
});

test('in the mainland edition a city is found by its Chinese name, and by that of its country', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await page.evaluate(() => localStorage.setItem('default\\language', JSON.stringify('ch')));
  await page.reload();
  await openScreen(page, 'DATA_SELECTOR', { listType: 'GEO_CITY', orderByField: 'city' });
  // Each row has the typed text, a city that must show and one that must not. The buttons show
  // `Guangzhou` in Latin letters, so `广州` has to match a name that isn't on the button.
  for (const [typed, found, other] of [
    ['广州', 'Guangzhou - 中国', 'Beijing - 中国'],
    ['中国', 'Beijing - 中国', 'Bangkok - 泰国'],
    ['泰国', 'Bangkok - 泰国', 'Beijing - 中国'],
  ] as const) {
    await page.getByRole('textbox').fill(typed);
    await expect(page.getByRole('button', { name: found })).toBeVisible();
    // An unfiltered list would pass the check above, but not this one.
    await expect(page.getByRole('button', { name: other })).toHaveCount(0);
  }
});
