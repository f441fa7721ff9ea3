/*
 * Builds the context that the services share from one folder, and closes or erases it again. The
 * folder holds a database file and a subfolder for files. Opening runs in a fixed order: folders,
 * database, documents, clock, and then what depends on them.
 */
import { randomBytes } from 'node:crypto';
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import type { Database } from 'node-sqlite3-wasm';
import { createClock } from './clock';
import type { ServerContext } from './context';
import type { Faults } from './control/faults';
import { eraseDatabase, openDatabase, unreadable } from './data/database';
import { createAccess } from './documents/access';
import { type Documents, openDocuments } from './documents/store';

const databaseFile = (folder: string): string => join(folder, 'orvanta.sqlite');
const filesFolder = (folder: string): string => join(folder, 'files');

/**
 * The secret is made on the first start, from 32 random bytes, and read from the database
 * afterwards. So it stays the same over restarts.
 */
function keptSecret(database: Database): string {
  database.exec('CREATE TABLE IF NOT EXISTS secret (value TEXT NOT NULL)');
  const kept = database.get('SELECT value FROM secret') as { value: string } | null;
  if (kept) return kept.value;
  const value = randomBytes(32).toString('base64url');
  database.run('INSERT INTO secret VALUES (?)', [value]);
  return value;
}

function readDocuments(file: string, ...source: Parameters<typeof openDocuments>): Documents {
  try {
    return openDocuments(...source);
  } catch (error) {
    // The error's own message would quote somebody's record.
    throw error instanceof SyntaxError ? unreadable(file, 'it is damaged') : error;
  }
}

/** Opens the tools and data of the services, in a folder that no other server uses. All new commits get times after `earliest`. */
export function openContext(folder: string, faults: Faults, earliest?: string): ServerContext {
  const dataFolder = filesFolder(folder);
  // This also creates the outer folder, which must exist before the database file can be opened in
  // it.
  mkdirSync(dataFolder, { recursive: true });
  const file = databaseFile(folder);
  const database = openDatabase(file);
  const clock = createClock();
  const documents = readDocuments(file, database, clock, earliest);
  // The last commit is known only once the documents are open, so the clock gets its start here.
  clock.startFrom(new Date(documents.lastCommit()));
  return {
    clock,
    whereabouts: { loc: 'FR' },
    faults,
    database,
    documents,
    access: createAccess({ documents, database, clock }),
    dataFolder,
    secret: keptSecret(database),
  };
}

/**
 * The documents work on the database, so they are closed first.
 */
export function closeContext({ documents, database }: ServerContext): void {
  documents.close();
  database.close();
}

/** Removes the server's own files from the folder, and leaves all others. */
export function eraseData(folder: string): void {
  eraseDatabase(databaseFile(folder));
  rmSync(filesFolder(folder), { recursive: true, force: true });
}
