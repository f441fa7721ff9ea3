import type { SqlRow, SqlValue, Statement } from '@/platform/database';
import type { Cloud } from '@/services/cloud';
import type { Query as CloudQuery } from '@/services/references';
import { type Column, KINDS } from './columns';
import type { DownloadName } from './syncStorage';

/** How a table follows the server. */
export interface Sync {
  /** The records there. `owner` is the account's key; for chat messages the room's. */
  source: (cloud: Cloud, owner: string) => CloudQuery;
  /** The job that first fills the table. The flag that says so has the same name. */
  worker?: DownloadName;
  /** Another job that brings the same records, with a flag of its own. */
  otherWorker?: DownloadName;
  /**
   * Whether the table is filled and followed while the tabs are open: on every device, or once
   * somebody is signed in. The screens that show the records of other tables see to them.
   */
  kept?: 'always' | 'signedIn';
}

interface Options {
  /** Columns by which large tables are sorted. */
  indexes?: readonly string[];
  /** The rows belong to one account, or to a chat room of its own: nobody else may find them here. */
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
  /** The record's field that each column is made from. */
  fields: readonly string[];
  /** What makes the table, with its indexes. */
  create: readonly Statement[];
  /** A record in the server's shape as the values of a row. Fields without a column are left out. */
  toValues: (record: object) => SqlValue[];
  /** A row as the server's record, with dates. It can be saved again as it is. */
  toRow: (values: SqlRow) => RowType;
}

/** The first downloads that fill a table. */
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
 * One description of a local table, from which its SQL, the type of its rows, both conversions
 * and its synchronisation follow. `Fields` is the record as the server has it.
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
