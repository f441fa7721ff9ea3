import { keepPreviousData, useInfiniteQuery } from '@/services/queryCache';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { OccupationDAO, type TableAccess, TravelPurposeDAO } from '@/storage/DBLocal';
import { LANGUAGES } from '@/shared/i18n/languages';
import type { Query } from '@/storage/query';
import type { OccupationRow } from '@/storage/tables/occupations';
import { readPage } from '@/storage/readPage';
import { usePagePerFling } from '@/storage/usePagePerFling';
import type { RecordListRequest } from './useRecordList';

/** Lists that are read only from the device, page by page. */

const TABLES = { OCCUPATION: OccupationDAO, TRAVEL_PURPOSE: TravelPurposeDAO } as unknown as Partial<Record<ListDataType, TableAccess<OccupationRow>>>;

interface LocalOptions {
  listType?: ListDataType;
  orderByField?: string;
  search_text?: string;
}

const SEARCHED = [...LANGUAGES.map(({ code }) => `name_${code}` as const), 'keywords'] as const;

/** The active rows in which every word of the search occurs, in one of the names or in the search terms. */
function mapOptionsCondition({ orderByField, search_text = '' }: LocalOptions): Query<OccupationRow> {
  const words = search_text.split(/\s+/).filter(Boolean);
  return {
    where: [['status_key', '=', STATUS_OBJ_V2.ACTIVE.key], ...words.map((word) => ({ any: SEARCHED.map((column) => [column, 'mentions', word] as const) }))],
    orderBy: orderByField as keyof OccupationRow | undefined,
  };
}

/** A page of a list on the device; empty for lists that the device doesn't have. */
export async function fetchListOptions({ pageNo, ...options }: LocalOptions & { pageNo?: number | null }) {
  const table = TABLES[options.listType!];
  const page = await readPage(table ?? OccupationDAO, mapOptionsCondition(options), table && pageNo);
  return { ...page, results: page.results as unknown as ReferenceOption[] };
}

const useFetchListOptions = (options: LocalOptions) =>
  useInfiniteQuery({
    queryKey: ['useFetchListOptions', ...Object.entries(options).map(([name, value]) => `${name}_${value ?? ''}`)],
    queryFn: ({ pageParam }) => fetchListOptions({ ...options, pageNo: pageParam }),
    initialPageParam: 1 as number | null,
    getNextPageParam: ({ pageNo }) => pageNo,
    placeholderData: keepPreviousData,
    // Works without a connection, since no server is asked.
    networkMode: 'always',
  });

/** The lists on the device for a picker, in the same shape as `useRecordList` returns them. */
export function useLocalOptions({ listType, orderByField }: RecordListRequest, search_text: string) {
  const { data, isPending, isError, hasNextPage, isFetchingNextPage, fetchNextPage, refetch } = useFetchListOptions({ listType, orderByField, search_text });
  const scrolling = usePagePerFling(() => {
    if (hasNextPage && !isFetchingNextPage) void fetchNextPage();
  });
  return {
    rows: data?.pages.flatMap(({ results }) => results) ?? [],
    isLoading: isPending,
    isLoadingMore: isFetchingNextPage,
    list: { ...scrolling, state: data ? ('ready' as const) : isError ? ('failed' as const) : ('loading' as const), onRetry: () => void refetch() },
  };
}
