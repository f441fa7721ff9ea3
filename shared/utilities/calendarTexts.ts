import calendar from 'dayjs/plugin/calendar';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import duration from 'dayjs/plugin/duration';
import utc from 'dayjs/plugin/utc';
import { readTime } from './dates';
import { dayjs } from './dayjs';
import { toKhmerDigits } from './khmerDigits';

/** What needs more of the date library than the screens do. */

for (const plugin of [calendar, customParseFormat, duration, utc]) dayjs.extend(plugin);

/** The date library itself, with all that it can do here. */
export const dayjsParseFormat = (): typeof dayjs => dayjs;

/** "Yesterday at 2:05 PM", "Last Friday at 2:05 PM", "03/05/2024" */
export function toCalendar(value: unknown): string {
  const date = readTime(value);
  return date ? dayjs(date).calendar() : '';
}

const KHMER_CALENDAR = {
  lastWeek: 'dddd',
  lastDay: '[ម្សិលមិញ]',
  sameDay: 'h:mm A',
  nextDay: '[ស្អែក ម៉ោង] LT',
  nextWeek: 'dddd [ម៉ោង] LT',
  sameElse: 'DD/MM/YYYY',
};

/** The same in Khmer. */
export function fromNowV2(value: unknown): string {
  const date = readTime(value);
  return date ? toKhmerDigits(dayjs(date).locale('km').calendar(null, KHMER_CALENDAR)) : '';
}
