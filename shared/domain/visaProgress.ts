import type { Nothing, Stored } from './records/values';
import { isOneOf, type Status, VISA_STATUS_OBJ } from './statuses';

/** What the status of a visa application means. Ask here, so that a new status is added in one place. */

type Application = Stored<{ status: Status }> | Nothing;

const { GRANTED, REJECTED, REVIEW } = VISA_STATUS_OBJ;

/** The officers have it or have decided: no save changes it, and nothing is left to pay for it. */
export const isHandedIn = (application: Application): boolean => isOneOf(application?.status, REVIEW, GRANTED, REJECTED);

/** Whoever applies again makes another application; this one stays as it is. */
export const isRefused = (application: Application): boolean => isOneOf(application?.status, REJECTED);
