import { PAYMENT_OPTIONS } from '../visas/paymentOptions';
import type { Invoice } from '../records/invoice';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { isOneOf, PAYMENT_STATUS, TRANSACTION_STATUS, VISA_STATUS_OBJ } from '../statuses/statuses';
import { isHandedIn } from '../visas/visaProgress';
import { authorship, type SaveStamp } from '../saves/authorship';

/**
 * Whether the bill is paid, or its payment is being checked or was accepted: another bill would ask for the same money twice. A cash payment counts
 * only once it is accepted.
 */
export const isSettled = ({ isPaid, transaction_status, payment_option }: Invoice): boolean =>
  isOneOf(isPaid, PAYMENT_STATUS.Paid) ||
  isOneOf(transaction_status, TRANSACTION_STATUS.APPROVED) ||
  (isOneOf(transaction_status, TRANSACTION_STATUS.REVIEW) && !isOneOf(payment_option, PAYMENT_OPTIONS.CASH));

/** Whether the bill can still be changed, paid or withdrawn. */
const isOpen = (bill: Invoice): boolean => !isSettled(bill) && !bill.isDelete;

/**
 * Whether a save has a bill. A confirmation makes one, or uses the earlier bill. A draft only has its earlier bill, and none if that was withdrawn, for
 * example because the traveller has applied elsewhere.
 */
export const isBilled = ({ isFinal }: { isFinal: boolean }, earlier: Invoice | Nothing): boolean =>
  isFinal || (earlier != null && (isSettled(earlier) || !earlier.isDelete));

const { REVIEW } = VISA_STATUS_OBJ;

/** An application whose bill is paid is in review, even if the application's own row doesn't say so yet. */
export const withPayment = <Row extends Partial<VisaMovement> | Nothing>(row: Row, bill: Invoice | Nothing): Row =>
  row && !isHandedIn(row) && isOneOf(bill?.isPaid, PAYMENT_STATUS.Paid) ? { ...row, status: REVIEW, transaction_status: TRANSACTION_STATUS.REVIEW } : row;

/** Whether the checkout page opens for a confirmed save. */
export const needsCheckout = (invoice: Invoice | null | undefined): invoice is Invoice =>
  invoice != null && isOpen(invoice) && !isOneOf(invoice.payment_option, PAYMENT_OPTIONS.CASH);

/**
 * The unpaid bill of a confirmed save, with the contents that the caller gives. An earlier bill is changed and keeps its key, so that a late payment
 * of the earlier bill still counts.
 */
export function unpaidInvoice(earlier: Invoice | null, newKey: string, bill: Omit<Invoice, 'key'>, stamp: SaveStamp): Invoice {
  const invoice = { key: earlier?.key ?? newKey, ...authorship(earlier, stamp), isDelete: false, device_info: stamp.device, ...bill };
  // Only the payment side knows whether the earlier bill is paid by now.
  return earlier ? invoice : { ...invoice, isPaid: PAYMENT_STATUS.Unpaid };
}

/**
 * Withdraws a bill that nobody owes any more, so that nobody can pay it, even where its checkout is open. Null when this save still uses the bill, or
 * when the bill is settled.
 */
export const withdrawnBill = (earlier: Invoice | Nothing, next: Invoice | null, { marker, uid }: Pick<SaveStamp, 'marker' | 'uid'>): Invoice | null =>
  earlier && isOpen(earlier) && earlier.key !== next?.key ? { key: earlier.key, isDelete: true, updated_at: marker, updated_by: uid } : null;
