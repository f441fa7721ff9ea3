/*
 * Tests which visas are found for a traveller and in what order. Two tests write records straight
 * to a local server and read them back through fetchServingVisas, and one fills the local storage
 * that hasVisa is tested with. Every test signs in a new guest and uses the account's id as the
 * passport number, so records left by one test don't match the traveller of another.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { testServer } from '@/local-server/testing/testServer';
import { signInAsGuest } from '@/services/testing/signInAsGuest';
import { STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { getUniqueRefId } from '@/shared/domain/travellers/travellerReference';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { toDateKey } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';
import { writeRecords } from '@/storage/testing/writeRecords';

// The `index.ts` of this feature would load its pages, which aren't needed here.
vi.mock('@/app/modules/form', () => import('@/app/modules/form/steps/stepForm'));

const server = testServer();
/**
 * The owner's id makes the traveller unique, although name and day of birth are the same each
 * time.
 */
const travellerOf = (owner: string) => ({
  surname: 'DOE',
  givenName: 'ADA',
  dob_key: 19900214,
  passportNumber: owner,
  nationality: { key: 'FRA', alpha_3_code: 'FRA' },
});
let app: typeof import('./ownVisas');

// The address has to be set before the module is loaded, hence the import in here and not at the
// top.
beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await import('./ownVisas');
});

// Each row says who searches, who has made the declaration, and in which group the visa must then
// be found. The visa itself belongs to `owner` in all three.
test.each([
  ['leaves a visa to the account that has applied for it, when another account names it in a declaration', 'owner', 'other', 'free'],
  ['takes a visa for used that its own account has declared', 'owner', 'owner', 'declared'],
  ['takes a visa for used that another account has applied for and declared', 'other', 'owner', 'declared'],
] as const)('%s', async (_name, asks, declares, service) => {
  const owner = await signInAsGuest('global');
  // Where the other account does the searching, it signs in after the owner. Otherwise just its id
  // is needed, and the owner stays signed in.
  const accounts = { owner, other: asks === 'other' ? await signInAsGuest('global') : (await server.guest()).id };
  const traveller = travellerOf(owner);
  const [key, declaration] = [`${owner}-v`, `${owner}-a`];
  const row = { ...traveller, unique_ref_id: getUniqueRefId(traveller), isHeader: false, isDeleted: false, visaOption: VISA_OPTIONS.VISA_T };
  // The two records point at each other: the visa names the declaration, and the declaration names
  // the visa by `visa_key`.
  await writeRecords(server.address('/'), 'cam_visa_online_movement', [
    { ...row, key, created_by: owner, status: VISA_STATUS_OBJ.GRANTED, arrival_movement_key: declaration },
  ]);
  await writeRecords(server.address('/'), 'cam_arrival_movement', [
    { ...row, key: declaration, created_by: accounts[declares], status: STATUS_OBJ_V2.PENDING, visa_key: key, dateArrivalKey: toDateKey() },
  ]);
  const found = await app.fetchServingVisas(traveller, toDateKey());
  // Lists the visas of all groups as pairs, so the test also fails if the visa turns up in a
  // second group.
  expect(Object.entries(found).flatMap(([each, visas]) => visas.map(({ visa }) => [each, visa.key]))).toEqual([[service, key]]);
});

test('whoever was given another name or another passport since still has their visa', async () => {
  const account = await signInAsGuest('global');
  const traveller = { profile_key: account, surname: 'DOE', givenName: 'ADA', dob_key: 19900214, passportNumber: account };
  expect(await app.hasVisa(traveller)).toBe(false);
  const visa = { key: account, status: VISA_STATUS_OBJ.REVIEW, visaOption: VISA_OPTIONS.VISA_T, intendedDateOfEntryKey: toDateKey(), updated_at: new Date() };
  // The stored name ADDA comes after the spread and replaces ADA, so the visa has to be found
  // although the given names differ.
  await VisaOnlineMovementDAO.batch([{ ...traveller, ...visa, givenName: 'ADDA', isHeader: false, isDeleted: false }]);
  expect(await app.hasVisa(traveller)).toBe(true);
});

test('begins with the visa for the earliest journey, and ends with those that a declaration names', async () => {
  const owner = await signInAsGuest('global');
  const traveller = travellerOf(owner);
  // The newest comes last.
  const visas: [name: string, days: number | null, more?: object][] = [
    ['put off', -40],
    ['declared', 1, { arrival_movement_key: 'deleted' }],
    ['for January', 5],
    ['without a day', null],
    ['for February', 35],
  ];
  // Each visa is a millisecond newer than the one before, so sorting by age in either direction
  // would give another order than the expected one. A day of null stays null.
  const rows = visas.map(([name, days, more], index) => ({
    ...traveller,
    unique_ref_id: getUniqueRefId(traveller),
    key: `${owner} ${name}`,
    created_by: owner,
    isHeader: false,
    status: VISA_STATUS_OBJ.GRANTED,
    visaOption: VISA_OPTIONS.VISA_T,
    intendedDateOfEntryKey: days && toDateKey(dayjs().add(days, 'day').toDate()),
    updated_at: new Date(Date.now() + index),
    ...more,
  }));
  await writeRecords(server.address('/'), 'cam_visa_online_movement', rows);
  // The visa for tomorrow has an early day but comes last, because it names a declaration. None is
  // stored under that key, so it still counts as free.
  const { free } = await app.fetchServingVisas(traveller, toDateKey());
  const order = ['put off', 'for January', 'for February', 'without a day', 'declared'];
  expect(free.map(({ visa }) => visa.key.slice(owner.length + 1))).toEqual(order);
});
