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

/** Whether the queue is working, and on which job. */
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
    // The timer may end a moment before the clock shows the time in `due`, or somebody may set the clock back.
    // So the end of the pause itself makes the job due, whatever the clock shows then.
    setTimeout(() => void putBack('id = ? AND due = ?', id, due), pause);
    await write('UPDATE jobs SET failures = failures + 1, due = ? WHERE id = ?', due, id);
    logFailure(`WORKER: failure on ${name} id: ${id}`, error);
  }
}

/**
 * Registers the function that does the jobs with this name. Its payload was stored as JSON, so times are
 * texts. When the function's promise resolves, the job is finished. When it rejects, the job is repeated
 * after a pause, when the connection returns, or after the next start of the app. So doing a job twice
 * must do no harm.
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

/** Does all jobs that are due, if there is a connection. Jobs with the same name run one after the other. Resolves when no job is due. */
export async function runJobs(): Promise<void> {
  try {
    // When several browser tabs are open, only the one that has the database does the jobs.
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

/** The statement that adds a job, for storing the job in one write with the data that it is about. Name "jobs" among the changed tables of that write. */
export const addition = (name: WorkerName, payload: object): Statement => ({
  sql: 'INSERT OR IGNORE INTO jobs (worker, payload) VALUES (?, ?)',
  values: [name, JSON.stringify(payload)],
});

/**
 * Adds a job. The device keeps the job until it is done, also when the app ends. The same job
 * isn't added twice. Resolves when the job is stored.
 */
export async function addJobToWorker(name: WorkerName, payload: object): Promise<void> {
  await writeSql({ statements: [addition(name, payload)], tables: ['jobs'] });
}

/** Makes the failed jobs that meet the condition due at once. */
const putBack = (condition: string, ...values: number[]): Promise<void> =>
  write(`UPDATE jobs SET due = 0 WHERE ${condition}`, ...values).then(runJobs, (error: unknown) => logFailure('WORKER: the jobs cannot be put back', error));

export const retryJobs = () => putBack('due > 0');

/** Does the waiting jobs whenever the connection returns. */
function snapshotConnection(): void {
  let wasOnline = false;
  subscribeNetwork(({ isConnected, isReachable }) => {
    const isOnline = Boolean(isConnected && isReachable);
    if (isOnline && !wasOnline) void retryJobs();
    wasOnline = isOnline;
  });
}

/** From now on, new jobs are done at once, and failed jobs are repeated when the connection returns. */
export function startQueue(): void {
  onTablesChanged((tables) => {
    if (tables.includes('jobs')) void runJobs();
  });
  snapshotConnection();
}
