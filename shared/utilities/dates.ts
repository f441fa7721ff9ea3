import { dayjs } from './dayjs';

/**
 * Dates as records hold them, and the keys that records store beside them. A
 * day key is the device's calendar day as the number YYYYMMDD, a page key a
 * moment as YYYYMMDDHHmmss. Neither may be subtracted to count days.
 */

const validOrNull = (date: unknown): Date | null => (date instanceof Date && !Number.isNaN(date.getTime()) ? date : null);

/** Local midnight of a day, its month counted from 1; null for a day that no calendar has. */
function dayOf(year: number, month: number, day: number): Date | null {
  const date = new Date(year, month - 1, day);
  // The platform reads the 30th of February as a day in March.
  return date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day ? date : null;
}

const dayIn = (parts: RegExpExecArray | null): Date | null => parts && dayOf(Number(parts[1]), Number(parts[2]), Number(parts[3]));

const KEY = /^(\d{4})(\d\d)(\d\d)(?:\d{6})?$/;

/** The start of the day that a day key or page key names; null when it names none. */
export const numberToDate = (key: number | string | null | undefined): Date | null => dayIn(KEY.exec(String(key)));

const ISO_DATE = /^(\d{4})[-/]?(\d\d)[-/]?(\d\d)(?:$|[T ](?:[01]\d|2[0-3]):?[0-5]\d)/i;
/** "Tue, 05 Mar 2024 …" and "Tue Mar 05 2024 …". Platforms read far more as a date, "Room 12" among it. */
const WRITTEN_DATE = /^(?:[A-Z][a-z]{2},? )?(?:\d{1,2} [A-Z][a-z]{2}|[A-Z][a-z]{2} \d{1,2}) \d{4}\b/;

function readText(text: string): Date | null {
  if (/^\d+$/.test(text)) return numberToDate(text);
  const iso = ISO_DATE.exec(text);
  const isDate = iso ? dayIn(iso) : WRITTEN_DATE.test(text);
  // Unlike the platform, the library reads a date without an offset as local.
  return isDate ? validOrNull(dayjs(text).toDate()) : null;
}

interface TimeRecord {
  toDate?: () => unknown;
  _seconds?: number | string;
  seconds?: number | string;
  /** The fields of a calendar: January is 0, and what is missing begins. */
  year?: number;
  month?: number;
  day?: number;
  hour?: number;
  minute?: number;
  second?: number;
}

/** Whether the value stands for the time at which the server will store the record. */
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
 * Any shape in which records carry a time: a date, a cloud timestamp or its
 * serialised form, a write marker, a text, a number. Documents hold numbers as
 * day keys, rows of the local tables as milliseconds. Null when there is no
 * date in the value.
 */
export function formatFormDate(value: unknown, numbersAre: 'dayKeys' | 'milliseconds' = 'dayKeys'): Date | null {
  if (!value) return null;
  if (typeof value === 'string') return readText(value.trim());
  if (typeof value === 'number' && numbersAre === 'dayKeys') return numberToDate(value);
  if (typeof value === 'number' || value instanceof Date) return validOrNull(new Date(value));
  return typeof value === 'object' ? readRecord(value) : null;
}

/**
 * The moment that stands for a chosen day: clocks from Honolulu to Auckland show
 * that day then, so it stays the same on a journey. Elsewhere the date stays as it is.
 */
export function toDayMoment(date: Date): Date {
  const moment = new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), 10, 30));
  return moment.getDate() === date.getDate() ? moment : date;
}

/** As `formatFormDate`, for what is about to be written: here a number without the digits of a key counts milliseconds. */
export const readTime = (value: unknown): Date | null =>
  formatFormDate(value, typeof value === 'number' && !KEY.test(String(value)) ? 'milliseconds' : 'dayKeys');

/** What was given; the present moment only when nothing was, not even a missing value. */
export const givenOrNow = (given: readonly unknown[]): unknown => (given.length > 0 ? given[0] : new Date());

/**
 * The day key of any stored time, null when there is no date in it. Without an
 * argument the key of today; a missing value never counts as today.
 */
export function toDateKey(): number;
export function toDateKey(value: unknown): number | null;
export function toDateKey(...given: [value?: unknown]): number | null {
  const date = readTime(givenOrNow(given));
  return date && date.getFullYear() * 10_000 + (date.getMonth() + 1) * 100 + date.getDate();
}

export const pageKey = (): number => Number(dayjs().format('YYYYMMDDHHmmss'));

/** Whole seconds since 1970. */
export function dateToSeverTimeStamp(value: unknown): number | null {
  const date = formatFormDate(value);
  return date && Math.floor(date.getTime() / 1000);
}

/** The same day of a later month, or that month's last day when it is shorter. */
export const addMonth = (date: Date, months: number): Date => dayjs(date).add(months, 'month').toDate();

/**
 * A day that a record keeps by its key and by a moment. The key decides: the moment
 * is one of the place where the day was chosen, and may lie in another day here.
 */
export function readDay(key: number | null | undefined, moment: unknown): Date | null {
  const date = formatFormDate(moment);
  return toDateKey(date) === key ? date : (numberToDate(key) ?? date);
}

/** Calendar days from the first to the second date, whatever the clocks did in between. */
export function daysBetween(first: Date, second: Date): number {
  const dayNumber = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86_400_000;
  return dayNumber(second) - dayNumber(first);
}
