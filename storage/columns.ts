import type { SqlValue } from '@/platform/database';
import { date, flag, json, number, text } from '@/shared/domain/records/fields';
import { formatFormDate } from '@/shared/utilities/dates';

/**
 * How a column stores its values. A value that doesn't fit the column's type counts as missing,
 * so that one wrong field from the server doesn't make the whole record fail.
 */
interface Kind {
  type: 'TEXT' | 'NUMERIC';
  /** What a required column stores for a missing value. */
  empty: SqlValue;
  write(value: unknown): SqlValue;
  read(value: SqlValue): unknown;
}

/** A time may be given in milliseconds, by stored rows and some services, or as the key of a day, by records. */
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
  /** A time, stored in milliseconds since 1970. */
  date: { type: 'NUMERIC', empty: 0, write: (value) => toDate(value)?.getTime() ?? null, read: (value) => (value === null ? null : new Date(value)) },
  /** Any value, stored as JSON. False, 0 and the empty text count as missing. */
  json: { type: 'TEXT', empty: 'null', write: toText, read: parse },
  /** A time, stored as text. */
  dateText: { type: 'TEXT', empty: '', write: (value) => toText(toDate(value)), read: (value) => toDate(parse(value)) },
} satisfies Record<string, Kind>;

export interface Column {
  kind: keyof typeof KINDS;
  required?: true;
  /** The record's field, if its name differs from the column's. It may be a field of a nested record ("status.key"). */
  from?: string;
  /** Gives the value to store when the record has none. */
  missing?: () => unknown;
}

export { date, flag, json, number, text };

export const required = <Kept extends Column>(column: Kept) => ({ ...column, required: true }) as const;

export const now = (): Date => new Date();
