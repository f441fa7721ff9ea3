import { PAYMENT_STATUS } from '@/shared/domain/statuses';
import { fieldAt, fieldText } from './fieldPaths';
import type { FoundRecords } from './found';
import type { DocumentStore, WireFields } from './types';

/** One document as the rules see it. `ids` are every second part of its path: the document's own id is the last. */
export interface Request {
  account: string;
  collection: string;
  ids: string[];
  /** What the document holds now; undefined when there is none. */
  before: WireFields | undefined;
  /** What it would hold; the same as `before` when somebody only reads. */
  after: WireFields | undefined;
  documents: DocumentStore;
  found: FoundRecords;
}

type Condition = (request: Request) => boolean;

export interface Rule {
  /** Open to those who haven't signed in as well. */
  open?: true;
  /** Not only to read: what they write is judged all the same. */
  openToWriters?: true;
  read?: Condition;
  write?: Condition;
  /** May also be read by someone whose query names the traveller. */
  findable?: 'by accounts' | 'by anybody';
}

const isDeleted = ({ isDeleted: value }: WireFields): boolean => value !== undefined && 'booleanValue' in value && value.booleanValue;

/** Everything below an account's own document is the account's. */
const below: Condition = ({ account, ids }) => ids[0] === account;

/** The fields by which a record names the header that it belongs to. */
const headers: Record<string, Record<string, string>> = {
  cam_arrival_movement: { headerKey: 'cam_arrival_movement' },
  cam_visa_online_movement: { headerKey: 'cam_visa_online_movement', arrival_header_key: 'cam_arrival_movement' },
  invoice: { visaHeaderKey: 'cam_visa_online_movement' },
};

/**
 * A record belongs to whoever made it or has found it, and to whom its header belongs:
 * a family member may have added to it. The mark that a record is deleted may stand
 * alone and names nobody.
 */
function belongs(fields: WireFields | undefined, collection: string, request: Request, depth = 0): boolean {
  const { account, documents, found } = request;
  if (!fields) return depth === 0;
  const maker = fieldText(fields, 'created_by');
  if (maker === account || found.has(account, fields) || (depth === 0 && maker === undefined && isDeleted(fields))) return true;
  return (
    depth < 3 &&
    Object.entries(headers[collection] ?? {}).some(([name, place]) => {
      const key = fieldText(fields, name);
      return key && belongs(documents.read(`${place}/${key}`)?.fields, place, request, depth + 1);
    })
  );
}

const ownRecord: Condition = (request) => [request.before, request.after].every((fields) => belongs(fields, request.collection, request));

/** What was handed in is only ever marked as deleted: neither the record nor one of its fields goes. */
const keeps: Condition = ({ before = {}, after }) => after !== undefined && Object.keys(before).every((name) => name in after);

const changedRecord: Condition = (request) => keeps(request) && ownRecord(request);

const isPaid = (fields: WireFields | undefined): boolean => {
  const key = fieldAt(fields, ['isPaid', 'key']);
  return key !== undefined && 'integerValue' in key && Number(key.integerValue) === PAYMENT_STATUS.Paid.key;
};

/** Travellers make their invoices, but only the payment side marks one as paid. */
const ownInvoice: Condition = (request) => changedRecord(request) && (isPaid(request.before) || !isPaid(request.after));

const onlyChanges =
  (...names: string[]): Condition =>
  ({ before = {}, after }) =>
    after !== undefined &&
    Object.keys({ ...before, ...after }).every((name) => names.includes(name) || JSON.stringify(before[name]) === JSON.stringify(after[name]));

/** A chat room is named after the application that it is about. */
const ownRoom: Condition = (request) => {
  const application = request.documents.read(`cam_visa_online_movement/${request.ids[0]}`);
  return application !== undefined && belongs(application.fields, 'cam_visa_online_movement', request);
};

function addresseesOf(fields: WireFields | undefined): (string | undefined)[] {
  const addressees = fields?.notifyTo;
  const values = addressees && 'arrayValue' in addressees ? (addressees.arrayValue.values ?? []) : [];
  return values.map((value) => ('stringValue' in value ? value.stringValue : undefined));
}

const isAddressee: Condition = ({ account, before }) => !before || addresseesOf(before).includes(account);

/** Set as for the application. */
const officersAccount = process.env.EXPO_PUBLIC_OFFICERS_ACCOUNT ?? 'officers';

/** Travellers tell the officers, and nobody else. */
const toOfficers: Condition = ({ before, after }) => [before, after].every((notice) => !notice || addresseesOf(notice).join() === officersAccount);

const anyone: Rule = { open: true };

/** Who may do what, by collection. What isn't here is refused. */
export const rules: Record<string, Rule> = {
  sys_apps: anyone,
  'settings/*/announcements': anyone,
  'settings/*/terms_conditions': anyone,
  settings: {
    open: true,
    write: (request) => request.ids[0] === 'general' && onlyChanges('payment_application_month_key', 'payment_application_number')(request),
  },

  visa: anyone,
  countries: anyone,
  countries_exemptions: anyone,
  passport_types: anyone,
  occupations: anyone,
  travel_purpose: anyone,
  health_symptoms: anyone,
  declaration_questions: anyone,
  airlines: anyone,
  port_of_entrys: anyone,
  cities: anyone,
  geo_provinces: anyone,
  geo_districts: anyone,
  geo_communes: anyone,
  geo_villages: anyone,
  homes: anyone,
  good_currency: anyone,
  good_units: anyone,

  temple: anyone,
  tutorials: anyone,
  police_stations: anyone,
  police_station_contacts: anyone,
  video: { open: true, openToWriters: true, write: onlyChanges('totalViews') },

  users: { read: below },
  e_form_users: { read: below, write: below },
  'e_form_users/*/profiles': { read: below, write: below },
  cam_arrival_movement: { read: ownRecord, write: changedRecord, findable: 'by accounts' },
  // Whoever has lost their account still gets their visa.
  cam_visa_online_movement: { read: ownRecord, write: changedRecord, findable: 'by anybody' },
  invoice: { read: ownRecord, write: ownInvoice },

  notifications: {
    read: isAddressee,
    write: (request) => request.after !== undefined && toOfficers(request) && belongs(request.before, request.collection, request),
  },
  sessions: { write: ({ after }) => after !== undefined },
  contact_room_chat: { read: ownRoom },
  'contact_room_chat/*/contact_room_chat_messages': {
    read: ownRoom,
    write: (request) =>
      ownRoom(request) && [request.before ?? request.after, request.after].every((message) => fieldText(message, 'senderKey') === request.account),
  },
};
