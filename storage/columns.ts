import type { SqlValue } from '@/platform/database';
import { date, flag, json, number, text } from '@/shared/domain/records/fields';
import { formatFormDate } from '@/shared/utilities/dates';

/**
 * How a column keeps its values. What doesn't fit the column's type counts as missing:
 * servers send what they like, and one wrong field must not cost the record.
 */
interface Kind {
  type: 'TEXT' | 'NUMERIC';
  /** What a required column holds for a missing value. */
  empty: SqlValue;
  write(value: unknown): SqlValue;
  read(value: SqlValue): unknown;
}

/** Rows of earlier runs and some services give a time as milliseconds, records a day as its key. */
const toDate = (value: unknown): Date | null => formatFormDate(value) ?? formatFormDate(value, 'milliseconds');

const toText = (value: unknown): string | null => (value ? JSON.stringify(value) : null);

function parse(text: SqlValue): unknown {
  try {
    return text === null ? null : JSON.parse(String(text));
  } catch {
    return null;
  }
}

export const KINDS = {
  text: { type: 'TEXT', empty: '', write: (value) => (typeof value === 'string' ? value : null), read: (value) => value },
  number: { type: 'NUMERIC', empty: 0, write: (value) => (typeof value === 'number' && Number.isFinite(value) ? value : null), read: (value) => value },
  flag: {
    type: 'NUMERIC',
    empty: 0,
    write: (value) => (value === true || value === 1 ? 1 : value === false || value === 0 ? 0 : null),
    read: (value) => (value === 1 ? true : value === 0 ? false : null),
  },
  /** Milliseconds since 1970. */
  date: { type: 'NUMERIC', empty: 0, write: (value) => toDate(value)?.getTime() ?? null, read: (value) => (value === null ? null : new Date(value)) },
  /** Any structure, as JSON. False, 0 and the empty text count as missing. */
  json: { type: 'TEXT', empty: 'null', write: toText, read: parse },
  /** A time in a column of texts. */
  dateText: { type: 'TEXT', empty: '', write: (value) => toText(toDate(value)), read: (value) => toDate(parse(value)) },
} satisfies Record<string, Kind>;

export interface Column {
  kind: keyof typeof KINDS;
  required?: true;
  /** The record's field, if it is another one; may lead into nested records ("status.key"). */
  from?: string;
  /** Stands for a missing value. */
  missing?: () => unknown;
}

export { date, flag, json, number, text };

export const required = <Kept extends Column>(column: Kept) => ({ ...column, required: true }) as const;

export const now = (): Date => new Date();
