import { useEffect, useMemo, useRef, useState } from 'react';
import type { MapHandle, MapRegion } from '@/platform/map';
import type { PoliceStation } from '@/shared/domain/records/places';
import type { GeoObj } from '@/shared/domain/records/references';
import { STATION_TYPES, type StationKind } from '@/shared/domain/stationKinds';
import { askOwnPosition } from '@/shared/ui/map/ownPosition';
import { useOrientation } from '@/shared/ui/OrientationProvider';
import { type Point, sortClosestData } from '@/shared/utilities/distance';
import { findNearest } from './findNearest';
import { useMapStore } from './mapStore';
import { AROUND_WAY, DETAIL_HEIGHTS, placeOf, regionAt, START } from './places';
import { sayNothingFound } from './nearestAlerts';
import { onDeselectDestination, onDeselectMarker, onSelectDestination, onSelectMarker, setSelectedProvinceStore } from './selection';
import { useDirections } from './useDirections';
import { useStations } from './useFetchPoliceListing';
import { useFirstPosition } from './useOwnPosition';

/** What the map of stations shows, and all that can be done there. */
export function useStationMap() {
  const map = useRef<MapHandle>(null);
  const { isTablet } = useOrientation();
  const { selectedProvince, selectedMarker, selectedDestination } = useMapStore();
  const [category, setCategory] = useState<StationKind>(STATION_TYPES.police);
  const [isNearby, setNearby] = useState(true);
  const [region, setRegion] = useState(START);
  const [returnRegion, setReturnRegion] = useState(START);
  const [origin, setOrigin] = useState<MapRegion | null>(null);
  const [listStand, setListStand] = useState(0);
  const [detailStand, setDetailStand] = useState(-1);
  const [isSeeking, setSeeking] = useState(false);

  const goTo = (place: Point, covered?: number) => map.current?.animateToRegion(regionAt(place), covered);
  const first = useFirstPosition(goTo);

  const provinceKey = selectedProvince?.key;
  const listing = useStations(
    useMemo(
      () => ({ orderByField: 'map', provinceDataKey: provinceKey, categoryKey: category.key, isNearby, region }),
      [provinceKey, category, isNearby, region],
    ),
  );
  const stations = useMemo(() => sortClosestData(region, listing.stations), [region, listing.stations]);
  // The list names the province that it is about.
  const listedProvince = stations[0]?.province ?? selectedProvince;
  const province = isNearby ? listedProvince : (selectedProvince ?? listedProvince);

  const padding = AROUND_WAY[isTablet ? 'tablet' : 'phone'];
  const route = useDirections(origin, selectedDestination);
  useEffect(() => {
    if (route) map.current?.fitToCoordinates(route, padding);
  }, [route, padding]);

  /** What takes time is dropped when the person has done something else meanwhile. */
  const latest = useRef(0);
  const begin = () => {
    const action = ++latest.current;
    return () => action === latest.current;
  };

  // The next visit begins anew, however this one ends.
  useEffect(
    () => () => {
      latest.current += 1;
      onDeselectMarker();
      onDeselectDestination();
    },
    [],
  );

  const open = (station: PoliceStation, stand: number, from: MapRegion) => {
    begin();
    if (!selectedMarker) setReturnRegion(from);
    setOrigin(origin ?? from);
    onDeselectDestination();
    onSelectMarker(station);
    setListStand(-1);
    setDetailStand(stand);
  };
  const showWay = (station: PoliceStation, from: MapRegion) => {
    const place = placeOf(station);
    if (!place) return;
    onSelectDestination();
    setDetailStand(0);
    map.current?.fitToCoordinates([from, place], padding);
  };

  return {
    map,
    initialRegion: START,
    onReady: first.onReady,
    onTouch: first.onTouch,
    onMapChange: setRegion,
    origin,
    route,
    selectedMarker,
    selectedDestination,
    category,
    isNearby,
    province,
    stations,
    listing,
    listStand,
    setListStand,
    detailStand,
    setDetailStand,
    isSeeking,

    onCategory: (kind: StationKind) => {
      begin();
      setCategory(kind);
    },

    onNearBy: (near: boolean) => {
      if (!near) setSelectedProvinceStore(province);
      setNearby(near);
    },

    onProvince: (chosen: GeoObj & { geoPoint?: Point | null }) => {
      begin();
      setSelectedProvinceStore(chosen);
      const { latitude, longitude } = chosen.geoPoint ?? {};
      if (latitude && longitude) goTo({ latitude, longitude });
    },

    showStation: (station: PoliceStation, stand = isTablet ? DETAIL_HEIGHTS.length - 1 : 1) => {
      const place = placeOf(station);
      open(station, stand, region);
      if (place) goTo(place, isTablet ? 0 : DETAIL_HEIGHTS[stand]);
    },

    onCurrentLocation: async () => {
      const isWanted = begin();
      const position = await askOwnPosition();
      if (position && isWanted()) goTo(position);
    },

    /** Keeps the place in the middle as the beginning of every way, or lets it go. */
    onDropPin: () => setOrigin(origin ? null : region),

    /** The nearest station with the way there. */
    onNavigate: async () => {
      const isWanted = begin();
      setSeeking(true);
      const position = await first.soon();
      const from = position ? regionAt(position) : region;
      const station = await findNearest(from, category.key).catch(() => null);
      setSeeking(false);
      if (!isWanted()) return;
      if (station) {
        open(station, 0, from);
        showWay(station, origin ?? from);
      } else sayNothingFound(station === null);
    },

    onSelectDestination: () => {
      if (selectedMarker) showWay(selectedMarker, origin ?? region);
    },

    onCloseDetail: () => {
      begin();
      map.current?.animateToRegion(returnRegion);
      onDeselectDestination();
      onDeselectMarker();
      setDetailStand(-1);
      setListStand(0);
      setOrigin(null);
    },
  };
}

export type StationMap = ReturnType<typeof useStationMap>;
