import { IDENTITY } from '@/shared/domain/records/traveller';
import { TRIP } from '@/shared/domain/records/trip';
import { NAME } from './filters';
import type { Query } from './query';
import { isForOfficers } from './steps';
import type { StoredDocument, WireFields } from './types';

/** The fields of a record that somebody may see. */
export type VisibleFields = readonly string[];

/**
 * A way to find a traveller's records by the traveller's particulars, whichever account has
 * made the records: after a lost account, or on a family member's telephone. People who name
 * more particulars see more.
 */
export interface Search {
  /** The traveller's particulars that the query must name. */
  names: readonly string[];
  /** Who may search in this way; everybody who has signed in when missing. */
  by?: 'anybody' | 'officers';
  /** Which records can be found; all of them when missing. */
  finds?: (record: WireFields) => boolean;
  /** The account may then use the records that it has found. */
  opens?: true;
  /** The fields that a found record shows; all of them when missing. */
  tells?: VisibleFields;
}

const phone = ['phoneCountryCode.callingCode', 'phoneNumber'];
const passport = ['passportNumber', 'nationality.key'];

const row = [NAME, 'key', 'type', 'status', 'isHeader', 'isDeleted', 'updated_at'];

/** These fields tell that there is a declaration, and for which day. None of them opens the record itself, or helps with another search. */
const declared = [...row, 'surname', 'givenName', 'nationality', 'passportType', 'isKhmerCitizen', 'dateOfArrival', 'dateArrivalKey', 'visaType'];

/** Of the searches that fit a query, only the first counts. */
export const declarationSearches: readonly Search[] = [
  { names: [...passport, ...phone], opens: true },
  // Officers have the passport before them.
  { names: passport, by: 'officers', opens: true },
  { names: passport, tells: [...declared, 'passportNumber'] },
  // Some people have no surname, so the search can't ask for one.
  {
    names: ['givenName', 'dob_key', 'gender.key', 'nationality.key', ...phone],
    tells: [...declared, 'dob_key', 'gender', 'phoneCountryCode', 'phoneNumber'],
  },
];

const traveller = [...Object.keys(IDENTITY), 'nationality', 'passportType', 'unique_ref_id'];
const application = ['headerKey', 'application_no', 'application_date', 'invoice_id', 'receipt_ref', 'transaction_status', 'visaOption', 'visaType'];
const days = ['intendedDateOfEntry', 'intendedDateOfEntryKey', 'issue_date', 'issue_date_key', 'exp_visa_date', 'exp_visa_date_key'];

/** A visa without its files, because everybody who knows a file's address can open the file. */
const visa = [...row, ...traveller, ...application, ...days, 'portOfEntry'];

/** These fields tell whether a visa is issued at the counter. Its traveller then needs the declaration's code on the way there. */
const issue = ['payment_option', 'isPaid', 'is_apply_at_airport'];

/** A visa with the answers that a declaration takes over. The telephone number is left out, because it would open the traveller's declaration. */
export const visaAndJourney: VisibleFields = [...visa, ...issue, ...Object.keys(TRIP), 'arrival_header_key', 'arrival_movement_key'];

export const applicationSearches: readonly Search[] = [
  { names: ['unique_ref_id'], finds: isForOfficers, opens: true, tells: visaAndJourney },
  // People who have lost their account still get their visa, with their photo.
  { names: ['passportNumber', ...phone], by: 'anybody', finds: isForOfficers, tells: [...visa, 'photo', 'phoneCountryCode', 'phoneNumber'] },
];

/** Whether a query depends only on fields that are shown. Otherwise the result would tell what a hidden field holds. */
export const isToldAll = (tells: VisibleFields, { asked }: Query): boolean => asked.every((field) => tells.includes(field));

export const fits = ({ names, tells }: Search, query: Query): boolean => names.every((name) => query.named.has(name)) && (!tells || isToldAll(tells, query));

export const inPart = (document: StoredDocument, tells: VisibleFields): StoredDocument => ({
  ...document,
  fields: Object.fromEntries(Object.entries(document.fields).filter(([field]) => tells.includes(field))),
});
