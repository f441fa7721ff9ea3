/*
 * Checks Khmer digits and names, dates written with them, and the texts for durations and
 * meetings. Tables pair each result with its exact text, spaces included. The tests that depend on
 * today set a fake clock, which is put back after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import * as khmer from './khmerCalendar';
import { convertToKhmerNumber, toLocaleNumber } from './numbers';

afterEach(() => vi.useRealTimers());

it('writes numbers and names in Khmer', () => {
  const cases = [
    [convertToKhmerNumber(30), '៣០'],
    [convertToKhmerNumber('007'), '០០៧'],
    [convertToKhmerNumber(0), null],
    [toLocaleNumber(5, 3), '០៥'],
    [toLocaleNumber('5'), null],
    [toLocaleNumber(Number.NaN), null],
    [khmer.getKhmerMonth('MARCH'), 'មិនា'],
    [khmer.getKhmerMonthByNumber(12), ''],
    [khmer.getKhmerDayByString('Next Monday'), 'next ច័ន្ទ'],
    [khmer.convertToKhDay('sunday') + khmer.convertToKhDay('x'), 'អាទិត្យ'],
    [khmer.getKhmerDay(0) + khmer.getKhmerDay(7, true) + khmer.getKhmerDay(8), 'អាទិត្យអា'],
    [khmer.getDayByNumber(7) + khmer.getDayByNumber(0), 'Sunday'],
  ];
  for (const [result, expected] of cases) expect(result).toBe(expected);
});

it('writes dates with Khmer names', () => {
  vi.useFakeTimers({ now: new Date(2024, 2, 6, 9) });
  const date = new Date(2024, 2, 5, 14, 5);
  // March has two spellings here on purpose: "មិនា" comes from the module's own list, "មីនា" from
  // the date library's locale. Don't unify them.
  const cases = [
    [khmer.getKhmerDate(date), '05 March 2024'],
    [khmer.getKhmerDayDate(date), 'អង្គារ, 05 មិនា 2024'],
    [khmer.toMonthKh(date), 'មីនា'],
    [khmer.getLogDate(date, true), '05 មិនា 2024 2:05 PM'],
    [khmer.getLogDateTime(date), '05 March 2:05 PM'],
    [khmer.toDateKh_V2(date), '5/មីនា/2024'],
    [khmer.toDateKh_V2(date, true), 'ថ្ងៃទី5 ខែមីនា ឆ្នាំ2024 វេលាម៉ោង 2:05 PM'],
    [khmer.formatKhmerDateLL(date), 'អង្គារ ទី៥ ខែមិនា 2:05 PM'],
    [khmer.formatKhmerDateLL(new Date(2023, 2, 5, 14, 5)), 'អាទិត្យ ទី៥ ខែមិនា 2:05 PM ឆ្នាំ២០២៣'],
    [khmer.telegramDate(new Date(2024, 2, 6, 8)), '8:00 AM'],
    [khmer.telegramDate(date), 'អង្គារ'],
    [khmer.telegramDate(new Date(2024, 2, 8)), '08/03'],
  ];
  for (const [result, expected] of cases) expect(result).toBe(expected);
  for (const write of [khmer.getKhmerDate, khmer.getLogDate, khmer.toDateKh_V2, khmer.getTimeV3, khmer.formatKhmerDateLL, khmer.telegramDate]) {
    expect(write(null)).toBe('');
  }
  // The long form joins two empty texts with a space, and only the trim makes that empty. The loop
  // above doesn't reach this form.
  expect(khmer.toDateKh_V2(null, true)).toBe('');
});

it('tells how long something takes and when it begins', () => {
  vi.useFakeTimers({ now: new Date(2024, 2, 5, 12) });
  const at = (hour: number, minute = 0) => new Date(2024, 2, 5, hour, minute);
  // Hour 35 rolls over to 11:05 the next day, so 1565 minutes pass: 1 day, 2 hours, 5 minutes. A
  // reversed range counts as 0 and leaves just the two separating spaces.
  expect([khmer.durationBtwStartAndEnd(at(9), at(35, 5)), khmer.durationBtwStartAndEnd(at(9), at(8))]).toEqual(['1 ថ្ងៃ 2 ម៉ោង 5 នាទី', '  ']);
  expect([khmer.getRemainTimeLeft(at(13, 5), at(14)), khmer.getRemainTimeLeft(at(11), at(13)), khmer.getRemainTimeLeft(at(9), at(10))]).toEqual([
    ' 1ម៉ោង 5នាទី',
    'កំពុងប្រជ៉ំ',
    'ការប្រជ៉ំផុតកំណត់',
  ]);
});
