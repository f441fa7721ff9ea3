import { useEdition } from '@/shared/edition';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import type { Query } from '@/storage/query';
import type { ArrivalRow } from '@/storage/tables/camArrivalMovement';
import { useRows } from '@/storage/useRows';
import { type ArrivalListFilter, mapArrivalCondition, PAGE_SIZE } from './arrivalQuery';

/** The account's newest declarations that match the filter, live; undefined until they were read. `query` adds conditions or another order. */
export function useSubscribeArrival(filter: ArrivalListFilter, query: Partial<Query<ArrivalRow>> = {}): ArrivalRow[] | undefined {
  const edition = useEdition();
  const account = useAuthStore(ownAccountOf);
  const { where = [], ...order } = mapArrivalCondition(filter, edition);
  return useRows(CamArrivalMovementDAO, account && !filter.disable ? { ...order, take: PAGE_SIZE, ...query, where: [...where, ...(query.where ?? [])] } : null);
}
