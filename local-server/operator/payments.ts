import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, PAYMENT_STATUS, TRANSACTION_STATUS, VISA_STATUS_OBJ } from '@/shared/domain/statuses';
import type { ServerContext } from '../context';
import type { PlainRecord } from '../documents/types';
import { isReviewed, moveRow, rowsOf, type RecordWrite } from './applications';
import { openRoom } from './chatRooms';
import { dayKey } from './days';

/** An invoice with the particulars of the application that it is for. */
export type NamedInvoice = Invoice & Pick<VisaMovement, 'surname' | 'givenName' | 'passportNumber' | 'application_no'>;

/** An invoice that this account may see. */
export function findInvoice({ documents, access }: ServerContext, key: string, account: string): NamedInvoice | undefined {
  const path = `invoice/${key}`;
  try {
    access.checkRead({ account }, path);
  } catch {
    return undefined;
  }
  return documents.get(path) as NamedInvoice | undefined;
}

export const isPaid = (invoice: Pick<Invoice, 'isPaid'> | undefined): boolean => isOneOf(invoice?.isPaid, PAYMENT_STATUS.Paid);

/** Takes an application's drafts into review and opens a chat room for each traveller. Once that is done, nothing is left to write. */
function reviewWrites(context: ServerContext, headerKey: string, payment?: PlainRecord): RecordWrite[] {
  const rows = rowsOf(context, headerKey);
  const drafts = rows.filter(({ status }) => isOneOf(status, VISA_STATUS_OBJ.DRAFT));
  const travellers = rows.filter((row) => !row.isHeader && (isReviewed(row) || drafts.includes(row)));
  return [
    ...drafts.flatMap((row) => moveRow(context, row, VISA_STATUS_OBJ.REVIEW, payment && { ...payment, paid_amount: row.total_amount ?? payment.paid_amount })),
    ...travellers.flatMap((row) => openRoom(context, row)),
  ];
}

export function startReview(context: ServerContext, headerKey: string, payment?: PlainRecord): void {
  const writes = reviewWrites(context, headerKey, payment);
  if (writes.length > 0) context.documents.mergeAll(writes);
}

/** Records a payment and takes the application that it is for into review, all in one step. Paying twice changes nothing. */
export function payInvoice(context: ServerContext, invoice: Invoice): void {
  if (isPaid(invoice)) return;
  const { key } = invoice;
  const now = context.clock.now();
  const day = dayKey(now);
  const payment = {
    isPaid: PAYMENT_STATUS.Paid,
    paid_at: now,
    paid_online: true,
    paid_amount: invoice.total_amount ?? 0,
    invoice_no: `${day}-${key.slice(0, 6).toUpperCase()}`,
    transaction_status: TRANSACTION_STATUS.REVIEW,
  };
  context.documents.mergeAll([
    { path: `invoice/${key}`, record: { ...payment, paid_at_key: day, status: VISA_STATUS_OBJ.REVIEW, updated_at: now } },
    // An application keeps the day of its payment as a text, the invoice as a number.
    ...reviewWrites(context, invoice.visaHeaderKey ?? '', { ...payment, paid_at_key: String(day), invoice_id: key }),
  ]);
}
