/*
 * Joins two sources of stations: the records on the device and the server's pages. Each page
 * fetched is also stored on the device, so it can be shown later without a connection. The
 * server's answer takes precedence as soon as its first page is there.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import type { PoliceStation } from '@/shared/domain/records/places';
import { useIsOffline } from '@/shared/ui/useIsOffline';
import { useRows } from '@/storage/useRows';
import { answersTo, fetchPoliceListing, findKnownStations, type PoliceListing, toStationQuery } from './fetchPoliceListing';
import { remember, StationDAO } from './records';

async function readPage(listing: PoliceListing, pageParam: PoliceStation | null) {
  const page = await fetchPoliceListing({ ...listing, pageParam });
  const isWhole = !pageParam && !page.next;
  // Only a first page without a successor covers the whole listing, so only then may known
  // stations that it lacks be forgotten. For a partial answer the list is empty and nothing is
  // removed. A failed lookup counts as empty too, and the page doesn't wait for the storing.
  void remember(StationDAO, page.results, isWhole ? await findKnownStations(listing).catch(() => []) : []);
  return page;
}

/** The server's stations of a listing, page by page. Each region has answers of its own: late ones of another change nothing. */
export function useFetchPoliceListing(listing: PoliceListing, enabled = false) {
  const { orderByField, provinceDataKey, categoryKey, isNearby, region } = listing;
  // A nearby listing is keyed by its region, so moving the map starts a new query. A province
  // listing leaves the region out and keeps its pages when the map moves.
  return useInfiniteQuery({
    queryKey: ['police_stations', categoryKey, ...(isNearby ? [region] : [orderByField, provinceDataKey])],
    queryFn: ({ pageParam }) => readPage(listing, pageParam),
    initialPageParam: null as PoliceStation | null,
    getNextPageParam: ({ next }) => next,
    enabled: enabled || Boolean(region),
    gcTime: 0,
    retry: 1,
  });
}

/** The stations to show: what this device knows at once, then what the server says. */
export function useStations(listing: PoliceListing) {
  const { data, isPending, isError, isFetchingNextPage, isRefetching, hasNextPage, fetchNextPage, refetch } = useFetchPoliceListing(listing);
  const rows = useRows(StationDAO, listing.region ? toStationQuery(listing) : null);
  const isOffline = useIsOffline();

  const answer = useMemo(() => data?.pages.flatMap(({ results }) => results), [data]);
  const known = useMemo(() => rows && answersTo(listing, rows), [rows, listing]);
  const found = answer ?? known;
  // What was there before stays until the device has been asked.
  const [last, setLast] = useState<PoliceStation[]>([]);
  // Setting state while rendering makes React render again at once. The comparison ends this only
  // if `found` stays the same array, so callers should memoize `listing`.
  if (found && found !== last) setLast(found);

  const stations = found ?? last;
  // Matters only while there are no stations and no answer. An empty answer from the server is
  // still an answer and counts as 'ready'.
  const isWaiting = isPending && !isOffline && !isError;
  return {
    stations,
    state: stations.length || answer ? ('ready' as const) : isWaiting ? ('loading' as const) : isOffline ? ('offline' as const) : ('failed' as const),
    isRefetching: isRefetching && !isFetchingNextPage,
    isFetchingNextPage,
    fetchMore: () => {
      if (hasNextPage && !isFetchingNextPage) void fetchNextPage();
    },
    refetch: () => void refetch(),
  };
}
