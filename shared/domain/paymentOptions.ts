import type { TextKey } from '@/shared/i18n/texts/en';

/** The logos of card schemes and wallets, by their names in the picture registry. */
export type PaymentLogo = 'VISA' | 'MASTER_CARD' | 'UNIONPAY' | 'JCB' | 'DC' | 'WECHAT_PAY' | 'ALIPAY';

export interface PaymentOption {
  /** Texts all of them, those made of digits too. */
  key: string;
  name: string;
  banks: readonly PaymentLogo[];
  /** The message keys of a method that is told in words; the plain texts stand in for them. */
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
