import type { Database } from 'node-sqlite3-wasm';
import { fieldText } from './fieldPaths';
import type { WireFields } from './types';

/**
 * Someone who knows a traveller's particulars finds the traveller's records whoever made
 * them: after a lost account, or from a family member's telephone. These are the
 * combinations for which the application asks.
 */
const particulars = [
  ['passportNumber', 'nationality.key'],
  ['passportNumber', 'phoneCountryCode.callingCode', 'phoneNumber'],
  // Some people have no surname, so it can't be asked for.
  ['givenName', 'dob_key', 'gender.key', 'nationality.key', 'phoneCountryCode.callingCode', 'phoneNumber'],
  ['unique_ref_id'],
];

export const namesTraveller = (named: ReadonlySet<string>): boolean => particulars.some((fields) => fields.every((name) => named.has(name)));

/** Remembers which records of others an account has found, so that it can go on with them. */
export class FoundRecords {
  private readonly keys = new Map<string, Set<string>>();

  constructor(private readonly database: Database) {
    database.exec('CREATE TABLE IF NOT EXISTS found_records (account TEXT, key TEXT, PRIMARY KEY (account, key)) WITHOUT ROWID');
    for (const { account, key } of database.all('SELECT * FROM found_records') as { account: string; key: string }[]) this.keysOf(account).add(key);
  }

  private keysOf(account: string): Set<string> {
    const keys = this.keys.get(account) ?? new Set();
    this.keys.set(account, keys);
    return keys;
  }

  /** With a record its declaration or application is found. */
  add(account: string, record: WireFields): void {
    for (const key of ['key', 'headerKey', 'arrival_header_key'].map((name) => fieldText(record, name))) {
      if (!key || this.keysOf(account).has(key)) continue;
      this.database.run('INSERT INTO found_records VALUES (?, ?)', [account, key]);
      this.keysOf(account).add(key);
    }
  }

  has(account: string, record: WireFields): boolean {
    return this.keys.get(account)?.has(fieldText(record, 'key') ?? '') ?? false;
  }
}
