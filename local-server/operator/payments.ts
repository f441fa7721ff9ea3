import { randomUUID } from 'node:crypto';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, PAYMENT_STATUS, TRANSACTION_STATUS, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { isDraft, isHandedIn, isInReview, isRefused } from '@/shared/domain/visas/visaProgress';
import { pickPresent } from '@/shared/utilities/fields';
import type { ServerContext } from '../context';
import { dayKey } from '../days';
import { isOnBill, needsNoPayment, paysFor } from '../documents/billing';
import { toPlain } from '../documents/plain';
import type { PlainRecord } from '../documents/types';
import { applications, moveApplication, moveDeclarations, rowsOf, type RecordWrite } from './applications';
import { openRoom } from './chatRooms';

const { REVIEW } = VISA_STATUS_OBJ;

/** An invoice with the particulars of its application. */
export type NamedInvoice = Invoice & Pick<VisaMovement, 'surname' | 'givenName' | 'passportNumber' | 'application_no'>;

/** Finds an invoice; undefined when the account may not see the invoice. */
export function findInvoice({ access }: ServerContext, key: string, account: string): NamedInvoice | undefined {
  try {
    const invoice = access.read({ account }, `invoice/${key}`);
    return invoice && (toPlain(invoice.fields) as unknown as NamedInvoice);
  } catch {
    return undefined;
  }
}

export const isPaid = (invoice: Pick<Invoice, 'isPaid'> | undefined): boolean => isOneOf(invoice?.isPaid, PAYMENT_STATUS.Paid);

/** What the rows of an application take over from the paid bill. The rows keep the day of the payment as a text, the bill keeps it as a number. */
const paymentOf = ({ key, paid_at_key, ...bill }: Invoice, { total_amount }: VisaMovement): PlainRecord => ({
  ...pickPresent(bill, 'isPaid', 'paid_at', 'paid_online', 'invoice_no', 'transaction_status'),
  ...(paid_at_key && { paid_at_key: String(paid_at_key) }),
  paid_amount: total_amount ?? bill.paid_amount ?? 0,
  invoice_id: key,
});

/** The travellers for whom a bill has paid, and whose rows don't say so yet. Whoever is added to a paid bill isn't among them. */
function newlyPaidFor(travellers: readonly VisaMovement[], bill: Invoice): VisaMovement[] {
  const onBill = travellers.filter((row) => isOnBill(row, bill));
  const before = onBill.filter(isPaid);
  return onBill
    .filter((row) => !isPaid(row) && !isRefused(row))
    .reduce<VisaMovement[]>((covered, row) => (paysFor(bill, [...before, ...covered, row]) ? [...covered, row] : covered), []);
}

/**
 * Takes travellers into review: those for whom the bill has paid, and those who have nothing to pay online.
 * Opens a chat room for each of them. Gives no writes when all this was done before.
 */
function reviewWrites(context: ServerContext, headerKey: string, paid?: Invoice): RecordWrite[] {
  const rows = rowsOf(context, headerKey);
  const travellers = rows.filter((row) => !row.isHeader);
  const covered = paid ? newlyPaidFor(travellers, paid) : [];
  const paymentFor = (row: VisaMovement) => (paid && (row.isHeader || covered.includes(row)) ? paymentOf(paid, row) : {});
  const handedIn = travellers.filter((row) => isDraft(row) && (covered.includes(row) || needsNoPayment(row)));
  // A traveller may have been handed in to pay in cash, while the checkout was still open on another device.
  const paidSince = covered.filter(isHandedIn);
  const inReview = travellers.filter((row) => isInReview(row) || handedIn.includes(row));
  const headers = handedIn.length > 0 ? rows.filter((row) => row.isHeader && isDraft(row)) : [];
  return [
    ...paidSince.map((row) => ({ path: `${applications}/${row.key}`, record: { ...paymentFor(row), updated_at: context.clock.now() } })),
    ...moveApplication(
      context,
      [...headers, ...handedIn].map((row) => ({ row, status: REVIEW, changes: paymentFor(row) })),
    ),
    // Whoever pays in cash hands in their application themselves. Their declaration waits for it all the same.
    ...moveDeclarations(
      context,
      inReview.map((row) => ({ row, status: REVIEW })),
    ),
    ...inReview.flatMap((row) => openRoom(context, row)),
  ];
}

export function startReview(context: ServerContext, headerKey: string, paid?: Invoice): void {
  const writes = reviewWrites(context, headerKey, paid);
  if (writes.length > 0) context.documents.mergeAll(writes);
}

/** Records a payment and takes the application into review, both in one commit. Paying twice changes nothing. */
export function payInvoice(context: ServerContext, invoice: Invoice): void {
  if (isPaid(invoice)) return;
  const { key } = invoice;
  const now = context.clock.now();
  const day = dayKey(now);
  const payment = {
    isPaid: PAYMENT_STATUS.Paid,
    paid_at: now,
    paid_at_key: day,
    paid_online: true,
    paid_amount: invoice.total_amount ?? 0,
    invoice_no: `${day}-${randomUUID().slice(0, 6).toUpperCase()}`,
    transaction_status: TRANSACTION_STATUS.REVIEW,
    status: REVIEW,
  };
  context.documents.mergeAll([
    { path: `invoice/${key}`, record: { ...payment, updated_at: now } },
    ...reviewWrites(context, invoice.visaHeaderKey ?? '', { ...invoice, ...payment }),
  ]);
}
