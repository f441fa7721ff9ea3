import { useEffect, useMemo } from 'react';
import { useFetchDataSelector } from '@/services/queries';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { CountriesDAO, OccupationDAO, PassportTypeDAO, type TableAccess, TravelPurposeDAO } from '@/storage/DBLocal';
import { usePagePerFling } from '@/storage/usePagePerFling';
import { useRows } from '@/storage/useRows';
import { searchRecords } from './searchRecords';

interface LocalRow extends ReferenceOption {
  status_key: number;
  /** The country's own id. */
  geo_id?: string | number | null;
}

/** Lists that the device has, as a whole. */
const LOCAL_TABLES = {
  GEO_COUNTRIES: CountriesDAO,
  OCCUPATION: OccupationDAO,
  PASSPORT_TYPE: PassportTypeDAO,
  TRAVEL_PURPOSE: TravelPurposeDAO,
} as unknown as Partial<Record<ListDataType, TableAccess<LocalRow>>>;

export interface RecordListRequest {
  listType: ListDataType;
  selectedKey?: string | null;
  orderByField?: string;
  params?: unknown;
}

/** The server searches lists that are too long to be read as a whole. In all others, any language finds a record here. */
const LONG_LISTS: readonly ListDataType[] = ['CARRIER_CODES', 'GEO_CITY', 'GEO_COUNTRIES'];

/** Undefined until the tables have answered, empty while they don't hold the list. */
function useLocalList({ listType, selectedKey, orderByField }: RecordListRequest): ReferenceOption[] | undefined {
  // What narrows a list is the server's rule.
  const table = selectedKey ? undefined : LOCAL_TABLES[listType];
  const query = { where: [['status_key', '=', STATUS_OBJ_V2.ACTIVE.key]], orderBy: orderByField as keyof LocalRow | undefined } as const;
  const rows = useRows(table ?? (CountriesDAO as unknown as TableAccess<LocalRow>), table ? query : null);
  return useMemo(() => rows?.map((row) => ({ ...row, id: row.geo_id ?? row.key })), [rows]);
}

/** Fewer records have no end to scroll to: the next page then comes by itself. */
const SCREENFUL = 12;

/**
 * The records of a list that match a text. What the device has is there at once;
 * other lists come from the server in pages, and while it searches, the records
 * that are here already are searched.
 */
export function useRecordList(request: RecordListRequest, searchText: string) {
  const local = useLocalList(request);
  const isRemote = local?.length === 0;
  const { data, isPlaceholderData, isError, isPending, fetchStatus, hasNextPage, isFetchingNextPage, fetchNextPage, refetch } = useFetchDataSelector(
    { ...request, searchText: (LONG_LISTS.includes(request.listType) && searchText) || undefined },
    isRemote,
  );
  const remote = useMemo(() => data?.pages.flatMap(({ results }) => results) ?? [], [data]);

  // The server finds airlines by more than the names that it sends.
  const isFound = isRemote && request.listType === 'CARRIER_CODES' && !isPlaceholderData;
  const rows = useMemo(() => searchRecords(isRemote ? remote : (local ?? []), isFound ? '' : searchText), [isRemote, remote, local, isFound, searchText]);

  const loadPage = () => {
    if (isRemote && hasNextPage && !isFetchingNextPage) void fetchNextPage();
  };
  const scrolling = usePagePerFling(loadPage);
  useEffect(() => {
    if (rows.length < SCREENFUL && !isPlaceholderData && !isError) loadPage();
  });

  return {
    rows,
    isLoading: isRemote ? isPending : !local,
    isLoadingMore: isFetchingNextPage,
    list: {
      ...scrolling,
      state: !isRemote || data ? ('ready' as const) : fetchStatus === 'paused' ? ('offline' as const) : isError ? ('failed' as const) : ('loading' as const),
      onRetry: () => void refetch(),
    },
  };
}
