import { daysBetween, formatFormDate, givenOrNow, readTime } from './dates';
import { type DateLocale, dayjs } from './dayjs';
import { toKhmerDigits } from './khmerDigits';
import { toNumber } from './numbers';

/**
 * Texts for the screens. They take any stored time; where there is no date in
 * it they give the empty text. With the Khmer flag names and digits are Khmer.
 */
const withDigits = (text: string, locale: DateLocale) => (locale === 'km' ? toKhmerDigits(text) : text);

const write = (date: Date, pattern: string, locale: DateLocale = 'en') => withDigits(dayjs(date).locale(locale).format(pattern), locale);

const localeOf = (khmer: boolean): DateLocale => (khmer ? 'km' : 'en');

/** A stored time in a pattern of the date library. */
export function formatDate(value: unknown, pattern: string, khmer = false): string {
  const date = readTime(value);
  return date ? write(date, pattern, localeOf(khmer)) : '';
}

/** "2024-03-05", or "2024-03-05 14:05:09" without the date-only flag. */
export const toSQLDate = (value: unknown, dateOnly = false, khmer = false): string => formatDate(value, dateOnly ? 'YYYY-MM-DD' : 'YYYY-MM-DD HH:mm:ss', khmer);

/** "05-Mar-2024" */
export const toSQLDateV2 = (value: unknown, khmer = false): string => formatDate(value, 'DD-MMM-YYYY', khmer);

/** "March 05 2024" */
export const toMidDate = (value: unknown, khmer = false): string => formatDate(value, 'MMMM DD YYYY', khmer);

/** "05/03/2024", without an argument that of today. */
export const toDateDMY = (...given: [value?: unknown]): string => formatDate(givenOrNow(given), 'DD/MM/YYYY');

/** The long date of a language: "March 5, 2024", "5 mars 2024". Null when there is no date. */
export function toFormDate(value: unknown, locale: DateLocale = 'en'): string | null {
  const date = readTime(value);
  return date && write(date, 'LL', locale);
}

/** "2:05 PM" */
export const getHour = (value: unknown): string => formatDate(value, 'h:mm A') || 'unknown date';

/** How long ago or how soon: "5 minutes ago", "Yesterday at 2:05 PM", "Friday at 2:05 PM", "Mar 05". */
export function fromNow(value: unknown, khmer = false): string {
  const date = formatFormDate(value);
  if (!date) return khmer ? 'មិនស្គាល់កាលបរិច្ឆេទ' : 'unknown date';

  const locale = localeOf(khmer);
  const at = khmer ? '' : '[at]';
  const days = daysBetween(new Date(), date);
  if (days === 0) return withDigits(dayjs(date).locale(locale).fromNow(), locale);
  if (days === -1) return write(date, `[${khmer ? 'ម្សិលមិញ' : 'Yesterday'}] ${at} h:mm A`, locale);
  if (days === 1) return write(date, `[${khmer ? 'ថ្ងៃស្អែក' : 'Tomorrow'}] ${at} h:mm A`, locale);
  return write(date, days > 0 && days < 7 ? `dddd ${at} h:mm A` : 'MMM DD', locale);
}

/** The moment of a cloud timestamp; with the flag as "Mar 5 2024". */
export const timestampToDate = (timestamp: unknown, asText = false): Date | string | null =>
  asText ? formatDate(timestamp, 'MMM D YYYY') : formatFormDate(timestamp);

/** "2024-03-05" */
export const toDateKeyMidDash = (value: unknown): string => toSQLDate(value, true);

/** "Mar 05 2024" */
export const toMediumDate = (value: unknown): string => formatDate(value, 'MMM DD YYYY');

/** "5/3/2024, 2:05 PM" */
export const formatCalendarTimestamp = (value: unknown): string => formatDate(value, 'D/M/YYYY, h:mm A');

/** The same, null without a date. */
export const checkInAt = (value: unknown): string | null => formatCalendarTimestamp(value) || null;

/** "05" */
export const convertDateToDay = (value: unknown): string => formatDate(value, 'DD');

/** "2:05 PM" */
export const convertDateToTime = (value: unknown): string => formatDate(value, 'LT');

/** "Tuesday, March 5, 2024 2:05 PM", this year without the year. */
export const formatDateLL = (value: unknown): string => formatDate(value, 'LLLL').replace(`, ${new Date().getFullYear()}`, '');

/** "Tue, Mar 5, 2024 2:05 PM" */
export const formatDatellll = (value: unknown): string => formatDate(value, 'llll');

export const formatStatusDate = (value: unknown) => ({ day: formatDate(value, 'DD/MM/YYYY'), time: formatDate(value, 'HH:mm') });

export const formatStatusDateV2 = (value: unknown) => ({ day: formatDate(value, 'DD/MM/YYYY'), time: formatDate(value, 'hh:mm A') });

/** "5 minutes ago" */
export function dateToAgo(value: unknown, khmer = false): string {
  const date = readTime(value);
  if (!date) return '';
  return khmer ? toKhmerDigits(dayjs(date).locale('km').fromNow()) : dayjs(date).fromNow();
}

const clockReading = (seconds: number, pattern: string) => dayjs(new Date(2000, 0, 1, 0, 0, toNumber(seconds) % 86_400)).format(pattern);

/** The clock that many seconds after midnight, "2:05:09". */
export const secondTohmmss = (seconds: number): string => clockReading(seconds, 'h:mm:ss');

/** Its minutes and seconds, "05:09". */
export const secondTommss = (seconds: number): string => clockReading(seconds, 'mm:ss');

export {
  convertDateToTime as getTime,
  convertDateToTime as toTime,
  secondTommss as toClock,
  toDateKeyMidDash as toCalenderDate,
  toDateKeyMidDash as toSQLFormatDate,
};
