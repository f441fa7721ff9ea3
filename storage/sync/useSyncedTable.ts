import { useEffect } from 'react';
import { addJobToWorker } from '../jobs/queue';
import { logFailure } from '../Log';
import { useReadyPull } from '../syncStorage';
import { belongTo } from './account';
import type { SyncedTable } from './cursors';
import { followShared } from './follow';
import type { FilledTable } from './workers';

/** Follows the server's records while the component is there. Without an owner it rests. */
export function useLivePull(table: SyncedTable, owner: string | undefined): void {
  useEffect(() => (owner ? followShared(table, owner) : undefined), [table, owner]);
}

async function fill(table: FilledTable, owner: string) {
  if (table.rowsOf === 'account') await belongTo(owner);
  await addJobToWorker(table.sync.worker, { uid: owner });
}

/** Has the table filled if it isn't yet, then follows the server. Gives whether it is filled. */
export function useSyncedTable(table: FilledTable, owner: string | undefined): boolean {
  const isFilled = useReadyPull(table.sync.worker);
  useEffect(() => {
    if (owner && !isFilled) fill(table, owner).catch((error: unknown) => logFailure(`${table.name} cannot be filled`, error));
  }, [table, owner, isFilled]);
  useLivePull(table, isFilled ? owner : undefined);
  return isFilled;
}
