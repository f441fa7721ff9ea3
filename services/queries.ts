import type { ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { getBackend } from './backend';
import type { Backend, ListRequest } from './backend/types';
import { keepPreviousData, useInfiniteQuery, useQuery } from './queryCache';

/**
 * Reads that the query cache keeps. Screens with the same key share one answer,
 * also after a restart: its shape is the same in both editions.
 */
export function useRead<Answer>(key: readonly unknown[], read: (backend: Backend) => Promise<Answer>, enabled = true) {
  return useQuery({ queryKey: key, queryFn: async () => read(await getBackend()), enabled });
}

type Selection = Omit<ListRequest, 'pageParam'> & {
  /** Tells cached lists apart and is never sent. */
  params?: unknown;
};

/** A list of the server in pages. While another search is on its way, the former records stay. */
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

/** The record with which a form fills a field that is still empty. */
export const useFetchDefaultData = ({ listType, selectedKey }: Pick<ListRequest, 'listType' | 'selectedKey'>, enabled = true) =>
  useRead([listType, selectedKey], ({ fetchDefaultData }) => fetchDefaultData({ listType, selectedKey }), enabled);

export const useFetchInvoice = (invoiceKey = '') =>
  useRead(['useFetchInvoice', invoiceKey], ({ getSelectedInvoice }) => getSelectedInvoice(invoiceKey), invoiceKey !== '');

export const useVisaTermConditions = () => useRead(['useVisaTermConditions'], ({ fetchVisaTermConditions }) => fetchVisaTermConditions());
