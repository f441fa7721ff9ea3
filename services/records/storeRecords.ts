import { getBackend } from '../backend';
import { tellRecordsSaved } from '../backend/events';
import type { Backend, RecordWrite, SavedCollection } from '../backend/types';
import { getEdition } from '../edition/current';
import { reasonOf } from '../reasonOf';

export const writeTo =
  (collection: SavedCollection) =>
  (record: RecordWrite['record']): RecordWrite => ({ collection, record });

interface Storing {
  /** A synchronisation brings the records back into the local tables. Otherwise these are told. */
  isPulled?: boolean;
  /** What comes next doesn't read the local tables: nobody waits for them. */
  isDraft?: boolean;
}

/** Stores records and says whether the server has confirmed all of them. */
export async function storeRecords(
  makeWrites: (backend: Backend) => readonly RecordWrite[] | Promise<readonly RecordWrite[]>,
  { isPulled = getEdition() === 'global', isDraft = false }: Storing = {},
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
  const isTold = isPulled ? undefined : tellRecordsSaved(writes);
  if (!isDraft) await isTold;
  return true;
}
