import { placeAfter, type SortOrder } from './collection';
import { DocumentError } from './errors';
import { parseFieldPath, writeFieldPath } from './fieldPaths';
import { commonFilters, type FieldFilter, fieldsOf, type Filter, filterTest, givenValue, NAME, type Reader, readerOf, type Test } from './filters';
import type { Documents } from './store';
import type { StoredDocument, WireValue } from './types';
import { comparePaths, compareValues } from './values';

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

interface SortKey {
  fieldPath: string;
  read: Reader;
  sign: 1 | -1;
}

export interface Query {
  /** The path of the collection directly below the query's parent. */
  collection: string;
  /** Whether a collection's documents may belong to the result. */
  covers(collection: string): boolean;
  /** Whether a document of such a collection belongs to the result, if there were no limit. */
  matches: Test;
  order: SortOrder;
  /** In the sorted list, these tests find the documents that come before and after all results. */
  isBefore: Test;
  isAfter: Test;
  offset: number;
  limit: number;
  /** The values that every result must have, by their paths. Empty values are left out. */
  named: ReadonlyMap<string, WireValue>;
  /** The documents' fields on which the result depends. */
  asked: readonly string[];
}

const invalid = (message: string) => new DocumentError('INVALID_ARGUMENT', message);

function sortKeys({ orderBy = [] }: StructuredQuery): SortKey[] {
  const keys = orderBy.map(({ field, direction }): SortKey => ({
    fieldPath: field.fieldPath,
    read: readerOf(field.fieldPath),
    sign: direction === 'DESCENDING' ? -1 : 1,
  }));
  return keys.some(({ fieldPath }) => fieldPath === NAME) ? keys : [...keys, { fieldPath: NAME, read: readerOf(NAME), sign: keys.at(-1)?.sign ?? 1 }];
}

function sortOrder(keys: SortKey[]): SortOrder {
  const fields = keys.filter(({ fieldPath }) => fieldPath !== NAME);
  return {
    id: JSON.stringify(keys.map(({ fieldPath, sign }) => [fieldPath, sign])),
    includes: (document) => fields.every(({ read }) => read(document) !== undefined),
    compare: (left, right) => {
      for (const { fieldPath, read, sign } of keys) {
        const order = fieldPath === NAME ? comparePaths(left.path, right.path) : compareValues(read(left)!, read(right)!);
        if (order) return order * sign;
      }
      return 0;
    },
  };
}

/** Compares a document with a cursor: below 0 when the document comes first, above 0 when the cursor comes first, 0 at the same place. */
function positionTo({ values = [] }: Cursor, keys: SortKey[]): (document: StoredDocument) => number {
  if (values.length > keys.length) throw invalid('A cursor has more values than the query has orders.');
  const places = values.map((value, at) => ({ ...keys[at]!, value: givenValue(keys[at]!.fieldPath, value) }));
  return (document) => {
    for (const { read, sign, value } of places) {
      const order = compareValues(read(document)!, value) * sign;
      if (order) return order;
    }
    return 0;
  };
}

/** Filters on the first field of the order leave one stretch of the sorted list. The tests find the documents before and after that stretch. */
function stretchOf(filters: FieldFilter[], { fieldPath, read, sign }: SortKey): { before: Test[]; after: Test[] } {
  const limits = filters
    .filter(({ field, op }) => field.fieldPath === fieldPath && /^(LESS|GREATER)_THAN/.test(op))
    .map(({ op, value }) => ({ isLower: op.startsWith('GREATER') === (sign === 1), value: givenValue(fieldPath, value) }));
  const beyond =
    (side: 1 | -1, value: WireValue): Test =>
    (document) =>
      compareValues(read(document)!, value) * sign * side > 0;
  return {
    before: limits.filter(({ isLower }) => isLower).map(({ value }) => beyond(-1, value)),
    after: limits.filter(({ isLower }) => !isLower).map(({ value }) => beyond(1, value)),
  };
}

const any =
  (tests: Test[]): Test =>
  (document) =>
    tests.some((test) => test(document));

const isEmpty = (value: WireValue): boolean => 'nullValue' in value || ('stringValue' in value && value.stringValue === '');

/** Reads a query on the collections below the document `parent`, which is "" for the collections at the top. */
export function readQuery(parent: string, structured: StructuredQuery): Query {
  const [from, ...more] = structured.from ?? [];
  if (!from?.collectionId || more.length) throw invalid('A query needs one collection.');
  const prefix = parent ? `${parent}/` : '';
  const collection = `${prefix}${from.collectionId}`;

  const keys = sortKeys(structured);
  const order = sortOrder(keys);
  const filters = commonFilters(structured.where);
  const { before, after } = stretchOf(filters, keys[0]!);
  if (structured.startAt) {
    const position = positionTo(structured.startAt, keys);
    before.push(structured.startAt.before ? (document) => position(document) < 0 : (document) => position(document) <= 0);
  }
  if (structured.endAt) {
    const position = positionTo(structured.endAt, keys);
    after.push(structured.endAt.before ? (document) => position(document) >= 0 : (document) => position(document) > 0);
  }
  const isBefore = any(before);
  const isAfter = any(after);
  const passes = structured.where ? filterTest(structured.where) : () => true;
  const limit = typeof structured.limit === 'object' ? structured.limit.value : structured.limit;
  return {
    collection,
    covers: (name) => name === collection || (from.allDescendants === true && name.startsWith(prefix) && name.endsWith(`/${from.collectionId}`)),
    matches: (document) => passes(document) && order.includes(document) && !isBefore(document) && !isAfter(document),
    order,
    isBefore,
    isAfter,
    offset: structured.offset ?? 0,
    limit: limit ?? Infinity,
    named: new Map(
      filters.filter(({ op, value }) => op === 'EQUAL' && !isEmpty(value)).map(({ field, value }) => [writeFieldPath(parseFieldPath(field.fieldPath)), value]),
    ),
    asked: [...(structured.where ? fieldsOf(structured.where) : []), ...keys.map(({ fieldPath }) => fieldPath)].map((path) => parseFieldPath(path)[0]!),
  };
}

/** `answer` gives a document as the caller may see it. Documents for which it gives nothing are left out. */
export function runQuery(
  documents: Documents,
  query: Query,
  answer: (document: StoredDocument) => StoredDocument | undefined = (document) => document,
): StoredDocument[] {
  const lists = [...documents.collectionPaths()].filter((path) => query.covers(path)).map((path) => documents.inOrder(path, query.order));
  const sorted = lists.length > 1 ? lists.flat().sort((left, right) => query.order.compare(left, right)) : (lists[0] ?? []);
  const result: StoredDocument[] = [];
  const count = query.offset + query.limit;
  for (let at = placeAfter(sorted, query.isBefore); at < sorted.length && result.length < count; at += 1) {
    const document = sorted[at]!;
    if (query.isAfter(document)) break;
    const answered = query.matches(document) && answer(document);
    if (answered) result.push(answered);
  }
  return result.slice(query.offset);
}
