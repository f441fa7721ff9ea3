import { copyFileSync, existsSync } from 'node:fs';
import { join } from 'node:path';
import { Database as File } from 'node-sqlite3-wasm';
import type { Database, SqlValue, Statement } from './database.types';
import { ownDatabase } from './databaseQueue';

export type { Database, SqlRow, SqlValue, Statement, Write } from './database.types';
export { isFull } from './databaseQueue';

let isKilled = false;

/** The database lies in memory, or in the folder that a test names. */
export const openDatabase = (name: string): Database =>
  ownDatabase(async () => {
    const folder = process.env.DATABASE_FOLDER;
    const file = new File(folder && join(folder, name));
    /** A process that was ended gets no more answers. */
    const call = async <Result>(work: () => Result): Promise<Result> => (isKilled ? new Promise<never>(() => {}) : work());
    return {
      run: ({ sql, values }: Statement) => call(() => (values ? file.run(sql, values as SqlValue[]) : file.exec(sql))),
      all: ({ sql, values = [] }: Statement) => call(() => file.all(sql, values as SqlValue[])),
    };
  });

/** For the database, the process ends now. The folder of the next process gets what lies on the disk at this moment. */
export function killProcess(nextFolder: string): void {
  isKilled = true;
  const folder = process.env.DATABASE_FOLDER ?? '';
  for (const file of ['D-AVI', 'D-AVI-journal']) if (existsSync(join(folder, file))) copyFileSync(join(folder, file), join(nextFolder, file));
}
