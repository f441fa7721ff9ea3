import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import type { RecordWrite } from './types';

type Listener = (writes: readonly RecordWrite[], account: string) => void | Promise<void>;

const listeners = new Set<Listener>();

/**
 * Calls back with records that the server has stored for an account, so that the local tables get
 * them even when no synchronisation brings them. A write may contain only a part of a record: merge
 * its fields into the local row. If there is no local row, a write that only marks a deletion creates none.
 */
export function onRecordsSaved(listener: Listener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Resolves when the listeners have finished. A listener's failure doesn't matter to the caller, because the server has the records. */
export async function tellRecordsSaved(writes: readonly RecordWrite[], account: string): Promise<void> {
  const work = Promise.allSettled([...listeners].map(async (listener) => listener(writes, account)));
  await raceTimeOut(work).catch(() => {});
}
