import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';

/** Whether a bill is for this traveller. In a group the traveller's row names the bill, because those who join later get a bill of their own. */
export const isOnBill = ({ type, invoice_id }: VisaMovement, { key }: Invoice): boolean => !isOneOf(type, E_FORM_TYPE.GROUP) || invoice_id === key;

export const needsNoPayment = ({ total_amount, payment_option }: Partial<VisaMovement>): boolean =>
  !total_amount || isOneOf(payment_option, PAYMENT_OPTIONS.CASH);
