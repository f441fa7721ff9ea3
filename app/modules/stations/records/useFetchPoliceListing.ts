import { useQuery } from '@/services/queryCache';
import { useMemo, useState } from 'react';
import type { PoliceStation } from '@/shared/domain/records/places';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { useRows } from '@/storage/useRows';
import { answersTo, fetchPoliceListing, findKnownStations, type PoliceListing, toStationQuery } from './fetchPoliceListing';
import { remember, StationDAO } from './knownStations';

const NONE: PoliceStation[] = [];

/** The stations that this device still knows but the server no longer has. */
async function findGone(listing: PoliceListing, found: readonly PoliceStation[]): Promise<PoliceStation[]> {
  const present = new Set(found.map(({ key }) => key));
  const known = await findKnownStations(listing).catch(() => []);
  return known.filter(({ key }) => !present.has(key));
}

/** Reads all pages of a list, since the nearest station may be on the last one. */
export async function readStations(listing: PoliceListing): Promise<PoliceStation[]> {
  const found: PoliceStation[] = [];
  for (let pageParam: PoliceStation | null | undefined; pageParam !== null;) {
    const { results, next } = await fetchPoliceListing({ ...listing, pageParam });
    found.push(...results);
    pageParam = next;
    void remember(StationDAO, results, next ? [] : await findGone(listing, found));
  }
  return found;
}

/** The server's stations for a list. Each region has its own query, so a late answer for another region changes nothing. */
export function useFetchPoliceListing(listing: PoliceListing, enabled = false) {
  const { orderByField, provinceDataKey, categoryKey, isNearby, region } = listing;
  return useQuery({
    queryKey: ['police_stations', categoryKey, ...(isNearby ? [region] : [orderByField, provinceDataKey])],
    queryFn: () => readStations(listing),
    enabled: enabled || Boolean(region),
    gcTime: 0,
    retry: 1,
  });
}

/** The stations to show: first those that this device knows, then the server's answer. */
export function useStations(listing: PoliceListing) {
  const { data: answer, isPending, isError, isRefetching, refetch } = useFetchPoliceListing(listing);
  const rows = useRows(StationDAO, listing.region ? toStationQuery(listing) : null);
  const isOffline = useIsOffline();
  const isWaiting = isPending && !isOffline && !isError;

  const known = useMemo(() => rows && answersTo(listing, rows), [rows, listing]);
  // The device knows only some stations of a province. Without the others they would look like a complete list.
  const found = answer ?? (isWaiting && !listing.isNearby ? NONE : known);
  // Until the device has answered, the earlier stations stay on the map.
  const [last, setLast] = useState(NONE);
  if (found && found !== last) setLast(found);

  const stations = found ?? last;
  return {
    stations,
    state: stations.length || answer ? ('ready' as const) : isWaiting ? ('loading' as const) : isOffline ? ('offline' as const) : ('failed' as const),
    isRefetching,
    refetch: () => void refetch(),
  };
}
