import type { VisaMovement } from '../records/visa';
import { isOneOf, PAYMENT_STATUS } from '../statuses/statuses';
import { PAYMENT_OPTIONS } from './paymentOptions';
import { isPaidInForm } from './visaOptionSets';
import { VISA_OPTIONS } from './visaOptions';
import { isInReview } from './visaProgress';

type Application = Pick<VisaMovement, 'status' | 'visaOption' | 'visaType' | 'payment_option' | 'isPaid'>;

/** Whether the traveller gets their visa at the Visa on Arrival counter, where they pay for it. The officers don't decide on it before. */
export function isIssuedAtCounter(visa: Application): boolean {
  const { visaOption, payment_option, isPaid } = visa;
  const isPaidThere = isOneOf(payment_option, PAYMENT_OPTIONS.CASH) && isPaidInForm(visa) && !isOneOf(isPaid, PAYMENT_STATUS.Paid);
  return isInReview(visa) && (isPaidThere || visaOption?.key === VISA_OPTIONS.VOA.key);
}
