import calendar from 'dayjs/plugin/calendar';
import { readTime } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';
import { toKhmerDigits } from '@/shared/utilities/khmerDigits';

/** Stored times as a calendar near today names them. Without a date in the value a text is empty. */

dayjs.extend(calendar);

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
