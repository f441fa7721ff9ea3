import { useEdition } from '@/shared/edition';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import type { DayKey } from '@/shared/domain/records/values';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { ProfileDAO, VisaOnlineMovementDAO } from '@/storage/DBLocal';
import type { Query } from '@/storage/query';
import type { VisaRow } from '@/storage/tables/camVisaOnlineMovement';
import { useHookSnapshotVisaOnlineMovement } from '@/storage/sync/useSnapshotBackground';
import { useLiveList } from '@/storage/useLiveList';
import { useRow, useRows } from '@/storage/useRows';
import { mapVisaCondition, type VisaListFilter } from './visaQuery';

/** Records as the device has them, live and without a connection. */

const newest = (where: Query<VisaRow>['where'] = []) => ({ where: [['isHeader', '=', false], ...where], orderBy: 'updated_at', descending: true }) as const;

/** So many applications are read at once. */
const PAGE_SIZE = 20;

/** A list of the account's applications that grows by a page a fling, and follows the server's while it is there. */
export function useFetchListVisaOnline(filter: VisaListFilter) {
  const edition = useEdition();
  const account = useAuthStore(ownAccountOf);
  const isHere = useHookSnapshotVisaOnlineMovement(account) || !account;
  return useLiveList(VisaOnlineMovementDAO, account ? mapVisaCondition(filter, edition) : null, PAGE_SIZE, isHere);
}

/** The newest applications of a listing; undefined until they are read. */
export function useSubscribeVisaOnline(filter: VisaListFilter, take = PAGE_SIZE) {
  const edition = useEdition();
  const account = useAuthStore(ownAccountOf);
  return useRows(VisaOnlineMovementDAO, account && !filter.disable ? { ...mapVisaCondition(filter, edition), take } : null);
}

/** One traveller's application. */
export const useSubscribeVisaDetails = (key: string) => useRow(VisaOnlineMovementDAO, newest([['key', '=', key]]));

const ofDeclaration = (arrivalHeaderKey: string) => ({
  ...newest([
    ['arrival_header_key', '=', arrivalHeaderKey],
    ['status_key', 'in', statusKeysOf('inReview', 'granted')],
  ]),
  take: 2,
});

/** The applications, in the officers' hands or granted, that belong to a declaration. */
export const useFetchVisaArrivalDetail = (arrivalHeaderKey: string | null | undefined) =>
  useRows(VisaOnlineMovementDAO, arrivalHeaderKey ? ofDeclaration(arrivalHeaderKey) : null);

/** The same as they are now. */
export const fetchVisaArrivalDetail = (arrivalHeaderKey: string) => VisaOnlineMovementDAO.get(ofDeclaration(arrivalHeaderKey));

/** The first day for which one of these applications was made; null while none of them is known here. */
export function useFirstEntry(keys: readonly string[]): DayKey | null {
  const rows = useRows(VisaOnlineMovementDAO, keys.length > 0 ? { where: [['key', 'in', keys]] } : null);
  const days = rows?.flatMap(({ intendedDateOfEntryKey }) => intendedDateOfEntryKey ?? []) ?? [];
  return days.length > 0 ? Math.min(...days) : null;
}

/** The profiles of a group's travellers, as far as they still exist. */
export const useSubscribeGroupProfiles = (keys: readonly string[]) =>
  useRows(ProfileDAO, {
    where: [
      ['key', 'in', keys],
      ['status_key', '=', STATUS_OBJ_V2.ACTIVE.key],
    ],
    orderBy: 'updated_at',
    descending: true,
  });
