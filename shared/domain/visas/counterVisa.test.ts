/*
 * Checks which visa applications count as issued at the counter, depending on payment, visa
 * option, status and where the traveller applied. Each row of the table lays its changes over one
 * cash application that does count.
 */
import { expect, test } from 'vitest';
import type { VisaMovement } from '../records/visa';
import { PAYMENT_STATUS, VISA_STATUS_OBJ } from '../statuses/statuses';
import { isIssuedAtCounter } from './counterVisa';
import { PAYMENT_OPTIONS } from './paymentOptions';
import { VISA_OPTIONS } from './visaOptions';

const cash: VisaMovement = {
  key: 'visa',
  status: VISA_STATUS_OBJ.REVIEW,
  visaOption: VISA_OPTIONS.VISA_T,
  visaType: { code: 'T', fee_usd: 30 },
  payment_option: PAYMENT_OPTIONS.CASH,
};

/**
 * Replaces the whole visa type, so the fee of 30 is gone too.
 */
const official: Partial<VisaMovement> = { visaOption: VISA_OPTIONS.VISA_K, visaType: { code: 'K' } };

// Each row holds the end of the test's title, the changes and the expected answer. Applying at the
// airport turns the answer for an official visa, but not for one paid by card.
test.each<[string, Partial<VisaMovement>, boolean]>([
  ['in cash', {}, true],
  ['by card', { payment_option: PAYMENT_OPTIONS.CARD }, false],
  ['by card after all, from a checkout that was still open', { isPaid: PAYMENT_STATUS.Paid }, false],
  ['in cash, and has the visa', { status: VISA_STATUS_OBJ.GRANTED }, false],
  // A counter's form names cash also where there is nothing to pay.
  ['nothing, since officers decide by letters', official, false],
  ['nothing, and has applied at the airport', { ...official, is_apply_at_airport: true }, true],
  ['by card, and has applied at the airport', { payment_option: PAYMENT_OPTIONS.CARD, is_apply_at_airport: true }, false],
  ['at the counter, where they also apply', { visaOption: VISA_OPTIONS.VOA, visaType: null, payment_option: null }, true],
])('whoever pays %s', (_how, changes, isIssuedThere) => {
  expect(isIssuedAtCounter({ ...cash, ...changes })).toBe(isIssuedThere);
});
