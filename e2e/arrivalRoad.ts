import type { Page } from '@playwright/test';
import { toPlain } from '../local-server/documents/plain';
import type { PlainRecord, WireFields } from '../local-server/documents/types';
import { writeRecords } from '../storage/testing/writeRecords';
import { openAsGuest, type Place } from './earlierVisits';
import { expect, type Operator } from './fixtures';

/** The steps of a traveller through the form of a declaration. */

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' });

/** Opens the app for a guest who has signed in on an earlier visit, with the menu in front. */
export async function signInAsGuest(page: Page, operator: Operator, place: Place = 'KH') {
  await operator.place(place);
  await openAsGuest(page, place);
  await page.getByRole('tab', { name: 'Menu' }).click();
}

const country = (alpha_3_code: string, alpha_2_code: string, en_short_name: string, en_nationality: string) => ({
  key: alpha_3_code,
  id: alpha_3_code,
  alpha_3_code,
  alpha_2_code,
  en_short_name,
  en_nationality,
});

export const FRANCE = country('FRA', 'FR', 'France', 'French');
export const DOREDURU = country('KHM', 'KH', 'Doreduru', 'Doredurun');

const PORTRAIT = { key: 'photo-1', type: 'image', name: 'portrait.jpg', fileType: 'image/jpeg' };

/** A profile as the app stores it. */
export const profile = {
  key: 'camille',
  surname: 'MARTIN',
  givenName: 'CAMILLE',
  gender: { key: 0, text: 'ស្រី', en_name: 'Female' },
  dob_key: 19900214,
  dateOfBirth: new Date(1990, 1, 14),
  birthCountry: FRANCE,
  nationality: FRANCE,
  passportNumber: '19FV83746',
  passportType: { key: 'ordinary', name: 'លិខិតឆ្លងដែនធម្មតា', name_en: 'Ordinary passport', is_default: true, is_included: false, visa_types: ['A', 'B', 'C'] },
  passportExpiry: new Date(2031, 4, 20),
  passportExpiryKey: 20310520,
  occupationOption: { key: 'teacher', name_en: 'Teacher', name_kh: 'គ្រូបង្រៀន', order: 4 },
  occupation: 'Teacher',
  socialOption: { key: 'WHATSAPP', text: 'WhatsApp', image: 'WHATSAPP' },
  phoneCountryCode: { name: 'France', abbreviation: 'FR', callingCode: '33' },
  phoneNumber: '612345678',
  email: 'camille@example.com',
  status: { key: 1, text: 'Active' },
  isDeleted: false,
};

/** Puts a profile of the signed-in person on the server. */
export async function storeProfile(page: Page, operator: Operator, record: Partial<typeof profile> & Record<string, unknown> = {}) {
  const account = await accountOf(page);
  const photo = (name: string) => ({ ...PORTRAIT, key: name, downloadUrl: `${operator.url}/pictures/${name}.jpg` });
  await writeRecords(operator.url, `e_form_users/${account}/profiles`, [
    { ...profile, photo: photo('portrait'), passport: photo('passport'), created_by: account, created_at: new Date(), updated_at: new Date(), ...record },
  ]);
}

/** The key of the account that is signed in. */
export const accountOf = (page: Page): Promise<string> =>
  page.evaluate(() => {
    const stored = JSON.parse(localStorage.getItem('middleware\\zustand-auth-storage') ?? '""') as string;
    return (JSON.parse(stored) as { state: { user: { key: string } } }).state.user.key;
  });

interface Found {
  document?: { fields: WireFields };
}

/** Every record of a collection as the server has it. */
export async function recordsOf(operator: Operator, collection: string): Promise<PlainRecord[]> {
  const answer = await operator.call('/v1/projects/demo-orvanta/databases/(default)/documents:runQuery', {
    structuredQuery: { from: [{ collectionId: collection, allDescendants: true }] },
  });
  return ((await answer.json()) as Found[]).flatMap(({ document }) => (document ? [toPlain(document.fields)] : []));
}

/** Chooses a record from the list that a field opens. */
export async function choose(page: Page, field: RegExp, record: string) {
  await page.getByRole('button', { name: field }).click();
  await expect(page).toHaveURL(/DATA_SELECTOR$/);
  await page.getByRole('textbox').last().fill(record);
  await page.getByRole('button', { name: record }).last().click();
  await expect(page).toHaveURL(/(FORM|ARRIVAL)$/);
}

export const goOn = (page: Page) => button(page, 'Save & Next').click();

/** Expects that the form shows a step, such as "2 / 5". */
export const expectStep = (page: Page, step: string) => expect(page.getByRole('progressbar', { name: '' }).getByText(step, { exact: true })).toBeVisible();

/** How a form writes a day, which is counted from the present day in Doreduru. */
export const inDays = (count: number, from = Date.now()) =>
  new Date(from + count * 86_400_000).toLocaleDateString('en-US', { dateStyle: 'long', timeZone: 'Asia/Phnom_Penh' });

export async function fillPeriod(page: Page, isForeigner = true) {
  await page.getByRole('radio', { name: inDays(1) }).click();
  if (!isForeigner) return;
  await page.getByRole('button', { name: /^Date of departure/ }).click();
  await page
    .getByRole('dialog')
    .getByRole('radio', { name: inDays(1), exact: true })
    .click();
  await button(page, 'Confirm').last().click();
}

export async function fillTravel(page: Page, isForeigner = true) {
  await choose(page, /^Port of Entry/, 'Phnom Penh International Airport');
  if (isForeigner) await choose(page, /^Travel purpose/, 'Holiday');
  await page.getByLabel('Flight number').fill('AF172');
}

/** Fills in a visa that the traveller holds. It lasts for another month. */
export async function fillHeldVisa(page: Page) {
  await page.getByLabel('Visa No').fill('V1234567');
  await button(page, /^Visa issued date/i).click();
  await button(page, 'Confirm').last().click();
  await button(page, /^Visa expiry date/i).click();
  await button(page, 'Next month').last().click();
  await button(page, 'Confirm').last().click();
}

export async function answerHealth(page: Page) {
  const questions = page.getByRole('radiogroup', { name: /^(Do you have a fever|In the last 14 days)/ });
  await questions.first().waitFor();
  for (const question of await questions.all()) await question.getByRole('radio', { name: 'No' }).click();
}

/** The questions of the customs office, which all can be answered with "No". */
export async function customsQuestions(page: Page) {
  await page.getByRole('radiogroup', { name: /^Have goods/ }).waitFor();
  // The form's earlier pages are still there, but inert.
  return page
    .locator('[role=radiogroup]:not([inert] *)')
    .filter({ has: page.getByRole('radio', { name: 'No', exact: true }) })
    .all();
}

export async function answerCustoms(page: Page) {
  for (const question of await customsQuestions(page)) await question.getByRole('radio', { name: 'No' }).click();
  await page.getByRole('checkbox', { name: /^I hereby confirm/ }).click();
}

/** Begins a declaration for a traveller whose profile is stored. */
export async function beginDeclaration(page: Page, traveller = 'MARTIN CAMILLE') {
  await button(page, 'Add').click();
  await page
    .getByRole('button', { name: /^Submit e-Arrival/ })
    .last()
    .click();
  await button(page, 'Select profile').click();
  await chooseTraveller(page, traveller);
}

/** Begins a declaration in the mainland edition, where travellers first say whether they are citizens. */
export async function beginMainlandDeclaration(page: Page, kind: 'Foreign Visitor' | 'Doredurun Citizen', traveller = 'MARTIN CAMILLE') {
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, kind).click();
  await button(page, 'Add').click();
  await page.getByText('New Individual Submission').click();
  await chooseTraveller(page, traveller);
}

async function chooseTraveller(page: Page, traveller = 'MARTIN CAMILLE') {
  await page.getByRole('button', { name: new RegExp(`^${traveller}`) }).click();
  // The form may say at once that there is a declaration already.
  await expect(page).toHaveURL(/(APPLY_ARRIVAL_FORM|LIST_EXIST_ARRIVAL)$/);
}
