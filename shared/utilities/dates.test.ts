/*
 * Tests reading, writing and shifting of dates under controlled clocks and time zones. Many tests
 * stub the `TZ` variable or freeze the time, then send values through the readers in `dates` and
 * the writers in `dateTexts` and compare the results with keys or exact texts. The cases cluster
 * around changes to summer time, the edges of days and months, and values that hold no date.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import * as furtherTexts from '@/uncalled/utilities/dateTexts';
import * as dateTexts from './dateTexts';
import { fromNow, getHour, toDateDMY, toFormDate, toSQLDate, toSQLDateV2 } from './dateTexts';
import { addMonth, dateToSeverTimeStamp, formatFormDate, numberToDate, pageKey, toDateKey, toDayMoment } from './dates';
import { changeDateToTimezone } from './timeZones';

// Without this, a frozen clock or a stubbed time zone would carry over into the next test and
// change its results.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

/**
 * Has `isEqual` as well as `toDate`, so it also checks that a real timestamp isn't mistaken for a
 * marker of the server's time, which would be read as now.
 */
const timestamp = (date: Date) => ({ toDate: () => date, isEqual: () => false });

// Summer time begins at 2:00 in the first of these time zones, and at midnight in the last two.
describe.each(['America/Los_Angeles', 'Asia/Phnom_Penh', 'America/Sao_Paulo', 'Africa/Cairo'])('in %s', (zone) => {
  it('keeps every day through its key, its date and its text', () => {
    vi.stubEnv('TZ', zone);
    // Proves that the stub took effect. Otherwise all zones would silently run in the machine's
    // own zone and the test would show nothing.
    expect(Intl.DateTimeFormat().resolvedOptions().timeZone).toBe(zone);
    for (const year of [1990, 2018, 2024]) {
      // In 1990 and 2018, which have 365 days, day 366 rolls over to 1 January of the next year.
      // The key is taken from the resulting date, so this case holds too.
      for (let day = 1; day <= 366; day += 1) {
        const noon = new Date(year, 0, day, 12);
        const key = noon.getFullYear() * 10_000 + (noon.getMonth() + 1) * 100 + noon.getDate();
        const text = toSQLDate(noon, true);
        const late = new Date(year, 0, day, 23, 59, 59);
        // Six forms of one day must give one key: two times of day, the key itself, its text, a
        // timestamp, and the midnight read back from the key. That midnight doesn't exist in some
        // zones on the day summer time begins.
        expect([noon, late, key, text, timestamp(noon), numberToDate(key)].map(toDateKey)).toEqual(Array(6).fill(key));
        expect(text.replaceAll('-', '')).toBe(String(key));
      }
    }
  });

  it('names the neighbouring days by the calendar', () => {
    vi.stubEnv('TZ', zone);
    vi.useFakeTimers();
    // Summer time begins on these days in Los Angeles, São Paulo and Cairo, in this order. A day
    // of 23 hours would break a count based on elapsed time, above all at 23:30 or 0:30.
    for (const today of [new Date(2024, 2, 10, 9), new Date(2018, 10, 4, 23, 30), new Date(2024, 3, 26, 0, 30)]) {
      vi.setSystemTime(today);
      const at = (days: number) => fromNow(new Date(today.getFullYear(), today.getMonth(), today.getDate() + days, 14, 5));
      expect([at(-1), at(1)]).toEqual(['Yesterday at 2:05 PM', 'Tomorrow at 2:05 PM']);
      // Two days back and seven days ahead lie just outside the range for names, so they get a
      // short date: from 10 March, "Mar 08" and "Mar 17". Six days ahead is the last that gets a
      // weekday.
      expect([at(-2), at(7)].join()).toMatch(/^[A-Z][a-z]{2} \d\d,[A-Z][a-z]{2} \d\d$/);
      expect(at(6)).toMatch(/^[A-Z][a-z]+day at 2:05 PM$/);
    }
  });
});

it('keeps a chosen day on a journey', () => {
  const zones = ['Pacific/Honolulu', 'America/Los_Angeles', 'Asia/Phnom_Penh', 'Asia/Tokyo', 'Pacific/Auckland'];
  for (const home of [...zones, 'Pacific/Niue']) {
    vi.stubEnv('TZ', home);
    // The chosen day is stored as 10:30 UTC on 10 January. That is 0:30 in Honolulu and 23:30 in
    // Auckland, both still on the 10th.
    const chosen = toDayMoment(new Date(2026, 0, 10, 20));
    expect([home, toDateKey(chosen)]).toEqual([home, 20260110]);
    // In Niue, 10:30 UTC is 23:30 on the 9th, so `toDayMoment` returns the date unchanged. The day
    // then holds at home but isn't promised in other zones.
    if (home === 'Pacific/Niue') continue;
    for (const zone of zones) {
      vi.stubEnv('TZ', zone);
      expect([home, zone, toDateKey(chosen)]).toEqual([home, zone, 20260110]);
    }
  }
});

it('reads a time in every shape that records hold', () => {
  const now = new Date(2026, 4, 1, 8, 30, 15, 250);
  vi.useFakeTimers({ now });
  const seconds = 1_709_600_709;
  // A whole second, because the record forms drop fractions: the 999,000,000 nanoseconds below
  // must not move the result.
  const moment = new Date(seconds * 1000);
  const day = new Date(2024, 1, 29);
  // The fields of a record count months from 0, so month 1 is February, and day 30 gives null. The
  // number 1_714_564_800_000 has 13 digits, while a key has 8 or 14, so it isn't read as a date
  // here.
  const cases: [unknown, Date | null][] = [
    [20240229, day],
    [20240229101112, day],
    ['20240229', day],
    ['2024-02-29', day],
    ['2024-02-29 00:00:00', day],
    [moment.toISOString(), moment],
    [moment.toUTCString(), moment],
    [moment.toString(), moment],
    [timestamp(moment), moment],
    [{ _seconds: seconds, _nanoseconds: 999_000_000 }, moment],
    [{ _seconds: 0, seconds }, moment],
    [{ _seconds: 0 }, new Date(0)],
    [{ year: 2024, month: 1, day: 29 }, day],
    [{ year: 2024, month: 1, day: 30 }, null],
    [{ isEqual: () => true, _methodName: 'serverTimestamp' }, now],
    [{ _methodName: 'serverTimestamp' }, now],
    ...[null, undefined, false, true, 0, Number.NaN, '', 20240230, 20241301, 1_714_564_800_000, 12, -20240229].map((value) => [value, null] as [unknown, null]),
    ...['2024-02-30', '2024-02-29T25:00', 'Room 12', '1', 'not a date', {}, [], { name: 'x' }, new Date(Number.NaN)].map(
      (value) => [value, null] as [unknown, null],
    ),
  ];
  // The value is compared along with its result, so that a failure shows which case broke.
  for (const [value, date] of cases) expect([value, formatFormDate(value)]).toEqual([value, date]);
});

it('never writes a date that is not there', () => {
  for (const value of [undefined, null, '', 0, 'soon', '20240230', {}, timestamp(new Date(Number.NaN)), new Date(Number.NaN)]) {
    // An explicit undefined must give the empty text; only a call without arguments means today.
    expect([toSQLDate(value), toSQLDate(value, true, true), toSQLDateV2(value), toDateDMY(value)]).toEqual(['', '', '', '']);
    expect([toFormDate(value), toDateKey(value), dateToSeverTimeStamp(value)]).toEqual([null, null, null]);
    expect([getHour(value), fromNow(value), fromNow(value, true)]).toEqual(['unknown date', 'unknown date', 'មិនស្គាល់កាលបរិច្ឆេទ']);
  }
});

it('writes dates in the forms of the screens', () => {
  const date = new Date(2024, 2, 5, 14, 5, 9);
  // The last value is in milliseconds. It has 13 digits and so can't be a key, which lets
  // `getHour` read it as a time.
  expect([toSQLDate(date), toSQLDate(date, true), toSQLDateV2(date), toDateDMY(date), getHour(date), getHour(date.getTime())]).toEqual([
    '2024-03-05 14:05:09',
    '2024-03-05',
    '05-Mar-2024',
    '05/03/2024',
    '2:05 PM',
    '2:05 PM',
  ]);
  expect([toSQLDate(date, true, true), toSQLDateV2(date, true)]).toEqual(['២០២៤-០៣-០៥', '០៥-មីនា-២០២៤']);
  const long = (['en', 'km', 'zh-cn', 'ja', 'ko', 'vi', 'th', 'fr', 'es'] as const).map((locale) => toFormDate(date, locale));
  expect(long).toEqual([
    'March 5, 2024',
    '៥ មីនា ២០២៤',
    '2024年3月5日',
    '2024年3月5日',
    '2024년 3월 5일',
    '5 tháng 3 năm 2024',
    '5 มีนาคม 2024',
    '5 mars 2024',
    '5 de marzo de 2024',
  ]);
});

it('gives today, page keys and later months', () => {
  vi.useFakeTimers({ now: new Date(2026, 0, 2, 3, 4, 5) });
  expect([toDateKey(), toDateKey(undefined), toDateKey(Date.now()), pageKey()]).toEqual([20260102, null, 20260102, 20260102030405]);
  expect([toDateDMY(), toDateDMY(undefined)]).toEqual(['02/01/2026', '']);
  expect(fromNow(new Date(2026, 0, 2, 3, 2, 5))).toBe('2 minutes ago');
  // Short months take their last day: 31 March becomes 30 April, and 29 February 2024 becomes 28
  // February 2025.
  expect([addMonth(new Date(2024, 2, 31), 1), addMonth(new Date(2024, 1, 29), 12)].map(toDateKey)).toEqual([20240430, 20250228]);
});

it('shows no word of the machine for what holds no date', () => {
  const odd = [undefined, null, '', 'x', 20240230, Number.NaN, Infinity, 1e21, {}, new Date(Number.NaN), { seconds: Number.NaN }];
  // Runs over all exports of both modules, so a new function is covered without a change here.
  // Each export must therefore be callable with a single value.
  for (const [name, write] of Object.entries({ ...dateTexts, ...furtherTexts })) {
    // `JSON.stringify` gives undefined for an undefined result, which is replaced by the empty
    // text. A null becomes "null", which the pattern below permits.
    const shown = odd.map((value) => JSON.stringify((write as (value: unknown) => unknown)(value)) ?? '');
    expect([name, shown.filter((text) => /NaN|undefined|Invalid/.test(text))]).toEqual([name, []]);
  }
});

it('shows the clock of another time zone', () => {
  vi.stubEnv('TZ', 'Asia/Phnom_Penh');
  const noon = new Date('2024-07-01T12:00:00Z');
  // The result is a shifted date whose local fields show the other zone's clock: noon UTC is 8:00
  // in New York, written here as 8:00 in Phnom Penh.
  expect(changeDateToTimezone(noon, 'America/New_York')).toEqual(new Date('2024-07-01T08:00:00+07:00'));
  // Auckland is 13 hours ahead of UTC in December, so the year changes as well, and the half
  // second is dropped.
  expect(changeDateToTimezone(new Date('2024-12-31T13:00:09.5Z'), 'Pacific/Auckland')).toEqual(new Date('2025-01-01T02:00:09+07:00'));
  expect(changeDateToTimezone(new Date('2024-07-01T04:00:00Z'), 'America/New_York')).toEqual(new Date('2024-07-01T00:00:00+07:00'));
});
