/*
 * Writes visas and declarations into the local tables and checks which visas are reported once a
 * traveller's passport number has changed. One test adds a second visa and reads again; the other
 * runs three cases on a visa and a declaration that name each other by key. Its cases reuse the
 * same two keys, so each one writes every field in which they differ.
 */
import { expect, it } from 'vitest';
import { today } from '@/services/today';
import { TOURIST_VISA } from '@/shared/domain/testing/touristVisa';
import { STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { toDateKey } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';
import { CamArrivalMovementDAO, VisaOnlineMovementDAO } from './DBLocal';
import { outdatedRecords } from './outdatedRecords';

const { ACTIVE, ARRIVED } = STATUS_OBJ_V2;

it('finds a visa for an earlier passport until the traveller has one for the new passport', async () => {
  const day = toDateKey(today());
  const anna = { profile_key: 'anna', surname: null, givenName: 'ANNA', dob_key: 19900305, passportNumber: 'X2' };
  const visa = { visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA, status: { key: 20, text: 'Granted' }, isHeader: false, isDeleted: false };
  const apply = (key: string, passportNumber: string) =>
    VisaOnlineMovementDAO.batch([{ ...anna, ...visa, key, passportNumber, intendedDateOfEntryKey: day, updated_at: new Date() }]);
  // The profile key differs from the one in the rows, and the surname is empty instead of null:
  // the visa must be found all the same.
  const found = async () => (await outdatedRecords({ ...anna, profile_key: 'scanned', surname: '' })).visas.map(({ key }) => key);

  await apply('former', 'X1');
  expect(await found()).toEqual(['former']);
  // This visa names X2, the traveller's present number, so the one for X1 is no longer reported
  // either.
  await apply('new', 'X2');
  expect(await found()).toEqual([]);
});

it.each([
  ['with which somebody has entered', {}, ARRIVED, 0, []],
  ['for several entries with which somebody has entered', { visaType: { ...TOURIST_VISA, entry_type: { key: 2 } } }, ARRIVED, 0, ['entered']],
  ['whose journey was put off', {}, ACTIVE, 5, ['entered']],
])('a visa for an earlier passport, %s', async (_, change, status, days, found) => {
  const bo = { profile_key: 'bo', surname: null, givenName: 'BO', dob_key: 19900305, passportNumber: 'X1', isHeader: false, updated_at: new Date() };
  const visa = { ...bo, key: 'entered', visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA, status: VISA_STATUS_OBJ.GRANTED };
  // `change` is spread after `visa`, so its `visaType` wins in the case with several entries.
  await VisaOnlineMovementDAO.batch([{ ...visa, ...change, arrival_movement_key: 'declared', intendedDateOfEntryKey: 20250101 }]);
  // Counted from the current day, so that 0 stays today and 5 stays ahead whenever the test runs.
  const dateArrivalKey = toDateKey(dayjs(today()).add(days, 'day').toDate());
  await CamArrivalMovementDAO.batch([{ ...bo, key: 'declared', visa_key: 'entered', status, dateArrivalKey }]);
  expect((await outdatedRecords({ ...bo, passportNumber: 'X2' })).visas.map(({ key }) => key)).toEqual(found);
});
