import { useEffect } from 'react';
import { logFailure } from '../Log';
import { subscribeToTopics } from '@/services/topics';
import { ENUM_WORKER_NAME } from '../jobs/workerNames';
import { setReadyPull, useReadyPull } from '../syncStorage';
import { camArrivalMovement } from '../tables/camArrivalMovement';
import { camVisaOnlineMovement } from '../tables/camVisaOnlineMovement';
import { countries } from '../tables/countries';
import { occupations } from '../tables/occupations';
import { passportTypes } from '../tables/passportTypes';
import { profiles } from '../tables/profiles';
import { temples } from '../tables/temples';
import { travelPurposes } from '../tables/travelPurposes';
import { useLivePull, useSyncedTable } from './useSyncedTable';

/** The rows of a reference table are everybody's. */
const EVERYBODY = 'everybody';

/**
 * Keeps the tables in step with the server while its component is there, and says when all
 * that the first screens need is on the device. A counter keeps no records of its own.
 * Gives how much of it is there, from 0 to 1.
 */
export function useSnapshotBackground(uid: string | undefined, isCounter: boolean): number {
  const shared = uid && EVERYBODY;
  const own = isCounter ? undefined : uid;
  const sharedFlags = [
    useSyncedTable(countries, shared),
    useSyncedTable(passportTypes, shared),
    useSyncedTable(occupations, shared),
    useSyncedTable(travelPurposes, shared),
    useSyncedTable(temples, EVERYBODY),
  ];
  const ownFlags = [useSyncedTable(profiles, own), useSyncedTable(camArrivalMovement, own), useSyncedTable(camVisaOnlineMovement, own)];
  const flags = isCounter ? sharedFlags : [...sharedFlags, ...ownFlags];
  const isReady = flags.every(Boolean);

  useEffect(() => {
    if (isReady) setReadyPull(ENUM_WORKER_NAME.FETCH_ALL_READY);
  }, [isReady]);
  useEffect(() => {
    if (own) subscribeToTopics(own).catch((error: unknown) => logFailure('The push topic is not kept', error));
  }, [own]);
  return flags.filter(Boolean).length / flags.length;
}

/** Whether all that the first screens need has been on the device once. */
export const useGetReadyPullSync = (): boolean => useReadyPull(ENUM_WORKER_NAME.FETCH_ALL_READY);

/** For the lists of an account's declarations, which then follow the server. Gives whether all of them have been here once. */
export const useHookSnapshotCamArrivalMovement = (uid: string | undefined, isEnabled = true): boolean => useSyncedTable(camArrivalMovement, isEnabled ? uid : undefined);

/** For the screens of an account's applications. */
export const useHookSnapshotVisaOnlineMovement = (uid: string | undefined, isEnabled = true): void => useLivePull(camVisaOnlineMovement, isEnabled ? uid : undefined);

/** For the lists of an account's travellers, which then follow the server. Gives whether all of them have been here once. */
export const useHookSnapshotProfiles = (uid: string | undefined, isEnabled = true): boolean => useSyncedTable(profiles, isEnabled ? uid : undefined);
