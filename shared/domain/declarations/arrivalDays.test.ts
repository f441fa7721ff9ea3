import { expect, test } from 'vitest';
import { numberToDate, toDateKey } from '@/shared/utilities/dates';
import { STATUS_OBJ_V2 } from '../statuses/statuses';
import { declarableDays, endedUnused, openingDay } from './arrivalDays';

const today = numberToDate(20261224)!;

test('an arrival can be declared from the day on that lists it among the days to choose', () => {
  expect(
    declarableDays(today)
      .map((day) => toDateKey(day))
      .at(-1),
  ).toBe(20261230);
  for (const [arrival, opening] of [
    [20261230, null],
    [20261231, 20261225],
    [20270113, 20270107],
    [20261201, null],
    [null, null],
  ] as const)
    expect(toDateKey(openingDay(arrival, today))).toBe(opening);
});

test('a visa is free again some days after an arrival that never was', () => {
  const { ACTIVE, ARRIVED, PENDING } = STATUS_OBJ_V2;
  expect(endedUnused({ dateArrivalKey: 20261222, status: ACTIVE }, today, null)).toBe(false);
  expect(endedUnused({ dateArrivalKey: 20261221, status: ACTIVE }, today, null)).toBe(true);
  expect(endedUnused({ dateArrivalKey: 20261221, status: ACTIVE }, today, { expiration_minimum: 5 })).toBe(false);
  expect(endedUnused({ dateArrivalKey: 20261221, status: ARRIVED }, today, null)).toBe(false);
  expect(endedUnused({ dateArrivalKey: null, status: PENDING }, today, null)).toBe(false);
});
