/*
 * Checks the calendar's weeks, limits and years. The dates carry no zone, so they are read and
 * written in local time.
 */
import { expect, test } from 'vitest';
import { dayjs } from '@/shared/utilities/dayjs';
import { calendarMonth, moveDay, yearsBetween } from './calendar';

const at = (text: string) => dayjs(text).toDate();
const written = (date: Date) => dayjs(date).format('MM-DD HH');

test('a month is drawn in whole weeks, from the day on which the language begins them', () => {
  const days = (locale: 'en' | 'fr', date: string) => calendarMonth(at(date), locale, {}).map((week) => week.map((day) => written(day.date)));
  // 1 May 2026 is a Friday: five days back to Sunday give 26 April, four back to Monday give 27
  // April.
  expect(days('en', '2026-05-20T10:00').at(0)?.at(0)).toBe('04-26 10');
  expect(days('fr', '2026-05-20T10:00').at(0)?.at(0)).toBe('04-27 10');
  expect(days('fr', '2026-05-20T10:00').at(-1)?.at(-1)).toBe('05-31 10');
  expect(days('en', '2026-02-01T10:00')).toHaveLength(4);
});

test('limits allow their own days, and nothing goes past them', () => {
  // A day drawn at 10:00 on 3 May is earlier than this limit's 18:00 but still allowed, as only
  // days are compared.
  const limits = { minimumDate: at('2026-05-03T18:00'), maximumDate: at('2026-06-02T00:00') };
  const allowed = calendarMonth(at('2026-05-20T10:00'), 'en', limits)
    .flat()
    .filter((day) => day.isAllowed);
  expect([written(allowed.at(0)!.date), written(allowed.at(-1)!.date)]).toEqual(['05-03 10', '06-02 10']);
  expect(moveDay(at('2026-05-04T10:00'), -7, 'day', limits)).toEqual(limits.minimumDate);
  expect(moveDay(at('2026-05-31T10:00'), 1, 'month', limits)).toEqual(limits.maximumDate);
  expect(yearsBetween(at('2026-05-04'), limits)).toEqual([2026]);
  // Without a minimum the years begin 100 before the value: 1926 to 2026, both included, are 101.
  expect(yearsBetween(at('2026-05-04'), { maximumDate: at('2026-05-04') })).toHaveLength(101);
});
