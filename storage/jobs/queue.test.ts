/*
 * Runs the queue against the local database, with a network and a clock that the cases control. A
 * case starts the queue, adds jobs, then changes the connection or moves time on and looks at
 * which jobs ran. The queue is imported only after the network has been replaced, because `doMock`
 * affects later imports only; a static import would bypass it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { NetworkState } from '@/platform/network';
import { restart } from '../testing/restart';

let network: NetworkState;
let tell: (state: NetworkState) => void;
const connect = (isOnline: boolean) => {
  network = { type: 'wifi', isConnected: isOnline, isReachable: isOnline };
  tell?.(network);
};

vi.doMock('@/platform/network', () => ({
  readNetwork: async () => network,
  subscribeNetwork: (listener: typeof tell) => {
    tell = listener;
    listener(network);
  },
}));

async function start() {
  await restart();
  const queue = await import('./queue');
  queue.startQueue();
  return queue;
}

beforeEach(() => {
  // Pauses use `setTimeout` and due times use `Date`, so both are faked and move together. Other
  // timers stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  for (const method of ['warn', 'debug'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  connect(true);
});
afterEach(() => vi.useRealTimers());

/** Waits until the database and the workers have nothing left to do. */
const rest = () => vi.advanceTimersByTimeAsync(1);

it('keeps work beyond the end of the application, does it once and in order', async () => {
  connect(false);
  const { addJobToWorker } = await start();
  for (const key of ['a', 'b', 'a']) await addJobToWorker('SEND_MESSAGE', { key, time: new Date(0) });

  // The second start has a fresh queue without registered workers, so the jobs can only come from
  // the database.
  const { registerWorker, useBackgroundStore } = await start();
  const working: boolean[] = [];
  const done = vi.fn(async () => void working.push(useBackgroundStore.getState().isProcessing));
  registerWorker('SEND_MESSAGE', done);
  await rest();
  expect(done).not.toHaveBeenCalled();
  connect(true);
  await vi.waitFor(() => expect(done).toHaveBeenCalledTimes(2));
  connect(true);
  await rest();
  expect(done.mock.calls).toEqual([[{ key: 'a', time: '1970-01-01T00:00:00.000Z' }], [{ key: 'b', time: '1970-01-01T00:00:00.000Z' }]]);
  expect([...working, useBackgroundStore.getState().isProcessing]).toEqual([true, true, false]);
});

it('does failed work again after growing pauses, or when the connection returns', async () => {
  const { addJobToWorker, registerWorker } = await start();
  const tries: string[] = [];
  registerWorker('SEND_MESSAGE', async ({ key }: { key: string }) => {
    tries.push(key);
    if (key === 'bad') throw new Error('refused');
  });
  await addJobToWorker('SEND_MESSAGE', { key: 'bad' });
  await addJobToWorker('SEND_MESSAGE', { key: 'good' });
  await vi.waitFor(() => expect(tries).toEqual(['bad', 'good']));
  // The first pause is 3000 ms: nothing happens by 2900, and the job runs again by 3100. The next
  // pause is 6000, so another 5000 brings no try.
  await vi.advanceTimersByTimeAsync(2_900);
  expect(tries).toHaveLength(2);
  await vi.advanceTimersByTimeAsync(200);
  await vi.waitFor(() => expect(tries).toHaveLength(3));
  await vi.advanceTimersByTimeAsync(5_000);
  expect(tries).toHaveLength(3);

  connect(false);
  connect(true);
  await vi.waitFor(() => expect(tries).toHaveLength(4));

  // Timers sometimes end a little early, and clocks may be set back.
  vi.setSystemTime(Date.now() - 60_000);
  // After three failures the pause is 3000 × 2² = 12000 ms. The clock is a minute behind, so `due`
  // still lies ahead; only the timer's own `putBack` makes the job run.
  await vi.advanceTimersByTimeAsync(12_000);
  await vi.waitFor(() => expect(tries).toHaveLength(5));
});
