import { type Cloud, openCloud } from '@/services/cloud';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { beginPull, keepPulled, type Pull, readCursor, type SyncedTable } from './cursors';
import { readAccount } from './account';

const PAGE = 200;
const PAGE_LIMIT = 30_000;

/** Times are kept in full: whole batches of records share one millisecond. */
function parsePosition({ Timestamp }: Cloud, text: string): [time: unknown, id: string] {
  const [time, id] = JSON.parse(text) as [{ seconds: number; nanoseconds: number } | null, string];
  return [typeof time?.seconds === 'number' ? new Timestamp(time.seconds, time.nanoseconds) : time, id];
}

/** Copies the next older page. False when it was the last one. */
export async function downloadPage(pull: Pull): Promise<boolean> {
  const cloud = await openCloud();
  const { documentId, getDocsFromServer, limit, orderBy, query, startAfter } = cloud;
  const { oldest } = await readCursor(pull);
  const page = await raceTimeOut(
    getDocsFromServer(
      query(
        pull.table.sync.source(cloud, pull.owner),
        orderBy('updated_at', 'desc'),
        orderBy(documentId(), 'desc'),
        ...(oldest ? [startAfter(...parsePosition(cloud, oldest))] : []),
        limit(PAGE),
      ),
    ),
    PAGE_LIMIT,
  );
  // Only what the server has confirmed may enter the tables.
  if (page.metadata.hasPendingWrites) throw new Error('Writes are still under way');

  const last = page.docs.at(-1);
  if (!last) return false;
  const isKept = await keepPulled(pull, page.docs, { after: oldest, last: JSON.stringify([last.get('updated_at'), last.id]) });
  if (!isKept && pull.account !== null && pull.account !== (await readAccount())) throw new Error('Another account has signed in');
  return !isKept || page.size === PAGE;
}

/** Copies all records that are not here yet, the newest first. Cut off, it goes on where it was. */
export async function download(table: SyncedTable, owner: string, onPage?: () => void): Promise<void> {
  const pull = await beginPull(table, owner);
  while (await downloadPage(pull)) onPage?.();
}
