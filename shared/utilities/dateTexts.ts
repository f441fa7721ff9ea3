import calendar from 'dayjs/plugin/calendar';
import { formatDate, formatFormDate } from './dates';
import { dayjs } from './dayjs';
import { toNumber } from './numbers';

/** Further texts of stored times. Without a date in the value they are empty. */

dayjs.extend(calendar);

/** "Mar 05 2024" */
export const toMediumDate = (value: unknown): string => formatDate(value, 'MMM DD YYYY');

/** "5/3/2024, 2:05 PM" */
export const checkInAt = (value: unknown): string => formatDate(value, 'D/M/YYYY, h:mm A');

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
  const date = formatFormDate(value);
  return date ? dayjs(date).locale(khmer ? 'km' : 'en').fromNow() : '';
}

/** "Yesterday at 2:05 PM", "Last Friday at 2:05 PM", "03/05/2024" */
export function toCalendar(value: unknown): string {
  const date = formatFormDate(value);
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
  const date = formatFormDate(value);
  return date ? dayjs(date).locale('km').calendar(null, KHMER_CALENDAR) : '';
}

const clockReading = (seconds: number, pattern: string) => dayjs(new Date(2000, 0, 1, 0, 0, toNumber(seconds))).format(pattern);

/** The clock that many seconds after midnight, "2:05:09". */
export const secondTohmmss = (seconds: number): string => clockReading(seconds, 'h:mm:ss');

/** Its minutes and seconds, "05:09". */
export const secondTommss = (seconds: number): string => clockReading(seconds, 'mm:ss');
