import { daysBetween, formatFormDate } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';
import type { StayLimit, VisaTypeObj } from '../records/references';
import type { Nothing } from '../records/values';

const UNITS = { 1: 'day', 2: 'month', 3: 'year' } as const;

/** The unit in which a stay is counted; undefined for an unknown unit. */
export const stayUnit = ({ limit_duration_of_stay_type }: StayLimit): (typeof UNITS)[keyof typeof UNITS] | undefined =>
  UNITS[limit_duration_of_stay_type?.key as keyof typeof UNITS];

export const hasSeveralEntries = (visaType: Pick<VisaTypeObj, 'entry_type'> | Nothing): boolean => visaType?.entry_type?.key === 2;

/** The last day on which a visa lets its holder stay; null for a visa without a limit. */
export function endOfStay(start: Date, limit: StayLimit): Date | null {
  const unit = stayUnit(limit);
  return unit && limit.limit_duration_of_stay ? dayjs(start).add(limit.limit_duration_of_stay, unit).toDate() : null;
}

/** The number of days of a stay, including the first and the last day; null when a date is missing. */
export function calculateDay(from: unknown, to: unknown): number | null {
  const start = formatFormDate(from);
  const end = formatFormDate(to);
  return start && end && Math.abs(daysBetween(start, end)) + 1;
}
