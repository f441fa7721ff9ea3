import type { FormState } from '@/shared/domain/builders/formSave';

/**
 * What forms ask for, all in one flat record. The names are those of the stored
 * records, so that sections serve every form and builders read the state as it is.
 */
export type FormValues = FormState;

/** What is wrong with a field: `REQUIRED`, or a text that says what to do. */
export type FormErrors<Values extends object = FormValues> = { [Field in keyof Values]?: string };

/** Marks a field that is empty. */
export const REQUIRED = 'Required';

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
