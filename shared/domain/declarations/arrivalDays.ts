import { daysBetween, numberToDate, toDateKey } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';
import type { Edition } from '../edition';
import type { ArrivalMovement } from '../records/arrival';
import type { DayKey, Nothing } from '../records/values';
import { isOneOf, STATUS_OBJ_V2 } from '../statuses/statuses';
import { choseEarlier } from '../visas/visaOptionSets';

/** When a declaration can be made, and how long it counts. */

/** A declaration can name one of this many days of arrival, counted from today. */
const DAYS_AHEAD = 7;

/** The days of arrival that can be declared today. */
export const declarableDays = (today: Date): Date[] => Array.from({ length: DAYS_AHEAD }, (_, count) => dayjs(today).add(count, 'day').toDate());

/** The first day on which an arrival can be declared; null when that is possible today. */
export function openingDay(arrival: DayKey | Nothing, today: Date): Date | null {
  const day = numberToDate(arrival);
  const opening =
    day &&
    dayjs(day)
      .subtract(DAYS_AHEAD - 1, 'day')
      .toDate();
  return opening && daysBetween(today, opening) > 0 ? opening : null;
}

/** Planes are late, and some land after midnight. So a declaration counts for this many days, counted from the day of arrival. */
const VALID_DAYS = 3;

/** The operator may set another number of days. */
export type Validity = { expiration_minimum?: number; expiration_validation?: boolean } | Nothing;

/** The earliest day of arrival whose declarations still count. The code, the lists and all searches use this day, so that they agree on what is valid. */
export const firstValidDay = (today: Date, config: Validity): DayKey =>
  toDateKey(
    dayjs(today)
      .subtract((config?.expiration_minimum || VALID_DAYS) - 1, 'day')
      .toDate(),
  )!;

/** Whether the day of arrival is so long ago that the declaration's code doesn't count any more. */
export const hasEnded = ({ dateArrivalKey }: Pick<ArrivalMovement, 'dateArrivalKey'>, today: Date, config: Validity): boolean =>
  !dateArrivalKey || dateArrivalKey < firstValidDay(today, config);

/** Whether two days of arrival belong to one journey: the declaration for the earlier day still counts on the later one. */
export const isOneArrival = (one: DayKey, other: DayKey, config: Validity): boolean =>
  !hasEnded({ dateArrivalKey: Math.min(one, other) }, numberToDate(Math.max(one, other))!, config);

/** In the mainland edition declarations are marked as expired only where the operator has switched this on. */
export const mayExpire = (edition: Edition, config: Validity): boolean => edition === 'global' || Boolean(config?.expiration_validation);

/** Whether a declaration has ended without an arrival, so that its traveller's visa was not used. A draft without a day of arrival hasn't ended. */
const endedUnused = (row: Pick<ArrivalMovement, 'dateArrivalKey' | 'status'>, today: Date, config: Validity): boolean =>
  Boolean(row.dateArrivalKey) && !isOneOf(row.status, STATUS_OBJ_V2.ARRIVED) && hasEnded(row, today, config);

type Declared = Pick<ArrivalMovement, 'dateArrivalKey' | 'isDeleted' | 'status' | 'visaOption' | 'visa_key'>;

/**
 * Whether an application that names this declaration is free for another one. The declaration may have been deleted, may have ended without an
 * arrival, or may have changed to another application since. A draft that only chose the application can still choose another.
 */
export const leavesFree = (declaration: Declared, applicationKey: string, today: Date, config: Validity): boolean => {
  const { isDeleted, status, visa_key } = declaration;
  const isUndecided = isOneOf(status, STATUS_OBJ_V2.PENDING) && choseEarlier(declaration);
  return Boolean(isDeleted) || visa_key !== applicationKey || isUndecided || endedUnused(declaration, today, config);
};
