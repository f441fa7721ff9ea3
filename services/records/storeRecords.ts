import { getBackend } from '../backend';
import { tellRecordsSaved } from '../backend/events';
import type { Backend, RecordWrite, SavedCollection } from '../backend/types';
import { getEdition } from '../edition/current';
import { reasonOf } from '../reasonOf';

export const writeTo =
  (collection: SavedCollection) =>
  (record: RecordWrite['record']): RecordWrite => ({ collection, record });

/**
 * Stores records and says whether the server has confirmed all of them. The
 * local tables are told where no synchronisation brings the records back.
 */
export async function storeRecords(
  makeWrites: (backend: Backend) => readonly RecordWrite[] | Promise<readonly RecordWrite[]>,
  isPulled = getEdition() === 'global',
): Promise<boolean> {
  let writes: readonly RecordWrite[] = [];
  try {
    const backend = await getBackend();
    writes = await makeWrites(backend);
    await backend.save(writes);
  } catch (error) {
    console.warn('The records could not be saved:', writes[0]?.record.key, reasonOf(error));
    return false;
  }
  if (!isPulled) await tellRecordsSaved(writes);
  return true;
}
