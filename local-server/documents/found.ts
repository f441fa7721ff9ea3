import type { Database } from 'node-sqlite3-wasm';
import { IDENTITY } from '@/shared/domain/records/traveller';
import { TRIP } from '@/shared/domain/records/trip';
import { fieldText } from './fieldPaths';
import { NAME } from './filters';
import type { Query } from './query';
import { isForOfficers } from './steps';
import type { StoredDocument, WireFields } from './types';

/** The fields of a record that are told. */
export type Extent = readonly string[];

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
  /** What counts as found; otherwise every record. */
  finds?: (record: WireFields) => boolean;
  /** The account may go on with what it has found. */
  opens?: true;
  /** What is told of a record that is found; otherwise all. */
  tells?: Extent;
}

const phone = ['phoneCountryCode.callingCode', 'phoneNumber'];
const passport = ['passportNumber', 'nationality.key'];

const row = [NAME, 'key', 'type', 'status', 'isHeader', 'isDeleted', 'updated_at'];

/** That there is a declaration, and for when. Nothing here leads to the record itself, or to another search. */
const declared = [...row, 'surname', 'givenName', 'nationality', 'passportType', 'isKhmerCitizen', 'dateOfArrival', 'dateArrivalKey', 'visaType'];

/** The first that fits counts. */
export const declarationSearches: readonly Search[] = [
  { names: [...passport, ...phone], opens: true },
  // Officers have the passport before them.
  { names: passport, by: 'officers', opens: true },
  { names: passport, tells: [...declared, 'passportNumber'] },
  // Some people have no surname, so it can't be asked for.
  {
    names: ['givenName', 'dob_key', 'gender.key', 'nationality.key', ...phone],
    tells: [...declared, 'dob_key', 'gender', 'phoneCountryCode', 'phoneNumber'],
  },
];

const traveller = [...Object.keys(IDENTITY), 'nationality', 'passportType', 'unique_ref_id'];
const application = ['headerKey', 'application_no', 'application_date', 'invoice_id', 'receipt_ref', 'transaction_status', 'visaOption', 'visaType'];
const days = ['intendedDateOfEntry', 'intendedDateOfEntryKey', 'issue_date', 'issue_date_key', 'exp_visa_date', 'exp_visa_date_key'];

/** None of its files, as whoever has a file's address can open it. */
const visa = [...row, ...traveller, ...application, ...days, 'portOfEntry'];

/** A visa with what a declaration takes over from it. Not how to reach the traveller: the telephone number opens their declaration. */
export const visaAndJourney: Extent = [...visa, ...Object.keys(TRIP), 'arrival_header_key', 'arrival_movement_key'];

export const applicationSearches: readonly Search[] = [
  { names: ['unique_ref_id'], finds: isForOfficers, opens: true, tells: visaAndJourney },
  // Whoever has lost their account still gets their visa, with the face that it shows.
  { names: ['passportNumber', ...phone], by: 'anybody', finds: isForOfficers, tells: [...visa, 'photo', 'phoneCountryCode', 'phoneNumber'] },
];

/** A query may depend on nothing else: whether something is found would tell what the field holds. */
export const isToldAll = (tells: Extent, { asked }: Query): boolean => asked.every((field) => tells.includes(field));

export const fits = ({ names, tells }: Search, query: Query): boolean => names.every((name) => query.named.has(name)) && (!tells || isToldAll(tells, query));

export const inPart = (document: StoredDocument, tells: Extent): StoredDocument => ({
  ...document,
  fields: Object.fromEntries(Object.entries(document.fields).filter(([field]) => tells.includes(field))),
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
