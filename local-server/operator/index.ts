import { isDeepStrictEqual } from 'node:util';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isInReview } from '@/shared/domain/visas/visaProgress';
import { pickOrNull } from '@/shared/utilities/fields';
import type { ServerContext, ServiceFactory } from '../context';
import { toPlain } from '../documents/plain';
import type { DocumentChange, StoredDocument } from '../documents/types';
import { applications, findRow, rowsOf } from './applications';
import { isPaid, type NamedInvoice, startReview } from './payments';

const particulars = ['surname', 'givenName', 'passportNumber', 'application_no'] as const;

/**
 * Writes into an unpaid invoice for whom it is, because the checkout and the payment check show the name: the group's leader, or a traveller who
 * joined later. The mainland edition stores an invoice before the rows that name it, and members come and go until somebody pays.
 */
function nameHolder(context: ServerContext, key: string): void {
  const invoice = context.documents.get(`invoice/${key}`) as NamedInvoice | undefined;
  const header = invoice && !isPaid(invoice) && findRow(context, invoice.visaHeaderKey ?? '-');
  if (!header) return;
  const { groupLeader, application_no } = header;
  const billed = rowsOf(context, header.key).filter((row) => !row.isHeader && row.invoice_id === key);
  const holder = billed.some(({ profile_key }) => profile_key === groupLeader?.key) ? groupLeader : (billed[0] ?? groupLeader);
  const { surname, givenName, passportNumber } = holder ?? {};
  const names = pickOrNull({ surname, givenName, passportNumber, application_no }, ...particulars);
  if (!isDeepStrictEqual(names, pickOrNull(invoice, ...particulars))) context.documents.merge(`invoice/${key}`, names);
}

const contentOf = <Row>(document: StoredDocument | undefined) => document && (toPlain(document.fields) as Row);

function follow(context: ServerContext, { path, before, after }: DocumentChange): void {
  const [collection, key, ...deeper] = path.split('/');
  if (!after || !key || deeper.length > 0) return;
  if (collection === 'invoice') {
    const invoice = contentOf<Invoice>(after)!;
    nameHolder(context, key);
    const isNewlyPaid = isPaid(invoice) && !isPaid(contentOf<Invoice>(before));
    if (isNewlyPaid) startReview(context, invoice.visaHeaderKey ?? '', invoice);
  } else if (collection === applications) {
    const row = contentOf<VisaMovement>(after)!;
    if (row.invoice_id) nameHolder(context, row.invoice_id);
    // Whoever joins an application that is in review is taken up with their own row.
    if (isInReview(row) && !isInReview(contentOf<VisaMovement>(before))) startReview(context, row.headerKey ?? key);
  }
}

/** Plays the operator's officers, who take up every application that is paid or handed in, over whichever service it came. */
export const createOperator: ServiceFactory = (context) => {
  // The officers write only after all listeners have heard of the change.
  const stop = context.documents.watch((changes) => queueMicrotask(() => changes.forEach((change) => follow(context, change))));
  return { handle: () => false, close: stop };
};
