/*
 * Builds a live query from the filter, the edition and the signed-in account, and limits it to the
 * number of rows asked for.
 */
import { useEdition } from '@/services/edition/current';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import type { Condition } from '@/storage/query';
import type { ArrivalRow } from '@/storage/tables/camArrivalMovement';
import { useRows } from '@/storage/useRows';
import { type ArrivalListFilter, mapArrivalCondition } from './arrivalQuery';

/** The newest few declarations of the account that match; undefined until they are read. */
export function useNewestArrivals(filter: ArrivalListFilter, take: number, ...further: Condition<ArrivalRow>[]): ArrivalRow[] | undefined {
  const edition = useEdition();
  const account = useAuthStore(accountKeyOf);
  // An empty list stands in when the filter yields no conditions, so that the spread below works.
  // Two conditions from the filter and one further make three.
  const { where = [], ...order } = mapArrivalCondition(filter, edition);
  // Without an account null takes the place of the query, and the hook is still called.
  return useRows(CamArrivalMovementDAO, account ? { ...order, where: [...where, ...further], take } : null);
}
