import { isDeepStrictEqual } from 'node:util';
import { fieldText } from './fieldPaths';
import type { Condition, Request } from './request';
import { usesVisa } from './steps';
import type { WireFields } from './types';

/** Whose a traveller's record is. */

const declarations = 'cam_arrival_movement';
const applications = 'cam_visa_online_movement';

/** The fields by which a record names the header that it belongs to. */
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

/** From a bill over its application to the declaration. Records can also name each other. */
const MOST_HEADERS = 3;

/**
 * A record belongs to whoever made it, and to whom its header belongs, as a family member may
 * have added to it: a header counts only where the record's maker has a part in it as well.
 * `byFinding` says whether a declaration also belongs to those who have found it.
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

/** A visa that was found by all that its passport says. */
export const isChosen: Condition = ({ account, collection, ids, found }) => collection === applications && found.has(account, `${collection}/${ids.at(-1)}`);

const isDeletion = ({ isDeleted }: WireFields): boolean => isDeepStrictEqual(isDeleted, { booleanValue: true });

/** What was handed in is only ever marked as deleted: neither the record nor one of its fields goes, nor does it change hands. */
export const writesRecord: Condition = (request) => {
  const { account, before, after, collection, ids } = request;
  if (!after || !Object.keys(before ?? {}).every((name) => name in after)) return false;
  // Under another's key it would pass for their header.
  if (after.key && fieldText(after, 'key') !== ids.at(-1)) return false;
  const maker = fieldText(after, 'created_by');
  const mayWrite = before
    ? maker === fieldText(before, 'created_by') && (isOwn(before, request) || (isChosen(request) && usesVisa(request)))
    : // The mark that a record is deleted may stand alone and names nobody.
      maker === account || (maker === undefined && isDeletion(after));
  // Nobody puts something into what belongs to somebody else.
  const joined = headersOf(after, collection, request).filter(({ name }) => !isDeepStrictEqual(before?.[name], after[name]));
  return mayWrite && joined.every(({ place, fields }) => belongsTo(account, fields, place, request, true));
};

/** A chat room is named after the application that it is about. No search opens it. */
export const ownRoom: Condition = (request) => {
  const application = request.documents.read(`${applications}/${request.ids[0]}`);
  return application !== undefined && belongsTo(request.account, application.fields, applications, request, false);
};
