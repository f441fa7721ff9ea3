import type { ArrivalBuild } from '../declarations/arrivalBuild';
import type { Invoice } from '../records/invoice';
import type { VisaMovement } from '../records/visa';
import type { Amounts } from './amounts';
import type { Bills } from './groupBills';
import { unpaidInvoice } from './invoices';

/** The bill of a declaration, with the amounts that the payment page shows. An earlier bill is changed; without one there is a new bill. */
export function arrivalBill({ open, key }: Bills, amounts: Amounts, payer: VisaMovement, { shared, visaHeaderKey, stamp }: ArrivalBuild): Invoice {
  const { payment_option, visaType } = shared;
  const { status, transaction_status } = payer;
  return unpaidInvoice(open, key, { status, visaHeaderKey, payment_option, visaType, qty: 1, ...amounts, transaction_status }, stamp);
}
