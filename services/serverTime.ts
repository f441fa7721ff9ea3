import { logFailure } from '@/platform/logFailure';
import type { Edition } from '@/shared/domain/edition';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { formatFormDate } from '@/shared/utilities/dates';
import { toNumber } from '@/shared/utilities/numbers';
import { getEdition } from '@/shared/edition';
import { openCloud } from './cloud';
import { syncStorage } from './keyValue';
import { getApiServerTime } from './rest/general';

/**
 * A clock that nobody moves by changing the device's date. It remembers how far the
 * server's clock is ahead of the device's, also over a restart, and so goes on without
 * a connection.
 */
const AHEAD = 'server-clock-ahead';
let ahead = toNumber(syncStorage.getItem(AHEAD));

/** The latest time that the server has told, and how long this run had lasted then. */
const TOLD = 'server-clock-told';
let told = { time: toNumber(syncStorage.getItem(TOLD)), at: performance.now() };

const listeners = new Set<() => void>();

/** The server's time as far as it is known, without asking anew. */
export const presentTime = (): Date => new Date(Date.now() + ahead);

/**
 * The time that it is at least. Nobody moves this one forward by setting another date, but
 * without a connection it may stand still: it tells what is over for certain.
 */
export const certainTime = (): Date => new Date(told.time + performance.now() - told.at);

/** Calls back when the server has told another time. Gives the function that ends it. */
export function followServerTime(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

async function askCloud(): Promise<Date> {
  const { databaseRef, databaseTimestamp, getValue, realtimeDatabase, setValue } = await openCloud();
  const clock = databaseRef(realtimeDatabase, 'current_time');
  await setValue(clock, databaseTimestamp());
  return new Date((await getValue(clock)).val() as number);
}

/** An answer that took longer says little of the present: the device slept meanwhile, or had no connection. */
const LONGEST_ANSWER = 60_000;

async function setClock(edition: Edition): Promise<void> {
  const asked = Date.now();
  const time = edition === 'global' ? await askCloud() : formatFormDate(await getApiServerTime());
  if (!time) throw new Error('The service told no time');
  const answered = Date.now();
  if (Math.abs(answered - asked) > LONGEST_ANSWER) return setClock(edition);
  // The server looked at its clock half-way between question and answer.
  ahead = time.getTime() - (asked + answered) / 2;
  told = { time: time.getTime(), at: performance.now() };
  syncStorage.setItem(AHEAD, String(ahead));
  syncStorage.setItem(TOLD, String(told.time));
  listeners.forEach((listener) => listener());
}

/** The question under way in each edition: one to a server that can't be reached from here stays open. */
const asking: Partial<Record<Edition, Promise<void>>> = {};
const LIMIT = 3_000;

/** Whether the server answers at this moment. With its answer the clock is set. */
export async function reachServer(): Promise<boolean> {
  const edition = getEdition();
  const answer = (asking[edition] ??= setClock(edition).finally(() => delete asking[edition]));
  return raceTimeOut(answer, LIMIT).then(
    () => true,
    (error: unknown) => {
      logFailure('The server could not be asked for the time', error);
      return false;
    },
  );
}

/** The server's time. Without a quick answer the last known one goes on. */
export async function getServerTime(): Promise<Date> {
  await reachServer();
  return presentTime();
}
