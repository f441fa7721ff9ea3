import { toDateKey } from '../utilities/dates';
import type { DayKey, Nothing, Stored, TimeValue } from './records/values';
import { isOneOf, type Status, VISA_STATUS_OBJ } from './statuses';

/** What the status of a visa application means. Ask here, so that a new status is added in one place. */

type Application = Stored<{ status: Status }> | Nothing;

const { GRANTED, REJECTED, REVIEW } = VISA_STATUS_OBJ;

/** The officers have it or have decided: no save changes it, and nothing is left to pay for it. */
export const isHandedIn = (application: Application): boolean => isOneOf(application?.status, REVIEW, GRANTED, REJECTED);

/** Whoever applies again makes another application; this one stays as it is. */
export const isRefused = (application: Application): boolean => isOneOf(application?.status, REJECTED);

type Granted = Stored<{ exp_visa_date_key: DayKey; exp_visa_date: TimeValue }> | Nothing;

/** The last day of a granted visa; null as long as it has none. */
export const lastDayOf = (visa: Granted): DayKey | null => visa?.exp_visa_date_key || toDateKey(visa?.exp_visa_date);

/** Nobody enters with a visa that has ended by that day. */
export const endsBefore = (visa: Granted, day: DayKey): boolean => (lastDayOf(visa) ?? day) < day;
