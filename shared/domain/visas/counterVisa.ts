import type { VisaMovement } from '../records/visa';
import { isOneOf, PAYMENT_STATUS } from '../statuses/statuses';
import { PAYMENT_OPTIONS } from './paymentOptions';
import { isPaidInForm } from './visaOptionSets';
import { VISA_OPTIONS } from './visaOptions';
import { isInReview } from './visaProgress';

type Application = Pick<VisaMovement, 'status' | 'visaOption' | 'visaType' | 'payment_option' | 'isPaid' | 'is_apply_at_airport'>;

/** Whether the traveller pays for their visa at the Visa on Arrival counter. */
export function isPaidAtCounter(visa: Application): boolean {
  const { visaOption, payment_option, isPaid } = visa;
  const isPaidThere = isOneOf(payment_option, PAYMENT_OPTIONS.CASH) && isPaidInForm(visa) && !isOneOf(isPaid, PAYMENT_STATUS.Paid);
  return isInReview(visa) && (isPaidThere || visaOption?.key === VISA_OPTIONS.VOA.key);
}

/**
 * Whether the traveller gets their visa at the Visa on Arrival counter: because they pay for it there, or because it costs nothing and they have applied at
 * the airport. The officers don't decide on it before.
 */
export const isIssuedAtCounter = (visa: Application): boolean =>
  isPaidAtCounter(visa) || (isInReview(visa) && Boolean(visa.is_apply_at_airport) && !isPaidInForm(visa));
