import { useEdition } from '@/shared/edition';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import type { PhoneCountryCode } from '@/shared/domain/records/references';
import type { DayKey } from '@/shared/domain/records/values';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { findPhoneCountry } from '@/shared/domain/travellers/phoneCountries';
import { statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { ProfileDAO, VisaOnlineMovementDAO } from '@/storage/DBLocal';
import type { Query } from '@/storage/query';
import type { VisaRow } from '@/storage/tables/camVisaOnlineMovement';
import { useHookSnapshotVisaOnlineMovement } from '@/storage/sync/useSnapshotBackground';
import { useLiveList } from '@/storage/useLiveList';
import { useRow, useRows } from '@/storage/useRows';
import { mapVisaCondition, type VisaListFilter } from './visaQuery';

/** The device's records. They follow every change, and need no connection. */

const newest = (where: Query<VisaRow>['where'] = []) => ({ where: [['isHeader', '=', false], ...where], orderBy: 'updated_at', descending: true }) as const;

/** The number of applications that are read at once. */
const PAGE_SIZE = 20;

/** The account's applications in a list that grows page by page. The records are kept in step with the server while the list is open. */
export function useFetchListVisaOnline(filter: VisaListFilter) {
  const edition = useEdition();
  const account = useAuthStore(ownAccountOf);
  const isHere = useHookSnapshotVisaOnlineMovement(account) || !account;
  return useLiveList(VisaOnlineMovementDAO, account ? mapVisaCondition(filter, edition) : null, PAGE_SIZE, isHere);
}

/** The newest applications of a list; undefined until they were read. */
export function useSubscribeVisaOnline(filter: VisaListFilter, take = PAGE_SIZE) {
  const edition = useEdition();
  const account = useAuthStore(ownAccountOf);
  return useRows(VisaOnlineMovementDAO, account && !filter.disable ? { ...mapVisaCondition(filter, edition), take } : null);
}

/** One traveller's application. */
export const useSubscribeVisaDetails = (key: string) => useRow(VisaOnlineMovementDAO, newest([['key', '=', key]]));

export const ofDeclaration = (arrivalHeaderKey: string) => ({
  ...newest([
    ['arrival_header_key', '=', arrivalHeaderKey],
    ['status_key', 'in', statusKeysOf('inReview', 'granted')],
  ]),
  take: 2,
});

/** The applications that belong to a declaration and are in review or granted. */
export const useFetchVisaArrivalDetail = (arrivalHeaderKey: string | null | undefined) =>
  useRows(VisaOnlineMovementDAO, arrivalHeaderKey ? ofDeclaration(arrivalHeaderKey) : null);

/** The earliest day of entry in these applications; null if this device knows none of them. */
export function useFirstEntry(keys: readonly string[]): DayKey | null {
  const rows = useRows(VisaOnlineMovementDAO, keys.length > 0 ? { where: [['key', 'in', keys]] } : null);
  const days = rows?.flatMap(({ intendedDateOfEntryKey }) => intendedDateOfEntryKey ?? []) ?? [];
  return days.length > 0 ? Math.min(...days) : null;
}

/** The calling code with which the forms of the last changed profile begin. Null where the device has no profile. */
export function usePhoneCountry(): PhoneCountryCode | null {
  const account = useAuthStore(ownAccountOf);
  const where = [
    ['created_by', '=', account],
    ['isDeleted', '=', false],
  ] as const;
  const profile = useRow(ProfileDAO, account ? { where, orderBy: 'updated_at', descending: true } : null);
  return profile?.phoneCountryCode ?? findPhoneCountry(profile?.nationality?.alpha_2_code) ?? null;
}

/** The profiles of a group's travellers, without deleted ones. */
export const useSubscribeGroupProfiles = (keys: readonly string[]) =>
  useRows(ProfileDAO, {
    where: [
      ['key', 'in', keys],
      ['status_key', '=', STATUS_OBJ_V2.ACTIVE.key],
    ],
    orderBy: 'updated_at',
    descending: true,
  });
