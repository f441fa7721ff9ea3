import { PAYMENT_OPTIONS } from '../paymentOptions';
import type { Invoice } from '../records/invoice';
import { isOneOf, PAYMENT_STATUS, TRANSACTION_STATUS } from '../statuses';
import { authorship, type SaveStamp } from './authorship';

/** Paid, or with a payment that is looked at or accepted: another bill would ask for the money twice. */
export const isSettled = ({ isPaid, transaction_status }: Invoice): boolean =>
  isOneOf(isPaid, PAYMENT_STATUS.Paid) || isOneOf(transaction_status, TRANSACTION_STATUS.REVIEW, TRANSACTION_STATUS.APPROVED);

/** Whether the checkout page opens for a confirmed save. */
export const needsCheckout = (invoice: Invoice | null | undefined): invoice is Invoice =>
  invoice != null && !isSettled(invoice) && !isOneOf(invoice.payment_option, PAYMENT_OPTIONS.CASH);

/** An unpaid bill. What it bills is the builder's to say. */
export const newInvoice = (key: string, bill: Omit<Invoice, 'key'>, stamp: SaveStamp): Invoice => ({
  key,
  ...authorship(null, stamp),
  isDelete: false,
  device_info: stamp.device,
  isPaid: PAYMENT_STATUS.Unpaid,
  ...bill,
});
