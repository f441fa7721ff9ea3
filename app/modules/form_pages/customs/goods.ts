import type { GoodDeclaration } from '@/shared/domain/records/arrival';
import { convertNum, readAmount } from '@/shared/utilities/numbers';
import { type FormErrors, REQUIRED } from '@/shared/domain/forms/formValues';

/** An item of goods while it is being edited. Amounts are kept as typed texts. */
export interface GoodsValues extends Pick<GoodDeclaration, 'description' | 'unit' | 'currency'> {
  quantity: string;
  weight: string;
  price: string;
}

const typed = (amount: number | null | undefined) => (amount ? String(amount) : '');

export const openGoods = (item?: GoodDeclaration | null): GoodsValues => ({
  description: item?.description || null,
  quantity: typed(item?.quantity),
  weight: typed(item?.weight),
  unit: item?.unit ?? null,
  price: typed(item?.price),
  currency: item?.currency ?? null,
});

/** Shows how the app reads an amount with a point or a comma, since people use these signs in two ways: "= 1500". */
export function understoodAmount(text: string, unit?: string | null): string | undefined {
  const amount = /[.,]/.test(text) ? readAmount(text) : null;
  return amount === null ? undefined : ['=', amount, unit].filter((part) => part != null).join(' ');
}

export function findGoodsErrors(values: GoodsValues): FormErrors<GoodsValues> {
  const missing = [
    ...(['quantity', 'weight', 'price'] as const).filter((field) => readAmount(values[field]) === null),
    ...(['unit', 'currency'] as const).filter((field) => !values[field]),
  ];
  return Object.fromEntries(missing.map((field) => [field, REQUIRED]));
}

export const closeGoods = (values: GoodsValues): GoodDeclaration => ({
  ...values,
  quantity: convertNum(values.quantity),
  weight: convertNum(values.weight),
  price: convertNum(values.price),
});
