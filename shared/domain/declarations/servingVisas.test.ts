/*
 * Checks what availabilityOf answers for a visa, the declaration that goes with it and a chosen
 * day of arrival. The cases vary one granted visa and one arrival row by spreading changes over
 * them, and a single test body runs them all against the same fixed today. Dates are numbers in
 * year, month, day order.
 */
import { expect, test } from 'vitest';
import { numberToDate } from '@/shared/utilities/dates';
import { type Status, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '../statuses/statuses';
import { VISA_OPTIONS } from '../visas/visaOptions';
import { availabilityOf } from './servingVisas';

const { ACTIVE, ARRIVED, PENDING } = STATUS_OBJ_V2;
const { GRANTED, REJECTED, REVIEW } = VISA_STATUS_OBJ;

const visa = { key: 'visa', status: GRANTED, visaOption: VISA_OPTIONS.VISA_T, intendedDateOfEntryKey: 20261228 };
/**
 * The arrival key marks the visa as taken by a declaration; without it, the visa counts as unused.
 */
const declared = { ...visa, arrival_movement_key: 'arrival' };
/**
 * Spread over a declared visa, this turns the answers 'promised' and 'used' into 'free'.
 */
const several = { visaType: { entry_type: { key: 2 } } };
/**
 * The visa_key must equal the key of the visa above for the declaration to hold it; the case with
 * 'another' breaks that link and expects 'free'.
 */
const arrivalOn = (dateArrivalKey: number | null, status: Status = ACTIVE) => ({ dateArrivalKey, status, visa_key: 'visa' });

// Each row holds title, visa, declaration, day and expected answer. A null declaration differs
// from an undefined one: for the same visa and day, null gives 'free' and undefined gives
// 'declared'. With undefined, the visa's own intended day decides: 20261228 is one day from
// 20261227, so 'declared', but three from 20261225, so 'promised'.
test.each([
  // Whoever has a visa that no declaration uses can enter with it on any day until it ends.
  ['granted for the day after', visa, null, 20261227, 'free'],
  ['in review for the next month', { ...visa, status: REVIEW, intendedDateOfEntryKey: 20270128 }, null, 20261227, 'free'],
  ['ends on the day of arrival', { ...visa, exp_visa_date_key: 20261227 }, null, 20261227, 'free'],
  ['ends before the arrival', { ...visa, exp_visa_date_key: 20261226 }, null, 20261227, 'ended'],
  ['has ended, and no day is chosen', { ...visa, exp_visa_date_key: 20261223 }, null, null, 'ended'],
  ['refused', { ...visa, status: REJECTED }, null, 20261228, null],
  ['only says that no visa is needed', { ...visa, visaOption: VISA_OPTIONS.VISA_EXEMPTION }, null, 20261228, null],
  ['its declaration is gone', declared, null, 20261227, 'free'],
  ['its declaration uses another visa now', declared, { ...arrivalOn(20261228), visa_key: 'another' }, 20261227, 'free'],
  ['its traveller never came', declared, arrivalOn(20261220), 20261227, 'free'],
  // A declaration uses the visa for its own journey. A plane can be late, and a journey can be put off.
  ['declared for the same day', declared, arrivalOn(20261227), 20261227, 'declared'],
  ['declared for the day after', declared, arrivalOn(20261228), 20261227, 'declared'],
  ['declared, and no day is chosen', declared, arrivalOn(20261230), null, 'declared'],
  ['declared for another journey', declared, arrivalOn(20261230), 20261225, 'promised'],
  ['declared for another journey, but there are several entries', { ...declared, ...several }, arrivalOn(20261230), 20261225, 'free'],
  ['the journey is over', declared, arrivalOn(20261210, ARRIVED), null, 'used'],
  ['the traveller has arrived, and comes back the day after', declared, arrivalOn(20261226, ARRIVED), 20261227, 'used'],
  ['the traveller has arrived, but there are several entries', { ...declared, ...several }, arrivalOn(20261226, ARRIVED), 20261227, 'free'],
  ['issued at the counter', { ...visa, status: REVIEW, visaOption: VISA_OPTIONS.VOA }, null, 20261228, null],
  ['paid for with a draft that has no day', declared, arrivalOn(null, PENDING), 20261227, 'declared'],
  ['declared by somebody else', declared, undefined, 20261227, 'declared'],
  ['declared by somebody else for another journey', declared, undefined, 20261225, 'promised'],
  ['declared by somebody else for a journey that is over', { ...declared, intendedDateOfEntryKey: 20261210 }, undefined, 20261227, null],
] as const)('a visa: %s', (_, row, declaration, day, availability) => {
  // Today is fixed at 20261224, so a visa that ended on 20261223 is 'ended' even with no day
  // chosen. The cast lets these partial rows stand in for full records.
  expect(availabilityOf({ visa: row, declaration } as never, { day, today: numberToDate(20261224)!, config: {} })).toBe(availability);
});
