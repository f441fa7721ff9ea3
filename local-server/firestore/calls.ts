/*
 * Answers the database calls that need one response instead of a stream. answerCall picks the
 * function by its name, and each function works with the caller's rights through `access`. Plain
 * queries and counts share the same path through `query`, so a count covers just the documents
 * that the same query would return to that caller.
 */
import type { ServerContext } from '../context';
import type { Caller } from '../documents/caller';
import { DocumentError } from '../documents/errors';
import { relativePath } from '../documents/filters';
import { readQuery, runQuery, type StructuredQuery } from '../documents/query';
import type { StoredDocument } from '../documents/types';
import { type DatabaseName, type WireWrite, wireDocument } from './wire';
import { commitWrites } from './write';

export interface Place {
  database: DatabaseName;
  /** The document below which a query searches, or "" for the top of the database. */
  path: string;
}

/**
 * The bodies differ from call to call. `never` lets functions with different body types stand in
 * one map, at the price of the cast in answerCall, which checks nothing.
 */
type Call = (context: ServerContext, caller: Caller, place: Place, body: never) => unknown;

function query({ documents, access }: ServerContext, caller: Caller, parent: string, structured: StructuredQuery): StoredDocument[] {
  const parsed = readQuery(parent, structured);
  // The rights are asked for the same parsed query that then runs, so the two can't differ.
  return runQuery(documents, parsed, access.answerTo(caller, parsed));
}

const batchGet = ({ documents, access }: ServerContext, caller: Caller, { database }: Place, body: { documents?: string[] }) =>
  (body.documents ?? []).map((name) => {
    // Access is checked by the path within the database, but a missing document is reported under
    // the full name that the client sent. Answers keep the order of the request.
    const path = relativePath(name);
    const document = access.read(caller, path);
    return { ...(document ? { found: wireDocument(database, document) } : { missing: name }), readTime: documents.lastCommit() };
  });

interface Aggregation {
  alias?: string;
  count?: object;
}

function aggregate(
  context: ServerContext,
  caller: Caller,
  place: Place,
  body: { structuredAggregationQuery: { structuredQuery: StructuredQuery; aggregations?: Aggregation[] } },
) {
  const { structuredQuery, aggregations = [] } = body.structuredAggregationQuery;
  if (!aggregations.every(({ count }) => count)) throw new DocumentError('INVALID_ARGUMENT', 'Only counting is known here.');
  const { length } = query(context, caller, place.path, structuredQuery);
  // Without an alias the position counts from one, so the first result is "field_1". The count
  // goes out as a string, as the protocol writes its integers.
  const aggregateFields = Object.fromEntries(aggregations.map(({ alias }, at) => [alias ?? `field_${at + 1}`, { integerValue: String(length) }]));
  return [{ result: { aggregateFields }, readTime: context.documents.lastCommit() }];
}

/** Calls with a single answer, by the name that follows the colon in the address. */
const calls = new Map<string, Call>([
  ['batchGet', batchGet],
  ['commit', (context, caller, _place, body: { writes?: WireWrite[] }) => commitWrites(context, caller, body.writes ?? [])],
  ['runAggregationQuery', aggregate],
  [
    'runQuery',
    (context, caller, { database, path }, body: { structuredQuery: StructuredQuery }) => {
      const readTime = context.documents.lastCommit();
      const found = query(context, caller, path, body.structuredQuery);
      // An empty result still gives one entry, so that the client learns the read time.
      return found.length ? found.map((document) => ({ document: wireDocument(database, document), readTime })) : [{ readTime }];
    },
  ],
]);

export function answerCall(context: ServerContext, caller: Caller, method: string, place: Place, body: unknown): unknown {
  const call = calls.get(method);
  if (!call) throw new DocumentError('NOT_FOUND', `Unknown call "${method}".`);
  return call(context, caller, place, body as never);
}
