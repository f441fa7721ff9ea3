import { toDateKey } from '@/shared/utilities/dates';
import type { DayKey, Nothing, Stored, TimeValue } from '../records/values';
import { type EachVisaStatus, type Status, VISA_STATUS_OBJ } from '../statuses/statuses';

/**
 * How far a visa application has come. Each status has its place here; all other
 * code asks the questions below, so that a new status behaves like its neighbours.
 */

export type VisaProgress = 'draft' | 'inReview' | 'refused' | 'granted';

const PROGRESS: EachVisaStatus<VisaProgress> = {
  [VISA_STATUS_OBJ.DRAFT.key]: 'draft',
  [VISA_STATUS_OBJ.REVIEW.key]: 'inReview',
  [VISA_STATUS_OBJ.REJECTED.key]: 'refused',
  [VISA_STATUS_OBJ.GRANTED.key]: 'granted',
};

/** All statuses that have come so far, in the order asked for. */
export const statusesOf = (...wanted: readonly VisaProgress[]): Status[] =>
  wanted.flatMap((progress) => Object.values(VISA_STATUS_OBJ).filter(({ key }) => key !== -1 && PROGRESS[key] === progress));

export const statusKeysOf = (...wanted: readonly VisaProgress[]): number[] => statusesOf(...wanted).map(({ key }) => key);

type Application = Stored<{ status: Status }> | Nothing;

const hasCome = (...wanted: readonly VisaProgress[]) => {
  const keys = statusKeysOf(...wanted);
  return (application: Application): boolean => keys.includes(application?.status?.key ?? 0);
};

export const isDraft = hasCome('draft');

/** The officers look at it. */
export const isInReview = hasCome('inReview');

export const isGranted = hasCome('granted');

/** Whoever applies again makes another application; this one stays as it is. */
export const isRefused = hasCome('refused');

export const isDecided = hasCome('refused', 'granted');

/** The officers have it or have decided: no save changes it, and nothing is left to pay for it. */
export const isHandedIn = hasCome('inReview', 'refused', 'granted');

type Granted = Stored<{ exp_visa_date_key: DayKey; exp_visa_date: TimeValue }> | Nothing;

/** The last day of a granted visa; null as long as it has none. */
export const lastDayOf = (visa: Granted): DayKey | null => visa?.exp_visa_date_key || toDateKey(visa?.exp_visa_date);

/** Nobody enters with a visa that has ended by that day. */
export const endsBefore = (visa: Granted, day: DayKey): boolean => (lastDayOf(visa) ?? day) < day;
