import type { Database } from 'node-sqlite3-wasm';
import { CONTACT } from '@/shared/domain/records/traveller';
import { fieldText } from './fieldPaths';
import { NAME } from './filters';
import type { Query } from './query';
import type { StoredDocument } from './types';

/** Whether a field of a record is told. */
export type Extent = (field: string) => boolean;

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
  /** What is told of a record that is found; otherwise all. */
  tells?: Extent;
}

const phone = ['phoneCountryCode.callingCode', 'phoneNumber'];
const passport = ['passportNumber', 'nationality.key'];

/** That there is a declaration, and for when. Nothing here leads to the record itself, or to another search. */
const declared = [NAME, 'key', 'status', 'type', 'isHeader', 'isDeleted', 'surname', 'givenName', 'nationality', 'passportType', 'isKhmerCitizen'];
const journey = ['dateOfArrival', 'dateArrivalKey', 'visaType', 'updated_at'];
const declaredAnd =
  (...more: string[]): Extent =>
  (field) =>
    [...declared, ...journey, ...more].includes(field);

/** The first that fits counts. */
export const declarationSearches: readonly Search[] = [
  { names: [...passport, ...phone], opens: true },
  // Officers have the passport before them.
  { names: passport, by: 'officers', opens: true },
  { names: passport, tells: declaredAnd('passportNumber') },
  // Some people have no surname, so it can't be asked for.
  { names: ['givenName', 'dob_key', 'gender.key', 'nationality.key', ...phone], tells: declaredAnd('dob_key', 'gender', 'phoneCountryCode', 'phoneNumber') },
];

/** Of a visa that somebody else has applied for: not how to reach them, as the telephone number opens their declaration. */
export const withoutContact: Extent = (field) => !(field in CONTACT) && !['keywords', 'groupLeader', 'created_by', 'updated_by'].includes(field);

export const applicationSearches: readonly Search[] = [
  { names: ['unique_ref_id'], opens: true, tells: withoutContact },
  // Whoever has lost their account still gets their visa.
  { names: ['passportNumber', ...phone], by: 'anybody' },
];

/** A query may name no field that is kept back: whether something is found would tell what it holds. */
export const isToldAll = (tells: Extent, { asked }: Query): boolean => asked.every((path) => tells(path.split('.')[0]!));

export const fits = ({ names, tells }: Search, query: Query): boolean => names.every((name) => query.named.has(name)) && (!tells || isToldAll(tells, query));

export const inPart = (document: StoredDocument, tells: Extent): StoredDocument => ({
  ...document,
  fields: Object.fromEntries(Object.entries(document.fields).filter(([field]) => tells(field))),
});

/** Remembers with which records of others an account may go on: those that it has found, and their headers. */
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
    for (const place of [path, ...(header ? [`${collection}/${header}`] : [])]) {
      if (places.has(place)) continue;
      this.database.run('INSERT INTO found VALUES (?, ?)', [account, place]);
      places.add(place);
    }
  }

  has(account: string, place: string): boolean {
    return this.places.get(account)?.has(place) ?? false;
  }
}
