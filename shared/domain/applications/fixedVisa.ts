import { pickTruthy } from '@/shared/utilities/fields';
import { isSettled } from '../bills/invoices';
import type { FormValues } from '../forms/formValues';
import type { Invoice } from '../records/invoice';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { isOneOf, PAYMENT_STATUS } from '../statuses/statuses';
import { isApplication } from '../visas/visaOptionSets';
import { type Granted, isHandedIn, isRefused, lastDayOf } from '../visas/visaProgress';

/** The visa with which somebody travels. A declaration keeps a copy of what its application says. */
export type VisaChoice = Pick<FormValues, 'visaOption' | 'visaType'>;

/** The choice that a record or a form names. An application also tells when the visa ends. */
export function choiceOf(source: VisaChoice & Granted): VisaChoice {
  const choice = pickTruthy(source, 'visaOption', 'visaType');
  const exp_visa_date_key = lastDayOf(source);
  return exp_visa_date_key && choice.visaOption ? { ...choice, visaOption: { ...choice.visaOption, exp_visa_date_key } } : choice;
}

/**
 * Whether the officers have the application or have granted it, or it is paid for. No form changes such an application, and nobody makes another one
 * beside it.
 */
export function isFixed(visa: VisaMovement | Nothing, bill?: Invoice | Nothing): boolean {
  if (!visa || isRefused(visa) || !isApplication(visa)) return false;
  return isHandedIn(visa) || isOneOf(visa.isPaid, PAYMENT_STATUS.Paid) || Boolean(bill && isSettled(bill));
}
