/*
 * Keeps pairs of account and document path in a database table, with a copy in memory that is
 * filled at construction. Additions go to both, while lookups read only the memory.
 */
import type { Database } from 'node-sqlite3-wasm';
import { fieldText } from './fieldPaths';
import type { StoredDocument } from './types';

/** Remembers which records of others an account may use: the records that the account has found, and their headers. */
export class FoundRecords {
  private readonly places = new Map<string, Set<string>>();

  constructor(private readonly database: Database) {
    database.exec('CREATE TABLE IF NOT EXISTS found (account TEXT, place TEXT, PRIMARY KEY (account, place)) WITHOUT ROWID');
    for (const { account, place } of database.all('SELECT * FROM found') as { account: string; place: string }[]) this.placesOf(account).add(place);
  }

  private placesOf(account: string): Set<string> {
    const places = this.places.get(account) ?? new Set();
    this.places.set(account, places);
    return places;
  }

  add(account: string, collection: string, { path, fields }: StoredDocument): void {
    const places = this.placesOf(account);
    const header = fieldText(fields, 'headerKey');
    // A record `visas/a` with the header key `h` opens `visas/a` and `visas/h`; a missing or empty
    // key adds no second place.
    for (const place of [path, ...(header ? [`${collection}/${header}`] : [])]) {
      if (places.has(place)) continue;
      // The row goes in first, so a failed insert leaves the memory unchanged and a later call
      // tries again.
      this.database.run('INSERT INTO found VALUES (?, ?)', [account, place]);
      places.add(place);
    }
  }

  has(account: string, place: string): boolean {
    return this.places.get(account)?.has(place) ?? false;
  }
}
