import { create } from 'zustand';
import type { Statement } from '@/platform/database';
import { logFailure } from '@/platform/logFailure';
import { readNetwork, subscribeNetwork } from '@/platform/network';
import { Log } from '../Log';
import { repeatable } from '../repeatable';
import { databaseHeld, onTablesChanged, readSql, writeSql } from '../store';
import type { DownloadName } from '../syncStorage';

export type WorkerName = DownloadName | 'SEND_MESSAGE';

interface Job {
  id: number;
  payload: string;
  failures: number;
}

const FIRST_PAUSE = 3_000;
const LONGEST_PAUSE = 300_000;

const log = new Log('Background');
const lanes = new Map<WorkerName, () => Promise<void>>();

/** What the queue is doing. */
export const useBackgroundStore = create(() => ({ isProcessing: false, currentJobId: '' }));

const write = (sql: string, ...values: (string | number)[]) => writeSql({ statements: [{ sql, values }] });

async function carryOut(name: WorkerName, run: (payload: never) => Promise<unknown>, { id, payload, failures }: Job) {
  useBackgroundStore.setState({ isProcessing: true, currentJobId: String(id) });
  const start = log.debugTime(`WORKER: started on ${name} id: ${id}`, undefined, true);
  try {
    await run(JSON.parse(payload) as never);
    await write('DELETE FROM jobs WHERE id = ?', id);
    log.debugTime(`WORKER: success on ${name} id: ${id}`, start, true);
  } catch (error) {
    const pause = Math.min(FIRST_PAUSE * 2 ** failures, LONGEST_PAUSE);
    const due = Date.now() + pause;
    // A timer may ring a moment before the clock shows that time, and somebody may set the clock back.
    // So the end of this pause makes the job due, whatever the clock shows then.
    setTimeout(() => void putBack('id = ? AND due = ?', id, due), pause);
    await write('UPDATE jobs SET failures = failures + 1, due = ? WHERE id = ?', due, id);
    logFailure(`WORKER: failure on ${name} id: ${id}`, error);
  }
}

/**
 * Says who does the jobs of this name. The payload comes from JSON: times are texts in it.
 * A job ends when the promise resolves; rejected, it is done again after a pause, when the
 * connection returns or in the next run of the app. So doing it twice must do no harm.
 */
export function registerWorker<Payload>(name: WorkerName, run: (payload: Payload) => Promise<unknown>): void {
  if (lanes.has(name)) return;
  lanes.set(
    name,
    repeatable(async () => {
      const next = { sql: 'SELECT * FROM jobs WHERE worker = ? AND due <= ? ORDER BY id LIMIT 1' };
      for (;;) {
        const [job] = await readSql<Job>({ ...next, values: [name, Date.now()] });
        if (!job) return;
        await carryOut(name, run as (payload: never) => Promise<unknown>, job);
      }
    }),
  );
}

/** Does the jobs that are due, one of each name at a time, if there is a connection. Resolves when none is left. */
export async function runJobs(): Promise<void> {
  try {
    // Of several browser tabs one works for all.
    await databaseHeld;
    const { isConnected, isReachable } = await readNetwork();
    if (!isConnected || isReachable === false) return;
    const due = await readSql<{ worker: WorkerName }>({ sql: 'SELECT DISTINCT worker FROM jobs WHERE due <= ?', values: [Date.now()] });
    await Promise.all(due.map(async ({ worker }) => lanes.get(worker)?.()));
    useBackgroundStore.setState({ isProcessing: false, currentJobId: '' });
  } catch (error) {
    logFailure('WORKER: the jobs cannot be read', error);
  }
}

/** The statement that adds work, for writing it together with what it is about. Name the table "jobs" as changed. */
export const addition = (name: WorkerName, payload: object): Statement => ({
  sql: 'INSERT OR IGNORE INTO jobs (worker, payload) VALUES (?, ?)',
  values: [name, JSON.stringify(payload)],
});

/**
 * Keeps work until it is done, also beyond the end of the app. The same work is not
 * kept twice. Resolves when it is on the device.
 */
export async function addJobToWorker(name: WorkerName, payload: object): Promise<void> {
  await writeSql({ statements: [addition(name, payload)], tables: ['jobs'] });
}

/** Failed work is due at once: all of it, or the jobs that meet the condition. */
const putBack = (condition: string, ...values: number[]): Promise<void> =>
  write(`UPDATE jobs SET due = 0 WHERE ${condition}`, ...values).then(runJobs, (error: unknown) => logFailure('WORKER: the jobs cannot be put back', error));

export const retryJobs = () => putBack('due > 0');

/** Goes on with the jobs whenever the connection returns. */
function snapshotConnection(): void {
  let wasOnline = false;
  subscribeNetwork(({ isConnected, isReachable }) => {
    const isOnline = Boolean(isConnected && isReachable);
    if (isOnline && !wasOnline) void retryJobs();
    wasOnline = isOnline;
  });
}

/** From now on jobs are done as they come, and the failed ones again when the connection returns. */
export function startQueue(): void {
  onTablesChanged((tables) => {
    if (tables.includes('jobs')) void runJobs();
  });
  snapshotConnection();
}
