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

/** The owner of tables whose rows are the same for everybody. */
const EVERYBODY = 'everybody';

const keptTables = tables.filter(isFilled).filter(({ sync }) => sync.kept);
/** A counter keeps no personal records. */
const keptAtCounters = keptTables.filter(({ rowsOf }) => !rowsOf);

/**
 * Keeps the tables up to date while the component exists, and sets the flag `FETCH_ALL_READY` when all tables
 * that the first screens need are filled. Gives the part of these tables that is filled, from 0 to 1.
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
  // A change of the account removes the flag, even if all tables stay filled. Then the flag must be set again.
  const isTold = useGetReadyPullSync();
  useEffect(() => {
    if (isReady && !isTold) setReadyPull(FETCH_ALL_READY);
  }, [isReady, isTold]);
  useEffect(() => {
    if (uid && !isCounter) subscribeToTopics(uid).catch((error: unknown) => logFailure('The push topic is not kept', error));
  }, [uid, isCounter]);
  return filled / wanted.length;
}

/** Whether all tables that the first screens need have been filled. */
export const useGetReadyPullSync = (): boolean => useReadyPull(FETCH_ALL_READY);

/** Keeps an account's declarations up to date while a list shows them. Gives whether they have arrived on this device. */
export const useHookSnapshotCamArrivalMovement = (uid: string | undefined): boolean => useSyncedTable(camArrivalMovement, uid);

/** Keeps an account's visa applications up to date while a list shows them. Gives whether they have arrived on this device. */
export const useHookSnapshotVisaOnlineMovement = (uid: string | undefined): boolean => useSyncedTable(camVisaOnlineMovement, uid);

/** Keeps the profiles of an account's travellers up to date while a list shows them. Gives whether they have arrived on this device. */
export const useHookSnapshotProfiles = (uid: string | undefined): boolean => useSyncedTable(profiles, uid);

/** Keeps the sights up to date while a list shows them. Gives whether they have arrived on this device. */
export const useHookFetchSyncTemple = (): boolean => useSyncedTable(temples, EVERYBODY);
