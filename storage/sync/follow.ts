import { logFailure } from '@/platform/logFailure';
import { subscribeNetwork } from '@/platform/network';
import { type Cloud, openCloud } from '@/services/cloud';
import { useDataStore } from '@/services/records/listStore';
import type { QueryConstraint, QueryDocumentSnapshot } from '@/services/references';
import { belongTo } from './account';
import { beginPull, changeTimes, keepPulled, type Pull, readCursor, type SyncedTable } from './cursors';
import { download } from './download';

/** The number of records to which the app listens at once. */
const WINDOW = 100;
const TRY_AGAIN = 15_000;

const tellLists = () => useDataStore.getState().action.setLastUpdate(Date.now());

/**
 * Copies every change of the server's records into the table as soon as it happens, beginning with the
 * changes since the app last ran. Calls `onReady` when the table has its first records. The returned
 * function ends this.
 */
function follow(table: SyncedTable, owner: string, onReady: () => void): () => void {
  let stopListening = () => {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;
  let isOurs = table.rowsOf !== 'account';
  /** The last of the writes, which run one after the other. After a failure the others don't run, so that the cursor never moves past a missing record. */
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

  /** Listens to a limited number of records, beginning with the oldest change. When all of them are copied, it continues with the next ones. */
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
      // With this option the listener is also called when the server has confirmed a write of this device.
      { includeMetadataChanges: true },
      (snapshot) => {
        for (const { type, doc } of snapshot.docChanges({ includeMetadataChanges: true })) {
          if (type === 'removed') waiting.delete(doc.id);
          else waiting.set(doc.id, doc);
        }
        // Some records may be missing in an answer from the cache, and the cursor must not move past them.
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
    // Somebody else may have signed in meanwhile, and their rows must not be deleted.
    if (isStopped) return;
    if (!isOurs) await belongTo(owner);
    isOurs = true;
    const pull = await beginPull(table, owner);
    let { newest } = await readCursor(pull);
    if (!newest) {
      // For a table without a first download, only one page is fetched here. Its screens fetch more when they need it.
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

/** Follows a table. Several screens that follow the same table share one listener. */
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
