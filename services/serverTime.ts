import { logFailure } from '@/platform/logFailure';
import type { Edition } from '@/shared/domain/edition';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { formatFormDate } from '@/shared/utilities/dates';
import { toNumber } from '@/shared/utilities/numbers';
import { getEdition } from '@/shared/edition';
import { openCloud } from './cloud';
import { deviceStorage } from './keyValue';
import { getApiServerTime } from './rest/general';

/**
 * How many milliseconds the server's clock is ahead of the device's. The device keeps this number, so that
 * the server's time is also known after a restart and without a connection.
 */
const AHEAD = 'server-clock-ahead';
let ahead = toNumber(deviceStorage.getItem(AHEAD));

/** The last time that the server has told, and how long the app had been running then. */
const TOLD = 'server-clock-told';
let told = { time: toNumber(deviceStorage.getItem(TOLD)), at: performance.now() };

const listeners = new Set<() => void>();

/** The server's time as far as it is known, without asking the server. */
export const presentTime = (): Date => new Date(Date.now() + ahead);

/**
 * A time that has certainly been reached: the real time is this or later. Changing the device's date doesn't
 * move it, but without a connection it may fall behind. Use it to decide what has expired.
 */
export const certainTime = (): Date => new Date(told.time + performance.now() - told.at);

/** Calls back when the server has told its time again. The returned function ends this. */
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

/** In milliseconds. A time that took longer to arrive is too old to use: the device has slept meanwhile, or had no connection. */
const LONGEST_ANSWER = 60_000;

async function setClock(edition: Edition): Promise<void> {
  const asked = Date.now();
  const time = edition === 'global' ? await askCloud() : formatFormDate(await getApiServerTime());
  if (!time) throw new Error('The service told no time');
  const answered = Date.now();
  if (Math.abs(answered - asked) > LONGEST_ANSWER) return setClock(edition);
  // Assume that the server read its clock half-way between the question and the answer.
  ahead = time.getTime() - (asked + answered) / 2;
  told = { time: time.getTime(), at: performance.now() };
  deviceStorage.setItem(AHEAD, String(ahead));
  deviceStorage.setItem(TOLD, String(told.time));
  listeners.forEach((listener) => listener());
}

/** The running question of each edition. A question to a server that can't be reached from here may stay open for long. */
const asking: Partial<Record<Edition, Promise<void>>> = {};
const LIMIT = 3_000;

/** Whether the server answers now. Its answer also sets the clock. */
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

/** Asks the server for its time. Without a quick answer, the time follows from the last known one. */
export async function getServerTime(): Promise<Date> {
  await reachServer();
  return presentTime();
}
