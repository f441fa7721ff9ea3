import type { FormValues } from '@/shared/domain/builders/formSave';
import { toDateKey } from '@/shared/utilities/dates';

export type { FormValues };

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
