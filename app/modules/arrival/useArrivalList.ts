import { useEdition } from '@/services/edition/current';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { useIsOffline } from '@/shared/ui/useIsOffline';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { ENUM_WORKER_NAME } from '@/storage/jobs/workerNames';
import { useHookSnapshotCamArrivalMovement } from '@/storage/sync/useSnapshotBackground';
import { useReadyPull } from '@/storage/syncStorage';
import { useLiveList } from '@/storage/useLiveList';
import { type ArrivalListFilter, mapArrivalCondition } from './arrivalQuery';

/** The account's declarations on this device, which follow the server's while the list is there. Without a filter none. */
export function useArrivalList(filter: ArrivalListFilter | null) {
  const edition = useEdition();
  const account = useAuthStore(accountKeyOf);
  const isCounter = useAuthStore(({ config }) => Boolean(config?.is_counter));
  const isOffline = useIsOffline();
  useHookSnapshotCamArrivalMovement(account, !isCounter);

  const { rows, isLoadingMore, list } = useLiveList(CamArrivalMovementDAO, account && filter ? mapArrivalCondition(filter, edition) : null);
  // Before they have come once, an empty table says nothing.
  const isFilled = useReadyPull(ENUM_WORKER_NAME.FETCH_CAM_ARRIVAL_MOVEMENT_DOWNLOAD);
  const isWaiting = edition === 'global' && Boolean(account) && !isCounter && !isFilled && list.state === 'ready' && !rows.length;
  return { isLoadingMore, list: isWaiting ? { ...list, state: isOffline ? ('offline' as const) : ('loading' as const) } : list };
}
