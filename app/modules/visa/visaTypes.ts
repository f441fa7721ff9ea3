/*
 * Reads the list of visas, by a query or from a REST endpoint depending on the edition, and caches
 * it for components. The global query itself filters and sorts.
 */
import { askServer } from '@/services/backend/askServer';
import { useQuery } from '@/services/queryCache';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { VisaType } from '@/shared/domain/records/references';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';

/** The operator's list of visas. */

export const fetchVisaType = askServer({
  global: ({ matching, orderBy, readRows, visaRef }) =>
    readRows<VisaType>(visaRef(), ...matching({ 'status.key': STATUS_OBJ_V2.ACTIVE.key, isDelete: false }), orderBy('order')),
  mainland: ({ readList }) => readList<VisaType>(API_ENDPOINT.VISA_TYPE),
});

/**
 * The constant key lets all callers share one cache entry.
 */
export const useFetchVisaType = () => useQuery({ queryKey: ['FETCH_VISA_TYPE'], queryFn: () => fetchVisaType() });
