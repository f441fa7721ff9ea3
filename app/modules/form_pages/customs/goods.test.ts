/*
 * Checks that an item of goods survives the way into the edited form and back, and that missing
 * fields are reported in a fixed order.
 */
import { expect, test } from 'vitest';
import { closeGoods, findGoodsErrors, openGoods } from './goods';

const unit = { key: 'kg', text: 'Kilogram', code: 'kg' };
const currency = { key: 'usd', name: 'US dollar', code: 'USD' };

test('an item comes back as it was opened, and amounts as numbers', () => {
  const item = { description: 'Wine', quantity: 3, weight: 2, unit, price: 12.5, currency };
  expect(findGoodsErrors(openGoods(item))).toEqual({});
  expect(closeGoods(openGoods(item))).toEqual(item);
  // The comma in '2,5' is read as a decimal sign, giving 2.5, and a typed '0' closes as the number
  // 0.
  expect(closeGoods({ ...openGoods(item), weight: '2,5', quantity: '0' })).toMatchObject({ weight: 2.5, quantity: 0 });
});

test('an item needs its amounts, its unit and its currency', () => {
  expect(Object.keys(findGoodsErrors(openGoods()))).toEqual(['quantity', 'weight', 'price', 'unit', 'currency']);
  // A stored amount of 0 means that the amount isn't known.
  expect(openGoods({ description: null, quantity: 0, weight: 2, unit, price: 1, currency }).quantity).toBe('');
  // A lone sign holds no number, so '.' and ',' count as missing while '3' passes.
  const typed = { ...openGoods(), unit, currency, quantity: '3', weight: '.', price: ',' };
  expect(Object.keys(findGoodsErrors(typed))).toEqual(['weight', 'price']);
});
