import { PAYMENT_STATUS } from '@/shared/domain/statuses';
import type { ServerContext } from '../context';
import type { Caller } from './caller';
import { DocumentError } from './errors';
import type { Query } from './query';
import { fieldAt } from './fieldPaths';
import type { DocumentChange, DocumentStore, StoredDocument, WireFields } from './types';

/** One document as the rules see it. `ids` are every second part of its path: the document's own id is the last. */
interface Request {
  account: string;
  ids: string[];
  /** What the document holds now; undefined when there is none. */
  before: WireFields | undefined;
  /** What it would hold; the same as `before` when somebody only reads. */
  after: WireFields | undefined;
  documents: DocumentStore;
  found: FoundRecords;
}

type Condition = (request: Request) => boolean;

interface Rule {
  /** Open to those who haven't signed in as well. */
  open?: true;
  read?: Condition;
  write?: Condition;
  /** May also be read by someone whose query names the traveller. */
  findable?: true;
}

const text = (fields: WireFields | undefined, name: string): string | undefined => {
  const value = fields?.[name];
  return value && 'stringValue' in value ? value.stringValue : undefined;
};

const isDeleted = ({ isDeleted: value }: WireFields): boolean => value !== undefined && 'booleanValue' in value && value.booleanValue;

/** Everything below an account's own document is the account's. */
const below: Condition = ({ account, ids }) => ids[0] === account;

/** Records belong to whoever made them, and to those who have found them. The mark that a record is deleted may stand alone and names nobody. */
function belongs(fields: WireFields | undefined, { account, found }: Request): boolean {
  if (!fields) return true;
  const maker = text(fields, 'created_by');
  return maker === account || (maker === undefined && isDeleted(fields)) || found.leadTo(account, fields);
}

const ownRecord: Condition = (request) => belongs(request.before, request) && belongs(request.after, request);

const isPaid = (fields: WireFields | undefined): boolean => {
  const key = fieldAt(fields, ['isPaid', 'key']);
  return key !== undefined && 'integerValue' in key && Number(key.integerValue) === PAYMENT_STATUS.Paid.key;
};

/** Travellers make their invoices, but only the payment side marks one as paid. */
const ownInvoice: Condition = (request) => ownRecord(request) && (isPaid(request.before) || !isPaid(request.after));

const onlyChanges =
  (...names: string[]): Condition =>
  ({ before = {}, after }) =>
    after !== undefined && Object.keys({ ...before, ...after }).every((name) => names.includes(name) || JSON.stringify(before[name]) === JSON.stringify(after[name]));

/** A chat room is named after the application that it is about. */
const ownRoom: Condition = (request) => {
  const application = request.documents.read(`cam_visa_online_movement/${request.ids[0]}`);
  return application !== undefined && belongs(application.fields, request);
};

const isAddressee: Condition = ({ account, before }) => {
  const addressees = before?.notifyTo;
  return !before || (addressees !== undefined && 'arrayValue' in addressees && (addressees.arrayValue.values ?? []).some((value) => 'stringValue' in value && value.stringValue === account));
};

const anyone: Rule = { open: true };

/** Who may do what, by collection. What isn't here is refused. */
const rules: Record<string, Rule> = {
  sys_apps: anyone,
  'settings/*/announcements': anyone,
  'settings/*/terms_conditions': anyone,
  settings: { open: true, write: (request) => request.ids[0] === 'general' && onlyChanges('payment_application_month_key', 'payment_application_number')(request) },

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
  video: { open: true, write: onlyChanges('totalViews') },

  users: { read: below },
  e_form_users: { read: below, write: below },
  'e_form_users/*/profiles': { read: below, write: below },
  cam_arrival_movement: { read: ownRecord, write: ownRecord, findable: true },
  cam_visa_online_movement: { read: ownRecord, write: ownRecord, findable: true },
  invoice: { read: ownRecord, write: ownInvoice },

  notifications: { read: isAddressee, write: (request) => request.after !== undefined && belongs(request.before, request) },
  sessions: { write: ({ after }) => after !== undefined },
  contact_room_chat: { read: ownRoom },
  'contact_room_chat/*/contact_room_chat_messages': {
    read: ownRoom,
    write: (request) => ownRoom(request) && [request.before ?? request.after, request.after].every((message) => text(message, 'senderKey') === request.account),
  },
};

/**
 * Someone who knows a traveller's particulars finds the traveller's records whoever made
 * them: after a lost account, or from a family member's telephone. These are the
 * combinations for which the application asks.
 */
const particulars = [
  ['passportNumber', 'nationality.key'],
  ['passportNumber', 'phoneCountryCode.callingCode', 'phoneNumber'],
  ['surname', 'givenName', 'dob_key', 'gender.key', 'nationality.key', 'phoneCountryCode.callingCode', 'phoneNumber'],
  ['unique_ref_id'],
];

/** Fields by which the records of one declaration or application name each other. */
const links = ['key', 'headerKey', 'arrival_header_key', 'arrival_movement_key', 'visaHeaderKey', 'visa_key', 'visa_header_key'];

/** Remembers which records of others an account has found, so that it can go on with them. */
class FoundRecords {
  private readonly keys = new Map<string, Set<string>>();

  constructor(private readonly database: ServerContext['database']) {
    database.exec('CREATE TABLE IF NOT EXISTS found_records (account TEXT, key TEXT, PRIMARY KEY (account, key)) WITHOUT ROWID');
    for (const { account, key } of database.all('SELECT * FROM found_records') as { account: string; key: string }[]) this.keysOf(account).add(key);
  }

  private keysOf(account: string): Set<string> {
    const keys = this.keys.get(account) ?? new Set();
    this.keys.set(account, keys);
    return keys;
  }

  add(account: string, record: WireFields): void {
    for (const key of [text(record, 'key'), text(record, 'headerKey')]) {
      if (!key || this.keysOf(account).has(key)) continue;
      this.database.run('INSERT INTO found_records VALUES (?, ?)', [account, key]);
      this.keysOf(account).add(key);
    }
  }

  /** Whether a record belongs to one that was found. It then leads on to others itself, as a visa does to its invoice. */
  leadTo(account: string, record: WireFields): boolean {
    const keys = this.keys.get(account);
    const leads = keys !== undefined && links.some((name) => keys.has(text(record, name) ?? ''));
    if (leads) this.add(account, record);
    return leads;
  }
}

const refused = () => new DocumentError('PERMISSION_DENIED', 'Missing or insufficient permissions.');

function ruleOf(collection: string): Rule {
  const pattern = collection
    .split('/')
    .map((part, at) => (at % 2 ? '*' : part))
    .join('/');
  if (!Object.hasOwn(rules, pattern)) throw refused();
  return rules[pattern]!;
}

const collectionOf = (path: string): string => path.slice(0, path.lastIndexOf('/'));
const idsOf = (path: string): string[] => path.split('/').filter((_, at) => at % 2);

/** Each call throws when the caller may not do it. */
export interface Access {
  checkRead(caller: Caller, path: string): void;
  /** Judges what a query returns. */
  checkQuery(caller: Caller, query: Pick<Query, 'collection' | 'named'>, result: StoredDocument[]): void;
  checkWrite(caller: Caller, changes: DocumentChange[]): void;
}

export function createAccess({ documents, database }: Pick<ServerContext, 'documents' | 'database'>): Access {
  const found = new FoundRecords(database);

  const mayRead = (rule: Rule, account: string, path: string, fields: WireFields | undefined): boolean =>
    rule.read?.({ account, ids: idsOf(path), before: fields, after: fields, documents, found }) ?? false;

  return {
    checkRead: ({ account, owner }, path) => {
      if (owner) return;
      const rule = ruleOf(collectionOf(path));
      if (!rule.open && !(account && mayRead(rule, account, path, documents.read(path)?.fields))) throw refused();
    },
    checkQuery: ({ account, owner }, { collection, named }, result) => {
      if (owner) return;
      const rule = ruleOf(collection);
      if (rule.open) return;
      // An empty answer would still tell that there is nothing, so the place itself is judged too.
      if (!account || !mayRead(rule, account, `${collection}/-`, undefined)) throw refused();
      const namesTraveller = rule.findable && particulars.some((fields) => fields.every((name) => named.has(name)));
      for (const { path, fields } of result) {
        if (mayRead(rule, account, path, fields)) continue;
        if (!namesTraveller) throw refused();
        found.add(account, fields);
      }
    },
    checkWrite: ({ account, owner }, changes) => {
      if (owner) return;
      for (const { path, before, after } of changes) {
        const allowed = account && ruleOf(collectionOf(path)).write?.({ account, ids: idsOf(path), before: before?.fields, after: after?.fields, documents, found });
        if (!allowed) throw refused();
      }
    },
  };
}
