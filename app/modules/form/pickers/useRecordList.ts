import { useEffect, useMemo } from 'react';
import { useFetchDataSelector } from '@/services/queries';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { dateCodeOf } from '@/shared/i18n/languages';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { CountriesDAO, OccupationDAO, PassportTypeDAO, type TableAccess, TravelPurposeDAO } from '@/storage/DBLocal';
import { usePagePerFling } from '@/storage/usePagePerFling';
import { useRows } from '@/storage/useRows';
import { recordName } from './recordName';
import { searchRecords } from './searchRecords';
import { useServerWords } from './useServerWords';

interface LocalRow extends ReferenceOption {
  status_key: number;
  /** The country's own id. */
  geo_id?: string | number | null;
}

/** The lists that the device has completely. */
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

/** The server searches these lists, which are too long to be loaded whole. All other lists are searched on the device, in every language. */
const LONG_LISTS: readonly ListDataType[] = ['CARRIER_CODES', 'GEO_CITY'];

/** The rows of a list on the device; undefined until the table was read, empty when the table doesn't have the list. */
function useLocalList({ listType, selectedKey, orderByField }: RecordListRequest): ReferenceOption[] | undefined {
  // Only the server can narrow a list to another record, such as the districts of a province.
  const table = selectedKey ? undefined : LOCAL_TABLES[listType];
  const query = { where: [['status_key', '=', STATUS_OBJ_V2.ACTIVE.key]], orderBy: orderByField as keyof LocalRow | undefined } as const;
  const rows = useRows(table ?? (CountriesDAO as unknown as TableAccess<LocalRow>), table ? query : null);
  const { language } = useHookLanguage();
  return useMemo(() => {
    const options = rows?.map((row) => ({ ...row, id: row.geo_id ?? row.key }));
    if (listType !== 'GEO_COUNTRIES') return options;
    // The device sorts the countries by the names that the person reads.
    const { compare } = new Intl.Collator(dateCodeOf(language));
    return options?.sort((one, other) => compare(recordName(one, language), recordName(other, language)));
  }, [rows, listType, language]);
}

/** A list with fewer records can't be scrolled to its end, so it loads the next page by itself. */
const SCREENFUL = 12;

/**
 * The records of a list that match a text. Lists on the device show at once. Other lists come from the server page by page; until its answer arrives,
 * the search covers the records that are already here.
 */
export function useRecordList(request: RecordListRequest, typed: string) {
  const searchText = useServerWords(request.listType, typed);
  const local = useLocalList(request);
  const isRemote = local?.length === 0;
  const { data, isPlaceholderData, isError, isPending, fetchStatus, hasNextPage, isFetchingNextPage, fetchNextPage, refetch } = useFetchDataSelector(
    { ...request, searchText: (LONG_LISTS.includes(request.listType) && searchText) || undefined },
    isRemote,
  );
  const remote = useMemo(() => data?.pages.flatMap(({ results }) => results) ?? [], [data]);

  // The server finds airlines by words that its records don't contain, so its result isn't searched again here.
  const isFound = isRemote && request.listType === 'CARRIER_CODES' && !isPlaceholderData;
  const rows = useMemo(() => searchRecords(isRemote ? remote : (local ?? []), isFound ? '' : searchText), [isRemote, remote, local, isFound, searchText]);

  const loadPage = () => {
    if (isRemote && hasNextPage && !isFetchingNextPage) void fetchNextPage();
  };
  const scrolling = usePagePerFling(loadPage);
  useEffect(() => {
    if (rows.length < SCREENFUL && !isPlaceholderData && !isError) loadPage();
  });

  // While nothing is found, the record may be on a page that is still to come.
  const isComplete = isRemote ? data && !isPlaceholderData && !hasNextPage : local;
  const isReady = rows.length > 0 || isComplete;

  return {
    rows,
    isLoading: isRemote ? isPending : !local,
    isLoadingMore: isFetchingNextPage,
    list: {
      ...scrolling,
      state: isReady ? ('ready' as const) : fetchStatus === 'paused' ? ('offline' as const) : isError ? ('failed' as const) : ('loading' as const),
      onRetry: () => void refetch(),
    },
  };
}
