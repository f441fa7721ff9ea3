import type { Database } from 'node-sqlite3-wasm';
import { fieldText } from './fieldPaths';
import { NAME } from './filters';
import type { Query } from './query';
import type { StoredDocument, WireFields } from './types';

/**
 * Someone who knows a traveller's particulars finds the traveller's records whoever made
 * them: after a lost account, or from a family member's telephone. How much they get
 * depends on how much they know.
 */
export interface Search {
  /** What the query must name of the traveller. */
  names: readonly string[];
  /** Who may search so; otherwise everybody who has signed in. */
  by?: 'anybody' | 'officers';
  /** The account may go on with what it has found. */
  opens?: true;
  /** Only these fields are told. */
  tells?: readonly string[];
}

const phone = ['phoneCountryCode.callingCode', 'phoneNumber'];
const passport = ['passportNumber', 'nationality.key'];

/** That there is a declaration, and for when. Nothing here leads to the record itself, or to another search. */
const declared = [NAME, 'key', 'status', 'type', 'isHeader', 'isDeleted', 'surname', 'givenName', 'nationality', 'passportType', 'isKhmerCitizen'];
const journey = ['dateOfArrival', 'dateArrivalKey', 'visaType', 'updated_at'];

/** The first that fits counts. */
export const declarationSearches: readonly Search[] = [
  { names: [...passport, ...phone], opens: true },
  // Officers have the passport before them.
  { names: passport, by: 'officers', opens: true },
  { names: passport, tells: [...declared, ...journey, 'passportNumber'] },
  // Some people have no surname, so it can't be asked for.
  {
    names: ['givenName', 'dob_key', 'gender.key', 'nationality.key', ...phone],
    tells: [...declared, ...journey, 'dob_key', 'gender', 'phoneCountryCode', 'phoneNumber'],
  },
];

export const applicationSearches: readonly Search[] = [
  { names: ['unique_ref_id'], opens: true },
  // Whoever has lost their account still gets their visa.
  { names: ['passportNumber', ...phone], by: 'anybody' },
];

/** A query may name no field that the search keeps back: whether something is found would tell what it holds. */
export const fits = ({ names, tells }: Search, { named, asked }: Query): boolean =>
  names.every((name) => named.has(name)) && (!tells || asked.every((path) => tells.includes(path.split('.')[0]!)));

/** What a search tells of a record that it doesn't open. */
export const told = (document: StoredDocument, { tells }: Search): StoredDocument =>
  tells ? { ...document, fields: Object.fromEntries(Object.entries(document.fields).filter(([name]) => tells.includes(name))) } : document;

/** Declarations and applications each have keys of their own. */
const headerOf = (collection: string, record: WireFields): string | undefined => {
  const key = fieldText(record, 'headerKey');
  return key && `${collection}/${key}`;
};

/** Remembers which declarations and applications of others an account has opened, by the places of their headers. */
export class FoundRecords {
  private readonly keys = new Map<string, Set<string>>();

  constructor(private readonly database: Database) {
    database.exec('CREATE TABLE IF NOT EXISTS found_headers (account TEXT, key TEXT, PRIMARY KEY (account, key)) WITHOUT ROWID');
    for (const { account, key } of database.all('SELECT * FROM found_headers') as { account: string; key: string }[]) this.keysOf(account).add(key);
  }

  private keysOf(account: string): Set<string> {
    const keys = this.keys.get(account) ?? new Set();
    this.keys.set(account, keys);
    return keys;
  }

  add(account: string, collection: string, record: WireFields): void {
    const key = headerOf(collection, record);
    if (!key || this.keysOf(account).has(key)) return;
    this.database.run('INSERT INTO found_headers VALUES (?, ?)', [account, key]);
    this.keysOf(account).add(key);
  }

  has(account: string, collection: string, record: WireFields): boolean {
    return this.keys.get(account)?.has(headerOf(collection, record) ?? '') ?? false;
  }
}
