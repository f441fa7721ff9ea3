/*
 * Checks the rules for arrival days and for freeing a visa with tables of cases. They are measured
 * from one fixed day, so the results don't depend on the clock.
 */
import { expect, test } from 'vitest';
import { numberToDate, toDateKey } from '@/shared/utilities/dates';
import { STATUS_OBJ_V2 } from '../statuses/statuses';
import { declarableDays, leavesFree, openingDay } from './arrivalDays';

const today = numberToDate(20261224)!;

test('an arrival can be declared from the day on that lists it among the days to choose', () => {
  expect(
    declarableDays(today)
      .map((day) => toDateKey(day))
      .at(-1),
  ).toBe(20261230);
  // The list ends six days after today, 24 + 6 = 30 December. A later arrival opens six days
  // ahead: 31 December on the 25th, 13 January on the 7th. An arrival already in the list, a past
  // one and a missing one have no opening day.
  for (const [arrival, opening] of [
    [20261230, null],
    [20261231, 20261225],
    [20270113, 20270107],
    [20261201, null],
    [null, null],
  ] as const)
    expect(toDateKey(openingDay(arrival, today))).toBe(opening);
});

test('a visa is free again some days after an arrival that never was, as long as only a draft has chosen it, and when its declaration was deleted', () => {
  const { ACTIVE, ARRIVED, DELETED, PENDING } = STATUS_OBJ_V2;
  const chosen = { visaOption: { key: 'VISA_T', visaHeaderKey: 'header' } };
  // Without a config, an arrival two days ago still holds the visa and one three days ago frees
  // it; with a minimum of 5, three days aren't enough.
  for (const [declaration, isFree, config] of [
    [{ dateArrivalKey: 20261222, status: ACTIVE }, false],
    [{ dateArrivalKey: 20261221, status: ACTIVE }, true],
    [{ dateArrivalKey: 20261221, status: ACTIVE }, false, { expiration_minimum: 5 }],
    [{ dateArrivalKey: 20261221, status: ARRIVED }, false],
    [{ dateArrivalKey: 20261224, status: ACTIVE, visa_key: 'another' }, true],
    [{ dateArrivalKey: 20261224, status: ACTIVE, ...chosen }, false],
    [{ dateArrivalKey: 20261224, status: DELETED, isDeleted: true, ...chosen }, true],
    [{ dateArrivalKey: null, status: PENDING, ...chosen }, true],
    // The application was made with this draft.
    [{ dateArrivalKey: null, status: PENDING }, false],
  ] as const)
    expect(leavesFree({ visa_key: 'visa', ...declaration } as never, 'visa', today, config)).toBe(isFree);
});
