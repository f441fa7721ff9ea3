import type { Database, Statement } from '@/platform/database';
import { downloadsOf, quote, type Table } from './defineTable';
import { replaceRows, type ServerRecord } from './rows';
import { syncStorage } from './syncStorage';
import { tables } from './tables';

/** The storage's own tables, which are in the same file so that they are written together with the rows. Never change one: create a new table instead. */
const NOTES = {
  /** How far each copying of records from the server has come. */
  cursors: 'CREATE TABLE "cursors" (pull TEXT PRIMARY KEY, oldest TEXT, newest INTEGER)',
  /** Rows that were here before all downloads began anew, and that no download has brought again yet. */
  former: 'CREATE TABLE "former" (name TEXT, key TEXT, updated_at, PRIMARY KEY (name, key))',
  /** The account to which the rows of the personal tables belong. */
  account: 'CREATE TABLE "account" (uid TEXT)',
  /** Takes up room that is freed when the device is full, so that important data can still be written. */
  reserve: 'CREATE TABLE "reserve" (room BLOB)',
  /** The jobs that wait for the server. */
  jobs: 'CREATE TABLE jobs (id INTEGER PRIMARY KEY AUTOINCREMENT, worker TEXT, payload TEXT, failures INTEGER DEFAULT 0, due INTEGER DEFAULT 0, UNIQUE (worker, payload))',
};

/** SQLite keeps the statements that created its tables, so no version number is needed to see whether a file is up to date. */
const readShape: Statement = {
  sql: "SELECT schema_version AS version, tbl_name AS name, sql FROM pragma_schema_version LEFT JOIN sqlite_master ON sql IS NOT NULL AND tbl_name NOT LIKE 'sqlite_%'",
};

/** Makes two tables equal that differ only in the order of their columns, because columns are always found by their names. */
const inAnyOrder = (sql: string | null) =>
  sql
    ?.split(/[(,)] ?/)
    .sort()
    .join();

interface Shape {
  /** SQLite's number for the schema, which grows with every change. */
  version: number;
  name: string | null;
  sql: string | null;
}

const drop = (name: string): Statement => ({ sql: `DROP TABLE IF EXISTS ${quote(name)}` });

/**
 * Changes the tables of a file to those that this build describes. Rows of changed tables stay, because
 * a traveller may need them at the border without a connection. New columns are filled from the others
 * where this is possible, and otherwise at the next synchronisation.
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
    // Another browser tab may have made the same changes meanwhile.
    onlyIf: { sql: 'SELECT 1 FROM pragma_schema_version WHERE schema_version = ?', values: [shape[0]?.version ?? 0] },
    statements: [...missing, ...unknown.map(drop), ...(await Promise.all(changed.map(renew))).flat()],
  });
}
