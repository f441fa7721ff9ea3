import type { DocumentSnapshot } from '@/services/references';
import { getServerTime } from '@/services/serverTime';
import { quote, type Sync, type Table } from '../defineTable';
import { refreshRows, replaceRows, type ServerRecord } from '../rows';
import { readSql, writeIfRoom, writeSql } from '../store';
import { readAccount } from './account';

export type SyncedTable = Table & { sync: Sync };

/** Describes the copying of records from the server into a table, for one owner. */
export interface Pull {
  table: SyncedTable;
  /** The key of the account or, for chat messages, of the room. */
  owner: string;
  /** The account to which the table's rows must belong; null when the rows are for everybody. */
  account: string | null;
  /** How far the server's clock is ahead of the device's. Asked only when it is needed. */
  ahead?: Promise<number>;
}

export async function beginPull(table: SyncedTable, owner: string): Promise<Pull> {
  const account = table.rowsOf === 'room' ? await readAccount() : table.rowsOf ? owner : null;
  return { table, owner, account };
}

/** How far the copying has come. */
export interface Cursor {
  /** The position after which the next page of older records begins. */
  oldest: string | null;
  /** All changes that the server made before this time, in milliseconds, are in the table. */
  newest: number;
}

const nameOf = ({ table, owner }: Pull) => `${table.name} ${owner}`;

export async function readCursor(pull: Pull): Promise<Cursor> {
  const [cursor] = await readSql<Cursor>({ sql: 'SELECT oldest, newest FROM cursors WHERE pull = ?', values: [nameOf(pull)] });
  return cursor ?? { oldest: null, newest: 0 };
}

const DAY = 86_400_000;

/**
 * The time when the server changed each record. A wrong time in the future counts as 0, because all changes
 * before such a time would be missed. The device's clock may be slow, so before that the server is asked for
 * its time.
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

/** The times of the server's records may be slightly out of order. So following begins this many milliseconds before the last known change. */
const STEP_BACK = 85;

/** The positions where a page of older records begins and ends. */
interface Page {
  after: string | null;
  last: string;
}

/**
 * Writes records and the new cursor together. False when the tables were emptied meanwhile, because
 * another account has signed in or because all downloads begin anew: then nothing is written.
 */
export async function keepPulled(pull: Pull, documents: readonly DocumentSnapshot[], page?: Page): Promise<boolean> {
  const name = nameOf(pull);
  const newest = Math.max(...(await changeTimes(pull, documents)), STEP_BACK) - STEP_BACK;
  const isOurs = '(?1 IS NULL OR (SELECT uid FROM account) IS ?1)';
  const goesOn = '(SELECT oldest FROM cursors WHERE pull = ?2) IS ?3';
  const write = pull.table.rowsOf ? writeSql : writeIfRoom;
  // While following, some records arrive that are already in the table.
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

/** Call it when a repeated download has finished: deletes the old rows that the server no longer has. Rows that were saved here meanwhile stay. */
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
