import type { FormValues } from '@/app/modules/form';
import type { Edition } from '@/shared/domain/edition';
import { PAYMENT_OPTIONS } from '@/shared/domain/paymentOptions';
import type { StayLimit } from '@/shared/domain/records/references';
import { addMonth, formatFormDate, toDateKey } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';

/** Whoever stands at a counter arrives today and pays there. The global form doesn't ask for the departure either. */
export function counterValues(now: Date, { dateDoreduruDeparture }: FormValues, edition: Edition): FormValues {
  const departure = formatFormDate(dateDoreduruDeparture);
  const isAhead = departure && toDateKey(departure)! >= toDateKey(now)!;
  return {
    dateOfArrival: now,
    intendedDateOfEntry: now,
    payment_option: PAYMENT_OPTIONS.CASH,
    ...(edition === 'global' && !isAhead && { dateDoreduruDeparture: addMonth(now, 1) }),
  };
}

const UNITS = { 1: 'day', 2: 'month', 3: 'year' } as const;

/** The last day on which a visa lets its holder stay; null when it names no limit. */
export function endOfStay(now: Date, { limit_duration_of_stay, limit_duration_of_stay_type }: StayLimit): Date | null {
  const unit = UNITS[limit_duration_of_stay_type?.key as keyof typeof UNITS];
  return unit && limit_duration_of_stay ? dayjs(now).add(limit_duration_of_stay, unit).toDate() : null;
}
