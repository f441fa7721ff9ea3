import type { SyncedTable } from './cursors';
import { registerWorker } from '../jobs/queue';
import { downloadsOf, type Table } from '../defineTable';
import { type DownloadName, setReadyPull } from '../syncStorage';
import { tables } from '../tables';
import { download } from './download';

/** A table with a first download that runs as a job. */
export type FilledTable = SyncedTable & { sync: { worker: DownloadName } };

export const isFilled = (table: Table): table is FilledTable => Boolean(table.sync?.worker);

/** The jobs of the first downloads. In payloads `uid` names the account, or whose the rows are otherwise. */
export function addWorkers(): void {
  for (const table of tables.filter(isFilled)) {
    for (const name of downloadsOf(table)) {
      const setReady = () => setReadyPull(name);
      registerWorker(name, async ({ uid }: { uid: string }) => {
        // With an account's newest records its lists can be shown; the older ones follow.
        await download(table, uid, { onPage: table.rowsOf ? setReady : undefined });
        setReady();
      });
    }
  }
}
