import type { Invoice } from '../records/invoice';
import type { VisaMovement } from '../records/visa';
import type { Amounts } from './amounts';
import type { ArrivalBuild } from '../declarations/arrivalBuild';
import { isBilled, isSettled, unpaidInvoice } from './invoices';

type BilledStatus = Pick<VisaMovement, 'status' | 'transaction_status'>;

/** The mainland edition's server finds a bill only by the bill's key, so the row for which the bill was made names that key. */
export const billName = (invoice: Invoice | null, { save }: ArrivalBuild): Pick<VisaMovement, 'invoice_id'> =>
  invoice && save.edition === 'mainland' ? { invoice_id: invoice.key } : {};

/** The bill with the amounts that the payment page shows. An earlier bill is changed; without one there is a new bill. */
export const arrivalBill = (
  earlier: Invoice | null,
  key: string,
  amounts: Amounts,
  { status, transaction_status }: BilledStatus,
  build: ArrivalBuild,
): Invoice => {
  const { payment_option, visaType } = build.shared;
  const bill = { status, visaHeaderKey: build.visaHeaderKey, payment_option, visaType, qty: 1, ...amounts, transaction_status };
  return unpaidInvoice(earlier, key, bill, build.stamp);
};

/**
 * The bill of one traveller's confirmed declaration. A settled bill stays as it is, since another visa is another application. A draft changes the
 * bill that waits for its payment, but never makes a new bill.
 */
export function declarationBill(earlier: Invoice | null, amounts: Amounts, status: BilledStatus, build: ArrivalBuild): Invoice | null {
  const { save, visaHeaderKey } = build;
  if (!isBilled(save, earlier) || !save.config || !visaHeaderKey || amounts.total_amount === 0) return null;
  return earlier && isSettled(earlier) ? earlier : arrivalBill(earlier, visaHeaderKey, amounts, status, build);
}
