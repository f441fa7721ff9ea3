/*
 * Checks how dates are written, how days are counted, how a clock reading moves between time zones
 * and how overlapping meetings are found. Most dates are built from local parts, so they follow
 * the machine's own zone. Where the present moment or the zone matters, a test fixes it first, and
 * the hook after each test restores both.
 */
import { afterEach, expect, it, vi } from 'vitest';
import * as texts from './dateTexts';
import * as days from './days';
import { minimumDateOfTheDay, validateDateTimeCalendar } from './meetings';
import { changeTimezone, getCurrentTimezone } from './timeZones';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

const date = new Date(2024, 2, 5, 14, 5, 9);

it('writes the further forms of a date', () => {
  // The clock stands one day after `date`, hence "a day ago" and "Yesterday". 14:00 on 6 March is
  // 5 minutes and 9 seconds back, hence five minutes.
  vi.useFakeTimers({ now: new Date(2024, 2, 6, 14, 5, 9) });
  const cases = [
    [texts.toMediumDate(date), 'Mar 05 2024'],
    [texts.toMidDate(date), 'March 05 2024'],
    [texts.checkInAt(date), '5/3/2024, 2:05 PM'],
    [texts.convertDateToTime(date), '2:05 PM'],
    [texts.formatDateLL(date), 'Tuesday, March 5 2:05 PM'],
    [texts.formatStatusDateV2(date).time, '02:05 PM'],
    [texts.dateToAgo(date), 'a day ago'],
    [texts.toCalendar(date), 'Yesterday at 2:05 PM'],
    [texts.fromNowV2(date), 'ម្សិលមិញ'],
    [texts.secondTohmmss(65), '12:01:05'],
    [texts.toClock(3665), '01:05'],
    [texts.toDateKeyMidDash(date.getTime()), '2024-03-05'],
    [texts.timestampToDate({ seconds: date.getTime() / 1000 }, true), 'Mar 5 2024'],
    [texts.dateToAgo(new Date(2024, 2, 6, 14), true), '៥ នាទីមុន'],
    [texts.checkInAt(undefined), null],
  ];
  for (const [result, expected] of cases) expect(result).toBe(expected);
  for (const write of [texts.toMediumDate, texts.formatDateLL, texts.dateToAgo, texts.toCalendar, texts.fromNowV2]) expect(write(null)).toBe('');
  expect(texts.formatStringDate('2024-03-05')).toEqual(new Date(2024, 2, 5));
  expect(texts.formatFormDateFileManager(date.getTime())).toEqual(date);
  expect(days.dayjsParseFormat()('05.03.2024', 'DD.MM.YYYY').toDate()).toEqual(new Date(2024, 2, 5));
});

it('finds days and their limits, across a change of the clocks', () => {
  vi.stubEnv('TZ', 'America/Los_Angeles');
  // 10 March has only 23 hours in this zone. Steps of 24 hours would reach 11 March at 1:00, so
  // the hour 0 proves that calendar days are added.
  expect(days.getDatesInRange(new Date(2024, 2, 9, 20), new Date(2024, 2, 11, 1)).map((day) => [day.getDate(), day.getHours()])).toEqual([
    [9, 0],
    [10, 0],
    [11, 0],
  ]);
  // An invalid last date must give an empty list too: no comparison with NaN is true, so the loop
  // never starts.
  for (const last of [new Date(2024, 2, 8), new Date(Number.NaN)]) expect(days.getDatesInRange(new Date(2024, 2, 9), last)).toEqual([]);
  expect(days.findDateFromDay(new Date(2024, 2, 11, 9), 1)).toEqual(new Date(2024, 2, 10, 9));
  expect(days.findDateFromDay(new Date(2024, 2, 11, 9), 1, 'start')).toEqual(new Date(2024, 2, 11));
  const time = new Date(2024, 2, 5, 14, 5, 9);
  expect(days.combineDateTime(new Date(2024, 2, 9), time)).toEqual(new Date(2024, 2, 9, 14, 5));
  expect(days.mapTimeToNewDate(new Date(2024, 2, 10, 1, 0, 7), time)).toEqual(new Date(2024, 2, 10, 14, 5, 7));
  const [day, year] = [5, 2024];
  expect([3, 2].map((month) => days.validDate({ day, month, year }, new Date(2024, 2, 5)))).toEqual([true, false]);
});

it('finds the moment of a reading elsewhere, also at a change of the clocks', () => {
  vi.stubEnv('TZ', 'Asia/Phnom_Penh');
  const noon = new Date('2024-07-01T12:00:00Z');
  expect(changeTimezone(noon, 'America/New_York')).toEqual(new Date('2024-07-01T19:00:00-04:00'));
  // New York skips from 2:00 to 3:00 on 10 March and falls back from 2:00 to 1:00 on 3 November.
  // These readings lie right at those limits, where an offset taken from the wrong side is an hour
  // off.
  for (const [reading, moment] of [
    ['2024-03-10T01:59:00+07:00', '2024-03-10T01:59:00-05:00'],
    ['2024-03-10T03:00:00+07:00', '2024-03-10T03:00:00-04:00'],
    ['2024-11-03T02:00:00+07:00', '2024-11-03T02:00:00-05:00'],
  ]) {
    expect(changeTimezone(new Date(reading), 'America/New_York')).toEqual(new Date(moment));
  }
  expect(getCurrentTimezone()).toEqual({ name: 'Asia, Phnom Penh', offset: -420, offsetString: 'GMT+7 +07:00', timezoneString: 'Asia/Phnom_Penh' });
});

it('keeps meetings of one day apart', () => {
  const at = (day: number, hour: number) => new Date(2024, 2, day, hour);
  const first = { start_date: at(5, 0), started_meeting_at: at(5, 9), end_meeting_at: at(5, 11) };
  const later = { start_date: at(6, 0), started_meeting_at: at(6, 10), end_meeting_at: at(6, 11) };
  // The first meeting ends at 11:00, after 10:00 on the same day, so it collides. Only the
  // differing `start_date` clears the second pair, because the end is moved to the new meeting's
  // day before the comparison.
  expect([validateDateTimeCalendar([first], { ...first, started_meeting_at: at(5, 10) }), validateDateTimeCalendar([first], later)]).toEqual([true, false]);
  expect([minimumDateOfTheDay([first, later], 1), minimumDateOfTheDay([first], 0)]).toEqual([at(6, 0), at(5, 9)]);
});
