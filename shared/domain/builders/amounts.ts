import { sum, toNumber } from '@/shared/utilities/numbers';
import type { Edition } from '../edition';
import { PAYMENT_OPTIONS, type PaymentConfig } from '../paymentOptions';
import type { VisaTypeObj } from '../records/references';
import type { Stored } from '../records/values';
import { isOneOf } from '../statuses';

/** What a visa costs, in US dollars. The payment page, the rows and the invoice all show these amounts. */
export interface Amounts {
  price: number;
  /** The transaction fee. */
  fee: number;
  total_amount: number;
}

const toCents = (amount: number) => Math.round(amount * 100) / 100;

/** A visa without a price has no fee either; without a visa type there is nothing to pay yet. */
export function visaAmounts(visaType: VisaTypeObj | null | undefined, isFeeWaived: boolean): Amounts {
  const price = toNumber(visaType?.fee_usd);
  const fee = price > 0 && !isFeeWaived ? toNumber(visaType?.transaction_fee) : 0;
  return { price, fee, total_amount: toCents(price + fee) };
}

export const sumAmounts = (amounts: readonly Amounts[]): Amounts => ({
  price: toCents(sum(amounts, 'price')),
  fee: toCents(sum(amounts, 'fee')),
  total_amount: toCents(sum(amounts, 'total_amount')),
});

export interface FeeSituation {
  edition: Edition;
  config?: PaymentConfig | null;
  isCounter?: boolean;
  payment_option?: Stored<{ key: string }> | null;
}

/** The configuration can waive the transaction fee; outside the mainland edition so do a counter and cash. */
export function isFeeWaived({ edition, config, isCounter, payment_option }: FeeSituation): boolean {
  if (config?.disable_transaction_fee) return true;
  return edition === 'global' && (Boolean(isCounter) || isOneOf(payment_option, PAYMENT_OPTIONS.CASH));
}

/** Whether a group's visas are all free. While a visa type is missing, nobody knows. */
export const hasNothingToPay = (members: readonly { visaType?: VisaTypeObj | null }[]): boolean =>
  members.length > 0 && members.every(({ visaType }) => visaType && visaAmounts(visaType, false).total_amount === 0);
