import type { Invoice } from '../records/invoice';
import type { VisaMovement } from '../records/visa';
import { type Amounts } from './amounts';
import type { ArrivalBuild } from './arrivalBuild';
import { isSettled, unpaidInvoice } from './invoices';

/** The mainland edition's server finds a bill by its own key only: the row that it was made for names it. */
export const billOf = (invoice: Invoice | null, { save }: ArrivalBuild): Pick<VisaMovement, 'invoice_id'> =>
  invoice && save.edition === 'mainland' ? { invoice_id: invoice.key } : {};

/**
 * The bill of a confirmed declaration whose visas cost something: what the
 * payment page shows. An earlier one that is settled stays.
 */
export async function arrivalInvoice(
  amounts: Amounts,
  { status, transaction_status }: Pick<VisaMovement, 'status' | 'transaction_status'>,
  invoice_id: string | null | undefined,
  build: ArrivalBuild,
): Promise<Invoice | null> {
  const { save, services, stamp, visaHeaderKey, shared } = build;
  if (!save.isFinal || !save.config || !visaHeaderKey || amounts.total_amount === 0) return null;

  const invoiceKey = save.visaHeader?.key === visaHeaderKey ? save.invoiceKey : undefined;
  const earlier = await services.currentInvoice(visaHeaderKey, invoice_id ?? invoiceKey ?? visaHeaderKey);
  if (earlier && isSettled(earlier)) return earlier;
  const { payment_option, visaType } = shared;
  const bill = { status, visaHeaderKey, payment_option, visaType, qty: 1, ...amounts, transaction_status };
  return unpaidInvoice(earlier, invoiceKey ?? visaHeaderKey, bill, stamp);
}
