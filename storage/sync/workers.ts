import type { SyncedTable } from './cursors';
import { registerWorker } from '../jobs/queue';
import { downloadsOf, type Table } from '../defineTable';
import { type DownloadName, setReadyPull } from '../syncStorage';
import { tables } from '../tables';
import { download } from './download';

/** A table that a job fills for the first time. */
export type FilledTable = SyncedTable & { sync: { worker: DownloadName } };

export const isFilled = (table: Table): table is FilledTable => Boolean(table.sync?.worker);

/** Registers the jobs that fill tables for the first time. `uid` in their payload is the owner of the rows: an account, or `'everybody'`. */
export function addWorkers(): void {
  for (const table of tables.filter(isFilled)) {
    for (const name of downloadsOf(table)) {
      const setReady = () => setReadyPull(name);
      registerWorker(name, async ({ uid }: { uid: string }) => {
        // An account's lists can be shown as soon as its newest records have arrived.
        await download(table, uid, { onPage: table.rowsOf ? setReady : undefined });
        setReady();
      });
    }
  }
}
