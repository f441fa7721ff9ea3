import { useEdition } from '@/shared/edition';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { useHookSnapshotCamArrivalMovement } from '@/storage/sync/useSnapshotBackground';
import { useLiveList } from '@/storage/useLiveList';
import { type ArrivalListFilter, mapArrivalCondition, PAGE_SIZE } from './arrivalQuery';

/** The account's declarations on this device. They are kept in step with the server while the list is open. */
export function useFetchListArrival(filter: ArrivalListFilter) {
  const edition = useEdition();
  const account = useAuthStore(ownAccountOf);
  const isHere = useHookSnapshotCamArrivalMovement(account) || !account;
  return useLiveList(CamArrivalMovementDAO, account ? mapArrivalCondition(filter, edition) : null, PAGE_SIZE, isHere);
}
