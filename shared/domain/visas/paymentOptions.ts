import type { TextKey } from '@/shared/i18n/texts/en';
import type { Edition } from '../edition';
import type { Stored } from '../records/values';

/** The logos of card schemes and wallets, by their names in the picture registry. */
type PaymentLogo = 'VISA' | 'MASTER_CARD' | 'UNIONPAY' | 'JCB' | 'DC' | 'WECHAT_PAY' | 'ALIPAY';

export interface PaymentOption {
  /** A text, even where it consists of digits. */
  key: string;
  name: string;
  banks: readonly PaymentLogo[];
  /** The message keys of a method that is explained in words. `title` and `description` are the English texts. */
  code1?: TextKey;
  code2?: TextKey;
  title?: string;
  description?: string;
}

export const PAYMENT_OPTIONS = {
  CARD: { key: '233', name: 'Card', banks: ['VISA', 'MASTER_CARD'] },
  OTHER: { key: 'OTHER', name: 'Other', banks: ['UNIONPAY', 'JCB', 'DC', 'WECHAT_PAY'] },
  WE_CHAT: { key: '240', name: 'WeChat Pay', banks: ['WECHAT_PAY'] },
  ALIPAY: { key: '5', name: 'Alipay', banks: ['ALIPAY'] },
  CASH: {
    key: 'CASH',
    name: 'Cash',
    banks: [],
    title: 'Cash',
    description: 'at Visa on arrival counter',
    code1: 'cash1',
    code2: 'cash2',
  },
} as const satisfies Record<string, PaymentOption>;

export const PAYMENT_OPTIONS_ARRAY: readonly PaymentOption[] = Object.values(PAYMENT_OPTIONS);

interface PaymentSituation {
  edition: Edition;
  isCounter?: boolean;
  /** Whether there is a counter nearby, where the traveller can pay as well. */
  isNearCounter?: boolean;
  portOfEntry?: Stored<{ key: string }> | null;
  nationality?: Stored<{ alpha_3_code: string }> | null;
}

/** The payment settings of the remote configuration: keys of methods and ports, and alpha-3 codes of countries. */
export type PaymentConfig = Stored<{
  hide_payment_options: string[];
  port_allow_payment_cash: string[];
  country_allow_payment_cash: string[];
  disable_transaction_fee: boolean;
}>;

/**
 * The methods that the payment page offers. In the global edition a counter takes only cash. Away from a counter that edition offers cash where a
 * counter is nearby, and at some ports to some nationalities. The mainland edition offers cash only at a counter.
 */
export function offeredPaymentOptions(
  { edition, isCounter, isNearCounter, portOfEntry, nationality }: PaymentSituation,
  config: PaymentConfig | null | undefined,
): readonly PaymentOption[] {
  const { CASH } = PAYMENT_OPTIONS;
  if (isCounter && edition === 'global') return [CASH];
  const options = PAYMENT_OPTIONS_ARRAY.filter(({ key }) => !config?.hide_payment_options?.includes(key));
  const takesCash =
    edition === 'mainland'
      ? isCounter
      : isNearCounter ||
        (config?.port_allow_payment_cash?.includes(portOfEntry?.key ?? '') && config.country_allow_payment_cash?.includes(nationality?.alpha_3_code ?? ''));
  return takesCash && !options.includes(CASH) ? [...options, CASH] : options;
}
