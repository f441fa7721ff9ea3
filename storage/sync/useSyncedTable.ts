import { useEffect, useState } from 'react';
import { logFailure } from '@/platform/logFailure';
import { addJobToWorker } from '../jobs/queue';
import { getReadyPull, subscribeToFlags, useReadyPull } from '../syncStorage';
import { belongTo } from './account';
import type { SyncedTable } from './cursors';
import { followShared } from './follow';
import type { FilledTable } from './workers';

/** Follows the server's records while the component exists. Gives whether they have arrived on this device. Does nothing without an owner. */
export function useLivePull(table: SyncedTable, owner: string | undefined): boolean {
  const [ready, setReady] = useState<string>();
  useEffect(() => (owner ? followShared(table, owner, () => setReady(owner)) : undefined), [table, owner]);
  return owner !== undefined && ready === owner;
}

async function fill(table: FilledTable, owner: string) {
  if (table.rowsOf === 'account') await belongTo(owner);
  await addJobToWorker(table.sync.worker, { uid: owner });
}

/** Keeps a table up to date: fills it with a job when it isn't filled, and then follows the server. The returned function ends this. */
export function keepInStep(table: FilledTable, owner: string): () => void {
  let isFilled: boolean | undefined;
  let stop = () => {};

  function update() {
    const wasFilled = isFilled;
    isFilled = getReadyPull(table.sync.worker);
    if (isFilled === wasFilled) return;
    stop();
    stop = isFilled ? followShared(table, owner) : () => {};
    if (!isFilled) fill(table, owner).catch((error: unknown) => logFailure(`${table.name} cannot be filled`, error));
  }

  const unsubscribe = subscribeToFlags(update);
  update();
  return () => {
    unsubscribe();
    stop();
  };
}

/** Keeps a table up to date while the component exists and has an owner. Gives whether the table is filled. */
export function useSyncedTable(table: FilledTable, owner: string | undefined): boolean {
  useEffect(() => (owner ? keepInStep(table, owner) : undefined), [table, owner]);
  return useReadyPull(table.sync.worker);
}
