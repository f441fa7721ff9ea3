import { logFailure } from '@/platform/logFailure';
import { tellRecordsSaved } from '../backend/events';
import type { Backend, RecordWrite, SavedCollection } from '../backend/types';

export const writeTo =
  (collection: SavedCollection) =>
  (record: RecordWrite['record']): RecordWrite => ({ collection, record });

interface Storing {
  /** The synchronisation will bring the records into the local tables. Otherwise this save writes them there. */
  isPulled?: boolean;
  /** The next screen doesn't read the local tables, so the save needn't wait for them. */
  isOnTheWay?: boolean;
}

/** Stores records and says whether the server has confirmed all of them. `server` is the result of `getBackend()` when the person pressed the button. */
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
