import { rmSync } from 'node:fs';
import { Database } from 'node-sqlite3-wasm';
import { messageOf, StartError } from './startError';

/** Opens the database of a folder that no other process uses. */
export function openDatabase(file: string): Database {
  // The lock of a killed server stays behind.
  rmSync(`${file}.lock`, { recursive: true, force: true });
  try {
    const database = new Database(file);
    // With the write-ahead log a commit is one write and one flush to the disk. Without shared memory it needs the file for itself.
    database.exec('PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL');
    const { quick_check: state } = database.get('PRAGMA quick_check') as { quick_check: string };
    if (state !== 'ok') throw new Error('it is damaged');
    return database;
  } catch (error) {
    // A damaged database stays open until the process ends: closing would write its log into the file.
    throw new StartError(`The database "${file}" can't be read (${messageOf(error)}). It was left as it is: move the file away to start afresh, or put a sound copy in its place.`);
  }
}

export function eraseDatabase(file: string): void {
  for (const part of ['', '-wal', '-journal', '.lock']) rmSync(`${file}${part}`, { recursive: true, force: true });
}
