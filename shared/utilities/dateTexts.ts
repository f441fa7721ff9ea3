import { daysBetween, formatFormDate, givenOrNow, readTime } from './dates';
import { type DateLocale, dayjs } from './dayjs';
import { toKhmerDigits } from './khmerDigits';
import { toNumber } from './numbers';

/**
 * The functions of this file write dates for the screens. They accept any stored time, and give the
 * empty text for a value without a date. With `khmer`, names and digits are Khmer.
 */
const withDigits = (text: string, locale: DateLocale) => (locale === 'km' ? toKhmerDigits(text) : text);

const write = (date: Date, pattern: string, locale: DateLocale = 'en') => withDigits(dayjs(date).locale(locale).format(pattern), locale);

const localeOf = (khmer: boolean): DateLocale => (khmer ? 'km' : 'en');

/** Writes a stored time with a pattern of the date library. */
export function formatDate(value: unknown, pattern: string, khmer = false): string {
  const date = readTime(value);
  return date ? write(date, pattern, localeOf(khmer)) : '';
}

/** "2024-03-05 14:05:09"; with `dateOnly` "2024-03-05". */
export const toSQLDate = (value: unknown, dateOnly = false, khmer = false): string => formatDate(value, dateOnly ? 'YYYY-MM-DD' : 'YYYY-MM-DD HH:mm:ss', khmer);

/** "05-Mar-2024" */
export const toSQLDateV2 = (value: unknown, khmer = false): string => formatDate(value, 'DD-MMM-YYYY', khmer);

/** "05/03/2024"; without an argument, today's date. */
export const toDateDMY = (...given: [value?: unknown]): string => formatDate(givenOrNow(given), 'DD/MM/YYYY');

/** Writes a long date as is usual in a language: "March 5, 2024", "5 mars 2024". Null when there is no date. */
export function toFormDate(value: unknown, locale: DateLocale = 'en'): string | null {
  const date = readTime(value);
  return date && write(date, 'LL', locale);
}

/** "2:05 PM" */
export const getHour = (value: unknown): string => formatDate(value, 'h:mm A') || 'unknown date';

/** Writes a time as seen from now: "5 minutes ago", "Yesterday at 2:05 PM", "Friday at 2:05 PM", "Mar 05". */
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

export const clockReading = (seconds: number, pattern: string) => dayjs(new Date(2000, 0, 1, 0, 0, toNumber(seconds) % 86_400)).format(pattern);

/** Writes a duration in minutes and seconds: "05:09". */
export const secondTommss = (seconds: number): string => clockReading(seconds, 'mm:ss');
