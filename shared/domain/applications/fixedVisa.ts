import { pickTruthy } from '@/shared/utilities/fields';
import { isSettled } from '../bills/invoices';
import type { FormValues } from '../forms/formValues';
import type { Invoice } from '../records/invoice';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { isOneOf, PAYMENT_STATUS } from '../statuses/statuses';
import { isApplication } from '../visas/visaOptionSets';
import { isHandedIn, isRefused } from '../visas/visaProgress';

/** The visa with which somebody travels. A declaration keeps a copy of what its application says. */
export type VisaChoice = Pick<FormValues, 'visaOption' | 'visaType'>;

export const choiceOf = (source: VisaChoice): VisaChoice => pickTruthy(source, 'visaOption', 'visaType');

/**
 * Whether the officers have the application or have granted it, or it is paid for. No form changes such an application, and nobody makes another one
 * beside it.
 */
export function isFixed(visa: VisaMovement | Nothing, bill?: Invoice | Nothing): boolean {
  if (!visa || isRefused(visa) || !isApplication(visa)) return false;
  return isHandedIn(visa) || isOneOf(visa.isPaid, PAYMENT_STATUS.Paid) || Boolean(bill && isSettled(bill));
}
