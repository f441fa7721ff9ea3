import { sum, toNumber } from '@/shared/utilities/numbers';
import type { Edition } from '../edition';
import { PAYMENT_OPTIONS, type PaymentConfig } from '../visas/paymentOptions';
import type { Stored } from '../records/values';
import { isOneOf } from '../statuses/statuses';
import { isPaidInForm } from '../visas/visaOptionSets';
import { isHandedIn } from '../visas/visaProgress';
import type { FormValues, GroupMember } from '../forms/formValues';

/** What a visa costs, in US dollars. The payment page, the rows and the invoice all show these amounts. */
export interface Amounts {
  price: number;
  /** The transaction fee. */
  fee: number;
  total_amount: number;
}

export const NOTHING_DUE: Amounts = { price: 0, fee: 0, total_amount: 0 };

export const toCents = (amount: number) => Math.round(amount * 100) / 100;

/** A traveller as far as it matters for what they pay: the form's own, or a member of a group. */
export type Payer = Pick<FormValues, 'isKhmerCitizen' | 'visaOption' | 'visaType'> & Pick<GroupMember, 'visaStatus'>;

/** Citizens need no visa, and some travellers chose one that they applied for before. */
const buysVisa = ({ isKhmerCitizen, visaOption, visaType }: Payer): boolean =>
  !isKhmerCitizen && !visaOption?.is_exception_country && !visaOption?.visaHeaderKey && isPaidInForm({ visaOption, visaType });

/** One without a price has no fee either; without a visa type there is nothing to pay yet. */
function visaAmounts(payer: Payer, isFeeWaived: boolean): Amounts {
  const visaType = buysVisa(payer) ? payer.visaType : null;
  const price = toNumber(visaType?.fee_usd);
  const fee = price > 0 && !isFeeWaived ? toNumber(visaType?.transaction_fee) : 0;
  return { price, fee, total_amount: toCents(price + fee) };
}

const amountsDue = (payer: Payer, isFeeWaived: boolean): Amounts => (isHandedIn({ status: payer.visaStatus }) ? NOTHING_DUE : visaAmounts(payer, isFeeWaived));

export interface FeeSituation {
  edition: Edition;
  config?: PaymentConfig | null;
  isCounter?: boolean;
  payment_option?: Stored<{ key: string }> | null;
}

/** What visas cost where and how a form is paid. Whatever shows, stores or bills an amount asks this. */
export interface Costs {
  isFeeWaived: boolean;
  /** What a traveller's visa costs. */
  amountsOf: (payer: Payer) => Amounts;
  /** What of it is still to be paid: nothing once officers have the application. */
  dueFrom: (payer: Payer) => Amounts;
}

/** The configuration can waive the transaction fee; outside the mainland edition so do a counter and cash. */
export function costsIn({ edition, config, isCounter, payment_option }: FeeSituation): Costs {
  const isPaidByHand = edition === 'global' && (Boolean(isCounter) || isOneOf(payment_option, PAYMENT_OPTIONS.CASH));
  const isFeeWaived = Boolean(config?.disable_transaction_fee) || isPaidByHand;
  return { isFeeWaived, amountsOf: (payer) => visaAmounts(payer, isFeeWaived), dueFrom: (payer) => amountsDue(payer, isFeeWaived) };
}

export const sumAmounts = (amounts: readonly Amounts[]): Amounts => ({
  price: toCents(sum(amounts, 'price')),
  fee: toCents(sum(amounts, 'fee')),
  total_amount: toCents(sum(amounts, 'total_amount')),
});

/** Who pays in a form: its traveller, or each member of its group. */
export const payersOf = ({ members = [], ...form }: FormValues): Payer[] =>
  members.length > 0 ? members.map((member) => ({ ...member, isKhmerCitizen: form.isKhmerCitizen })) : [form];

/** Whether none of a group has to pay. While somebody's visa isn't chosen, nobody knows. */
export const hasNothingToPay = (members: readonly Payer[]): boolean =>
  members.length > 0 && members.every((member) => isHandedIn({ status: member.visaStatus }) || !buysVisa(member));
