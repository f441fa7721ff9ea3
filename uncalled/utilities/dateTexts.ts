import calendar from 'dayjs/plugin/calendar';
import { clockReading, formatDate, toSQLDate } from '@/shared/utilities/dateTexts';
import { formatFormDate, readTime } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';
import { toKhmerDigits } from '@/shared/utilities/khmerDigits';

// More ways to write stored times. The text is empty when the value contains no date.

dayjs.extend(calendar);

/** "March 05 2024" */
export const toMidDate = (value: unknown, khmer = false): string => formatDate(value, 'MMMM DD YYYY', khmer);

/** The time of a cloud timestamp; with `asText` as "Mar 5 2024". */
export const timestampToDate = (timestamp: unknown, asText = false): Date | string | null =>
  asText ? formatDate(timestamp, 'MMM D YYYY') : formatFormDate(timestamp);

/** "2024-03-05" */
export const toDateKeyMidDash = (value: unknown): string => toSQLDate(value, true);

/** "Mar 05 2024" */
export const toMediumDate = (value: unknown): string => formatDate(value, 'MMM DD YYYY');

/** "5/3/2024, 2:05 PM" */
export const formatCalendarTimestamp = (value: unknown): string => formatDate(value, 'D/M/YYYY, h:mm A');

/** "5/3/2024, 2:05 PM", or null without a date. */
export const checkInAt = (value: unknown): string | null => formatCalendarTimestamp(value) || null;

/** "05" */
export const convertDateToDay = (value: unknown): string => formatDate(value, 'DD');

/** "2:05 PM" */
export const convertDateToTime = (value: unknown): string => formatDate(value, 'LT');

/** "Tuesday, March 5, 2024 2:05 PM". The current year is left out. */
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

/** The time so many seconds after midnight: "2:05:09". */
export const secondTohmmss = (seconds: number): string => clockReading(seconds, 'h:mm:ss');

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

/** Like `toCalendar`, in Khmer. */
export function fromNowV2(value: unknown): string {
  const date = readTime(value);
  return date ? toKhmerDigits(dayjs(date).locale('km').calendar(null, KHMER_CALENDAR)) : '';
}

/** Like `formatFormDate`, but a number always means milliseconds, as in the times of files. */
export const formatFormDateFileManager = (value: unknown): Date | null => formatFormDate(value, 'milliseconds');

/** Reads a date from a text: "2024-03-05" gives the start of that day. */
export const formatStringDate = (text: unknown): Date | null => (typeof text === 'string' ? formatFormDate(text) : null);

export {
  convertDateToTime as getTime,
  convertDateToTime as toTime,
  toDateKeyMidDash as toCalenderDate,
  toDateKeyMidDash as toSQLFormatDate,
  formatStringDate as toDateCalendar,
  formatStringDate as toDateFormatSQL,
};
export { secondTommss as toClock } from '@/shared/utilities/dateTexts';
export { formatFormDate as formatFormDateV1, toDateKey as toDateKeyFromDate, toDateKey as toDateKeyV1 } from '@/shared/utilities/dates';
