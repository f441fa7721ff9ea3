import type { Write } from '@/platform/database';
import { downloadsOf, quote } from '../defineTable';
import { readSql, writeSql } from '../store';
import { clearSyncStorage, FETCH_ALL_READY, getReadyPull, syncStorage } from '../syncStorage';
import { tables } from '../tables';

const personal = tables.filter(({ rowsOf }) => rowsOf);
const sharedDownloads = tables.filter(({ rowsOf }) => !rowsOf).flatMap(downloadsOf);

/** The account to which the rows of the personal tables belong; the empty text or null when they belong to nobody. */
export async function readAccount(): Promise<string | null> {
  const [account] = await readSql<{ uid: string }>({ sql: 'SELECT uid FROM account' });
  return account?.uid ?? null;
}

/** The change to another account that is running now. */
let change: { uid: string; done: Promise<void> } | undefined;

/**
 * Makes sure that the personal tables contain only rows of this account. Another account's rows are
 * deleted, and so are its waiting jobs. Call it only with the account that is signed in.
 */
export function belongTo(uid: string): Promise<void> {
  // When somebody signs in, this function is called many times at once.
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

/** Whether the device has any rows of this account. */
export async function hasRows(uid: string): Promise<boolean> {
  const rows = personal.map(({ name }) => `SELECT 1 FROM ${quote(name)}`).join(' UNION ALL ');
  const found = await readSql({ sql: `SELECT 1 WHERE (SELECT uid FROM account) IS ? AND EXISTS (${rows})`, values: [uid] });
  return found.length > 0;
}

/** Fetches the rows of all tables again. The old rows stay until the new ones have arrived, because somebody may need them meanwhile. */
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

/** Starts all first downloads again. If they had finished before, the tables are emptied too. */
export async function clearAllData(): Promise<void> {
  const emptied = getReadyPull(FETCH_ALL_READY) ? tables.map(({ name }) => name) : [];
  await beginAnew(clearSyncStorage, {
    statements: ['cursors', ...emptied].map((name) => ({ sql: `DELETE FROM ${quote(name)}` })),
    tables: emptied,
  });
}

/**
 * Removes the flags of the downloads twice. Before the write: if the app ends in between, no empty
 * table may count as filled. After the write: a download may have set its flag meanwhile.
 */
async function beginAnew(forgetDownloads: () => void, write: Write) {
  forgetDownloads();
  await writeSql(write);
  forgetDownloads();
}
