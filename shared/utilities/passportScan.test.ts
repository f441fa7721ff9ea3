/*
 * Checks how the dates of a passport's zone get their century and keep their day, and which texts
 * stay empty or come from another field.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { formatFormDate, toDateKey } from './dates';
import { formatBirthYear, packingDataScan } from './passportScan';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

it('reads birth and expiry as local days in their century', () => {
  // The clock is fixed in June 2026, so a birth year of 26 belongs to this century and 27 to the
  // last one.
  vi.useFakeTimers({ now: new Date(2026, 5, 1) });
  expect(['260131', '270131', '990131', '000131', ''].map(formatBirthYear)).toEqual(['20260131', '19270131', '19990131', '20000131', '']);
  for (const zone of ['America/Los_Angeles', 'Asia/Phnom_Penh']) {
    // One zone is behind UTC and the other ahead. A text read as midnight in UTC would give the
    // day before in Los Angeles.
    vi.stubEnv('TZ', zone);
    const scan = packingDataScan({ birthDate: '900115', expirationDate: '680229' });
    expect([scan.dateOfBirthObject, scan.dateOfExpiryObject].map((text) => [toDateKey(text), toDateKey(new Date(text))])).toEqual([
      [19900115, 19900115],
      [20680229, 20680229],
    ]);
  }
  expect(formatFormDate(packingDataScan({ expirationDate: '700101' }).dateOfExpiryObject)).toEqual(new Date(1970, 0, 1));
});

it('leaves empty what the zone does not say', () => {
  expect(new Set(Object.values(packingDataScan(null)))).toEqual(new Set(['']));
  // Neither month 13 nor the zone's filler signs make a date.
  expect(packingDataScan({ birthDate: '901345', expirationDate: '<<<<<<' })).toMatchObject({ dateOfBirthObject: '', dateOfExpiryObject: '' });
  expect(packingDataScan({ nationality: 'D', personalNumber: null, optional1: 'A', optional2: 'B' })).toMatchObject({
    countryCode: 'DEU',
    nationalityCountryCode: 'DEU',
    personalNumber: 'A',
    personalNumber2: 'B',
  });
});
