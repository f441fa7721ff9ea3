/*
 * Checks the parts of the pickers that work without a screen: the search, the shape in which a
 * choice is stored, the name that is shown, and the passing on of an answer. The search runs on a
 * small list made for its rules, and on the lists of the local server for names in many languages.
 * Most cases are tables, so a new rule usually needs just one more row.
 */
import { expect, test } from 'vitest';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { useEntryNames } from '@/shared/i18n/entryNames';
import type { LanguageCode } from '@/shared/i18n/languages';
import { countries as publishedCountries } from '@/local-server/seed/countries';
import { occupations } from '@/local-server/seed/occupations';
import { onAnswer, tellAnswer } from './answers';
import { toPickedRecord } from './pickedRecord';
import { recordName } from './recordName';
import { searchRecords } from './searchRecords';

const countries = [
  { key: 'ci', en_short_name: "Côte d'Ivoire", alpha_3_code: 'CIV', kh_short_name: 'កូតឌីវ័រ' },
  { key: 'fr', en_short_name: 'France', en_nationality: 'French', alpha_3_code: 'FRA', kh_short_name: 'បារាំង' },
  { key: 'gf', en_short_name: 'French Guiana', alpha_3_code: 'GUF' },
  { key: 'lyon', city: 'Lyon', country: { en_short_name: 'France' } },
  { key: 'phone', name: 'Belgium', callingCode: '32' },
];

/** All countries as the local server publishes them. */
const COUNTRIES = publishedCountries as { key: string }[];

/** The occupations as the local server publishes them. */
const OCCUPATIONS = occupations as { key: string }[];

// The keys are compared in order, so the ranking counts as well. For "french", `fr` has exactly
// that nationality and comes before `gf`, which merely contains it. In "gui FREN" both words must
// occur, in any order and case, which leaves FRENCHGUIANA.
test.each([
  ['  ', 'ci fr gf lyon phone'],
  ['french', 'fr gf'],
  ['gui FREN', 'gf'],
  ['cote', 'ci'],
  ['civ', 'ci'],
  ['បារាំង', 'fr'],
  ['ប', 'fr'],
  ['france', 'fr lyon'],
  ['+32', 'phone'],
  ['atlantis', ''],
])('a search for "%s" finds %s', (text, keys) => {
  expect(
    searchRecords(countries, text)
      .map(({ key }) => key)
      .join(' '),
  ).toBe(keys);
});

// Only the first result is checked, because a short text such as "us" also occurs inside longer
// names, and those may follow.
test.each([
  ['한국', 'KOR'],
  ['UK', 'GBR'],
  ['England', 'GBR'],
  ['Holland', 'NLD'],
  ['EE. UU.', 'USA'],
  ['us', 'USA'],
  ['UAE', 'ARE'],
  ['中国', 'CHN'],
])('the first country found by "%s" is %s', (text, key) => {
  expect(searchRecords(COUNTRIES, text)[0]?.key).toBe(key);
});

// The whole result must be this one key, so a word that also occurs in another occupation fails
// here. The cases cover zero-width spaces, full-width letters, missing accents and an apostrophe,
// which `lettersOf` has to level out on both sides.
test.each([
  ['Tour guide', 'guide'],
  ['មគ្គុទ្ទេសក៍', 'guide'],
  ['អ្នក\u200bបើក\u200bបរ', 'driver'],
  ['导游', 'guide'],
  ['ガイド', 'guide'],
  ['ｔｏｕｒ　ｇｕｉｄｅ', 'guide'],
  ['관광', 'guide'],
  ['มัคคุเทศก์', 'guide'],
  ['อื่นๆ', 'other'],
  ['hướng dẫn viên', 'guide'],
  ['dau bep', 'cook'],
  ['étudiant', 'student'],
  ['eleve etudiant', 'student'],
  ["chef d'entreprise", 'business'],
  ['guía', 'guide'],
  ['medico', 'doctor'],
])('an occupation is found by "%s", whatever the language', (text, key) => {
  expect(searchRecords(OCCUPATIONS, text).map((record) => record.key)).toEqual([key]);
});

// `toMatchObject` ignores further fields, so each row lists only what matters. The name in the
// chosen language is present even when the record has none: the province has `en_name` but no
// `name_en`, which gives null.
test.each<[ListDataType, ReferenceOption, LanguageCode, object]>([
  ['GEO_PROVINCE', { id: 12, key: 'p', name: 'ភ្នំពេញ', en_name: 'Phnom Penh' }, 'en', { geo_id: 12, key: 'p', name_en: null }],
  [
    'PHONE_COUNTRIES',
    { name: 'France', callingCode: '33', abbreviation: 'FR' },
    'fr',
    { name: 'France', callingCode: '33', abbreviation: 'FR', name_fr: null },
  ],
  [
    'OCCUPATION',
    { key: 'o', id: 'o', name_en: 'Teacher', name_fr: 'Professeur', order: 3 },
    'fr',
    { key: 'o', name_en: 'Teacher', name_fr: 'Professeur', order: 3 },
  ],
  ['GOOD_UNIT', { key: 'kg', id: 'kg', text: 'Kilogram', code: 'kg' }, 'en', { key: 'kg', text: 'Kilogram', code: 'kg' }],
  ['CARRIER_CODES', { name: 'Nobody' }, 'en', { name_en: null }],
])('a record chosen from %s comes in the shape that forms store', (listType, record, language, picked) => {
  expect(toPickedRecord(listType, record, language)).toMatchObject(picked);
});

// Runs while the tests are being collected, thus before the first of them. Only the Korean case
// below needs this entry, as its record has no Korean name of its own.
useEntryNames.setState({ korea: new Map([['poi', '포이펫']]) });
// The rows follow the order in which `recordName` tries its sources: city, own language, short
// names, then the field `name` for Khmer. Empty and null names count as absent, so an empty `name`
// gives way to "Phnom Penh".
test.each<[object | null, LanguageCode, string]>([
  [null, 'en', ''],
  [countries[1]!, 'kh', 'បារាំង'],
  [countries[2]!, 'kh', 'French Guiana'],
  [countries[3]!, 'kh', 'Lyon - France'],
  [{ city: 'Lyon' }, 'en', 'Lyon'],
  [{ city: 'Lyon', country: { en_short_name: 'France', kh_short_name: 'បារាំង' } }, 'kh', 'Lyon - បារាំង'],
  [{ name: 'ភ្នំពេញ', en_name: 'Phnom Penh' }, 'kh', 'ភ្នំពេញ'],
  [{ name: '', en_name: 'Phnom Penh' }, 'kh', 'Phnom Penh'],
  [{ name: 'ប៉ោយប៉ែត', name_en: 'Poipet', name_fr: 'Poïpet' }, 'fr', 'Poïpet'],
  [{ name: 'ប៉ោយប៉ែត', name_en: 'Poipet' }, 'japan', 'Poipet'],
  [{ name: 'ប៉ោយប៉ែត', name_en: 'Poipet', name_kh: null }, 'kh', 'ប៉ោយប៉ែត'],
  [{ key: 'poi', name: 'ប៉ោយប៉ែត', name_en: 'Poipet' }, 'korea', '포이펫'],
  [{ key: 'fr', en_short_name: 'France', fr_short_name: 'La France' }, 'fr', 'La France'],
])('%j is called in "%s": %s', (record, language, name) => {
  expect(recordName(record, language)).toBe(name);
});

test('an answer reaches whoever listens at that moment', () => {
  const heard: unknown[] = [];
  const stop = onAnswer('event.selectedItem', (answer) => heard.push(answer));
  tellAnswer('event.selectedItem', { field: 'province', item: { key: '12' } });
  // The second answer comes after the listener has stopped, so `13` must not be heard.
  stop();
  tellAnswer('event.selectedItem', { field: 'province', item: { key: '13' } });
  expect(heard).toEqual([{ field: 'province', item: { key: '12' } }]);
});
