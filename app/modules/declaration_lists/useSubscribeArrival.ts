import { useEdition } from '@/shared/edition';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import type { Query } from '@/storage/query';
import type { ArrivalRow } from '@/storage/tables/camArrivalMovement';
import { useRows } from '@/storage/useRows';
import { type ArrivalListFilter, mapArrivalCondition, PAGE_SIZE } from './arrivalQuery';

/** The newest declarations of the account that match, live; undefined until they are read. `query` narrows or orders them otherwise. */
export function useSubscribeArrival(filter: ArrivalListFilter, query: Partial<Query<ArrivalRow>> = {}): ArrivalRow[] | undefined {
  const edition = useEdition();
  const account = useAuthStore(ownAccountOf);
  const { where = [], ...order } = mapArrivalCondition(filter, edition);
  return useRows(CamArrivalMovementDAO, account && !filter.disable ? { ...order, take: PAGE_SIZE, ...query, where: [...where, ...(query.where ?? [])] } : null);
}
