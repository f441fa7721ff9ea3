import type { DocumentSnapshot } from '@/services/references';
import { getServerTime } from '@/services/serverTime';
import { quote, type Sync, type Table } from '../defineTable';
import { refreshRows, replaceRows, type ServerRecord } from '../rows';
import { readSql, writeIfRoom, writeSql } from '../store';
import { readAccount } from './account';

export type SyncedTable = Table & { sync: Sync };

/** The copying of one part of the server's records into a table. */
export interface Pull {
  table: SyncedTable;
  /** The account's key, in a chat the room's. */
  owner: string;
  /** Whose rows the table must hold for it; null when they are everybody's. */
  account: string | null;
  /** How far the server's clock is ahead of the device's, once that mattered. */
  ahead?: Promise<number>;
}

export async function beginPull(table: SyncedTable, owner: string): Promise<Pull> {
  const account = table.rowsOf === 'room' ? await readAccount() : table.rowsOf ? owner : null;
  return { table, owner, account };
}

/** How far a pull has come. */
export interface Cursor {
  /** Where the next page of older records begins. */
  oldest: string | null;
  /** What the server changed before this time, in milliseconds, is here. */
  newest: number;
}

const nameOf = ({ table, owner }: Pull) => `${table.name} ${owner}`;

export async function readCursor(pull: Pull): Promise<Cursor> {
  const [cursor] = await readSql<Cursor>({ sql: 'SELECT oldest, newest FROM cursors WHERE pull = ?', values: [nameOf(pull)] });
  return cursor ?? { oldest: null, newest: 0 };
}

const DAY = 86_400_000;

/**
 * When the server changed each record. A time that is still to come would hide all changes
 * before it, so it counts as none. As the device's clock may be behind, the server is asked then.
 */
export async function changeTimes(pull: Pull, documents: readonly DocumentSnapshot[]): Promise<number[]> {
  const times = documents.map((document) => (document.get('updated_at') as { toMillis?: () => number } | null | undefined)?.toMillis?.() ?? 0);
  let latest = Date.now() + DAY;
  if (times.some((time) => time > latest)) {
    pull.ahead ??= getServerTime().then((time) => time.getTime() - Date.now());
    latest += await pull.ahead;
  }
  return times.map((time) => (time > latest ? 0 : time));
}

/** The server's times can be a little out of order. So each live pull begins again this many milliseconds earlier. */
const STEP_BACK = 85;

/** A page of older records: where it began and where it ends. */
interface Page {
  after: string | null;
  last: string;
}

/**
 * Writes records and the new cursor together. False when that would be wrong by now: the
 * tables were emptied meanwhile, for another account or to start afresh.
 */
export async function keepPulled(pull: Pull, documents: readonly DocumentSnapshot[], page?: Page): Promise<boolean> {
  const name = nameOf(pull);
  const newest = Math.max(...(await changeTimes(pull, documents)), STEP_BACK) - STEP_BACK;
  const isOurs = '(?1 IS NULL OR (SELECT uid FROM account) IS ?1)';
  const goesOn = '(SELECT oldest FROM cursors WHERE pull = ?2) IS ?3';
  const write = pull.table.rowsOf ? writeSql : writeIfRoom;
  // Every live pull begins with some that came before.
  const toRows = page ? replaceRows : refreshRows;
  const records = documents.map((document) => document.data() as ServerRecord).filter(({ key }) => key);
  return write({
    onlyIf: page
      ? { sql: `SELECT 1 WHERE ${isOurs} AND ${goesOn}`, values: [pull.account, name, page.after] }
      : { sql: `SELECT 1 WHERE ${isOurs}`, values: [pull.account] },
    statements: [
      ...toRows(pull.table, records),
      {
        sql: `DELETE FROM former WHERE name = ? AND key IN (${records.map(() => '?').join()})`,
        values: [pull.table.name, ...records.map(({ key }) => key!)],
      },
      {
        sql: `INSERT INTO cursors VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET oldest = coalesce(excluded.oldest, oldest), newest = max(newest, excluded.newest)
          WHERE excluded.oldest IS NOT NULL OR excluded.newest > newest`,
        values: [name, page?.last ?? null, newest],
      },
    ],
    tables: [pull.table.name],
  });
}

/** Takes away what a download that was begun anew has not brought again, once it has come to its end. What was saved here meanwhile stays. */
export async function removeFormer({ table: { name } }: Pull): Promise<void> {
  const isSame = `former.name = ?1 AND former.key = ${quote(name)}.key AND former.updated_at IS ${quote(name)}.updated_at`;
  await writeSql({
    onlyIf: { sql: 'SELECT 1 FROM former WHERE name = ?', values: [name] },
    statements: [
      { sql: `DELETE FROM ${quote(name)} WHERE EXISTS (SELECT 1 FROM former WHERE ${isSame})`, values: [name] },
      { sql: 'DELETE FROM former WHERE name = ?', values: [name] },
    ],
    tables: [name],
  });
}
