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
import { followEntryNames } from './entryNames';
import { registerWorker, retryJobs, runJobs, startQueue } from './jobs/queue';
import { Log } from './Log';
import { hasUnsentMessages, type SendMessagePayload } from './outgoingMessages';
import { belongTo, clearAllData } from './sync/account';
import { keepReserve, useRoomStore } from './store';
import { addWorkers } from './sync/workers';
import { tables } from './tables';

/** The functions for jobs that belong to a feature. */
export interface FeatureWorkers {
  SEND_MESSAGE: (payload: SendMessagePayload) => Promise<void>;
}

/** Makes the local tables follow the session, and starts the waiting jobs. Call it once after each start of the app, also after a start without a screen. */
export function startStorage(workers: FeatureWorkers): void {
  const report = (error: unknown) => logFailure('The tables do not follow the session', error);
  addWorkers();
  registerWorker('SEND_MESSAGE', workers.SEND_MESSAGE);
  startQueue();
  followEntryNames();
  answerUnsent(hasUnsentMessages);
  onSessionReset(() => void clearAllData().catch(report));
  const belongToAccount = () => belongTo(ownAccountOf());
  // Also when somebody signs out: records that arrive late for them can then no longer be stored.
  onAccountChanged(() => void belongToAccount().catch(report), ownAccountOf);
  useAuthStore.subscribe(({ isEnded }, before) => {
    if (before.isEnded && !isEnded) void retryJobs();
  });
  // The app may have ended before this was done after the last change of the account.
  void afterFirstScreen().then(belongToAccount).catch(report);
  // When there is no room, the home tab says so. Try again when the person comes back, because they may have deleted something.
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

/** Does the waiting jobs when the system has woken the app in the background. */
export async function backgroundEvent(): Promise<void> {
  const start = log.debugTime('WORKER: Background event started', undefined, true);
  const { isConnected, isReachable } = await readNetwork();
  log.debug(`WORKER: Background net connected: ${Boolean(isConnected)} reachable: ${Boolean(isReachable)}`, true);
  if (isConnected) await runJobs();
  log.debugTime('WORKER: Background event finished', start, true);
}

/** Called when the system ends the work in the background. Jobs that aren't finished stay in the queue. */
export const backgroundTimeout = (): void => log.debug('WORKER: Background event timeout', true);
