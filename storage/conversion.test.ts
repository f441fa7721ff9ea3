/*
 * Saves records through the table access objects and reads them back, which shows what the columns
 * make of each value on the way in and out. Every case goes through one helper that uses a single
 * row per table, so a later save replaces what an earlier one wrote. Saves to the same table must
 * therefore wait for each other.
 */
import { expect, it, vi } from 'vitest';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { CamArrivalMovementDAO, CountriesDAO, PassportTypeDAO, ProfileDAO, type TableAccess, TempleDAO, VisaOnlineMovementDAO } from './DBLocal';

async function keep<Row extends { key: string }>(access: TableAccess<Row>, record: object): Promise<Row | undefined> {
  // A `key` in the record would win over `one`. Rows that are saved again bring the same key, so
  // they replace themselves.
  await access.batch([{ key: 'one', ...record }]);
  return (await access.get({ where: [['key', '=', 'one']] }))[0];
}

it('reads every shape of a time', async () => {
  // Has no milliseconds, so the shapes that count in seconds can match it exactly.
  const time = new Date('2024-03-05T14:05:09Z');
  const cloudTime = { toDate: () => time };
  const shapes = [time, cloudTime, { _seconds: time.getTime() / 1000 }, { seconds: time.getTime() / 1000 }, time.toISOString(), time.getTime()];
  for (const shape of shapes)
    expect(await keep(CamArrivalMovementDAO, { dateOfArrival: shape, exist_visa_issue_date: shape })).toMatchObject({
      dateOfArrival: time,
      exist_visa_issue_date: time,
    });
  // The number is tried as the key of a day first. Read as milliseconds, 19691231 would be about
  // five and a half hours into 1970.
  expect(await keep(ProfileDAO, { dateOfBirth: 19691231 })).toMatchObject({ dateOfBirth: new Date(1969, 11, 31) });
  expect(await keep(ProfileDAO, { dateOfBirth: 'soon', passportExpiry: null })).toMatchObject({ dateOfBirth: null, passportExpiry: null });

  // Fixes the clock, so that a time filled in for a missing value can be compared exactly.
  // `Date(0)` is instead the 0 that a required column stores for a missing time.
  vi.setSystemTime(time);
  expect([await keep(TempleDAO, {}), await keep(CountriesDAO, { updated_at: '?' })]).toMatchObject([
    { created_at: new Date(0), updated_at: time },
    { created_at: new Date(0), updated_at: new Date(0) },
  ]);
  vi.useRealTimers();
});

it('derives what lists ask for, and takes a value of another type for none', async () => {
  const place = { latitude: 13.41, longitude: 103.87 };
  // A column that reads from a nested field falls back to its own name when the record lacks the
  // outer field, so both shapes give the same row.
  for (const record of [{ geo_point: place }, place]) expect(await keep(TempleDAO, record)).toMatchObject(place);
  expect(
    await keep(VisaOnlineMovementDAO, { status: { key: 20 }, type: { key: 2 }, visaOption: { key: 'VISA_T' }, visaType: { entry_type: { key: 2 } } }),
  ).toMatchObject({
    status_key: 20,
    type_key: 2,
    visaOptionKey: 'VISA_T',
    entryTypeKey: 2,
  });
  // `status` is a text here, so looking up `key` in it finds nothing. Values of a wrong type
  // become null, or the empty value in required columns such as `visaOptionKey`.
  expect(await keep(VisaOnlineMovementDAO, { status: 'granted', isDeleted: 'no', price: '35', fee: Number.NaN, surname: 7, isPaid: false })).toMatchObject({
    status_key: null,
    visaOptionKey: '',
    entryTypeKey: null,
    isDeleted: null,
    price: null,
    fee: null,
    surname: null,
    isPaid: null,
    keywords: [],
    refOtherDocumentsFiles: [],
  });
  expect(await keep(CountriesDAO, { id: 36, num_code: 116, created_by: { key: 'x' } })).toMatchObject({ geo_id: 36, num_code: null, created_by_key: 'x' });
  expect(await keep(CountriesDAO, { id: 'KHM' })).toMatchObject({ geo_id: null });
  expect([await keep(PassportTypeDAO, { is_default: 1 }), await keep(PassportTypeDAO, { is_default: 'true' })]).toMatchObject([
    { is_default: true },
    { is_default: null },
  ]);
  expect(await keep(ProfileDAO, { passportType: { key: 'ordinary' }, nationality: {}, keywords: ['SOK'], phone: '+855' })).toMatchObject({
    passport_type_key: 'ordinary',
    nationality_alpha_3_code: null,
    isKhmerCitizen: false,
    keywords: ['SOK'],
  });
});

it('gives rows that are records: saved again they stay the same', async () => {
  const arrival = await keep(CamArrivalMovementDAO, {
    status: { key: 3 },
    modeOfTravel: 'air',
    overLimitMoney: 0,
    isHeader: false,
    exist_visa_issue_date: new Date(5),
    stay_duration: 7,
  });
  expect(arrival).toMatchObject({ modeOfTravel: 'air', overLimitMoney: null, isHeader: false, status_key: 3 });
  expect(arrival).not.toHaveProperty('stay_duration');
  // `satisfies` only checks types: rows must fit the server's record. The comparison then proves
  // that a second save loses nothing more.
  expect(await keep(CamArrivalMovementDAO, (arrival satisfies ArrivalMovement | undefined) ?? {})).toEqual(arrival);

  const visa = await keep(VisaOnlineMovementDAO, { accommodationHotel: { name: 'Riverside' }, visaOption: { key: 'VISA_T' } });
  expect(await keep(VisaOnlineMovementDAO, (visa satisfies VisaMovement | undefined) ?? {})).toEqual(visa);
});
