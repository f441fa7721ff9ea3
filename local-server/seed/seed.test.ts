/*
 * Checks the seed data as a whole: keys are unique, references lead to existing records, texts
 * exist in every language, and addresses can be fetched. The collections are plain arrays in
 * memory, so most tests just read them through rows() and valuesOf(); the last one asks a test
 * server. Many expectations compare a list of offenders with an empty list, so that a failure
 * prints the offending values.
 */
import { expect, test } from 'vitest';
import { GeoPoint } from '../documents/geoPoint';
import { testServer } from '../testing/testServer';
import { seedCollections } from './index';
import { LANGUAGES, searchTerms, type SeedRecord } from './records';

const server = testServer('empty');

/**
 * An unknown collection gives an empty list and no error.
 */
const rows = (collection: string) => (seedCollections.find((candidate) => candidate.collection === collection)?.documents ?? []) as SeedRecord[];

/** The value of a field with a dotted path. Where the path leads through a list, the values of all its members. */
const valuesOf = (record: unknown, field: string): unknown[] =>
  field.split('.').reduce<unknown[]>((values, name) => values.flatMap((value) => (value as Record<string, unknown> | undefined)?.[name] ?? []), [record]);

test('every document has a key of its own that can be a part of a path', () => {
  for (const { collection, documents } of seedCollections) {
    const keys = documents.map(({ key }) => key);
    // A set drops duplicates, so a smaller size means that two documents share a key. The
    // collection's name is passed as the message for a failure.
    expect(new Set(keys).size, collection).toBe(keys.length);
    expect(
      keys.filter((key) => !key || key.includes('/')),
      collection,
    ).toEqual([]);
  }
});

// Each row reads: this field of this collection must hold keys of that other collection. The field
// may be a path, or a list such as visaTypeKeys.
test.each([
  ['geo_districts', 'province.key', 'geo_provinces'],
  ['geo_communes', 'district.key', 'geo_districts'],
  ['geo_villages', 'commune.key', 'geo_communes'],
  ['homes', 'province.key', 'geo_provinces'],
  ['temple', 'province.key', 'geo_provinces'],
  ['police_stations', 'province.key', 'geo_provinces'],
  ['port_of_entrys', 'province.key', 'geo_provinces'],
  ['police_station_contacts', 'police_stations_key', 'police_stations'],
  ['cities', 'country.key', 'countries'],
  ['countries_exemptions', 'nationality.key', 'countries'],
  ['countries_exemptions', 'type.key', 'passport_types'],
  ['travel_purpose', 'visaTypeKeys', 'visa'],
  ['passport_types', 'visa_types', 'visa'],
  ['settings', 'visa_multi_entries', 'countries'],
  ['settings', 'country_allow_payment_cash', 'countries'],
  ['settings', 'port_allow_payment_cash', 'port_of_entrys'],
])('%s.%s names records of %s', (collection, field, target) => {
  const known = new Set(rows(target).map(({ key }) => key));
  // Rows without the field add nothing here, so optional references are allowed.
  const named = rows(collection).flatMap((row) => valuesOf(row, field));
  // Without this line a misspelled field or collection would pass, since no names at all also
  // means no unknown names.
  expect(named.length).toBeGreaterThan(0);
  expect(named.filter((key) => !known.has(key as string))).toEqual([]);
});

test.each([
  ['visa', ['name', 'description']],
  ['passport_types', ['name']],
  ['occupations', ['name']],
  ['travel_purpose', ['name']],
  ['port_of_entrys', ['name']],
  ['declaration_questions', ['question', 'yes.question']],
  ['settings/eform/announcements', ['description']],
  ['settings/eform/terms_conditions', ['description']],
])('%s speaks every language', (collection, fields) => {
  for (const row of rows(collection)) {
    // The language is added to the end of the path, so yes.question is looked up as
    // yes.question_en and so on. An empty text counts as missing.
    const missing = fields.flatMap((field) => LANGUAGES.map((language) => `${field}_${language}`)).filter((field) => !valuesOf(row, field)[0]);
    expect(missing, row.key).toEqual([]);
  }
});

test('forms and maps find what they start with', () => {
  expect(rows('passport_types').filter((row) => row.is_default)).toHaveLength(1);
  expect(rows('good_units').filter((row) => row.isDefault)).toHaveLength(1);
  expect(rows('good_currency').filter((row) => row.isDefault)).toHaveLength(1);
  expect(rows('geo_provinces').filter((row) => row.en_name === 'Phnom Penh')).toHaveLength(1);
  // People who come by road or by ship have to find their port of entry, too.
  for (const row of rows('port_of_entrys')) expect(valuesOf(row, 'travel_mode.key')).toEqual(['PuYSvyowYcghwzgzzFvk']);
  // Stations store their position twice, as plain numbers and as a point; both must agree.
  for (const { map, latitude, longitude } of rows('police_stations')) expect(map).toEqual(new GeoPoint(latitude as number, longitude as number));
});

test('a search finds a record by the beginning of any of its words', () => {
  const terms = searchTerms('São Tomé and Príncipe');
  expect(terms[0]).toBe('~N/A~');
  // A term may run across several words, as "tome and p" does, provided that it starts at the
  // beginning of one.
  for (const typed of ['sao', 'são', 'tom', 'tome and p', 'principe']) expect(terms).toContain(typed.toUpperCase());
  // OME occurs only inside a word, so it must not be a term.
  expect(terms).not.toContain('OME');
});

test('the server has every file and page that a record names', async () => {
  // Takes every JSON string that consists wholly of a path starting with a slash; the lookarounds
  // leave the quotes out. The set makes sure that each address is requested once.
  const addresses = new Set(JSON.stringify(seedCollections).match(/(?<=")\/[\w./?=,-]+(?=")/g));
  // Guards the loop below, which would pass without a single request if the pattern matched
  // nothing.
  expect(addresses.size).toBeGreaterThan(200);
  for (const address of addresses) expect((await server.ask('GET', address)).status, address).toBe(200);
});
