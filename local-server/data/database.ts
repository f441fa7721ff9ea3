import { rmSync } from 'node:fs';
import { Database } from 'node-sqlite3-wasm';
import { messageOf, StartError } from './startError';

export const unreadable = (file: string, reason: string): StartError =>
  new StartError(
    `The database "${file}" can't be read (${reason}). It was left as it is: name another folder with DATA_DIR, or move this one away to start afresh.`,
  );

/** Opens the database of a folder that no other process uses. */
export function openDatabase(file: string): Database {
  // A server that was killed leaves its lock behind.
  rmSync(`${file}.lock`, { recursive: true, force: true });
  try {
    const database = new Database(file);
    // With the write-ahead log a commit is one write and one flush to the disk. The log needs shared memory, which
    // this build of SQLite lacks, unless one process has the file for itself.
    database.exec('PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL');
    const { quick_check: state } = database.get('PRAGMA quick_check') as { quick_check: string };
    if (state !== 'ok') throw new Error('it is damaged');
    return database;
  } catch (error) {
    // A damaged database stays open until the process ends: closing it would write the log into the damaged file.
    throw unreadable(file, messageOf(error));
  }
}

export function eraseDatabase(file: string): void {
  for (const part of ['', '-wal', '-journal', '.lock']) rmSync(`${file}${part}`, { recursive: true, force: true });
}
