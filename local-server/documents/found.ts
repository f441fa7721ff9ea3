import type { Database } from 'node-sqlite3-wasm';
import { fieldText } from './fieldPaths';
import type { StoredDocument, WireFields } from './types';

/**
 * Someone who knows a traveller's particulars finds the traveller's records whoever made
 * them: after a lost account, or from a family member's telephone. How much they get
 * depends on how much they know.
 */
export interface Search {
  /** What the query must name of the traveller. */
  names: readonly string[];
  /** Also for those who haven't signed in. */
  isOpen?: true;
  /** The account may go on with what it has found; with "for officers" only theirs may, who have the passport before them. */
  opens?: true | 'for officers';
  /** Only these fields are told, and those that the query names. */
  tells?: readonly string[];
}

const phone = ['phoneCountryCode.callingCode', 'phoneNumber'];
const passport = ['passportNumber', 'nationality.key'];

/** That there is a declaration, and for when. Nothing here leads to the record itself, or to another search. */
const declared = ['key', 'status', 'type', 'isHeader', 'isDeleted', 'surname', 'givenName', 'nationality', 'passportType', 'isKhmerCitizen'];
const journey = ['dateOfArrival', 'dateArrivalKey', 'visaType', 'updated_at'];
const tells = [...declared, ...journey];

/** The first that fits counts. */
export const declarationSearches: readonly Search[] = [
  { names: [...passport, ...phone], opens: true },
  { names: passport, opens: 'for officers', tells },
  // Some people have no surname, so it can't be asked for.
  { names: ['givenName', 'dob_key', 'gender.key', 'nationality.key', ...phone], tells },
];

export const applicationSearches: readonly Search[] = [
  { names: ['unique_ref_id'], opens: true },
  // Whoever has lost their account still gets their visa.
  { names: ['passportNumber', ...phone], isOpen: true },
];

export const findSearch = (searches: readonly Search[] | undefined, named: ReadonlySet<string>, account: string | undefined): Search | undefined =>
  searches?.find(({ names, isOpen }) => (account || isOpen) && names.every((name) => named.has(name)));

/** What a search tells of a record that it doesn't open. */
export function told(document: StoredDocument, { tells }: Search, named: ReadonlySet<string>): StoredDocument {
  if (!tells) return document;
  const shown = new Set([...tells, ...[...named].map((path) => path.split('.')[0]!)]);
  return { ...document, fields: Object.fromEntries(Object.entries(document.fields).filter(([name]) => shown.has(name))) };
}

/** Remembers which declarations and applications of others an account has opened, by the keys of their headers. */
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

  add(account: string, record: WireFields): void {
    const key = fieldText(record, 'headerKey');
    if (!key || this.keysOf(account).has(key)) return;
    this.database.run('INSERT INTO found_headers VALUES (?, ?)', [account, key]);
    this.keysOf(account).add(key);
  }

  has(account: string, record: WireFields): boolean {
    return this.keys.get(account)?.has(fieldText(record, 'headerKey') ?? '') ?? false;
  }
}
