import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import type { RecordWrite } from './types';

type Listener = (writes: readonly RecordWrite[], account: string) => void | Promise<void>;

const listeners = new Set<Listener>();

/**
 * Tells what the server has stored for an account and no synchronisation may
 * bring, so that the local tables follow. A write may be a part of a record: lay its fields
 * over the local row. Where there is no row, a mark of deletion makes none.
 */
export function onRecordsSaved(listener: Listener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Resolves when the listeners are done. What they fail at takes nothing back: the server has the records. */
export async function tellRecordsSaved(writes: readonly RecordWrite[], account: string): Promise<void> {
  const work = Promise.allSettled([...listeners].map(async (listener) => listener(writes, account)));
  await raceTimeOut(work).catch(() => {});
}
