import type { Database, Statement } from '@/platform/database';
import { downloadsOf, quote, type Table } from './defineTable';
import { replaceRows, type ServerRecord } from './rows';
import { syncStorage } from './syncStorage';
import { tables } from './tables';

/** What the storage notes beside the rows, so that both are written together. Never change these: a new need gets a new table. */
const NOTES = {
  /** How far each pull has come. */
  cursors: 'CREATE TABLE "cursors" (pull TEXT PRIMARY KEY, oldest TEXT, newest INTEGER)',
  /** Rows that were here when all downloads were begun anew, and that none has brought again yet. */
  former: 'CREATE TABLE "former" (name TEXT, key TEXT, updated_at, PRIMARY KEY (name, key))',
  /** Whose rows the personal tables hold. */
  account: 'CREATE TABLE "account" (uid TEXT)',
  /** Room that a full device still has for what must be written. */
  reserve: 'CREATE TABLE "reserve" (room BLOB)',
  /** Work that waits for the server. */
  jobs: 'CREATE TABLE jobs (id INTEGER PRIMARY KEY AUTOINCREMENT, worker TEXT, payload TEXT, failures INTEGER DEFAULT 0, due INTEGER DEFAULT 0, UNIQUE (worker, payload))',
};

/** SQLite keeps the texts that made its tables, so a file tells by itself in which shape it is. */
const readShape: Statement = {
  sql: "SELECT schema_version AS version, tbl_name AS name, sql FROM pragma_schema_version LEFT JOIN sqlite_master ON sql IS NOT NULL AND tbl_name NOT LIKE 'sqlite_%'",
};

/** Columns are found by their names: a table in which they stand in another order is the same. */
const inAnyOrder = (sql: string | null) =>
  sql
    ?.split(/[(,)] ?/)
    .sort()
    .join();

interface Shape {
  /** Grows with every change of the shape. */
  version: number;
  name: string | null;
  sql: string | null;
}

const drop = (name: string): Statement => ({ sql: `DROP TABLE IF EXISTS ${quote(name)}` });

/**
 * Gives a file the tables that this build describes. Rows of a former shape stay: without a
 * connection they are all that a traveller has at the border. New columns are derived from
 * the others where they can be; the rest comes when the table is followed the next time.
 */
export async function setUp(database: Pick<Database, 'read' | 'write'>): Promise<void> {
  const shape = await database.read<Shape>(readShape);
  const names = new Set(shape.flatMap(({ name }) => name ?? []));
  const texts = new Set(shape.map(({ sql }) => inAnyOrder(sql)));
  const changed = tables.filter(({ create }) => !create.every(({ sql }) => texts.has(inAnyOrder(sql))));
  const missing = Object.entries(NOTES).flatMap(([name, sql]) => (names.has(name) ? [] : [{ sql }]));
  const unknown = [...names].filter((name) => !(name in NOTES) && !tables.some((table) => table.name === name));
  if (!changed.length && !missing.length && !unknown.length) return;

  const isNew = ({ name }: Table) => !names.has(name);
  if (tables.every(isNew)) syncStorage.clear();
  else
    changed
      .filter(isNew)
      .flatMap(downloadsOf)
      .forEach((flag) => syncStorage.remove(flag));

  async function renew(table: Table): Promise<Statement[]> {
    const rows = isNew(table) ? [] : await database.read({ sql: `SELECT * FROM ${quote(table.name)}` });
    return [
      drop(table.name),
      ...table.create,
      ...replaceRows(
        table,
        rows.map((row) => table.toRow(row) as ServerRecord),
      ),
      { sql: 'DELETE FROM cursors WHERE pull GLOB ?', values: [`${table.name} *`] },
    ];
  }
  await database.write({
    // Another browser tab may do the same.
    onlyIf: { sql: 'SELECT 1 FROM pragma_schema_version WHERE schema_version = ?', values: [shape[0]?.version ?? 0] },
    statements: [...missing, ...unknown.map(drop), ...(await Promise.all(changed.map(renew))).flat()],
  });
}
