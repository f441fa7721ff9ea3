import { pickFields } from '@/shared/utilities/fields';
import { isSettled } from '../bills/invoices';
import type { FormValues } from '../forms/formValues';
import type { Invoice } from '../records/invoice';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { isOneOf, PAYMENT_STATUS } from '../statuses/statuses';
import { isApplication } from '../visas/visaOptionSets';
import { isHandedIn, isRefused } from '../visas/visaProgress';

/** With which visa somebody travels. A declaration has a copy of what its application says. */
export type VisaChoice = Pick<FormValues, 'visaOption' | 'visaType'>;

export const choiceOf = (source: VisaChoice): VisaChoice => pickFields(source, 'visaOption', 'visaType');

/** An application that the officers have or have granted, or that is paid for. No form changes it, and nobody applies beside it. */
export function isFixed(visa: VisaMovement | Nothing, bill?: Invoice | Nothing): boolean {
  if (!visa || isRefused(visa) || !isApplication(visa)) return false;
  return isHandedIn(visa) || isOneOf(visa.isPaid, PAYMENT_STATUS.Paid) || Boolean(bill && isSettled(bill));
}
