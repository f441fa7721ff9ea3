/*
 * Turns a query's filters into tests on stored documents, and tells which fields a filter depends
 * on. filterTest walks the tree of filters and gives each leaf to fieldTest, which joins a reader
 * for the field with a check looked up by operator in one of two tables. Paths, operators and
 * wanted values are settled once, while the test is built, so a malformed path or an unknown field
 * operator throws before a document is tested.
 */
import { DocumentError } from './errors';
import { fieldAt, parseFieldPath } from './fieldPaths';
import { settleValue } from './settle';
import type { StoredDocument, WireValue } from './types';
import { compareValues, equalValues, typeOf } from './values';

export type Filter =
  | { fieldFilter: FieldFilter }
  | { unaryFilter: { field: { fieldPath: string }; op: string } }
  | { compositeFilter: { op: 'AND' | 'OR'; filters?: Filter[] } };

export interface FieldFilter {
  field: { fieldPath: string };
  op: string;
  value: WireValue;
}

export type Test = (document: StoredDocument) => boolean;
export type Reader = (document: StoredDocument) => WireValue | undefined;

/** Queries use this field name for the document's own name, whose type is a reference. */
export const NAME = '__name__';

export function readerOf(fieldPath: string): Reader {
  if (fieldPath === NAME) return ({ path }) => ({ referenceValue: path });
  const path = parseFieldPath(fieldPath);
  return ({ fields }) => fieldAt(fields, path);
}

/** In the protocol, a document's name begins with the database's name. The server uses only the path that follows. */
export const relativePath = (name: string): string => name.replace(/^projects\/[^/]+\/databases\/[^/]+\/documents\/?/, '');

/** Brings a value of a query into the form in which documents hold their values. */
export function givenValue(fieldPath: string, value: WireValue): WireValue {
  // A name such as `projects/p/databases/d/documents/users/7` becomes `users/7`, the form that
  // `readerOf` gives for a document's own name. Otherwise the two could not be equal.
  if (fieldPath === NAME && 'referenceValue' in value) return { referenceValue: relativePath(value.referenceValue) };
  return settleValue(value, undefined, '');
}

/**
 * A value that is no array counts as an empty list, so `isIn` is false for it instead of failing.
 */
const listOf = (value: WireValue): WireValue[] => ('arrayValue' in value ? (value.arrayValue.values ?? []) : []);
const isNull = (value: WireValue): boolean => 'nullValue' in value;
const isIn = (value: WireValue, list: WireValue) => listOf(list).some((one) => equalValues(value, one));
/** A range comparison is only true between values of the same type. */
const range = (holds: (order: number) => boolean) => (value: WireValue, wanted: WireValue) =>
  typeOf(value) === typeOf(wanted) && holds(compareValues(value, wanted));

/**
 * The document's value comes first and the query's second; ARRAY_CONTAINS swaps them for `isIn`,
 * because there the document holds the list. A null in the list of NOT_IN makes it false for every
 * document: with [1, null], even 2 doesn't pass.
 */
const comparisons = new Map<string, (value: WireValue, wanted: WireValue) => boolean>([
  ['EQUAL', equalValues],
  ['NOT_EQUAL', (value, wanted) => !isNull(value) && !equalValues(value, wanted)],
  ['LESS_THAN', range((order) => order < 0)],
  ['LESS_THAN_OR_EQUAL', range((order) => order <= 0)],
  ['GREATER_THAN', range((order) => order > 0)],
  ['GREATER_THAN_OR_EQUAL', range((order) => order >= 0)],
  ['IN', isIn],
  ['NOT_IN', (value, wanted) => !isNull(value) && !listOf(wanted).some(isNull) && !isIn(value, wanted)],
  ['ARRAY_CONTAINS', (value, wanted) => isIn(wanted, value)],
  ['ARRAY_CONTAINS_ANY', (value, wanted) => listOf(value).some((item) => isIn(item, wanted))],
]);

/**
 * `Number` also handles a double that arrives as the text "NaN".
 */
const isNotANumber = (value: WireValue): boolean => 'doubleValue' in value && Number.isNaN(Number(value.doubleValue));

const states = new Map<string, (value: WireValue) => boolean>([
  ['IS_NULL', isNull],
  ['IS_NOT_NULL', (value) => !isNull(value)],
  ['IS_NAN', isNotANumber],
  ['IS_NOT_NAN', (value) => !isNull(value) && !isNotANumber(value)],
]);

/** A missing field passes no test. */
function fieldTest(fieldPath: string, holds: ((value: WireValue) => boolean) | undefined): Test {
  if (!holds) throw new DocumentError('INVALID_ARGUMENT', `Unknown filter on "${fieldPath}".`);
  const read = readerOf(fieldPath);
  return (document) => {
    const value = read(document);
    // Because of the check for undefined, NOT_EQUAL, NOT_IN and IS_NULL also leave out documents
    // that lack the field.
    return value !== undefined && holds(value);
  };
}

export function filterTest(filter: Filter): Test {
  if ('compositeFilter' in filter) {
    const tests = (filter.compositeFilter.filters ?? []).map(filterTest);
    // Without inner filters, OR passes no document and AND passes every one.
    return filter.compositeFilter.op === 'OR' ? (document) => tests.some((test) => test(document)) : (document) => tests.every((test) => test(document));
  }
  if ('unaryFilter' in filter) return fieldTest(filter.unaryFilter.field.fieldPath, states.get(filter.unaryFilter.op));
  const { field, op, value } = filter.fieldFilter;
  const wanted = givenValue(field.fieldPath, value);
  const holds = comparisons.get(op);
  // An unknown operator has to stay undefined here, so that `fieldTest` refuses it; a wrapper
  // around it would fail only at the first document.
  return fieldTest(field.fieldPath, holds && ((present) => holds(present, wanted)));
}

/** The fields on which a filter depends. */
export function fieldsOf(filter: Filter): string[] {
  if ('compositeFilter' in filter) return (filter.compositeFilter.filters ?? []).flatMap(fieldsOf);
  return [('unaryFilter' in filter ? filter.unaryFilter : filter.fieldFilter).field.fieldPath];
}

/** The field filters that every result passes. */
export function commonFilters(filter: Filter | undefined): FieldFilter[] {
  if (!filter || 'unaryFilter' in filter) return [];
  if ('fieldFilter' in filter) return [filter.fieldFilter];
  // A result may pass an OR through either branch, so nothing inside one is certain: `a = 1 AND (b
  // = 2 OR c = 3)` gives only `a = 1`.
  return filter.compositeFilter.op === 'AND' ? (filter.compositeFilter.filters ?? []).flatMap(commonFilters) : [];
}
