import type { Page } from '@playwright/test';
import { toPlain } from '../local-server/documents/plain';
import type { PlainRecord, WireFields } from '../local-server/documents/types';
import { writeRecords } from '../storage/testing/writeRecords';
import { expect, type Operator } from './fixtures';

/** The ways of a traveller through the form of a declaration. */

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' });

export async function signInAsGuest(page: Page, operator: Operator, place: 'KH' | 'CN' = 'KH') {
  await operator.place(place);
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Sign In').click();
  await button(page, 'Sign in as Guest').click();
  if (place === 'KH') await button(page, 'Continue').click();
  await expect(page).toHaveURL(/APP_TAB$/);
}

const country = (alpha_3_code: string, alpha_2_code: string, en_short_name: string, en_nationality: string) => ({ key: alpha_3_code, id: alpha_3_code, alpha_3_code, alpha_2_code, en_short_name, en_nationality });

export const FRANCE = country('FRA', 'FR', 'France', 'French');
export const DOREDURU = country('KHM', 'KH', 'Doreduru', 'Doredurun');

const PORTRAIT = { key: 'photo-1', type: 'image', name: 'portrait.jpg', fileType: 'image/jpeg' };

/** A profile as the application stores it. */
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

/** Puts a profile of the signed-in person on the server, and waits for it on the device. */
export async function storeProfile(page: Page, operator: Operator, record: Partial<typeof profile> = {}) {
  const account = await accountOf(page);
  const photo = (name: string) => ({ ...PORTRAIT, key: name, downloadUrl: `${operator.url}/pictures/${name}.jpg` });
  await writeRecords(operator.url, `e_form_users/${account}/profiles`, [
    { ...profile, photo: photo('portrait'), passport: photo('passport'), created_by: account, created_at: new Date(), updated_at: new Date(), ...record },
  ]);
}

/** The key of whoever is signed in. */
const accountOf = (page: Page): Promise<string> =>
  page.evaluate(() => {
    const stored = JSON.parse(localStorage.getItem('middleware\\zustand-auth-storage') ?? '""') as string;
    return (JSON.parse(stored) as { state: { user: { key: string } } }).state.user.key;
  });

interface Found {
  document?: { fields: WireFields };
}

/** Every record of a collection as the server has it. */
export async function recordsOf(operator: Operator, collection: string): Promise<PlainRecord[]> {
  const answer = await operator.call('/v1/projects/demo-orvanta/databases/(default)/documents:runQuery', { structuredQuery: { from: [{ collectionId: collection }] } });
  return ((await answer.json()) as Found[]).flatMap(({ document }) => (document ? [toPlain(document.fields)] : []));
}
