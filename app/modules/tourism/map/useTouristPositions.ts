import { keepPreviousData, useQuery } from '@/services/queryCache';
import { useMemo, useState } from 'react';
import type { MapRegion } from '@/platform/map';
import type { Temple } from '@/shared/domain/records/places';
import { useEdition } from '@/shared/edition';
import { getDistance, type Point } from '@/shared/utilities/distance';
import { mergeArrays } from '@/shared/utilities/lists';
import { TempleDAO } from '@/storage/DBLocal';
import { useHookFetchSyncTemple } from '@/storage/sync/useSnapshotBackground';
import { useRows } from '@/storage/useRows';
import { placeOf } from '../temples/placeOf';
import { knownAround } from '../temples/templeQuery';
import { isClose, isElsewhere } from './around';
import { fetchTouristPositions } from './fetchTouristPositions';

const distanceTo = ({ latitude, longitude }: Point, item: Temple): number => {
  const place = placeOf(item);
  return place ? getDistance(latitude, longitude, place.latitude, place.longitude) : Infinity;
};

const NONE: readonly Temple[] = [];

/**
 * The sights around the middle of a map, with the nearest first: those that the server finds near the place, and all those in view that this device
 * knows. Each place has its own query, so a late answer for another place changes nothing.
 */
export function useTouristPositions(start: MapRegion) {
  const edition = useEdition();
  const [view, setView] = useState(start);
  const [centre, setCentre] = useState<Point>(start);
  useHookFetchSyncTemple();
  const rows = useRows(TempleDAO, knownAround(view));
  const { data: answer = NONE } = useQuery({
    queryKey: ['fetchTouristPositions', edition, centre.latitude, centre.longitude],
    queryFn: () => fetchTouristPositions(centre),
    placeholderData: keepPreviousData,
    gcTime: 0,
    retry: 1,
  });

  // Until the device has answered, the earlier sights stay on the map.
  const [known, setKnown] = useState<readonly Temple[]>(NONE);
  if (rows && rows !== known) setKnown(rows);
  const items = useMemo(
    () =>
      mergeArrays([answer, known])
        .map((item) => ({ item, away: distanceTo(centre, item) }))
        .sort((first, second) => first.away - second.away)
        .map(({ item }) => item),
    [answer, known, centre],
  );

  const lookAt = (region: MapRegion) => {
    setView(region);
    setCentre(region);
  };
  return {
    items,
    lookAt,
    onMapChange: (region: MapRegion) => {
      if (!isClose(region)) return;
      if (isElsewhere(region, centre)) lookAt(region);
      else setView(region);
    },
  };
}
