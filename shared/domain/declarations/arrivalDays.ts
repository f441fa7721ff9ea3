import { daysBetween, numberToDate } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';
import type { ArrivalMovement } from '../records/arrival';
import type { DayKey, Nothing } from '../records/values';
import { isOneOf, STATUS_OBJ_V2 } from '../statuses/statuses';
import { DAYS_AFTER_ARRIVAL } from '../statuses/statusRules';

/** When a declaration can be made, and how long it counts. */

/** So many days of arrival can be declared, today being the first. */
const DAYS_AHEAD = 7;

/** The days of arrival that can be declared today. */
export const declarableDays = (today: Date): Date[] => Array.from({ length: DAYS_AHEAD }, (_, count) => dayjs(today).add(count, 'day').toDate());

/** From which day on an arrival can be declared; null when it can be today. */
export function opensLater(arrival: DayKey | Nothing, today: Date): Date | null {
  const day = numberToDate(arrival);
  const opening =
    day &&
    dayjs(day)
      .subtract(DAYS_AHEAD - 1, 'day')
      .toDate();
  return opening && daysBetween(today, opening) > 0 ? opening : null;
}

type Validity = { expiration_minimum?: number } | Nothing;

/** Whether the day of arrival is so long ago that the code doesn't count any more. The operator may set another number of days. */
export function hasEnded({ dateArrivalKey }: Pick<ArrivalMovement, 'dateArrivalKey'>, today: Date, config: Validity): boolean {
  const arrival = numberToDate(dateArrivalKey);
  return !arrival || daysBetween(arrival, today) >= (config?.expiration_minimum || DAYS_AFTER_ARRIVAL);
}

/** Whether a declaration has ended without an arrival: its traveller's visa was not used. A draft without a day is still going on. */
export const endedUnused = (row: Pick<ArrivalMovement, 'dateArrivalKey' | 'status'>, today: Date, config: Validity): boolean =>
  Boolean(row.dateArrivalKey) && !isOneOf(row.status, STATUS_OBJ_V2.ARRIVED) && hasEnded(row, today, config);
