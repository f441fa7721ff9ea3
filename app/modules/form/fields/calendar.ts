import { type DateLocale, dayjs } from '@/shared/utilities/dayjs';

/** Calculates the days that a calendar shows. */

interface Limits {
  minimumDate?: Date;
  maximumDate?: Date;
}

/** The number of years before and after today in a calendar without limits. */
const YEARS_AROUND = 100;

/** Only the day is compared: the day of a limit is itself allowed, at any hour. */
const isWithin = (date: Date, { minimumDate, maximumDate }: Limits): boolean =>
  !(minimumDate && dayjs(date).isBefore(minimumDate, 'day')) && !(maximumDate && dayjs(date).isAfter(maximumDate, 'day'));

/** The weeks of the date's month. The language decides with which weekday a week begins. Every day keeps the date's time. */
export function calendarMonth(value: Date, locale: DateLocale, limits: Limits) {
  const month = dayjs(value).locale(locale);
  const first = month.date(1);
  const begin = first.subtract((7 + first.day() - first.startOf('week').day()) % 7, 'day');
  const count = Math.ceil((first.diff(begin, 'day') + month.daysInMonth()) / 7);
  return Array.from({ length: count }, (_, week) =>
    Array.from({ length: 7 }, (_day, weekday) => {
      const day = begin.add(week * 7 + weekday, 'day');
      return { date: day.toDate(), isOfMonth: day.month() === month.month(), isAllowed: isWithin(day.toDate(), limits) };
    }),
  );
}

/** Moves the date, but never beyond the limits. */
export function moveDay(value: Date, amount: number, unit: 'day' | 'month' | 'year', limits: Limits): Date {
  const moved = dayjs(value).add(amount, unit).toDate();
  if (isWithin(moved, limits)) return moved;
  return (amount < 0 ? limits.minimumDate : limits.maximumDate) ?? moved;
}

export function yearsBetween(value: Date, { minimumDate, maximumDate }: Limits): number[] {
  const first = Math.min(value.getFullYear(), minimumDate?.getFullYear() ?? value.getFullYear() - YEARS_AROUND);
  const last = Math.max(value.getFullYear(), maximumDate?.getFullYear() ?? value.getFullYear() + YEARS_AROUND);
  return Array.from({ length: last - first + 1 }, (_, index) => first + index);
}
