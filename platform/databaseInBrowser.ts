/*
 * Runs SQLite's WebAssembly build and wraps it as a `Connection`. The caller's file system is
 * registered before the database opens, and one function then steps through the statements and
 * gathers their rows.
 */
import { Factory, SQLITE_ROW } from '../node_modules/expo-sqlite/web/wa-sqlite/sqlite-api.js';
import start from '../node_modules/expo-sqlite/web/wa-sqlite/wa-sqlite.js';
import address from '../node_modules/expo-sqlite/web/wa-sqlite/wa-sqlite.wasm';
import type { Connection, SqlRow, Statement } from './database.types';

/** Starts SQLite in a browser; `openFiles` gives the place where its files lie. */
export async function connectInBrowser(name: string, openFiles: (engine: object) => Promise<object>): Promise<Connection> {
  const engine = await start({ locateFile: () => address });
  const sqlite = Factory(engine);
  sqlite.vfs_register(await openFiles(engine), true);
  const database = await sqlite.open_v2(name);

  async function all({ sql, values }: Statement): Promise<SqlRow[]> {
    const rows: SqlRow[] = [];
    for await (const statement of sqlite.statements(database, sql)) {
      // A text with several statements gets the same values bound to each.
      if (values) sqlite.bind_collection(statement, values);
      const columns = sqlite.column_names(statement);
      while ((await sqlite.step(statement)) === SQLITE_ROW) {
        const found = sqlite.row(statement);
        // Of two columns with the same name, the last one wins.
        rows.push(Object.fromEntries(columns.map((column, index) => [column, found[index] ?? null])));
      }
    }
    return rows;
  }

  // Writes can share `all`: a statement without rows gives an empty list.
  return { run: all, all };
}
