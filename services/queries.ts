import type { ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { getBackend } from './backend';
import type { Backend, ListRequest } from './backend/types';
import { keepPreviousData, useInfiniteQuery, useQuery } from './queryCache';

/**
 * Reads something from the server and keeps the answer in the query cache, also after a restart. Screens
 * with the same key share one answer, so the answer must have the same form in both editions.
 */
export function useRead<Answer>(key: readonly unknown[], read: (backend: Backend) => Promise<Answer>, enabled = true) {
  return useQuery({ queryKey: key, queryFn: async () => read(await getBackend()), enabled });
}

type Selection = Omit<ListRequest, 'pageParam'> & {
  /** Part of the cache's key, to keep lists apart. The server never gets this value. */
  params?: unknown;
};

/** Reads a list from the server page by page. During a new search, the records of the last one stay visible. */
export const useFetchDataSelector = ({ params, ...request }: Selection, enabled = true) => {
  const { listType, selectedKey, orderByField, searchText } = request;
  return useInfiniteQuery({
    queryKey: [params, listType, selectedKey, orderByField, searchText],
    queryFn: async ({ pageParam }) => (await getBackend()).fetchDataSelector({ ...request, pageParam }),
    initialPageParam: null as ReferenceOption | null,
    getNextPageParam: ({ next }) => next,
    placeholderData: keepPreviousData,
    enabled,
  });
};

/** Reads the default record, with which a form fills an empty field. */
export const useFetchDefaultData = ({ listType, selectedKey }: Pick<ListRequest, 'listType' | 'selectedKey'>, enabled = true) =>
  useRead([listType, selectedKey], ({ fetchDefaultData }) => fetchDefaultData({ listType, selectedKey }), enabled);

export const useFetchInvoice = (invoiceKey = '') =>
  useRead(['useFetchInvoice', invoiceKey], ({ getSelectedInvoice }) => getSelectedInvoice(invoiceKey), invoiceKey !== '');

export const useVisaTermConditions = () => useRead(['useVisaTermConditions'], ({ fetchVisaTermConditions }) => fetchVisaTermConditions());
