import { toCents } from '@/shared/domain/bills/amounts';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { sum } from '@/shared/utilities/numbers';

/** Whether a bill is for this traveller. In a group the traveller's row names the bill, because those who join later get a bill of their own. */
export const isOnBill = ({ type, invoice_id }: VisaMovement, { key }: Invoice): boolean => !isOneOf(type, E_FORM_TYPE.GROUP) || invoice_id === key;

export const needsNoPayment = ({ total_amount, payment_option }: Partial<VisaMovement>): boolean =>
  !total_amount || isOneOf(payment_option, PAYMENT_OPTIONS.CASH);

/** Whether a bill is high enough for all these travellers. The bill's `qty` doesn't tell: the bill of a group's declaration always has 1 there. */
export const paysFor = ({ total_amount }: Invoice, travellers: readonly VisaMovement[]): boolean =>
  toCents(sum(travellers, 'total_amount')) <= (total_amount ?? 0);
