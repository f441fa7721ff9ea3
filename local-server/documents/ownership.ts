import { isDeepStrictEqual } from 'node:util';
import { fieldText } from './fieldPaths';
import type { Condition, Request } from './request';
import { usesVisa } from './steps';
import type { WireFields } from './types';

/** To which accounts a traveller's record belongs. */

const declarations = 'cam_arrival_movement';
const applications = 'cam_visa_online_movement';

/** For each collection, the fields in which a record names its headers, and the collections of these headers. */
const headers: Record<string, Record<string, string>> = {
  [declarations]: { headerKey: declarations },
  [applications]: { headerKey: applications, arrival_header_key: declarations },
  invoice: { visaHeaderKey: applications },
};

interface Header {
  name: string;
  place: string;
  fields: WireFields;
}

function headersOf(record: WireFields, collection: string, { documents }: Request): Header[] {
  return Object.entries(headers[collection] ?? {}).flatMap(([name, place]) => {
    const key = fieldText(record, name);
    const isHeader = place === collection && key === fieldText(record, 'key');
    const fields = key && !isHeader ? documents.read(`${place}/${key}`)?.fields : undefined;
    return fields ? { name, place, fields } : [];
  });
}

/** Enough to get from a bill to its application, and on to the declaration. The limit is needed because two records can name each other. */
const MOST_HEADERS = 3;

/**
 * A record belongs to the account that made the record. It also belongs to the owner of its header, because
 * a family member may have added the record. But a header counts only if it belongs to the record's maker, too.
 * `byFinding` says whether a declaration also belongs to the accounts that have found the declaration.
 */
function belongsTo(account: string, record: WireFields, collection: string, request: Request, byFinding: boolean, depth = 0): boolean {
  const maker = fieldText(record, 'created_by');
  if (maker === account || (byFinding && collection === declarations && request.found.has(account, `${collection}/${fieldText(record, 'headerKey')}`)))
    return true;
  if (depth === MOST_HEADERS) return false;
  return headersOf(record, collection, request).some(({ place, fields }) =>
    [account, maker ?? account].every((person) => belongsTo(person, fields, place, request, byFinding, depth + 1)),
  );
}

const isOwn = (record: WireFields, request: Request): boolean => belongsTo(request.account, record, request.collection, request, true);

export const readsRecord: Condition = (request) => !request.before || isOwn(request.before, request);

/** Whether the account has found this visa by all particulars in the passport. */
export const isChosen: Condition = ({ account, collection, ids, found }) => collection === applications && found.has(account, `${collection}/${ids.at(-1)}`);

const isDeletion = ({ isDeleted }: WireFields): boolean => isDeepStrictEqual(isDeleted, { booleanValue: true });

/** Records can only be marked as deleted. So no write may remove a record or a field, or name another maker. */
export const writesRecord: Condition = (request) => {
  const { account, before, after, collection, ids } = request;
  if (!after || !Object.keys(before ?? {}).every((name) => name in after)) return false;
  // With the key of somebody else's header, the record would pass for that header.
  if (after.key && fieldText(after, 'key') !== ids.at(-1)) return false;
  const maker = fieldText(after, 'created_by');
  const mayWrite = before
    ? maker === fieldText(before, 'created_by') && (isOwn(before, request) || (isChosen(request) && usesVisa(request)))
    : // A new record may consist of nothing but the mark that it is deleted, and then names no maker.
      maker === account || (maker === undefined && isDeletion(after));
  // Nobody may add a record to a header that belongs to somebody else.
  const joined = headersOf(after, collection, request).filter(({ name }) => !isDeepStrictEqual(before?.[name], after[name]));
  return mayWrite && joined.every(({ place, fields }) => belongsTo(account, fields, place, request, true));
};

/** A chat room has the key of its application. Whoever has only found the application by a search can't open the room. */
export const ownRoom: Condition = (request) => {
  const application = request.documents.read(`${applications}/${request.ids[0]}`);
  return application !== undefined && belongsTo(request.account, application.fields, applications, request, false);
};
