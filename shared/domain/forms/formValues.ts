import { toDateKey } from '@/shared/utilities/dates';
import type { ArrivalMovement } from '../records/arrival';
import type { Stored } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { Status } from '../statuses/statuses';

/** A member of a group as its form holds them. Members are told apart by `profile_key` alone. */
export type GroupMember = Partial<ArrivalMovement & VisaMovement> &
  Stored<{
    /** The member's own rows, of the declaration and of the visa application. Forms needn't keep them: a save knows them from the one before. */
    arrival_key: string;
    visa_key: string;
    /** How far the member's visa application has come. */
    visaStatus: Status;
    /** How far their part of the declaration has come. */
    arrivalStatus: Status;
  }>;

/**
 * What forms ask for, all in one flat record. The names are those of the stored records, so that
 * pages serve every form and builders read the values as they are. It may hold a row's other fields too.
 */
export type FormValues = Partial<ArrivalMovement & VisaMovement> & {
  members?: readonly GroupMember[];
  /** `hotelNumber` is a hotel's telephone or that of a private home; this is the other one, while the traveller looks at both. */
  otherHotelNumber?: string | null;
};

/** What is wrong with a field: `REQUIRED`, or a text that says what to do. */
export type FormErrors<Values extends object = FormValues> = { [Field in keyof Values]?: string };

/** Marks a field that is empty. */
export const REQUIRED = 'Required';

const identityOf = (value: unknown) => (value instanceof Date ? toDateKey(value) : ((value as { key?: unknown } | null | undefined)?.key ?? value));

/** Whether somebody chose again what was chosen: the same day, the same record of a list. */
export const isSameChoice = (former: unknown, value: unknown): boolean => identityOf(former) === identityOf(value);

/**
 * Whether a required field still lacks its value. An unticked box counts as
 * empty, as does a record that names no entry; the answer "No" is an entry.
 */
export function isMissing(value: unknown): boolean {
  if (typeof value === 'string') return !value.trim();
  if (Array.isArray(value)) return value.length === 0;
  if (typeof value === 'object' && value !== null && 'key' in value) return value.key == null || value.key === '';
  return !value;
}
