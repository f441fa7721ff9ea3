import { dayjs } from './dayjs';

/**
 * Reads the dates in records, and the keys that records store beside them. A day key is a day on the
 * device's calendar, as the number YYYYMMDD. A page key is a time, as YYYYMMDDHHmmss. The difference
 * of two keys isn't a number of days: use `daysBetween`.
 */

const validOrNull = (date: unknown): Date | null => (date instanceof Date && !Number.isNaN(date.getTime()) ? date : null);

/** The local midnight at which a day begins; null for a day that doesn't exist. January is month 1. */
function dayOf(year: number, month: number, day: number): Date | null {
  const date = new Date(year, month - 1, day);
  // `Date` turns the 30th of February into a day in March.
  return date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day ? date : null;
}

const dayIn = (parts: RegExpExecArray | null): Date | null => parts && dayOf(Number(parts[1]), Number(parts[2]), Number(parts[3]));

const KEY = /^(\d{4})(\d\d)(\d\d)(?:\d{6})?$/;

/** Reads the day of a day key or a page key, and gives its start; null for any other value. */
export const numberToDate = (key: number | string | null | undefined): Date | null => dayIn(KEY.exec(String(key)));

const ISO_DATE = /^(\d{4})[-/]?(\d\d)[-/]?(\d\d)(?:$|[T ](?:[01]\d|2[0-3]):?[0-5]\d)/i;
/** "Tue, 05 Mar 2024 …" and "Tue Mar 05 2024 …". `Date` accepts far more texts, for instance "Room 12". */
const WRITTEN_DATE = /^(?:[A-Z][a-z]{2},? )?(?:\d{1,2} [A-Z][a-z]{2}|[A-Z][a-z]{2} \d{1,2}) \d{4}\b/;

function readText(text: string): Date | null {
  if (/^\d+$/.test(text)) return numberToDate(text);
  const iso = ISO_DATE.exec(text);
  const isDate = iso ? dayIn(iso) : WRITTEN_DATE.test(text);
  // Unlike `Date`, the library reads a date without an offset as local time.
  return isDate ? validOrNull(dayjs(text).toDate()) : null;
}

interface TimeRecord {
  toDate?: () => unknown;
  _seconds?: number | string;
  seconds?: number | string;
  /** The fields of a calendar date. January is 0. For a missing field, the first month or day is taken. */
  year?: number;
  month?: number;
  day?: number;
  hour?: number;
  minute?: number;
  second?: number;
}

/** Whether the value is a marker, which the server will replace with the time at which it stores the record. */
export function isTimeMarker(value: unknown): boolean {
  if (typeof value !== 'object' || value === null || 'toDate' in value) return false;
  return '_methodName' in value || ('isEqual' in value && typeof value.isEqual === 'function');
}

function readRecord(record: TimeRecord): Date | null {
  if (typeof record.toDate === 'function') return validOrNull(record.toDate());
  if (isTimeMarker(record)) return new Date();
  if ('_seconds' in record || 'seconds' in record) {
    return validOrNull(new Date(Math.floor(Number(record._seconds || record.seconds || 0)) * 1000));
  }
  const { year, month = 0, day = 1, hour = 0, minute = 0, second = 0 } = record;
  return year && dayOf(year, month + 1, day) ? validOrNull(new Date(year, month, day, hour, minute, second)) : null;
}

/**
 * Reads a time in any form that records contain: a date, a cloud timestamp or its JSON form, a marker for
 * the server's time, a text, or a number. Numbers are day keys in documents, and milliseconds in rows of the
 * local tables. Null when the value contains no date.
 */
export function formatFormDate(value: unknown, numbersAre: 'dayKeys' | 'milliseconds' = 'dayKeys'): Date | null {
  if (!value) return null;
  if (typeof value === 'string') return readText(value.trim());
  if (typeof value === 'number' && numbersAre === 'dayKeys') return numberToDate(value);
  if (typeof value === 'number' || value instanceof Date) return validOrNull(new Date(value));
  return typeof value === 'object' ? readRecord(value) : null;
}

/**
 * Turns a chosen day into a time at which clocks from Honolulu to Auckland all show this day. So the day stays
 * the same when the traveller comes to another time zone. In the few places where this time would be another
 * day, the date isn't changed.
 */
export function toDayMoment(date: Date): Date {
  const moment = new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), 10, 30));
  return moment.getDate() === date.getDate() ? moment : date;
}

/** Like `formatFormDate`, for times that will be shown. A number that isn't a valid key is read as milliseconds. */
export const readTime = (value: unknown): Date | null =>
  formatFormDate(value, typeof value === 'number' && !KEY.test(String(value)) ? 'milliseconds' : 'dayKeys');

/** The given argument, or the current time if there is no argument. An argument that is undefined isn't replaced. */
export const givenOrNow = (given: readonly unknown[]): unknown => (given.length > 0 ? given[0] : new Date());

/**
 * The day key of any stored time; null when the value contains no date. Without an argument, the
 * key of today. An argument that is undefined gives null, and never today.
 */
export function toDateKey(): number;
export function toDateKey(value: unknown): number | null;
export function toDateKey(...given: [value?: unknown]): number | null {
  const date = readTime(givenOrNow(given));
  return date && date.getFullYear() * 10_000 + (date.getMonth() + 1) * 100 + date.getDate();
}

export const pageKey = (): number => Number(dayjs().format('YYYYMMDDHHmmss'));

/** The time in whole seconds since 1970. */
export function dateToSeverTimeStamp(value: unknown): number | null {
  const date = formatFormDate(value);
  return date && Math.floor(date.getTime() / 1000);
}

/** The same day in a later month, or the last day of that month if it is too short. */
export const addMonth = (date: Date, months: number): Date => dayjs(date).add(months, 'month').toDate();

/**
 * Reads a day that a record stores both as a key and as a time. The key decides, because the time belongs
 * to the place where the day was chosen, and may be on another day here.
 */
export function readDay(key: number | null | undefined, moment: unknown): Date | null {
  const date = formatFormDate(moment);
  return toDateKey(date) === key ? date : (numberToDate(key) ?? date);
}

/** The number of calendar days from the first to the second date. Changes to summer time make no difference. */
export function daysBetween(first: Date, second: Date): number {
  const dayNumber = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86_400_000;
  return dayNumber(second) - dayNumber(first);
}
