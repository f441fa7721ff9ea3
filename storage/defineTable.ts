import type { SqlRow, SqlValue, Statement } from '@/platform/database';
import type { Cloud } from '@/services/cloud';
import type { Query as CloudQuery } from '@/services/references';
import { type Column, KINDS } from './columns';
import type { DownloadName } from './syncStorage';

/** How a table gets its rows from the server. */
export interface Sync {
  /** The query for the records on the server. `owner` is the key of the account or, for chat messages, of the room. */
  source: (cloud: Cloud, owner: string) => CloudQuery;
  /** The name of the job that first fills the table, and of the flag that says that the table is filled. */
  worker?: DownloadName;
  /** The name of another job that fetches the same records, and of its flag. */
  otherWorker?: DownloadName;
  /**
   * Keeps the table up to date while the app's tabs are open: always, or only when somebody is
   * signed in. Without this, the table is kept up to date only by the screens that show its records.
   */
  kept?: 'always' | 'signedIn';
}

interface Options {
  /** The columns by which a large table is sorted. */
  indexes?: readonly string[];
  /** Set for personal rows, which belong to one account or to one of its chat rooms. They are deleted before somebody else uses the device. */
  rowsOf?: 'account' | 'room';
  sync?: Sync;
}

type ValueOf<Kept extends Column, Field> = { text: string; number: number; flag: boolean; date: Date; dateText: Date; json: Field }[Kept['kind']];

type Row<Columns, Fields> = {
  [Name in keyof Columns]: Columns[Name] extends Column
    ? ValueOf<Columns[Name], Name extends keyof Fields ? NonNullable<Fields[Name]> : unknown> | (Columns[Name]['required'] extends true ? never : null)
    : never;
};

export interface Table<RowType = unknown> extends Options {
  name: string;
  columns: readonly string[];
  /** For each column, the record's field that it stores. */
  fields: readonly string[];
  /** The statements that create the table and its indexes. */
  create: readonly Statement[];
  /** Converts a record from the server to the values of a row. Fields without a column are left out. */
  toValues: (record: object) => SqlValue[];
  /** Converts a row to the server's record, with times as `Date`. The record can be saved again without changes. */
  toRow: (values: SqlRow) => RowType;
}

/** The names of the jobs that first fill a table. */
export const downloadsOf = ({ sync }: Pick<Table, 'sync'>): DownloadName[] => [sync?.worker, sync?.otherWorker].flatMap((name) => name ?? []);

export type RowOf<Described> = Described extends Table<infer RowType> ? RowType : never;

export const quote = (name: string): string => `"${name}"`;

type Source = Record<string, unknown>;

function reader(name: string, { from = name }: Column): (record: Source) => unknown {
  const [first = name, ...rest] = from.split('.');
  return (record) => (first in record ? rest.reduce<unknown>((value, part) => (value as Source | null | undefined)?.[part], record[first]) : record[name]);
}

function writer(name: string, column: Column): (record: Source) => SqlValue {
  const { write, empty } = KINDS[column.kind];
  const read = reader(name, column);
  const missing = column.required ? empty : null;
  return (record) => write(read(record)) ?? (column.missing ? write(column.missing()) : missing);
}

/**
 * Describes a local table. Its SQL, the type of its rows, both conversions and its synchronisation
 * follow from this description. `Fields` is the type of the server's record.
 */
export const defineTable =
  <Fields extends object>() =>
  <const Columns extends Record<string, Column>, Settings extends Options = Options>(
    name: string,
    columns: Columns,
    options?: Settings,
  ): Table<Row<Columns, Fields>> & Settings => {
    const entries = Object.entries<Column>(columns);
    const writers = entries.map(([column, settings]) => writer(column, settings));
    const readers = entries.map(([column, { kind }]) => [column, KINDS[kind].read] as const);
    const definitions = entries.map(([column, { kind, required }]) =>
      [quote(column), KINDS[kind].type, required && 'NOT NULL', column === 'key' && 'PRIMARY KEY'].filter(Boolean).join(' '),
    );

    const indexes = options?.indexes ?? [];

    return {
      ...(options as Settings),
      name,
      columns: Object.keys(columns),
      fields: entries.map(([column, { from = column }]) => from.split('.')[0] ?? column),
      create: [
        { sql: `CREATE TABLE ${quote(name)} (${definitions.join(', ')})` },
        ...indexes.map((column) => ({ sql: `CREATE INDEX ${quote(`${name} by ${column}`)} ON ${quote(name)} (${quote(column)})` })),
      ],
      toValues: (record) => writers.map((write) => write(record as Source)),
      toRow: (values) => {
        const row: Source = {};
        for (const [column, read] of readers) row[column] = read((values[column] ?? null) as never);
        return row as Row<Columns, Fields>;
      },
    };
  };
