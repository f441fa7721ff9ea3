import type { Statement } from '@/platform/database';
import { quote, type Table } from './defineTable';

/** The greatest number of values that SQLite accepts in one statement. */
const MOST_VALUES = 32_766;

/** A record has its key in `key`; some old records have it only in `id`. */
export interface ServerRecord {
  key?: string | null;
  id?: string | number | null;
}

/** When several records have the same key, only the first is used. */
function byKey(records: readonly ServerRecord[]): ServerRecord[] {
  const known = new Map<unknown, ServerRecord>();
  for (const record of records) {
    const key = record.key || record.id;
    if (key && !known.has(key)) known.set(key, record.key ? record : { ...record, key: String(key) });
  }
  return [...known.values()];
}

function insert(table: Table, verb: 'INSERT' | 'INSERT OR REPLACE' | 'INSERT OR IGNORE', records: readonly object[], onConflict = ''): Statement {
  const row = `(${table.columns.map(() => '?').join()})`;
  return {
    sql: `${verb} INTO ${quote(table.name)} (${table.columns.map(quote).join()}) VALUES ${records.map(() => row).join()} ${onConflict}`,
    values: records.flatMap(table.toValues),
  };
}

function inParts(table: Table, records: readonly ServerRecord[], write: (part: ServerRecord[]) => Statement): Statement[] {
  const rows = byKey(records);
  const most = Math.floor(MOST_VALUES / table.columns.length);
  return Array.from({ length: Math.ceil(rows.length / most) }, (_, part) => write(rows.slice(part * most, (part + 1) * most)));
}

/** Writes whole rows. Fields that a record lacks become empty. */
export const replaceRows = (table: Table, records: readonly ServerRecord[]): Statement[] =>
  inParts(table, records, (part) => insert(table, 'INSERT OR REPLACE', part));

/** Like `replaceRows`, for records that may be here already: unchanged rows aren't written to the disk again. */
export function refreshRows(table: Table, records: readonly ServerRecord[]): Statement[] {
  const columns = table.columns.map(quote);
  const changes = columns.map((column) => `${column} = excluded.${column}`);
  const isChanged = columns.map((column) => `excluded.${column} IS NOT ${quote(table.name)}.${column}`);
  const onConflict = `ON CONFLICT DO UPDATE SET ${changes.join()} WHERE ${isChanged.join(' OR ')}`;
  return inParts(table, records, (part) => insert(table, 'INSERT', part, onConflict));
}

export interface PartOfRecord extends ServerRecord {
  key: string;
  isDeleted?: boolean | null;
  status?: { key?: number } | null;
}

const isGone = ({ isDeleted, status }: PartOfRecord) => Boolean(isDeleted) || (status?.key ?? 0) < 0;

/** Writes the fields that a record has into its row. If there is no row, this creates one, unless the record is deleted. */
export function changeRow(table: Table, record: PartOfRecord): Statement[] {
  const given = Object.entries(record).flatMap(([field, value]) => (value === undefined ? [] : [field]));
  const values = table.toValues(record);
  const changed = table.columns.flatMap((column, index) => (given.includes(table.fields[index] ?? '') ? [{ column, value: values[index] ?? null }] : []));
  const update = {
    sql: `UPDATE ${quote(table.name)} SET ${changed.map(({ column }) => `${quote(column)} = ?`).join(', ')} WHERE key = ?`,
    values: [...changed.map(({ value }) => value), record.key],
  };
  return isGone(record) ? [update] : [update, insert(table, 'INSERT OR IGNORE', [record])];
}
