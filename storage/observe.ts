import type { SqlRow } from '@/platform/database';
import { logFailure } from '@/platform/logFailure';
import type { Table } from './defineTable';
import { type Query, select } from './query';
import { repeatable } from './repeatable';
import { onTablesChanged, readSql } from './store';

interface Known<Row> {
  /** The row's values in the watched columns, as JSON. */
  mark: string;
  row: Row;
}

/** The rows that were read before, by their key. */
export type KnownRows<Row> = Map<string, Known<Row>>;

export interface ObserveOptions<Row> {
  /** The watched columns: a row counts as changed when a value in one of them has changed. */
  columns?: readonly (keyof Row & string)[];
  /** Pass the same map to the next observation: unchanged rows then stay the same objects. */
  known?: KnownRows<Row>;
  onError?: (error: unknown) => void;
}

/** The reads for all observers that are running now. */
const reads = new Set<Promise<unknown>>();

/**
 * Calls back with the current rows of a query, and again whenever a row is added, removed, moved or
 * changed. After a write, only the watched columns of all rows are read, and the new or changed rows.
 */
export function observeRows<Row>(
  table: Table<Row>,
  query: Query<Row>,
  onRows: (rows: Row[]) => void,
  {
    columns = ['updated_at' as keyof Row & string],
    known = new Map(),
    onError = (error) => logFailure(`${table.name} cannot be read`, error),
  }: ObserveOptions<Row> = {},
): () => void {
  const watched = ['key', ...columns];
  let last: string | undefined;
  let isStopped = false;

  const toKnown = (values: SqlRow) => ({ mark: JSON.stringify(watched.map((column) => values[column])), row: table.toRow(values) });

  async function read(): Promise<KnownRows<Row>> {
    const keep = (found: SqlRow[]): KnownRows<Row> => new Map(found.map((values) => [String(values.key), toKnown(values)]));
    if (!known.size) return keep(await readSql(select(table, query)));

    const present = await readSql<SqlRow>(select(table, query, watched));
    const isNew = (values: SqlRow) => known.get(String(values.key))?.mark !== JSON.stringify(watched.map((column) => values[column]));
    const changed = present.filter(isNew).map(({ key }) => String(key));
    const byKey = { where: [['key' as keyof Row & string, 'in', changed]] } as const;
    const fresh = changed.length ? keep(await readSql(select(table, byKey))) : new Map<string, Known<Row>>();
    return new Map(
      present.flatMap(({ key }) => {
        const entry = fresh.get(String(key)) ?? known.get(String(key));
        return entry ? [[String(key), entry]] : [];
      }),
    );
  }

  const update = repeatable(async () => {
    try {
      const reading = read();
      reads.add(reading);
      const rows = await reading.finally(() => reads.delete(reading));
      const state = [...rows.values()].map(({ mark }) => mark).join();
      if (state === last) return;
      // Wait for the other lists, so that all change together: a record that moves from one list to another is never in both, or in none.
      if (last !== undefined) await Promise.allSettled(reads);
      if (isStopped) return;
      last = state;
      known.clear();
      rows.forEach((entry, key) => known.set(key, entry));
      onRows([...rows.values()].map(({ row }) => row));
    } catch (error) {
      if (!isStopped) onError(error);
    }
  });

  const stop = onTablesChanged((tables) => {
    if (tables.includes(table.name)) void update();
  });
  void update();
  return () => {
    isStopped = true;
    stop();
  };
}
