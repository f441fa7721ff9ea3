import type { TextKey } from '@/shared/i18n/texts/en';
import { toSQLDate } from '@/shared/utilities/dateTexts';
import { toNumber } from '@/shared/utilities/numbers';
import type { Invoice } from '../records/invoice';
import type { VisaMovement } from '../records/visa';
import { toCents } from './amounts';

/** A bill, or a row of an application with the same fields. */
export type Bill = Partial<
  Pick<Invoice, 'fee' | 'total_amount' | 'visaType' | 'paid_at'> & Pick<VisaMovement, 'surname' | 'givenName' | 'passportNumber' | 'application_no'>
>;

type Line = readonly [label: TextKey, value: string | null | undefined];

/** Amounts are shown as they are stored: "35.5 USD". */
const dollars = (amount: number | string | null | undefined, missing = '') => `${amount || missing} USD`;

/** What the visas cost without the processing charge. A group's bill names no visa type, so there the charge is taken off the total. */
const priceOf = ({ visaType, total_amount, fee }: Bill) => visaType?.fee_usd ?? (total_amount && toCents(total_amount - toNumber(fee)));

/** The lines of a bill. */
export const billLines = ({ application_no, passportNumber, paid_at, fee, ...bill }: Bill, khmer: boolean): Line[] => [
  ['applicationNo', application_no],
  ['passportNo', passportNumber],
  ['PaidDate', toSQLDate(paid_at, true, khmer)],
  ['price', dollars(priceOf({ ...bill, fee }), '-')],
  ...(fee ? [['processingCharge', dollars(fee)] as const] : []),
];

/** The total of a bill. A free visa shows "0 USD". */
export const billTotal = ({ total_amount }: Bill): string => `${total_amount ?? ''} USD`.trim();

/** The lines of a receipt. */
export const receiptLines = (invoice: Invoice | null | undefined, khmer: boolean): Line[] => [
  ['InvoiceNo', invoice?.invoice_no],
  ['Transactiondate', toSQLDate(invoice?.paid_at, true, khmer)],
  ['Paidamount', dollars(invoice?.paid_amount).trim()],
];
