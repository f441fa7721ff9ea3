import customParseFormat from 'dayjs/plugin/customParseFormat';
import duration from 'dayjs/plugin/duration';
import utc from 'dayjs/plugin/utc';
import { dayjs } from '@/shared/utilities/dayjs';

// Computes with days, in the device's time zone. The given dates are never changed.

export const startAndEndDateOfDay = (date: Date) => ({
  startDate: dayjs(date).startOf('day').toDate(),
  endDate: dayjs(date).endOf('day').toDate(),
});

/** The start of every day from `first` to `last`. */
export function getDatesInRange(first: Date, last: Date): Date[] {
  const dates: Date[] = [];
  for (let day = dayjs(first).startOf('day'); day.valueOf() <= last.getTime(); day = day.add(1, 'day')) dates.push(day.toDate());
  return dates;
}

const yearsFromNow = (count: number, step: number) => Array.from({ length: count }, (_, index) => new Date().getFullYear() + index * step);

/** The current year and the years before it. */
export const getYearsList = (count: number): number[] => yearsFromNow(count, -1);

/** The current year and the years after it. */
export const getYearsListFromNow = (count: number): number[] => yearsFromNow(count, 1);

/** The day of `date` at the hour and minute of `time`; seconds are 0. */
export const combineDateTime = (date: Date, time: Date): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate(), time.getHours(), time.getMinutes());

/** The day of `date` at the hour and minute of `time`; the seconds of `date` stay. */
export const mapTimeToNewDate = (date: Date, time: Date): Date => dayjs(date).hour(time.getHours()).minute(time.getMinutes()).toDate();

/** The last minute of the day. */
export const maxDateOfTheDay = (date: Date): Date => dayjs(date).hour(23).minute(59).toDate();

export const addHours = (date: Date, hours: number): Date => new Date(date.getTime() + hours * 3_600_000);

export const getDate = (days: number, date: Date): number => dayjs(date).add(days, 'day').valueOf();

/** The date so many days earlier. With "start" or "end", it is the start or the end of the following day. */
export function findDateFromDay(date: Date, days: number, mode: 'now' | 'start' | 'end' = 'now'): Date {
  const earlier = dayjs(date).subtract(days, 'day');
  if (mode === 'now') return earlier.toDate();
  const next = earlier.add(1, 'day');
  return (mode === 'start' ? next.startOf('day') : next.endOf('day')).toDate();
}

/** Whether the date is on this day. January is month 1. */
export const validDate = ({ day, month, year }: { day: number; month: number; year: number }, date: Date): boolean =>
  date.getDate() === day && date.getMonth() + 1 === month && date.getFullYear() === year;

for (const plugin of [customParseFormat, duration, utc]) dayjs.extend(plugin);

/** The date library, with its plugins for reading texts by a pattern, for durations and for UTC. */
export const dayjsParseFormat = (): typeof dayjs => dayjs;

export { findDateFromDay as findPrevDayDate };
