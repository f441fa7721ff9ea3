import type { Write } from '@/platform/database';
import { downloadsOf, quote } from '../defineTable';
import { readSql, writeSql } from '../store';
import { clearSyncStorage, FETCH_ALL_READY, getReadyPull, syncStorage } from '../syncStorage';
import { tables } from '../tables';

const personal = tables.filter(({ rowsOf }) => rowsOf);
const sharedDownloads = tables.filter(({ rowsOf }) => !rowsOf).flatMap(downloadsOf);

/** Whose rows the personal tables hold; the empty text or null for nobody's. */
export async function readAccount(): Promise<string | null> {
  const [account] = await readSql<{ uid: string }>({ sql: 'SELECT uid FROM account' });
  return account?.uid ?? null;
}

/** The latest change of the account, while it is under way. */
let change: { uid: string; done: Promise<void> } | undefined;

/**
 * Makes sure that the personal tables hold this account's rows alone: another's are removed,
 * with the work that was still to be done for them. Call it with whoever is signed in.
 */
export function belongTo(uid: string): Promise<void> {
  // Many ask at once when somebody signs in.
  if (change?.uid === uid) return change.done;
  const done = changeAccount(uid).finally(() => {
    if (change?.done === done) change = undefined;
  });
  change = { uid, done };
  return done;
}

async function changeAccount(uid: string): Promise<void> {
  if ((await readAccount()) === uid) return;
  const forgetDownloads = () => [FETCH_ALL_READY, ...personal.flatMap(downloadsOf)].forEach((flag) => syncStorage.remove(flag));
  await beginAnew(forgetDownloads, {
    onlyIf: { sql: 'SELECT 1 WHERE (SELECT uid FROM account) IS NOT ?', values: [uid] },
    statements: [
      ...personal.flatMap(({ name }) => [
        { sql: `DELETE FROM ${quote(name)}` },
        { sql: 'DELETE FROM former WHERE name = ?', values: [name] },
        { sql: 'DELETE FROM cursors WHERE pull GLOB ?', values: [`${name} *`] },
      ]),
      { sql: `DELETE FROM jobs WHERE worker NOT IN (${sharedDownloads.map(() => '?').join()})`, values: sharedDownloads },
      { sql: 'DELETE FROM account' },
      { sql: 'INSERT INTO account VALUES (?)', values: [uid] },
    ],
    tables: personal.map(({ name }) => name),
  });
}

/** Whether something of this account's is on the device. */
export async function hasRows(uid: string): Promise<boolean> {
  const rows = personal.map(({ name }) => `SELECT 1 FROM ${quote(name)}`).join(' UNION ALL ');
  const found = await readSql({ sql: `SELECT 1 WHERE (SELECT uid FROM account) IS ? AND EXISTS (${rows})`, values: [uid] });
  return found.length > 0;
}

/** Has all tables filled anew. What is here stays until its successor has come: somebody may need it meanwhile. */
export async function renewAllData(): Promise<void> {
  const filled = tables.filter((table) => downloadsOf(table).length);
  const forgetDownloads = () => filled.flatMap(downloadsOf).forEach((flag) => syncStorage.remove(flag));
  await beginAnew(forgetDownloads, {
    statements: [
      { sql: 'DELETE FROM cursors' },
      ...filled.map(({ name }) => ({ sql: `INSERT OR REPLACE INTO former SELECT ?, key, updated_at FROM ${quote(name)}`, values: [name] })),
    ],
  });
}

/** Empties what is on the device, once the first downloads had come to their end. They begin again. */
export async function clearAllData(): Promise<void> {
  const emptied = getReadyPull(FETCH_ALL_READY) ? tables.map(({ name }) => name) : [];
  await beginAnew(clearSyncStorage, {
    statements: ['cursors', ...emptied].map((name) => ({ sql: `DELETE FROM ${quote(name)}` })),
    tables: emptied,
  });
}

/**
 * The flags of the downloads go before the rows, so that an end in between leaves no empty
 * table that counts as full, and after them, as a download may have ended meanwhile.
 */
async function beginAnew(forgetDownloads: () => void, write: Write) {
  forgetDownloads();
  await writeSql(write);
  forgetDownloads();
}
