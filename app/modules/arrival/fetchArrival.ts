import { getEdition } from '@/services/edition/current';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { type ArrivalListFilter, mapArrivalCondition, PAGE_SIZE } from './arrivalQuery';

/** A page of the declarations on this device as they are now, and the number of the next one; pages are counted from 1. */
export async function fetchArrival({ pageNo, ...filter }: ArrivalListFilter & { pageNo?: number | null }) {
  if (!pageNo) return { results: [], pageNo: null };
  const results = await CamArrivalMovementDAO.get({ ...mapArrivalCondition(filter, getEdition()), skip: (pageNo - 1) * PAGE_SIZE, take: PAGE_SIZE });
  return { results, pageNo: results.length === PAGE_SIZE ? pageNo + 1 : null };
}
