import { isSettled } from '@/shared/domain/bills/invoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { Movement } from '@/shared/domain/records/movement';
import { IDENTITY } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, PAYMENT_STATUS, STATUS_OBJ_V2, TRANSACTION_STATUS, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { hasSeveralEntries } from '@/shared/domain/visas/stayLimits';
import { isPaidInForm, isVisaOptionIn, no_application_options } from '@/shared/domain/visas/visaOptionSets';
import { endsBefore, isDraft, isGranted, isHandedIn, isInReview } from '@/shared/domain/visas/visaProgress';
import { keysOf } from '@/shared/utilities/fields';
import { isOnBill, needsNoPayment, paysFor } from './billing';
import { keeps, onlyChanges } from './changes';
import { isHeldBy } from './holders';
import { toPlain } from './plain';
import type { Condition, Request } from './request';
import type { PlainRecord, WireFields } from './types';

/**
 * The steps that travellers may take with their own records. All further steps belong to the officers
 * and the payment side, whose writes aren't judged by these rules.
 */

const contentOf = <Row>(fields: WireFields | undefined) => toPlain(fields ?? {}) as Partial<Row>;

const LINK = ['arrival_header_key', 'arrival_movement_key'];
const DOCUMENTS = ['refOtherDocumentsFiles'];
const TIMES = ['updated_at', 'updated_by'];

/** The write only uses an existing visa for a declaration, and changes nothing else in the visa. */
export const usesVisa = onlyChanges(...LINK, ...TIMES);

const changesWhatStaysOpen = onlyChanges(...LINK, ...DOCUMENTS, ...TIMES);

/**
 * Travellers who already hold a visa, or need no visa, only say so themselves. Officers have nothing to decide there. A visa to apply for stays one, also
 * for those who say that their country is exempted.
 */
const isOwnWord = ({ isKhmerCitizen, visaOption }: Pick<ArrivalMovement, 'isKhmerCitizen' | 'visaOption'>): boolean =>
  Boolean(isKhmerCitizen) || isVisaOptionIn(visaOption, no_application_options);

/** Others can only search for records on which officers decide. So nobody can show a traveller's own word as a visa. */
export const isForOfficers = (record: WireFields): boolean => !isOwnWord(contentOf<VisaMovement>(record));

/** Whether officers have the application, or have decided on it. */
const isWithOfficers = (row: Partial<VisaMovement>): boolean => isHandedIn(row) && !isOwnWord(row);

/** Whether a payment covers the traveller, together with the others whom the officers have. */
function isPaidFor({ headerKey, invoice_id }: Partial<VisaMovement>, { documents, rowsOf }: Request): boolean {
  const rows = rowsOf(headerKey) as VisaMovement[];
  const named = invoice_id ?? rows.find(({ isHeader }) => isHeader)?.invoice_id ?? headerKey;
  const bill = documents.get(`invoice/${named}`) as Invoice | undefined;
  if (!bill?.total_amount || !isSettled(bill) || bill.visaHeaderKey !== headerKey) return false;
  return paysFor(
    bill,
    rows.filter((row) => !row.isHeader && !row.isDeleted && isHandedIn(row) && isOnBill(row, bill)),
  );
}

const isOfficersWord = ({ transaction_status }: Partial<VisaMovement>): boolean => isOneOf(transaction_status, TRANSACTION_STATUS.APPROVED);

/** Officers get applications that are paid, that will be paid in cash, or that cost nothing. Only officers grant a visa. */
function mayReachOfficers(row: Partial<VisaMovement>, request: Request): boolean {
  if (!row.status || isDraft(row) || isOneOf(row.status, VISA_STATUS_OBJ.DELETED)) return true;
  if (isInReview(row)) return needsNoPayment(row) || !isPaidInForm(row) || isPaidFor(row, request);
  return isGranted(row) && isOwnWord(row);
}

const travellersAmong = <Row extends Movement>(rows: readonly PlainRecord[]) =>
  (rows as unknown as Row[]).filter(({ isHeader, isDeleted }) => !isHeader && !isDeleted);

const travellersOf = <Row extends Movement>({ key }: Partial<Row>, { rowsOf }: Request) => travellersAmong<Row>(rowsOf(key));

/** Whether a header has the same status as one of its travellers. */
const followsTravellers = (header: Partial<Movement>, request: Request): boolean =>
  travellersOf(header, request).some(({ status }) => status?.key === header.status?.key);

/** When the header of a group is handed in, the officers also take up the travellers of the group who have nothing to pay online. */
const takesUpSomebody = (header: Partial<VisaMovement>, request: Request): boolean =>
  isInReview(header) && travellersOf(header, request).some((row) => needsNoPayment(row));

const keepsTraveller = keeps(...keysOf(IDENTITY));

/**
 * A header stays a header, and a traveller's row stays one. A header only follows its travellers, so it may name none itself: nobody can use it as their
 * own visa or declaration.
 */
const keepsKind: Condition = (request) => {
  const [former, row] = [contentOf<Movement>(request.before), contentOf<Movement>(request.after)];
  if (typeof former.isHeader === 'boolean' && former.isHeader !== row.isHeader) return false;
  return !row.isHeader || keepsTraveller({ ...request, before: former.isHeader ? request.before : undefined });
};

const keepsGrant = keeps('post_key', 'issue_date', 'issue_date_key', 'exp_visa_date', 'exp_visa_date_key');
const keepsPayment = keeps('isPaid', 'paid_at', 'paid_at_key', 'paid_online', 'paid_amount', 'invoice_no');

/** A traveller's step with an application. A draft may change in every way. In an application that was handed in, most fields stay as they are. */
export const takesApplication: Condition = (request) => {
  const [former, row] = [contentOf<VisaMovement>(request.before), contentOf<VisaMovement>(request.after)];
  if (!keepsKind(request) || !keepsGrant(request) || !keepsPayment(request)) return false;
  if (isOfficersWord(row) && !isOfficersWord(former) && !isOwnWord(row)) return false;
  // With a negative amount, a bill would pay for others as well.
  if (!((row.total_amount ?? 0) >= 0)) return false;
  // The header stands for the whole group, which others may still join.
  if (row.isHeader) {
    return !isHandedIn(row) || former.status?.key === row.status?.key || followsTravellers(row, request) || takesUpSomebody(row, request);
  }
  if (!isWithOfficers(former)) return mayReachOfficers(row, request);
  return changesWhatStaysOpen(request);
};

const { ACTIVE, ARRIVED, DELETED, IN_REVIEW, PENDING, REJECTED } = STATUS_OBJ_V2;

const visaOf = ({ visa_key }: Partial<ArrivalMovement>, { documents }: Request) =>
  documents.get(`cam_visa_online_movement/${visa_key}`) as VisaMovement | undefined;

/** Whether the traveller may enter: with a visa that officers have granted to them, or without one. */
function mayEnter(row: Partial<ArrivalMovement>, request: Request): boolean {
  if (isOwnWord(row)) return true;
  const visa = visaOf(row, request);
  return visa !== undefined && isGranted(visa) && !isOwnWord(visa) && isHeldBy(visa, row);
}

/**
 * Whether the traveller's visa has ended before the day of arrival, or was for one entry and they have arrived with it. The visa itself may name a later
 * declaration by now. This counts when a declaration is handed in. Later its form saves each page, and may still ask for another day on the next one.
 */
function isTooLate(row: Partial<ArrivalMovement>, request: Request): boolean {
  const visa = isOwnWord(row) ? undefined : visaOf(row, request);
  if (!visa) return false;
  const arrivals = request.documents.find(request.collection, { visa_key: visa.key, isHeader: false, 'status.key': ARRIVED.key });
  return endsBefore(visa, row.dateArrivalKey ?? 0) || (!hasSeveralEntries(visa.visaType) && arrivals.some(({ key }) => key !== row.key));
}

/**
 * Whether the officers at the border have let everybody in who is on a declaration. Until then its header stays open, because the others still need it.
 * Afterwards nobody can join: with somebody who is still to arrive, the whole declaration would be open again.
 */
function isOver(headerKey: string | null | undefined, { collection, documents }: Request): boolean {
  const travellers = headerKey ? travellersAmong<ArrivalMovement>(documents.find(collection, { headerKey })) : [];
  return travellers.length > 0 && travellers.every(({ status }) => isOneOf(status, ARRIVED));
}

/**
 * A traveller's step with a declaration. Every write of a valid declaration is judged, since the traveller could also choose another visa after the step.
 * At the border the officers take the declaration over.
 */
export const takesDeclaration: Condition = (request) => {
  const [former, row] = [contentOf<ArrivalMovement>(request.before), contentOf<ArrivalMovement>(request.after)];
  const hasArrived = !former.isHeader && isOneOf(former.status, ARRIVED);
  if (hasArrived || isOver(row.isHeader ? request.ids.at(-1) : row.headerKey, request)) return onlyChanges(...TIMES)(request);
  if (!keepsKind(request) || !keeps('post_key')(request)) return false;
  if (!row.status || row.isDeleted || isOneOf(row.status, DELETED, IN_REVIEW, PENDING, REJECTED)) return true;
  if (row.isHeader) return followsTravellers(row, request);
  if (row.status.key === former.status?.key) return mayEnter(row, request);
  return isOneOf(row.status, ACTIVE) && mayEnter(row, request) && !isTooLate(row, request);
};

/** A traveller's step with a bill. Only the payment side settles a bill, unless there is nothing to pay. A settled bill stays as it is. */
export const takesBill: Condition = (request) => {
  const [former, bill] = [request.before, request.after].map((fields) => toPlain(fields ?? {}) as unknown as Invoice) as [Invoice, Invoice];
  if (isSettled(former)) return onlyChanges(...TIMES)(request);
  return !isOneOf(bill.isPaid, PAYMENT_STATUS.Paid) && (!isSettled(bill) || !bill.total_amount);
};
