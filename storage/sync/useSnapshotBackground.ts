import { useEffect, useSyncExternalStore } from 'react';
import { logFailure } from '@/platform/logFailure';
import { subscribeToTopics } from '@/services/topics';
import { FETCH_ALL_READY, getReadyPull, setReadyPull, subscribeToFlags, useReadyPull } from '../syncStorage';
import { tables } from '../tables';
import { camArrivalMovement } from '../tables/camArrivalMovement';
import { camVisaOnlineMovement } from '../tables/camVisaOnlineMovement';
import { profiles } from '../tables/profiles';
import { temples } from '../tables/temples';
import { keepInStep, useSyncedTable } from './useSyncedTable';
import { isFilled } from './workers';

/** The rows of a reference table are everybody's. */
const EVERYBODY = 'everybody';

const keptTables = tables.filter(isFilled).filter(({ sync }) => sync.kept);
/** A counter has no records of its own. */
const keptAtCounters = keptTables.filter(({ rowsOf }) => !rowsOf);

/**
 * Keeps the tables in step with the server while its component is there, and says when all
 * that the first screens need is on the device. Gives how much of it is there, from 0 to 1.
 */
export function useSnapshotBackground(uid: string | undefined, isCounter: boolean): number {
  const wanted = isCounter ? keptAtCounters : keptTables;
  const filled = useSyncExternalStore(subscribeToFlags, () => wanted.filter(({ sync }) => getReadyPull(sync.worker)).length);
  const isReady = filled === wanted.length;

  useEffect(() => {
    const shared = (kept?: string) => (uid || kept === 'always' ? EVERYBODY : undefined);
    const ends = wanted.flatMap((table) => {
      const owner = table.rowsOf ? uid : shared(table.sync.kept);
      return owner ? [keepInStep(table, owner)] : [];
    });
    return () => ends.forEach((end) => end());
  }, [wanted, uid]);
  // A change of account removes the flag, even if all tables stay filled: then set it again.
  const isTold = useGetReadyPullSync();
  useEffect(() => {
    if (isReady && !isTold) setReadyPull(FETCH_ALL_READY);
  }, [isReady, isTold]);
  useEffect(() => {
    if (uid && !isCounter) subscribeToTopics(uid).catch((error: unknown) => logFailure('The push topic is not kept', error));
  }, [uid, isCounter]);
  return filled / wanted.length;
}

/** Whether all that the first screens need has been on the device once. */
export const useGetReadyPullSync = (): boolean => useReadyPull(FETCH_ALL_READY);

/** For the lists of an account's declarations, which then follow the server. Gives whether all of them have been here once. */
export const useHookSnapshotCamArrivalMovement = (uid: string | undefined): boolean => useSyncedTable(camArrivalMovement, uid);

/** For the lists of an account's visa applications, which then follow the server. Gives whether all of them have been here once. */
export const useHookSnapshotVisaOnlineMovement = (uid: string | undefined): boolean => useSyncedTable(camVisaOnlineMovement, uid);

/** For the lists of an account's travellers, which then follow the server. Gives whether all of them have been here once. */
export const useHookSnapshotProfiles = (uid: string | undefined): boolean => useSyncedTable(profiles, uid);

/** For the lists of sights, which then follow the server. Gives whether all of them have been here once. */
export const useHookFetchSyncTemple = (): boolean => useSyncedTable(temples, EVERYBODY);
