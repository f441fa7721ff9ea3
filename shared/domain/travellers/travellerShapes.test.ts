/*
 * Checks how a traveller's data changes shape between profiles, forms and stored rows, along with
 * neighbouring rules for phone countries, lengths of stay, visa types and renewed passports. The
 * cases pass small literal records straight to the functions and compare what comes back.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { OCCUPATION_OTHER } from '../forms/formChoices';
import { pickAnswers } from '@/shared/utilities/fields';
import { toGeoObj } from '../forms/optionShapes';
import { COUNTRY_LISTING, DOREDURU_PHONE } from './phoneCountries';
import { calculateDay } from '../visas/stayLimits';
import { initialVisaForm, mapFormToDetail } from './travellerShapes';
import { isForOtherPassport } from './travellerReference';
import { toVisaObj, toVisaTypeObj } from '../visas/visaShapes';

// Without this, the time zone set for the clock test would stay in force for the cases after it.
afterEach(() => vi.unstubAllEnvs());

it('fills the traveller of a form from a profile', () => {
  // The profile's own key wins over `profile_key` here, whereas a row looks at `profile_key`
  // first. The occupation has no option beside it, so the form shows "Other", and the nationality
  // AL leads to the calling code 355.
  const profile = { key: 'profile', profile_key: 'older', dob_key: 19900115, occupation: 'Baker', nationality: { alpha_2_code: 'AL' } };
  expect(initialVisaForm(profile, 'global')).toMatchObject({
    profile_key: 'profile',
    dateOfBirth: new Date(1990, 0, 15),
    occupationOption: OCCUPATION_OTHER,
    phoneCountryCode: { abbreviation: 'AL', callingCode: '355' },
    passportExpiry: null,
    email: null,
  });
  // Without a profile there is no nationality to look up, so the fallback applies. The mainland
  // edition fills in no country, even when the nationality is known.
  expect(initialVisaForm(null, 'global').phoneCountryCode).toBe(DOREDURU_PHONE);
  expect(initialVisaForm(profile, 'mainland').phoneCountryCode).toBeNull();
});

it('takes the traveller of a row from a form, with a null for whatever is missing', () => {
  // Both keys are given, to show that a row keeps `profile_key` and not the form's own key. The
  // order 0 comes out as null.
  const form = { key: 'row', profile_key: 'profile', phoneCountryCode: DOREDURU_PHONE, occupationOption: { key: 'o', order: 0 } };
  expect(mapFormToDetail(form)).toMatchObject({
    profile_key: 'profile',
    phoneCountryCode: { name: 'Doreduru (កម្ពុជា)', abbreviation: 'KH', callingCode: '855' },
    occupationOption: { key: 'o', order: null },
  });
  // A missing form still gives a passport type object with seven null fields, so it is checked
  // apart from the other twenty. A new field in either shape changes these counts.
  const { passportType, ...others } = mapFormToDetail(null);
  expect(Object.values(others)).toEqual(Array.from({ length: 20 }, () => null));
  expect(Object.values(passportType ?? {})).toEqual(Array.from({ length: 7 }, () => null));
});

it('takes "no" and 0 for answers, and an empty text for none', () => {
  const answers: { hasPet: boolean; children: number; pets: string; guide?: string } = { hasPet: false, children: 0, pets: '' };
  expect(pickAnswers(answers, 'hasPet', 'children', 'pets', 'guide')).toEqual({ hasPet: false, children: 0, pets: null, guide: null });
});

it('counts the days of a stay, whatever the clocks do between them', () => {
  vi.stubEnv('TZ', 'Europe/Amsterdam');
  // Proves that the time zone took effect: the clocks go back on 25 October, so these two days
  // last 49 hours instead of 48.
  expect(new Date(2026, 9, 26).getTime() - new Date(2026, 9, 24).getTime()).toBe(49 * 3_600_000);
  // Both end days count, so the 24th to the 26th makes 3, in either direction, and a single day
  // makes 1.
  expect([calculateDay(20261024, 20261026), calculateDay(20261026, 20261024), calculateDay(20261024, 20261024)]).toEqual([3, 3, 1]);
  expect(calculateDay(null, 20261024)).toBeNull();
});

it('stores reference items in fixed shapes', () => {
  expect(toGeoObj({ id: 12, key: 'k', name: 'ភ្នំពេញ' })).toEqual({ key: 'k', name: 'ភ្នំពេញ', en_name: null, geo_id: 12, geo_prefix: null });

  const days = { key: 1, name: 'Day' };
  const stay = { limit_duration_of_stay: 30, limit_duration_of_stay_type: days };
  const visaType = { code: 'T', fee_usd: 0, duration: 90, type: { key: 5 } };
  // The stay passed beside the type wins over the type's own duration, 30 instead of 90, and a fee
  // of 0 is stored as null.
  expect(toVisaTypeObj(visaType, 'global', stay)).toMatchObject({ type: { key: 5 }, fee_usd: null, duration: 30, duration_type: days, ...stay });
  expect(toVisaTypeObj(visaType, 'mainland')).not.toHaveProperty('type');

  // The application's key moves to `visaDetailKey`, because `key` names the visa option. A type E1
  // therefore gives VISA_E.
  const application = { key: 'row', headerKey: 'header', visaType: { code: 'T' } };
  expect(toVisaObj(application, 'global')).toMatchObject({ key: 'VISA_T', visaHeaderKey: 'header', visaDetailKey: 'row', type: null });
  expect(toVisaObj({ ...application, visaType: { code: 'E1' } }, 'global')).toMatchObject({ key: 'VISA_E' });
});

it('knows whose record names an earlier passport, also after the new one was scanned into another profile', () => {
  const anna = { profile_key: 'anna', surname: 'BERG', givenName: 'ANNA', dob_key: 19900305, passportNumber: 'X1' };
  const renewed = { ...anna, passportNumber: 'X2' };
  const from = (alpha_3_code: string) => ({ ...anna, nationality: { alpha_3_code } });
  // Compared with a record for passport X1, BERG and SWE: the first two differ in number, whatever
  // their profile, the third in surname and the fourth in nationality. Only the last agrees in all
  // three.
  const others = [renewed, { ...renewed, profile_key: 'scanned' }, { ...anna, surname: 'BERK' }, from('DNK'), from('SWE')];
  expect(others.map((traveller) => isForOtherPassport(from('SWE'), traveller))).toEqual([true, true, true, true, false]);
  // Profiles now spell names as passports do, which old records don't.
  expect(isForOtherPassport({ ...anna, givenName: 'Änna' }, { ...anna, givenName: 'AENNA', nationality: { alpha_3_code: 'FRA' } })).toBe(false);
});

it('lists the phone countries by their English names', () => {
  // Arabic names stand between direction marks. American Samoa has no differing name of its own,
  // so it gets no brackets, and its code is cut to 1.
  expect(COUNTRY_LISTING.slice(0, 4).map(({ name, callingCode }) => [name, callingCode])).toEqual([
    ['Afghanistan (\u202Bافغانستان\u202C\u200E)', '93'],
    ['Albania (Shqipëri)', '355'],
    ['Algeria (\u202Bالجزائر\u202C\u200E)', '213'],
    ['American Samoa', '1'],
  ]);
  // The sort never treats two names as equal, so its order is only well defined while names are
  // unique.
  expect(new Set(COUNTRY_LISTING.map(({ name }) => name)).size).toBe(COUNTRY_LISTING.length);
  // Comparing with an empty list makes a failure show the entries at fault.
  expect(COUNTRY_LISTING.filter(({ callingCode }) => !/^\d{1,3}$/.test(callingCode))).toEqual([]);
});
