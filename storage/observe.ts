import type { SqlRow } from '@/platform/database';
import { logFailure } from '@/platform/logFailure';
import type { Table } from './defineTable';
import { type Query, select } from './query';
import { repeatable } from './repeatable';
import { onTablesChanged, readSql } from './store';

interface Known<Row> {
  /** What the watched columns held. */
  mark: string;
  row: Row;
}

/** Rows by key. */
export type KnownRows<Row> = Map<string, Known<Row>>;

export interface ObserveOptions<Row> {
  /** A row counts as changed when one of these did. */
  columns?: readonly (keyof Row & string)[];
  /** Pass it on from one observation to the next: unchanged rows then stay the same objects. */
  known?: KnownRows<Row>;
  onError?: (error: unknown) => void;
}

/** What is being read for observers. */
const reads = new Set<Promise<unknown>>();

/**
 * Calls back with the rows now, and again whenever one joins or leaves them, moves or
 * changes. After a write only keys and watched columns are read, and the rows that are new.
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
      // Lists change together, so that a record that goes from one to another never stands in both, or in none.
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
