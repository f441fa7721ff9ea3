import { sum, toNumber } from '@/shared/utilities/numbers';
import type { Edition } from '../edition';
import { PAYMENT_OPTIONS, type PaymentConfig } from '../visas/paymentOptions';
import type { Stored } from '../records/values';
import { isOneOf } from '../statuses/statuses';
import { choseEarlier, isPaidInForm } from '../visas/visaOptionSets';
import { isHandedIn } from '../visas/visaProgress';
import type { FormValues, GroupMember } from '../forms/formValues';

/**
 * What a visa costs, in US dollars: its price, the processing charge, and both together. The payment page, the rows and the invoice all show these
 * amounts.
 */
export interface Amounts {
  price: number;
  /** The processing charge. Stored records call it `fee`; the price of the visa type, however, is `fee_usd` there. */
  fee: number;
  total_amount: number;
}

export const NOTHING_DUE: Amounts = { price: 0, fee: 0, total_amount: 0 };

export const toCents = (amount: number) => Math.round(amount * 100) / 100;

/** What the costs of a traveller's visa depend on. The traveller is the form's own, or a member of a group. */
export type Payer = Pick<FormValues, 'isKhmerCitizen' | 'visaOption' | 'visaType'> & Pick<GroupMember, 'visaStatus'>;

/** Citizens need no visa, and some travellers chose a visa that they had applied for before. */
const buysVisa = ({ isKhmerCitizen, visaOption, visaType }: Payer): boolean =>
  !isKhmerCitizen && !visaOption?.is_exception_country && !choseEarlier({ visaOption }) && isPaidInForm({ visaOption, visaType });

/** A free visa has no processing charge either; without a visa type there is nothing to pay yet. */
function visaAmounts(payer: Payer, isFeeWaived: boolean): Amounts {
  const visaType = buysVisa(payer) ? payer.visaType : null;
  const price = toNumber(visaType?.fee_usd);
  const fee = price > 0 && !isFeeWaived ? toNumber(visaType?.transaction_fee) : 0;
  return { price, fee, total_amount: toCents(price + fee) };
}

const amountsDue = (payer: Payer, isFeeWaived: boolean): Amounts => (isHandedIn({ status: payer.visaStatus }) ? NOTHING_DUE : visaAmounts(payer, isFeeWaived));

export interface CostSituation {
  edition: Edition;
  config?: PaymentConfig | null;
  isCounter?: boolean;
  payment_option?: Stored<{ key: string }> | null;
}

/** What visas cost, depending on where and how a form is paid. All code that shows, stores or bills an amount asks here. */
export interface Costs {
  isFeeWaived: boolean;
  /** What a traveller's visa costs. */
  amountsOf: (payer: Payer) => Amounts;
  /** What a traveller still has to pay: nothing once the officers have the application. */
  dueFrom: (payer: Payer) => Amounts;
}

/** The configuration can waive the processing charge. In the global edition there is none at a counter or for cash either. */
export function costsIn({ edition, config, isCounter, payment_option }: CostSituation): Costs {
  const isPaidByHand = edition === 'global' && (Boolean(isCounter) || isOneOf(payment_option, PAYMENT_OPTIONS.CASH));
  const isFeeWaived = Boolean(config?.disable_transaction_fee) || isPaidByHand;
  return { isFeeWaived, amountsOf: (payer) => visaAmounts(payer, isFeeWaived), dueFrom: (payer) => amountsDue(payer, isFeeWaived) };
}

export const sumAmounts = (amounts: readonly Amounts[]): Amounts => ({
  price: toCents(sum(amounts, 'price')),
  fee: toCents(sum(amounts, 'fee')),
  total_amount: toCents(sum(amounts, 'total_amount')),
});

/** Who pays in a form: its only traveller, or each member of its group. */
export const payersOf = ({ members = [], ...form }: FormValues): Payer[] =>
  members.length > 0 ? members.map((member) => ({ ...member, isKhmerCitizen: form.isKhmerCitizen })) : [form];

/** Whether nobody in a group has to pay. While somebody hasn't chosen a visa, the answer is no. */
export const hasNothingToPay = (members: readonly Payer[]): boolean =>
  members.length > 0 && members.every((member) => isHandedIn({ status: member.visaStatus }) || !buysVisa(member));
