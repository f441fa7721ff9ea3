import { logFailure } from '@/platform/logFailure';
import { subscribeNetwork } from '@/platform/network';
import { type Cloud, openCloud } from '@/services/cloud';
import { useDataStore } from '@/services/records/listStore';
import type { QueryConstraint, QueryDocumentSnapshot } from '@/services/references';
import { belongTo } from './account';
import { beginPull, changeTimes, keepPulled, type Pull, readCursor, type SyncedTable } from './cursors';
import { download } from './download';

/** So many records are watched at once. */
const WINDOW = 100;
const TRY_AGAIN = 15_000;

const tellLists = () => useDataStore.getState().action.setLastUpdate(Date.now());

/**
 * Copies every change of the server's records as it happens, from where the last run stopped.
 * Calls back once the table holds what the server had at some time. Gives the function that ends it.
 */
function follow(table: SyncedTable, owner: string, onReady: () => void): () => void {
  let stopListening = () => {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;
  let isOurs = table.rowsOf !== 'account';
  /** Writes run one after the other. A failure stops them all, so that the cursor never passes a record that is missing. */
  let writing: Promise<unknown> = Promise.resolve();

  function end() {
    stopListening();
    stopListening = () => {};
  }

  function tryAgain(error: unknown) {
    end();
    if (isStopped) return;
    logFailure(`${table.name} is not followed`, error);
    clearTimeout(timer);
    timer = setTimeout(begin, TRY_AGAIN);
  }

  /** Listens to a limited number of records, the oldest change first. When all of them have changed, it goes on with the next ones. */
  function watch(cloud: Cloud, pull: Pull, from: QueryConstraint[]) {
    const { documentId, limit, onSnapshot, orderBy, query, startAfter } = cloud;
    const waiting = new Map<string, QueryDocumentSnapshot>();

    async function moveOn(documents: QueryDocumentSnapshot[]) {
      const times = await changeTimes(pull, documents);
      const last = documents[times.findLastIndex(Boolean)];
      if (!last || stopListening !== stop) return;
      stop();
      watch(cloud, pull, [startAfter(last)]);
    }

    const stop = onSnapshot(
      query(table.sync.source(cloud, owner), orderBy('updated_at'), orderBy(documentId()), ...from, limit(WINDOW)),
      // Tells when the server has confirmed what this device wrote.
      { includeMetadataChanges: true },
      (snapshot) => {
        for (const { type, doc } of snapshot.docChanges({ includeMetadataChanges: true })) {
          if (type === 'removed') waiting.delete(doc.id);
          else waiting.set(doc.id, doc);
        }
        // An answer from the cache can lack records, and the cursor must not pass them.
        if (snapshot.metadata.fromCache) return;

        const confirmed = [...waiting.values()].filter(({ metadata }) => !metadata.hasPendingWrites);
        for (const { id } of confirmed) waiting.delete(id);
        if (confirmed.length) {
          writing = writing.then(() => keepPulled(pull, confirmed)).then(tellLists);
          writing.catch(tryAgain);
        }
        if (snapshot.size === WINDOW && !waiting.size) void moveOn(snapshot.docs);
      },
      tryAgain,
    );
    stopListening = stop;
  }

  async function start() {
    writing = Promise.resolve();
    const cloud = await openCloud();
    // Somebody else may have signed in by now, whose rows are not to be taken away.
    if (isStopped) return;
    if (!isOurs) await belongTo(owner);
    isOurs = true;
    const pull = await beginPull(table, owner);
    let { newest } = await readCursor(pull);
    if (!newest) {
      // A table that has no first download is filled by its screens, page by page.
      await download(table, owner, { mostPages: table.sync.worker ? Infinity : 1 });
      ({ newest } = await readCursor(pull));
    }
    onReady();
    if (!isStopped) watch(cloud, pull, newest ? [cloud.where('updated_at', '>=', new Date(newest))] : []);
  }

  function begin() {
    clearTimeout(timer);
    timer = undefined;
    start().catch(tryAgain);
  }

  const unsubscribe = subscribeNetwork(({ isConnected, isReachable }) => {
    if (timer !== undefined && isConnected && isReachable) begin();
  });
  begin();
  return () => {
    isStopped = true;
    unsubscribe();
    clearTimeout(timer);
    end();
  };
}

interface SharedPull {
  count: number;
  ready: Promise<void>;
  stop: () => void;
}

function beginShared(table: SyncedTable, owner: string): SharedPull {
  let stop = () => {};
  const ready = new Promise<void>((resolve) => {
    stop = follow(table, owner, resolve);
  });
  return { count: 0, ready, stop };
}

const shared = new Map<string, SharedPull>();

/** One listener, however many screens want it. */
export function followShared(table: SyncedTable, owner: string, onReady = () => {}): () => void {
  const name = `${table.name} ${owner}`;
  const entry = shared.get(name) ?? beginShared(table, owner);
  shared.set(name, entry);
  void entry.ready.then(onReady);
  entry.count += 1;
  return () => {
    entry.count -= 1;
    if (entry.count) return;
    shared.delete(name);
    entry.stop();
  };
}
