import { DocumentError } from './errors';
import { type FieldPath, fieldAt, parseFieldPath } from './fieldPaths';
import { settleValue } from './settle';
import type { StoredDocument, WireValue } from './types';
import { comparePaths, compareValues, equalValues, typeOf } from './values';

export interface StructuredQuery {
  from?: { collectionId: string; allDescendants?: boolean }[];
  where?: Filter;
  orderBy?: { field: { fieldPath: string }; direction?: 'ASCENDING' | 'DESCENDING' }[];
  startAt?: Cursor;
  endAt?: Cursor;
  offset?: number;
  limit?: number | { value: number };
}

interface Cursor {
  values?: WireValue[];
  before?: boolean;
}

export type Filter =
  | { fieldFilter: { field: { fieldPath: string }; op: string; value: WireValue } }
  | { unaryFilter: { field: { fieldPath: string }; op: string } }
  | { compositeFilter: { op: 'AND' | 'OR'; filters?: Filter[] } };

type Test = (document: StoredDocument) => boolean;
type Order = (left: StoredDocument, right: StoredDocument) => number;

const NAME = '__name__';
const invalid = (message: string) => new DocumentError('INVALID_ARGUMENT', message);

/** How a field's value is read: the document's own name counts as a reference. */
function reader(fieldPath: string): (document: StoredDocument) => WireValue | undefined {
  if (fieldPath === NAME) return ({ path }) => ({ referenceValue: path });
  const path: FieldPath = parseFieldPath(fieldPath);
  return ({ fields }) => fieldAt(fields, path);
}

/** References in queries carry the database's full name; documents are compared by their paths. */
export function relativePath(name: string): string {
  return name.replace(/^projects\/[^/]+\/databases\/[^/]+\/documents\/?/, '');
}

function given(fieldPath: string, value: WireValue): WireValue {
  if (fieldPath === NAME && 'referenceValue' in value) return { referenceValue: relativePath(value.referenceValue) };
  return settleValue(value, undefined, '');
}

const listOf = (value: WireValue): WireValue[] => ('arrayValue' in value ? (value.arrayValue.values ?? []) : []);
const isNull = (value: WireValue): boolean => 'nullValue' in value;

/** Range comparisons hold between values of one type only. */
const range = (holds: (order: number) => boolean) => (value: WireValue, wanted: WireValue) => typeOf(value) === typeOf(wanted) && holds(compareValues(value, wanted));
const isIn = (value: WireValue, wanted: WireValue) => listOf(wanted).some((one) => equalValues(value, one));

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

const isNotANumber = (value: WireValue): boolean => 'doubleValue' in value && Number.isNaN(Number(value.doubleValue));

const states = new Map<string, (value: WireValue) => boolean>([
  ['IS_NULL', isNull],
  ['IS_NOT_NULL', (value) => !isNull(value)],
  ['IS_NAN', isNotANumber],
  ['IS_NOT_NAN', (value) => !isNull(value) && !isNotANumber(value)],
]);

function filterTest(filter: Filter): Test {
  if ('compositeFilter' in filter) {
    const tests = (filter.compositeFilter.filters ?? []).map(filterTest);
    return filter.compositeFilter.op === 'OR' ? (document) => tests.some((test) => test(document)) : (document) => tests.every((test) => test(document));
  }
  if ('unaryFilter' in filter) {
    const { field, op } = filter.unaryFilter;
    const read = reader(field.fieldPath);
    const holds = states.get(op);
    if (!holds) throw invalid(`Unknown filter "${op}".`);
    return (document) => {
      const value = read(document);
      return value !== undefined && holds(value);
    };
  }
  const { field, op, value: raw } = filter.fieldFilter;
  const read = reader(field.fieldPath);
  const holds = comparisons.get(op);
  if (!holds) throw invalid(`Unknown filter "${op}".`);
  const wanted = given(field.fieldPath, raw);
  return (document) => {
    const value = read(document);
    return value !== undefined && holds(value, wanted);
  };
}

function namedFields(filter: Filter | undefined): string[] {
  if (!filter || 'unaryFilter' in filter) return [];
  if ('fieldFilter' in filter) return filter.fieldFilter.op === 'EQUAL' ? [filter.fieldFilter.field.fieldPath] : [];
  return filter.compositeFilter.op === 'AND' ? (filter.compositeFilter.filters ?? []).flatMap(namedFields) : [];
}

interface SortKey {
  fieldPath: string;
  read: (document: StoredDocument) => WireValue | undefined;
  sign: 1 | -1;
}

/** Where a document stands to a cursor: below 0 before it, above 0 after it, 0 at the same place. */
function positionTo(cursor: Cursor, keys: SortKey[]): (document: StoredDocument) => number {
  const values = (cursor.values ?? []).map((value, at) => given(keys[at]?.fieldPath ?? '', value));
  if (values.length > keys.length) throw invalid('A cursor has more values than the query has orders.');
  return (document) => {
    for (const [at, value] of values.entries()) {
      const { read, sign } = keys[at]!;
      const order = compareValues(read(document)!, value) * sign;
      if (order) return order;
    }
    return 0;
  };
}

function windowTests({ startAt, endAt }: StructuredQuery, keys: SortKey[]): Test[] {
  const tests: Test[] = [];
  if (startAt) {
    const position = positionTo(startAt, keys);
    tests.push(startAt.before ? (document) => position(document) >= 0 : (document) => position(document) > 0);
  }
  if (endAt) {
    const position = positionTo(endAt, keys);
    tests.push(endAt.before ? (document) => position(document) < 0 : (document) => position(document) <= 0);
  }
  return tests;
}

export interface Query {
  /** Fields for which the query names one value that every result must have. */
  named: ReadonlySet<string>;
  /** Whether a collection's documents may belong to the result. */
  covers(collection: string): boolean;
  /** Whether a document of such a collection belongs to the result, but for the limit. */
  matches: Test;
  order: Order;
  offset: number;
  limit: number;
}

/** Reads a query on the collections below `parent`, which is "" for those at the top. */
export function readQuery(parent: string, structured: StructuredQuery): Query {
  const from = structured.from?.[0];
  if (!from?.collectionId || structured.from!.length > 1) throw invalid('A query needs one collection.');
  const orders = structured.orderBy ?? [];
  const keys = orders.map(({ field, direction }): SortKey => ({ fieldPath: field.fieldPath, read: reader(field.fieldPath), sign: direction === 'DESCENDING' ? -1 : 1 }));
  if (!orders.some(({ field }) => field.fieldPath === NAME)) keys.push({ fieldPath: NAME, read: reader(NAME), sign: keys.at(-1)?.sign ?? 1 });

  const exact = parent ? `${parent}/${from.collectionId}` : from.collectionId;
  const prefix = parent ? `${parent}/` : '';
  const tests: Test[] = structured.where ? [filterTest(structured.where)] : [];
  tests.push((document) => keys.every(({ read }) => read(document) !== undefined), ...windowTests(structured, keys));

  const limit = typeof structured.limit === 'object' ? structured.limit.value : structured.limit;
  return {
    named: new Set(namedFields(structured.where)),
    covers: (collection) => collection === exact || (from.allDescendants === true && collection.startsWith(prefix) && collection.endsWith(`/${from.collectionId}`)),
    matches: (document) => tests.every((test) => test(document)),
    order: (left, right) => {
      for (const { fieldPath, read, sign } of keys) {
        const order = fieldPath === NAME ? comparePaths(left.path, right.path) : compareValues(read(left)!, read(right)!);
        if (order) return order * sign;
      }
      return 0;
    },
    offset: structured.offset ?? 0,
    limit: limit ?? Infinity,
  };
}

/** Keeps only the first ones while it reads, so that a page of a large collection needs no full sort. */
function firstInOrder(documents: Iterable<StoredDocument>, { matches, order }: Query, count: number): StoredDocument[] {
  const first: StoredDocument[] = [];
  for (const document of documents) {
    if (!matches(document)) continue;
    if (first.length === count && order(document, first[count - 1]!) > 0) continue;
    let low = 0;
    let high = first.length;
    while (low < high) {
      const middle = (low + high) >>> 1;
      if (order(document, first[middle]!) < 0) high = middle;
      else low = middle + 1;
    }
    first.splice(low, 0, document);
    if (first.length > count) first.pop();
  }
  return first;
}

export function runQuery(documents: Iterable<StoredDocument>, query: Query): StoredDocument[] {
  const count = query.offset + query.limit;
  if (count <= 0) return [];
  const ordered = Number.isFinite(count) ? firstInOrder(documents, query, count) : [...documents].filter(query.matches).sort(query.order);
  return ordered.slice(query.offset);
}
