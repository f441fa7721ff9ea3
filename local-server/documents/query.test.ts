/*
 * Runs structured queries against a real store on an in-memory database and compares the ids
 * found, in order, with an expected string. The table of queries only reads the shared records.
 * The last test writes to a collection of its own, so it doesn't disturb them.
 */
import { Database } from 'node-sqlite3-wasm';
import { expect, test } from 'vitest';
import { GeoPoint } from './geoPoint';
import { toFields } from './plain';
import { readQuery, runQuery, type StructuredQuery } from './query';
import { openDocuments } from './store';

/**
 * The ids are single letters, so that a result can be written as one string. Each field has its
 * own purpose: `mixed` holds another type in every record, `n` is a text in e, and some fields are
 * missing to show which documents an order or filter leaves out. In `text`, c comes before d by
 * UTF-8 bytes (EF before F0), though JavaScript's own comparison of UTF-16 units would put d first
 * (D83D before FFEE).
 */
const records = {
  a: { n: 1, text: 'Z', at: new Date(1000), tags: ['x', 'y'], status: { key: 1 }, mixed: null, place: new GeoPoint(11, 104) },
  b: { n: 2.5, text: 'a', at: new Date(2000), tags: ['y'], status: { key: 3 }, mixed: true, place: new GeoPoint(11, 105) },
  c: { n: 3, text: '\uffee', at: new Date(3000), tags: [], status: { key: 3 }, mixed: -1, place: new GeoPoint(9, 110) },
  d: { n: 3, text: '\u{1f600}', at: new Date(4000), status: { key: 20 }, mixed: 'text' },
  e: { n: '3', status: null, mixed: { a: 1 } },
};

const documents = openDocuments(new Database(), { now: () => new Date(), set: () => undefined });
documents.mergeAll(Object.entries(records).map(([id, record]) => ({ path: `things/${id}`, record })));
// This collection has the same last name but lies below another document. Only the query with
// `allDescendants` may find f, and there it comes first, because "people" sorts before "things".
documents.merge('people/1/things/f', { n: 3 });

const value = (plain: unknown) => toFields({ plain }).plain!;
const is = (fieldPath: string, op: string, plain: unknown) => ({ fieldFilter: { field: { fieldPath }, op, value: value(plain) } });
const state = (fieldPath: string, op: string) => ({ unaryFilter: { field: { fieldPath }, op } });
const all = (...filters: object[]) => ({ where: { compositeFilter: { op: 'AND', filters } } });
/**
 * A leading minus means descending: by('n', '-at') sorts c and d, which both have n = 3, by the
 * later time first, and gives "abdc".
 */
const by = (...fields: string[]) => ({
  orderBy: fields.map((field) => ({
    field: { fieldPath: field.replace('-', '') },
    direction: field.startsWith('-') ? 'DESCENDING' : 'ASCENDING',
  })),
});
/**
 * With `before` true the cursor stands in front of equal values, so a start includes them and an
 * end excludes them. From 2000 to 4000 this gives b and c, but not d.
 */
const from = (before: boolean, ...values: unknown[]) => ({ before, values: values.map(value) });
const named = (id: string) => ({ referenceValue: `projects/p/databases/(default)/documents/things/${id}` });

// Each row has a title, the parts of the query that differ from a plain read of `things`, and the
// expected ids. Without an explicit order by name, ties follow the direction of the last order:
// by('-n') puts d before c.
test.each<[string, object, string]>([
  ['everything, by name', {}, 'abcde'],
  ['a number, whole or not', { where: is('n', 'EQUAL', 3.0) }, 'cd'],
  ['a field inside a map', { where: is('status.key', 'EQUAL', 3) }, 'bc'],
  ['unequal, without missing and empty fields', { where: is('status', 'NOT_EQUAL', { key: 1 }) }, 'bcd'],
  ['a range of one type only', { where: is('n', 'GREATER_THAN', 1) }, 'bcd'],
  ['one of', { where: is('status.key', 'IN', [1, 20]) }, 'ad'],
  ['none of', { where: is('n', 'NOT_IN', [1, 3]) }, 'be'],
  ['contains', { where: is('tags', 'ARRAY_CONTAINS', 'y') }, 'ab'],
  ['contains any', { where: is('tags', 'ARRAY_CONTAINS_ANY', ['x', 'z']) }, 'a'],
  ['empty', { where: state('status', 'IS_NULL') }, 'e'],
  ['either', { where: { compositeFilter: { op: 'OR', filters: [is('n', 'EQUAL', 1), state('status', 'IS_NULL')] } } }, 'ae'],
  ['an order leaves out documents without the field, and follows its direction by name', by('-n'), 'edcba'],
  ['texts by their bytes', by('text'), 'abcd'],
  ['types one after the other', by('mixed'), 'abcde'],
  ['places by latitude, then longitude', by('place'), 'cab'],
  ['two orders', by('n', '-at'), 'abdc'],
  ['a stretch of the order, upwards', { ...all(is('at', 'GREATER_THAN', new Date(1000)), is('at', 'LESS_THAN_OR_EQUAL', new Date(3000))), ...by('at') }, 'bc'],
  [
    'a stretch of the order, downwards',
    { ...all(is('at', 'GREATER_THAN_OR_EQUAL', new Date(2000)), is('at', 'LESS_THAN', new Date(4000))), ...by('-at') },
    'cb',
  ],
  ['after a value', { ...by('-at'), startAt: from(false, new Date(3000)), limit: 1 }, 'b'],
  ['from a value up to before another', { ...by('at'), startAt: from(true, new Date(2000)), endAt: from(true, new Date(4000)) }, 'bc'],
  ['after a document', { ...by('n', '__name__'), startAt: { before: false, values: [value(3), named('c')] } }, 'de'],
  ['a document by its name', { where: { fieldFilter: { field: { fieldPath: '__name__' }, op: 'EQUAL', value: named('b') } } }, 'b'],
  ['below any document', { from: [{ collectionId: 'things', allDescendants: true }], where: is('n', 'EQUAL', 3) }, 'fcd'],
])('finds %s', (_name, structured, expected) => {
  // The row is spread last, so that its own `from` can replace the default one.
  const query = readQuery('', { from: [{ collectionId: 'things' }], ...structured } as StructuredQuery);
  expect(
    runQuery(documents, query)
      .map(({ path }) => path.at(-1))
      .join(''),
  ).toBe(expected);
});

test('keeps a sorted list right while documents change', () => {
  const query = readQuery('', { from: [{ collectionId: 'steps' }], ...by('-n'), limit: 2 } as StructuredQuery);
  const newest = () =>
    runQuery(documents, query)
      .map(({ path }) => path.at(-1))
      .join('');
  documents.mergeAll(['1', '2', '3'].map((id) => ({ path: `steps/${id}`, record: { n: Number(id) } })));
  // This first run matters: it reads the list in this order before the changes below, which the
  // same query must then reflect.
  expect(newest()).toBe('32');
  // Now 1 has n = 9 and moves from the last place to the first, while 3 disappears, which leaves 1
  // and then 2.
  documents.merge('steps/1', { n: 9 });
  documents.delete('steps/3');
  expect(newest()).toBe('12');
  // The document still exists but has no `n` any more, so it drops out of an order by `n`.
  documents.replace('steps/1', {});
  expect(newest()).toBe('2');
});
