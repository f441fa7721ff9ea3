import { type Cloud, openCloud } from '@/services/cloud';
import type { QueryDocumentSnapshot } from '@/services/references';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { readAccount } from './account';
import { beginPull, keepPulled, type Pull, readCursor, removeFormer, type SyncedTable } from './cursors';

const PAGE = 200;
const PAGE_LIMIT = 30_000;

/** The position of a page's last record. The time alone isn't enough, because many records may have the same time, so the id is part of the position. */
const positionOf = (document: QueryDocumentSnapshot): string => JSON.stringify([document.get('updated_at'), document.id]);

function parsePosition({ Timestamp }: Cloud, text: string): [time: unknown, id: string] {
  const [time, id] = JSON.parse(text) as [{ seconds: number; nanoseconds: number } | null, string];
  return [typeof time?.seconds === 'number' ? new Timestamp(time.seconds, time.nanoseconds) : time, id];
}

/** Fetches the newest records that come after the position, which means that they are older. */
async function fetchPage({ table, owner }: Pull, after: string | null): Promise<QueryDocumentSnapshot[]> {
  const cloud = await openCloud();
  const { documentId, getDocsFromServer, limit, orderBy, query, startAfter } = cloud;
  const start = after === null ? [] : [startAfter(...parsePosition(cloud, after))];
  const wanted = query(table.sync.source(cloud, owner), orderBy('updated_at', 'desc'), orderBy(documentId(), 'desc'), ...start, limit(PAGE));
  const page = await raceTimeOut(getDocsFromServer(wanted), PAGE_LIMIT);
  // The tables may contain only records that the server has confirmed.
  if (page.metadata.hasPendingWrites) throw new Error('Writes are still under way');
  return page.docs;
}

interface Options {
  onPage?: () => void;
  mostPages?: number;
}

/** Copies the records that aren't in the table yet, the newest first. An interrupted download continues where it stopped. */
export async function download(table: SyncedTable, owner: string, { onPage, mostPages = Infinity }: Options = {}): Promise<void> {
  const pull = await beginPull(table, owner);
  let { oldest } = await readCursor(pull);
  let page = await fetchPage(pull, oldest);

  for (let count = 1; page.length; count += 1) {
    const last = positionOf(page.at(-1)!);
    const isLast = page.length < PAGE || count === mostPages;
    // Fetch the next page while this one is being written.
    const next = isLast ? Promise.resolve([]) : fetchPage(pull, last);
    next.catch(() => {});
    if (await keepPulled(pull, page, { after: oldest, last })) {
      onPage?.();
      oldest = last;
      page = await next;
    } else {
      if (pull.account !== null && pull.account !== (await readAccount())) throw new Error('Another account has signed in');
      ({ oldest } = await readCursor(pull));
      page = await fetchPage(pull, oldest);
    }
  }
  await removeFormer(pull);
}
