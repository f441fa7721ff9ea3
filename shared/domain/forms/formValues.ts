import { toDateKey } from '@/shared/utilities/dates';
import type { ArrivalMovement } from '../records/arrival';
import type { Stored } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { Status } from '../statuses/statuses';

/** A member of a group, as the group's form holds them. Only `profile_key` tells members apart. */
export type GroupMember = Partial<ArrivalMovement & VisaMovement> &
  Stored<{
    /**
     * The keys of the member's rows in the declaration and in the visa application. Forms needn't keep these keys: each save gets them from the
     * previous save.
     */
    arrival_key: string;
    visa_key: string;
    /** How far the member's visa application has come. */
    visaStatus: Status;
    /** How far the member's part of the declaration has come. */
    arrivalStatus: Status;
    /** What was typed for the member since the last save. */
    typed: readonly (keyof FormValues)[];
  }>;

/**
 * All answers of a form in one flat record. The names are those of the stored records, so that pages serve every form and builders read the values
 * directly. The record may also hold other fields of a stored row.
 */
export type FormValues = Partial<ArrivalMovement & VisaMovement> & {
  members?: readonly GroupMember[];
  /**
   * `hotelNumber` is the telephone of a hotel or of a private home. This field keeps the number of the other kind while the traveller switches
   * between the two.
   */
  otherHotelNumber?: string | null;
};

/** What is wrong with each field: `REQUIRED`, or a text that tells the traveller what to do. */
export type FormErrors<Values extends object = FormValues> = { [Field in keyof Values]?: string };

/** Marks a field that is empty. */
export const REQUIRED = 'Required';

function identityOf(value: unknown) {
  if (value instanceof Date) return toDateKey(value);
  const { key, abbreviation } = (value ?? {}) as { key?: unknown; abbreviation?: unknown };
  // Countries of telephone numbers have no key.
  return key ?? abbreviation ?? value;
}

/** Whether somebody chose the same entry again: the same day, or the same record of a list. */
export const isSameChoice = (former: unknown, value: unknown): boolean => identityOf(former) === identityOf(value);

/** Whether a required field still lacks its value. An unticked box counts as empty, and so does a record without a key. The answer "No" is a value. */
export function isMissing(value: unknown): boolean {
  if (typeof value === 'string') return !value.trim();
  if (Array.isArray(value)) return value.length === 0;
  if (typeof value === 'object' && value !== null && 'key' in value) return value.key == null || value.key === '';
  return !value;
}
