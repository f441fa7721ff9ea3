import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isInReview } from '@/shared/domain/visas/visaProgress';
import type { ServerContext, ServiceFactory } from '../context';
import { toPlain } from '../documents/plain';
import type { DocumentChange, StoredDocument } from '../documents/types';
import { applications, findRow, rowsOf } from './applications';
import { isPaid, startReview } from './payments';

/** Writes into an invoice for whom it is, because the receipt and the payment check show the name: the group's leader, or a traveller who joined later. */
function nameHolder(context: ServerContext, invoice: Invoice): void {
  const header = findRow(context, invoice.visaHeaderKey ?? '-');
  if (!header) return;
  const { groupLeader } = header;
  const billed = rowsOf(context, header.key).filter((row) => !row.isHeader && row.invoice_id === invoice.key);
  const holder = billed.some(({ profile_key }) => profile_key === groupLeader?.key) ? groupLeader : (billed[0] ?? groupLeader);
  const { surname = null, givenName = null, passportNumber = null } = holder ?? {};
  context.documents.merge(`invoice/${invoice.key}`, { surname, givenName, passportNumber, application_no: header.application_no ?? null });
}

const contentOf = <Row>(document: StoredDocument | undefined) => document && (toPlain(document.fields) as Row);

function follow(context: ServerContext, { path, before, after }: DocumentChange): void {
  const [collection, key, ...deeper] = path.split('/');
  if (!after || !key || deeper.length > 0) return;
  if (collection === 'invoice') {
    const invoice = contentOf<Invoice>(after)!;
    if (!before) nameHolder(context, invoice);
    const isNewlyPaid = isPaid(invoice) && !isPaid(contentOf<Invoice>(before));
    if (isNewlyPaid) startReview(context, invoice.visaHeaderKey ?? '', invoice);
  } else if (collection === applications) {
    const row = contentOf<VisaMovement>(after)!;
    if (row.isHeader && isInReview(row) && !isInReview(contentOf<VisaMovement>(before))) startReview(context, key);
  }
}

/** Plays the operator's officers, who take up every application that is paid or handed in, over whichever service it came. */
export const createOperator: ServiceFactory = (context) => {
  // The officers write only after all listeners have heard of the change.
  const stop = context.documents.watch((changes) => queueMicrotask(() => changes.forEach((change) => follow(context, change))));
  return { handle: () => false, close: stop };
};
