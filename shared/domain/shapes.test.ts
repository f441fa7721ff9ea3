/*
 * Checks how travellers and chosen options are reduced to the shapes that records keep, above all
 * what becomes of empty and missing values. Some fields must come out as null and others as
 * undefined or an empty string, and the expectations keep these apart.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { mapFlagOutOfCountry, toCountryObj } from './travellers/countryShapes';
import { toKeyAndName, toPassportType, toSmallObj } from './forms/optionShapes';
import { toProfileParams } from './travellers/travellerShapes';

// Without this the changed time zone would leak into the tests that follow.
afterEach(() => vi.unstubAllEnvs());

it('copies a traveller, with nothing that the source lacks', () => {
  expect(toProfileParams(null)).toEqual({});

  const bare = toProfileParams({ key: 'k' });
  expect(bare).toMatchObject({ key: 'k', profile_key: 'k', dob_key: null, passportExpiryKey: null, socialText: null, nationality: null });
  expect([bare.passportExpiry, bare.dateOfBirth, bare.surname, bare.givenName, bare.email]).toEqual(Array(5).fill(undefined));

  const member = toProfileParams({
    key: 'row',
    profile_key: 'profile',
    surname: ' De la  Cruz\n',
    email: ' ',
    socialText: ' ',
    birthCountry: { key: 'FR' },
    nationality: { key: 'KH' },
    passportExpiry: '2030-01-31',
  });
  // Only the ends of the surname are trimmed; the double space inside stays. A blank email becomes
  // an empty string, but a blank socialText becomes null.
  expect(member).toMatchObject({ key: 'row', profile_key: 'profile', surname: 'De la  Cruz', email: '', socialText: null, passportExpiryKey: 20300131 });
  expect([member.birthCountry?.key, member.nationality?.key]).toEqual(['FR', 'KH']);
});

it('keeps the day of birth wherever the traveller is', () => {
  // The stored moment is midnight in Phnom Penh, when Los Angeles still has the day before.
  vi.stubEnv('TZ', 'America/Los_Angeles');
  // 17:00 UTC is 09:00 on the 14th in Los Angeles, so the local day of the moment would be wrong.
  // The expected date is local midnight of the day in dob_key, the 15th.
  const stored = { dob_key: 19900115, dateOfBirth: new Date('1990-01-14T17:00:00Z') };
  expect(toProfileParams(stored)).toMatchObject({ dob_key: 19900115, dateOfBirth: new Date(1990, 0, 15) });
});

it('reduces options to their stored fields', () => {
  expect(toCountryObj({ key: 'KH', kh_nationality: '', id: 0 })).toMatchObject({ key: 'KH', kh_nationality: null, id: null, alpha_2_code: null });
  // An item without usable values still gives a record of seven nulls, whereas a missing item
  // gives null itself.
  expect(Object.values(toPassportType({ is_default: false }))).toEqual(Array(7).fill(null));
  expect([toCountryObj(null), mapFlagOutOfCountry(undefined), toKeyAndName({ key: '', name: 'x' }), toSmallObj({ name: 'x' })]).toEqual(Array(4).fill(null));
  expect(toSmallObj({ key: 'a', order: 0, name_ch: '米', icon: 'x' } as object, 'ch')).toEqual({
    key: 'a',
    code: null,
    text: null,
    order: null,
    name: null,
    en_name: null,
    name_en: null,
    name_kh: null,
    name_ch: '米',
  });
});
