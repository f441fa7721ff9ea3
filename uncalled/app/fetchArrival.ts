import { getEdition } from '@/shared/edition';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { readPage } from '@/storage/readPage';
import { type ArrivalListFilter, mapArrivalCondition } from '@/app/modules/declaration_lists/arrivalQuery';

/** A page of the declarations that are on this device. */
export const fetchArrival = ({ pageNo, ...filter }: ArrivalListFilter & { pageNo?: number | null }) =>
  readPage(CamArrivalMovementDAO, mapArrivalCondition(filter, getEdition()), pageNo);
