import type { SqlValue, Statement } from '@/platform/database';
import { openCloud } from '@/services/cloud';
import { writeSql } from '@/storage/store';
import { download } from '@/storage/sync/download';
import { camArrivalMovement as table } from '@/storage/tables/camArrivalMovement';

/** Fetches all records page by page, in the simplest way with the cloud's SDK. */
async function fetchAll(uid: string, onPage: (records: object[], index: number) => Promise<unknown>) {
  const { cam_arrival_movement_ref, getDocsFromServer, limit, orderBy, query, startAfter, where } = await openCloud();
  const first = query(cam_arrival_movement_ref(), where('created_by', '==', uid), orderBy('updated_at', 'desc'), limit(200));
  let { docs } = await getDocsFromServer(first);
  for (let index = 0; docs.length; index += 1) {
    await onPage(
      docs.map((document) => document.data()),
      index,
    );
    ({ docs } = await getDocsFromServer(query(first, startAfter(docs.at(-1)))));
  }
}

const run = (statement: Statement) => writeSql({ statements: [statement] });

/** The milliseconds that the synchronisation takes, and those for only fetching and inserting the same records. */
export async function firstSync(uid: string): Promise<[value: number, floor: number]> {
  const row = `(${table.columns.map(() => '?').join()})`;
  const insert = (values: SqlValue[] = []) =>
    run({
      sql: `INSERT OR REPLACE INTO ${table.name} VALUES ${Array(values.length / table.columns.length)
        .fill(row)
        .join()}`,
      values,
    });

  async function time(work: () => Promise<unknown>) {
    await run({ sql: `DELETE FROM ${table.name}; DELETE FROM cursors` });
    const start = performance.now();
    await work();
    return performance.now() - start;
  }

  // The first pass warms up the server. It also converts the records, so that the comparison doesn't measure this.
  const pages: SqlValue[][] = [];
  await fetchAll(uid, async (records) => pages.push(records.flatMap(table.toValues)));

  const values: number[] = [];
  const floors: number[] = [];
  for (let round = 0; round < 2; round += 1) {
    values.push(await time(() => download(table, uid)));
    floors.push(await time(() => fetchAll(uid, (_records, index) => insert(pages[index]))));
  }
  return [Math.min(...values), Math.min(...floors)];
}
