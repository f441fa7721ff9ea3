import { toDateKey } from '@/shared/utilities/dates';
import type { DayKey, Nothing, Stored, TimeValue } from '../records/values';
import { type EachVisaStatus, type Status, VISA_STATUS_OBJ } from '../statuses/statuses';

/**
 * How far a visa application has come. Each status has its place here. All other code calls the functions below instead of naming a status, so that a
 * new status works everywhere.
 */

export type VisaProgress = 'draft' | 'inReview' | 'refused' | 'granted';

const PROGRESS: EachVisaStatus<VisaProgress> = {
  [VISA_STATUS_OBJ.DRAFT.key]: 'draft',
  [VISA_STATUS_OBJ.REVIEW.key]: 'inReview',
  [VISA_STATUS_OBJ.REJECTED.key]: 'refused',
  [VISA_STATUS_OBJ.GRANTED.key]: 'granted',
};

/** All statuses with one of these kinds of progress, in the order of the arguments. */
export const statusesOf = (...wanted: readonly VisaProgress[]): Status[] =>
  wanted.flatMap((progress) => Object.values(VISA_STATUS_OBJ).filter(({ key }) => key !== -1 && PROGRESS[key] === progress));

export const statusKeysOf = (...wanted: readonly VisaProgress[]): number[] => statusesOf(...wanted).map(({ key }) => key);

type Application = Stored<{ status: Status }> | Nothing;

const hasCome = (...wanted: readonly VisaProgress[]) => {
  const keys = statusKeysOf(...wanted);
  return (application: Application): boolean => keys.includes(application?.status?.key ?? 0);
};

export const isDraft = hasCome('draft');

/** The officers are checking the application. */
export const isInReview = hasCome('inReview');

export const isGranted = hasCome('granted');

/** Whoever applies again makes another application; the refused application stays as it is. */
export const isRefused = hasCome('refused');

export const isDecided = hasCome('refused', 'granted');

/** The officers have the application or have decided on it: no save changes it, and there is nothing left to pay. */
export const isHandedIn = hasCome('inReview', 'refused', 'granted');

export type Granted = Stored<{ exp_visa_date_key: DayKey; exp_visa_date: TimeValue }>;

/** The last day of a granted visa; null while the visa has no such day. */
export const lastDayOf = (visa: Granted | Nothing): DayKey | null => visa?.exp_visa_date_key || toDateKey(visa?.exp_visa_date);

/** Whether a visa ends before a day, so that nobody can enter with it on that day. */
export const endsBefore = (visa: Granted | Nothing, day: DayKey): boolean => (lastDayOf(visa) ?? day) < day;
