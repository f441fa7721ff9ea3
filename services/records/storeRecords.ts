import { logFailure } from '@/platform/logFailure';
import { tellRecordsSaved } from '../backend/events';
import type { Backend, RecordWrite, SavedCollection } from '../backend/types';

export const writeTo =
  (collection: SavedCollection) =>
  (record: RecordWrite['record']): RecordWrite => ({ collection, record });

interface Storing {
  /** A synchronisation brings the records back into the local tables. Otherwise these are told. */
  isPulled?: boolean;
  /** What comes next doesn't read the local tables: nobody waits for them. */
  isOnTheWay?: boolean;
}

/** Stores records and says whether the server has confirmed all of them. `server` is that of the press: `getBackend()`. */
export async function storeRecords(
  server: Backend | Promise<Backend>,
  makeWrites: (backend: Backend) => readonly RecordWrite[] | Promise<readonly RecordWrite[]>,
  { isPulled, isOnTheWay = false }: Storing = {},
): Promise<boolean> {
  let writes: readonly RecordWrite[] = [];
  try {
    const backend = await server;
    writes = await makeWrites(backend);
    await backend.save(writes);
    const isTold = (isPulled ?? backend.edition === 'global') ? undefined : tellRecordsSaved(writes, backend.account);
    if (!isOnTheWay) await isTold;
    return true;
  } catch (error) {
    logFailure(`The records could not be saved (${writes[0]?.record.key})`, error);
    return false;
  }
}
