import type { SyncedTable } from './cursors';
import { registerWorker } from '../jobs/queue';
import type { WorkerName } from '../jobs/workerNames';
import { tables } from '../schema';
import { setReadyPull } from '../syncStorage';
import { download } from './download';

/** A table with a first download that runs as a job. */
export type FilledTable = SyncedTable & { sync: { worker: WorkerName } };

const isFilled = (table: (typeof tables)[number]): table is FilledTable => Boolean(table.sync?.worker);

/** The jobs of the first downloads. In payloads `uid` names the account, or whose the rows are otherwise. */
export function addWorkers(): void {
  for (const table of tables.filter(isFilled)) {
    const { worker, otherWorker } = table.sync;
    for (const name of otherWorker ? [worker, otherWorker] : [worker]) {
      const setReady = () => setReadyPull(name);
      registerWorker(name, async ({ uid }: { uid: string }) => {
        // With an account's newest records its lists can be shown; the older ones follow.
        await download(table, uid, { onPage: table.rowsOf ? setReady : undefined });
        setReady();
      });
    }
  }
}
