/*
 * Runs `outsideAddress` over pairs of address and expected result: an intent link that names a
 * scheme is rewritten to it, one without a scheme comes back unchanged.
 */
import { expect, it } from 'vitest';
import { outsideAddress } from './outsideAddress';

it.each([
  ['https://pay.example/checkout', undefined],
  ['about:blank', undefined],
  ['weixin://wap/pay?id=1', 'weixin://wap/pay?id=1'],
  ['intent://pay?id=1#Intent;package=com.bank;scheme=bank;S.browser_fallback_url=https%3A%2F%2Fbank.example;end', 'bank://pay?id=1'],
  ['intent:#Intent;package=com.bank;end', 'intent:#Intent;package=com.bank;end'],
])('knows what of a page another application opens: %s', (address, outside) => {
  expect(outsideAddress(address)).toBe(outside);
});
