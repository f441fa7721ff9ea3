/*
 * Checks which visas a search offers for a nationality, a passport and a number of days, using the
 * seed data of the local server. `searchFor` puts the offers and the exemption together once and
 * returns a search that can be repeated with other days. Two tests compare exact lists around the
 * limits of 30 and 365 days, and the last one goes through the whole seed.
 */
import { expect, test } from 'vitest';
import { countries } from '@/local-server/seed/countries';
import { exemptions } from '@/local-server/seed/exemptions';
import { passportTypes } from '@/local-server/seed/passportTypes';
import { visaTypes } from '@/local-server/seed/visaTypes';
import type { PassportTypeObj, VisaExemption, VisaType } from '@/shared/domain/records/references';
import { offeredVisaTypes } from '@/shared/domain/visas/visaTypeOffers';
import { visaOffers } from '../../form_pages/visa/visaChoices';
import { searchVisaTypes } from './searchVisaTypes';

const TYPES = visaTypes as unknown as VisaType[];
const PASSPORTS = passportTypes as unknown as PassportTypeObj[];
const CONFIG = { visa_multi_entries: ['FRA'] };

/** Returns a function that searches visas for any length of stay of this traveller. */
function searchFor(country: string, passport: PassportTypeObj, exemption?: Partial<VisaExemption>) {
  const known = exemptions.find(({ nationality, type }) => nationality.key === country && type.key === passport.key);
  // An exemption given by the test replaces the one from the seed as a whole; the two aren't
  // merged.
  const own = (exemption ?? known ?? null) as VisaExemption | null;
  const offers = visaOffers({ nationality: { key: country }, passportType: passport, isExempt: own !== null }, CONFIG, TYPES);
  return (day?: string) => searchVisaTypes(offers, own, day, Boolean(passport.is_default));
}

/**
 * The order of the seed matters: the first passport type has to be the default one, or its visas
 * would skip the check of the length of stay.
 */
const [ordinary, diplomatic] = PASSPORTS as [PassportTypeObj, PassportTypeObj];
const MONTHS = { limit_duration_of_stay: 2, limit_duration_of_stay_type: { key: 2, name: 'Month' } };

// An empty day lists everything. For THA the exemption is still there at 10 days and gone at 20.
// For FRA, E drops out at 365 days, and T2 and E2 come in at 366.
test.each([
  ['DEU', '', 'T E K D'],
  ['THA', '', 'EXEMPTION T E K D'],
  ['THA', '10', 'EXEMPTION T E K'],
  ['THA', '20', 'T E K'],
  ['DEU', '5', 'T E K D'],
  ['DEU', '45', 'E K'],
  ['FRA', '364', 'E T1 E1 K'],
  ['FRA', '365', 'T1 E1 K'],
  ['FRA', '366', 'T1 T2 T3 E1 E2 E3 K'],
])('an ordinary passport of %s, "%s" days: %s', (country, day, expected) => {
  const keys = searchFor(country, ordinary)(day).map(({ key }) => key);
  expect(keys.join(' ')).toBe(expected);
});

test('exemptions counted in months are for less than one, and special passports have their visas for any stay', () => {
  // The two months of the exemption don't count: 29 is less than 30 and keeps it, 30 isn't, so T
  // comes first.
  const first = (day: string) => searchFor('THA', ordinary, MONTHS)(day)[0]?.key;
  expect([first('29'), first('30')]).toEqual(['EXEMPTION', 'T']);
  expect(searchFor('CHN', diplomatic)('10').map(({ key }) => key)).toEqual(['EXEMPTION_A', 'A', 'C']);
  expect(searchFor('FRA', diplomatic)('400').map(({ key }) => key)).toEqual(['A', 'C']);
});

test('offers something for every passport and stay, and nothing that the form refuses', () => {
  const wrong: string[] = [];
  for (const { key } of countries) {
    for (const passport of PASSPORTS) {
      const accepted = new Set(offeredVisaTypes({ nationality: { key }, passportType: passport }, CONFIG, TYPES));
      const search = searchFor(key, passport);
      for (let day = 1; day <= 400; day += 1) {
        // The set compares by identity, so the search has to hand on the very objects from
        // `TYPES`, not copies of them.
        const toApplyFor = search(String(day)).filter(({ type }) => type?.key === 1);
        if (toApplyFor.length === 0 || !toApplyFor.every((visaType) => accepted.has(visaType))) wrong.push(`${key} ${passport.key} ${day}`);
      }
    }
  }
  expect(wrong).toEqual([]);
});
