import type { testServer } from '@/local-server/testing/testServer';
import { draftStore } from '@/services/keyValue';
import { presentTime, reachServer } from '@/services/serverTime';
import { signInAsGuest } from '@/services/testing/signInAsGuest';
import type { Edition } from '@/shared/domain/edition';
import { GENDER_DATA_OBJ } from '@/shared/domain/forms/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { Movement } from '@/shared/domain/records/movement';
import type { Profile } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { orderBy } from '@/shared/utilities/lists';
import { ProfileDAO } from '@/storage/DBLocal';
import { writeRecords } from '@/storage/testing/writeRecords';
import type { OpenForm } from './forms';

/** People who travel together, their two phones, and their records on the server. */

export type Server = ReturnType<typeof testServer>;

export const TRAVELLERS = ['anna', 'bo', 'mali'] as const;
export type Traveller = (typeof TRAVELLERS)[number];

interface Phone {
  open?: OpenForm;
  /** The open checkout, with the amount that it asks for (`asked`) and the amount that the form had shown (`named`). */
  checkout?: { address: string; asked?: string; named: number };
  /** The drafts of this phone, while the other phone is in use. */
  drafts: [string, string][];
}

/** All records of the account, including deleted ones. */
export interface Records {
  declarations: ArrivalMovement[];
  applications: VisaMovement[];
  bills: Invoice[];
}

export interface Household {
  server: Server;
  edition: Edition;
  account: string;
  profiles: Record<Traveller, Profile>;
  phone: Phone;
  otherPhone: Phone;
  records: Records;
  /** The header of records that were just confirmed and need no payment. */
  handedInKey?: string;
  /** What the app has said after each act, the last one at the end. Nothing while the connection was cut off on purpose. */
  told: string[];
  /** Those who say that they have a visa which they didn't apply for here. */
  holders: Set<Traveller>;
}

/** The names of these records on the server. */
export const COLLECTIONS = { declarations: 'cam_arrival_movement', applications: 'cam_visa_online_movement', bills: 'invoice' } as const;

export async function readRecords({ server, account }: Pick<Household, 'server' | 'account'>): Promise<Records> {
  const [declarations, applications, bills] = await Promise.all(
    Object.values(COLLECTIONS).map((collection) => server.findRecords(collection, 'created_by', account)),
  );
  return { declarations, applications, bills } as unknown as Records;
}

const country = (alpha_3_code: string, alpha_2_code: string) => ({ key: alpha_3_code, alpha_3_code, alpha_2_code });
const picture = (name: string) => ({ key: name, type: 'image', name: `${name}.jpg`, downloadUrl: `https://example.com/${name}.jpg` });

/** Mali may enter without a visa. */
const NATIONALITY = { anna: country('FRA', 'FR'), bo: country('FRA', 'FR'), mali: country('THA', 'TH') };

export const GERMANY = country('DEU', 'DE');

const profileOf = (name: Traveller, account: string): Profile => ({
  key: `${account} ${name}`,
  created_by: account,
  created_at: new Date(),
  updated_at: new Date(),
  isDeleted: false,
  status: STATUS_OBJ_V2.ACTIVE,
  surname: 'BERG',
  givenName: name.toUpperCase(),
  gender: GENDER_DATA_OBJ.female,
  dob_key: 19900305,
  nationality: NATIONALITY[name],
  passportNumber: `${name} 1 ${account}`,
  passportType: { key: 'ordinary', name: 'Ordinary', is_default: true, is_included: false, visa_types: ['A', 'B', 'C'] },
  passportExpiry: new Date(2035, 4, 20),
  passportExpiryKey: 20350520,
  phoneCountryCode: { name: 'France', abbreviation: 'FR', callingCode: '33' },
  phoneNumber: '612345678',
  occupationOption: { key: 'teacher', name_en: 'Teacher', order: 4 },
  photo: picture('portrait'),
  passport: picture('passport'),
});

export async function storeProfile({ server, account }: Pick<Household, 'server' | 'account'>, profile: Profile): Promise<void> {
  await writeRecords(server.address('/'), `e_form_users/${account}/profiles`, [profile]);
  await ProfileDAO.batch([profile]);
}

/** Sets the server's clock, which the app follows. Without a time the clock shows the real one. */
async function setClock(server: Server, now?: Date): Promise<void> {
  await server.ask('POST', '/local/clock', { body: { now } });
  await reachServer();
}

export const passDays = ({ server }: Household, count: number): Promise<void> => setClock(server, new Date(presentTime().getTime() + count * 86_400_000));

export async function newHousehold(server: Server, edition: Edition): Promise<Household> {
  const account = await signInAsGuest(edition);
  await setClock(server);
  const profiles = Object.fromEntries(TRAVELLERS.map((name) => [name, profileOf(name, account)])) as Household['profiles'];
  const place = { server, account };
  for (const profile of Object.values(profiles)) await storeProfile(place, profile);
  return { ...place, edition, profiles, phone: { drafts: [] }, otherPhone: { drafts: [] }, records: await readRecords(place), told: [], holders: new Set() };
}

/** Changes to the other phone, which doesn't know the drafts of the first one. */
export function takeOtherPhone(household: Household): '' {
  const { phone, otherPhone } = household;
  phone.drafts = draftStore.keys().map((name) => [name, draftStore.getText(name)!]);
  for (const [name] of phone.drafts) draftStore.remove(name);
  for (const [name, text] of otherPhone.drafts) draftStore.set(name, text);
  [household.phone, household.otherPhone] = [otherPhone, phone];
  return '';
}

/** Something that can happen to a household. False if nobody could do it at that moment, otherwise the messages that the app showed. */
export type Act = (household: Household) => Promise<string | false>;

/** The acts by their names in a walk, each with its frequency. */
export type Acts = Record<string, [often: number, act: Act]>;

export const DONE = '';

export const keyOf = ({ profiles }: Household, who: Traveller) => profiles[who].key;
export const rowsOf = <Row extends Movement>(household: Household, rows: readonly Row[], who: Traveller) =>
  orderBy(
    rows.filter((row) => !row.isHeader && !row.isDeleted && row.profile_key === keyOf(household, who)),
    ['created_at'],
  );

/** The traveller's newest declaration. */
export const declarationOf = (household: Household, who: Traveller) => rowsOf(household, household.records.declarations, who).at(-1);
