/*
 * Checks with a simulated clock that an operation and its time limit race correctly.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { raceTimeOut } from './raceTimeOut';

afterEach(() => vi.useRealTimers());

const after = (milliseconds: number, value: string) => new Promise((resolve) => setTimeout(resolve, milliseconds, value));

it('settles with whichever comes first and leaves no timer behind', async () => {
  vi.useFakeTimers();
  // 12 seconds exceed the default limit of 10, while 8 seconds fit into 8.888. A plain value wins
  // even against a limit of 0, because promises settle before timers run.
  const outcomes = Promise.allSettled([
    raceTimeOut(after(12_000, 'late')),
    raceTimeOut(after(8000, 'in time'), 8888),
    raceTimeOut(after(1000, 'refused').then((reason) => Promise.reject(new Error(String(reason))))),
    raceTimeOut('ready', 0),
  ]);
  await vi.runAllTimersAsync();
  expect((await outcomes).map((outcome) => (outcome.status === 'fulfilled' ? outcome.value : (outcome.reason as Error).message))).toEqual([
    'timeout',
    'in time',
    'refused',
    'ready',
  ]);

  await raceTimeOut(Promise.resolve());
  // The default timer would still be counted here if it weren't cleared.
  expect(vi.getTimerCount()).toBe(0);
});
