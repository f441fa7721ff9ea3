import { subscribeAppState } from '@/platform/appState';
import { logFailure } from '@/platform/logFailure';
import { readNetwork } from '@/platform/network';
import { onRecordsSaved } from '@/services/backend/events';
import { afterFirstScreen } from '@/services/firstScreen';
import { ownAccountOf } from '@/services/session/counter';
import { onAccountChanged, onSessionReset } from '@/services/session/events';
import { answerUnsent } from '@/services/session/signOut';
import { useAuthStore } from '@/services/session/store';
import { accessTo } from './DBLocal';
import { registerWorker, retryJobs, runJobs, startQueue } from './jobs/queue';
import { Log } from './Log';
import { hasUnsentMessages, type SendMessagePayload } from './outgoingMessages';
import { belongTo, clearAllData } from './sync/account';
import { keepReserve, useRoomStore } from './store';
import { addWorkers } from './sync/workers';
import { tables } from './tables';

/** The jobs that a feature does. */
export interface FeatureWorkers {
  SEND_MESSAGE: (payload: SendMessagePayload) => Promise<void>;
}

/** Ties the local tables to the session and begins with the waiting work. Once in each run, also in one without a screen. */
export function startStorage(workers: FeatureWorkers): void {
  const report = (error: unknown) => logFailure('The tables do not follow the session', error);
  addWorkers();
  registerWorker('SEND_MESSAGE', workers.SEND_MESSAGE);
  startQueue();
  answerUnsent(hasUnsentMessages);
  onSessionReset(() => void clearAllData().catch(report));
  const belongToAccount = () => belongTo(ownAccountOf());
  // Also when nobody is signed in any more: what comes late for the last person finds no place.
  onAccountChanged(() => void belongToAccount().catch(report), ownAccountOf);
  useAuthStore.subscribe(({ isEnded }, before) => {
    if (before.isEnded && !isEnded) void retryJobs();
  });
  // The last run may have ended before that was done.
  void afterFirstScreen().then(belongToAccount).catch(report);
  // Without room for it the home tab says so. Whoever comes back may have made some.
  const tryReserve = () => void keepReserve().catch(() => {});
  void afterFirstScreen().then(tryReserve);
  subscribeAppState((state) => {
    if (state === 'active' && useRoomStore.getState().isFull) tryReserve();
  });
  onRecordsSaved(async (writes, account) => {
    await belongToAccount();
    const saved = (name: string) => writes.flatMap(({ collection, record }) => (collection === name ? [record] : []));
    await Promise.all(tables.map((table) => accessTo(table).merge(saved(table.name), account)));
  });
}

const log = new Log('Background');

/** What the system's scheduler wakes the app for. */
export async function backgroundEvent(): Promise<void> {
  const start = log.debugTime('WORKER: Background event started', undefined, true);
  const { isConnected, isReachable } = await readNetwork();
  log.debug(`WORKER: Background net connected: ${Boolean(isConnected)} reachable: ${Boolean(isReachable)}`, true);
  if (isConnected) await runJobs();
  log.debugTime('WORKER: Background event finished', start, true);
}

/** The system ends the work here. What isn't done stays in the queue. */
export const backgroundTimeout = (): void => log.debug('WORKER: Background event timeout', true);
