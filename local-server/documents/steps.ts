import { isSettled } from '@/shared/domain/bills/invoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { Movement } from '@/shared/domain/records/movement';
import { IDENTITY, type TravellerDetail } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, PAYMENT_STATUS, STATUS_OBJ_V2, TRANSACTION_STATUS, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { isPaidInForm, isVisaOptionIn, no_application_options } from '@/shared/domain/visas/visaOptionSets';
import { isDraft, isGranted, isHandedIn, isInReview } from '@/shared/domain/visas/visaProgress';
import { keysOf } from '@/shared/utilities/fields';
import { isOnBill, needsNoPayment } from './billing';
import { keeps, onlyChanges } from './changes';
import { toPlain } from './plain';
import type { Condition, Request } from './request';
import type { WireFields } from './types';

/**
 * How far travellers take their own records. Everything after that is for the officers and the
 * payment side, whose writes don't come this way.
 */

const contentOf = <Row>(fields: WireFields | undefined) => toPlain(fields ?? {}) as Partial<Row>;

const LINK = ['arrival_header_key', 'arrival_movement_key'];
const DOCUMENTS = ['refOtherDocumentsFiles'];
const TIMES = ['updated_at', 'updated_by'];

/** A visa that is there already can be used for a declaration, and nothing else in it changes. */
export const usesVisa = onlyChanges(...LINK, ...TIMES);

const changesWhatStaysOpen = onlyChanges(...LINK, ...DOCUMENTS, ...TIMES);

/** Holders of a visa, and those who need none, say so themselves: officers decide on nothing. */
const isOwnWord = ({ isKhmerCitizen, visaOption }: Pick<ArrivalMovement, 'isKhmerCitizen' | 'visaOption'>): boolean =>
  Boolean(isKhmerCitizen || visaOption?.is_exception_country) || isVisaOptionIn(visaOption, no_application_options);

/** What others may look for: nobody passes a traveller's own word for a visa. */
export const isForOfficers = (record: WireFields): boolean => !isOwnWord(contentOf<VisaMovement>(record));

/** Officers have it or have decided on it. */
const isWithOfficers = (row: Partial<VisaMovement>): boolean => isHandedIn(row) && !isOwnWord(row);

/** Whether a payment covers the traveller. A bill pays for as many as it was made for. */
function isPaidFor({ headerKey, invoice_id }: Partial<VisaMovement>, { documents, rowsOf }: Request): boolean {
  const rows = rowsOf(headerKey) as VisaMovement[];
  const named = invoice_id ?? rows.find(({ isHeader }) => isHeader)?.invoice_id ?? headerKey;
  const bill = documents.get(`invoice/${named}`) as Invoice | undefined;
  if (!bill?.total_amount || !isSettled(bill) || bill.visaHeaderKey !== headerKey) return false;
  const covered = rows.filter((row) => !row.isHeader && !row.isDeleted && isHandedIn(row) && isOnBill(row, bill));
  return covered.length <= (bill.qty ?? 1);
}

const isOfficersWord = ({ transaction_status }: Partial<VisaMovement>): boolean => isOneOf(transaction_status, TRANSACTION_STATUS.APPROVED);

/** Officers get what is paid for, what is paid in cash, and what costs nothing. Only they grant it. */
function mayReachOfficers(row: Partial<VisaMovement>, request: Request): boolean {
  if (!row.status || isDraft(row) || isOneOf(row.status, VISA_STATUS_OBJ.DELETED)) return true;
  if (isInReview(row)) return needsNoPayment(row) || !isPaidInForm(row) || isPaidFor(row, request);
  return isGranted(row) && isOwnWord(row);
}

const travellersOf = <Row extends Movement>({ key }: Partial<Row>, { rowsOf }: Request) => (rowsOf(key) as Row[]).filter(({ isHeader }) => !isHeader);

/** A header has come as far as one of its travellers. */
const followsTravellers = (header: Partial<Movement>, request: Request): boolean =>
  travellersOf(header, request).some(({ status }) => status?.key === header.status?.key);

/** With the header of a group, the officers take up all in it that is free. */
const takesUpSomebody = (header: Partial<VisaMovement>, request: Request): boolean =>
  isInReview(header) && travellersOf(header, request).some((row) => needsNoPayment(row));

const keepsTraveller = keeps(...keysOf(IDENTITY));

const keepsGrant = keeps('post_key', 'issue_date', 'issue_date_key', 'exp_visa_date', 'exp_visa_date_key');
const keepsPayment = keeps('isPaid', 'paid_at', 'paid_at_key', 'paid_online', 'paid_amount', 'invoice_no');

/** A step of an application: a draft changes as the traveller likes, and what is handed in stays as it is. */
export const takesApplication: Condition = (request) => {
  const [former, row] = [contentOf<VisaMovement>(request.before), contentOf<VisaMovement>(request.after)];
  if (!keepsGrant(request) || !keepsPayment(request) || (isOfficersWord(row) && !isOfficersWord(former) && !isOwnWord(row))) return false;
  // The header tells of a group, to which others may still come. It names no traveller of its own, and so is nobody's visa.
  if (row.isHeader && (!request.before || former.isHeader)) {
    const isAsFar = !isHandedIn(row) || former.status?.key === row.status?.key || followsTravellers(row, request) || takesUpSomebody(row, request);
    return isAsFar && keepsTraveller(request);
  }
  if (!isWithOfficers(former)) return mayReachOfficers(row, request);
  return changesWhatStaysOpen(request);
};

const isSame = (row: TravellerDetail, other: TravellerDetail, ...fields: (keyof TravellerDetail)[]): boolean =>
  fields.every((field) => (row[field] ?? null) === (other[field] ?? null));

/** Whether the traveller may enter: with a visa that officers have granted to them, or without one. */
function mayEnter(row: Partial<ArrivalMovement>, { documents }: Request): boolean {
  if (isOwnWord(row)) return true;
  const visa = documents.get(`cam_visa_online_movement/${row.visa_key}`) as VisaMovement | undefined;
  // A passport may be renewed since, and a name be put right.
  return visa !== undefined && isGranted(visa) && !isOwnWord(visa) && (isSame(visa, row, 'passportNumber') || isSame(visa, row, 'givenName', 'dob_key'));
}

/** A step of a declaration. At the border the officers take it over. */
export const takesDeclaration: Condition = (request) => {
  const [former, row] = [contentOf<ArrivalMovement>(request.before), contentOf<ArrivalMovement>(request.after)];
  const { ACTIVE, DELETED, IN_REVIEW, PENDING, REJECTED } = STATUS_OBJ_V2;
  if (!keeps('post_key')(request)) return false;
  if (!row.status || row.status.key === former.status?.key || isOneOf(row.status, DELETED, IN_REVIEW, PENDING, REJECTED)) return true;
  return isOneOf(row.status, ACTIVE) && (row.isHeader ? followsTravellers(row, request) : mayEnter(row, request));
};

/** A step of a bill. Only the payment side settles one, unless there is nothing to pay; then it stays as it is. */
export const takesBill: Condition = (request) => {
  const [former, bill] = [request.before, request.after].map((fields) => toPlain(fields ?? {}) as unknown as Invoice) as [Invoice, Invoice];
  if (isSettled(former)) return onlyChanges(...TIMES)(request);
  return !isOneOf(bill.isPaid, PAYMENT_STATUS.Paid) && (!isSettled(bill) || !bill.total_amount);
};
