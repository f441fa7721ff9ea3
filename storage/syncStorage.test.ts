/*
 * Checks that two modules share one store: what either of them keeps can be read until a single
 * clear empties it.
 */
import { expect, it } from 'vitest';
import { getSyncStorage, getSyncStorageValue, setSyncStorage } from '@/uncalled/storage/syncStorage';
import { clearSyncStorage, getReadyPull, setReadyPull } from './syncStorage';

// The number kept under `time` comes back as a `Date`. A kept null reads as null, just as a
// cleared name does.
it('gives back what was kept until all of it is cleared', () => {
  const time = new Date('2024-03-05T10:00:00Z');
  setSyncStorage('time', time.getTime());
  setSyncStorage('nothing', null);
  setReadyPull('FETCH_TEMPLE');
  expect([getSyncStorage('time'), getSyncStorage('nothing'), getSyncStorageValue('nothing'), getReadyPull('FETCH_TEMPLE')]).toEqual([time, null, null, true]);

  clearSyncStorage();
  expect([getSyncStorage('time'), getReadyPull('FETCH_TEMPLE')]).toEqual([null, false]);
});
