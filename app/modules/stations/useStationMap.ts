import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import type { MapHandle, MapRegion } from '@/platform/map';
import type { PoliceStation } from '@/shared/domain/records/places';
import type { GeoObj } from '@/shared/domain/records/references';
import { STATION_TYPES, type StationKind } from '@/shared/domain/stations/stationKinds';
import { isInCountry } from '@/shared/ui/map/mapRegion';
import { askOwnPosition } from '@/shared/ui/map/ownPosition';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { usePageBack } from '@/shared/ui/overlay/usePageBack';
import { type Point, sortClosestData } from '@/shared/utilities/distance';
import { useMapStore } from './records/mapStore';
import { AROUND_WAY, DETAIL_HEIGHTS, LIST_HEIGHTS, placeOf, regionAt, START } from './records/places';
import { onDeselectDestination, onDeselectMarker, onSelectDestination, onSelectMarker, setSelectedProvinceStore } from './records/selection';
import { useDirections } from './useDirections';
import { useStations } from './records/useFetchPoliceListing';
import { useNearest } from './nearest/useNearest';
import { useStart } from './nearest/useStart';

/** The state of the map of stations, with all its actions. */
export function useStationMap() {
  const map = useRef<MapHandle>(null);
  const { isTablet } = useOrientation();
  const { selectedProvince, selectedMarker, selectedDestination } = useMapStore();
  const [category, setCategory] = useState<StationKind>(STATION_TYPES.police);
  const [isNearby, setNearby] = useState(true);
  const [isReady, setReady] = useState(false);
  const [settled, setSettled] = useState(START);
  const [returnRegion, setReturnRegion] = useState(START);
  const [origin, setOrigin] = useState<MapRegion | null>(null);
  const [listStand, setListStand] = useState(0);
  const [detailStand, setDetailStand] = useState(-1);

  const { start, trouble, misplaced, ownPlace, setPosition, setChosen, onTouch, onGuided, onSettled } = useStart(settled);
  // Without a connection the map may never load. The list of stations must work without it.
  const region = useMemo(() => (ownPlace && !isReady ? regionAt(ownPlace) : settled), [ownPlace, isReady, settled]);
  const goTo = (place: Point, covered?: number) => {
    onGuided();
    map.current?.animateToRegion(regionAt(place), covered);
  };
  const fit = (places: Point[]) => {
    onGuided();
    map.current?.fitToCoordinates(places, AROUND_WAY[isTablet ? 'tablet' : 'phone']);
  };

  const listing = useStations(
    useMemo(
      () => ({ orderByField: 'map', provinceDataKey: selectedProvince?.key, categoryKey: category.key, isNearby, region }),
      [selectedProvince?.key, category, isNearby, region],
    ),
  );
  const stations = useMemo(() => sortClosestData(region, listing.stations), [region, listing.stations]);
  // The list shows the name of the province whose stations it contains.
  const listedProvince = stations[0]?.province ?? selectedProvince;
  const province = isNearby ? listedProvince : (selectedProvince ?? listedProvince);

  const route = useDirections(origin, selectedDestination);
  const showRoute = useEffectEvent(() => {
    if (route) fit(route);
  });
  useEffect(() => showRoute(), [route]);

  // Once the position of the device is known, the map moves there. If a station is open at that moment, the map moves when the station is closed.
  const isBrowsing = !selectedMarker;
  const showOwnPlace = useEffectEvent(() => {
    if (ownPlace && isReady && isBrowsing) goTo(ownPlace);
  });
  useEffect(() => showOwnPlace(), [ownPlace, isReady, isBrowsing]);

  const { isSeeking, setSeeking } = useNearest({
    start,
    trouble,
    kindKey: category.key,
    onFound: (station, from) => {
      open(station, 0, from);
      showWay(station, origin ?? from);
    },
  });
  /** The number of the latest action. If a slow action ends after the person has done something else, its result is dropped. */
  const latest = useRef(0);
  const begin = () => {
    const action = ++latest.current;
    setSeeking(false);
    return () => action === latest.current;
  };

  // However this visit ends, the next one starts without a selected station.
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
  const close = (nextListStand = 0) => {
    begin();
    onGuided();
    map.current?.animateToRegion(returnRegion);
    onDeselectDestination();
    onDeselectMarker();
    setDetailStand(-1);
    setListStand(nextListStand);
    setOrigin(null);
  };
  usePageBack(!isBrowsing, close);

  const showWay = (station: PoliceStation, from: MapRegion) => {
    const place = placeOf(station);
    if (!place) return;
    onSelectDestination();
    setDetailStand(0);
    fit([from, place]);
  };

  return {
    map,
    initialRegion: START,
    onReady: () => setReady(true),
    onTouch,
    onMapChange: (shown: MapRegion) => {
      onSettled();
      setSettled(shown);
    },
    misplaced: isBrowsing ? misplaced : null,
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
      if (!latitude || !longitude) return;
      setChosen(true);
      // The list doesn't wait for a map that hasn't loaded yet.
      if (!isReady) setSettled(regionAt({ latitude, longitude }));
      goTo({ latitude, longitude });
    },

    showStation: (station: PoliceStation, stand = isTablet ? DETAIL_HEIGHTS.length - 1 : 1) => {
      const place = placeOf(station);
      open(station, stand, region);
      if (place) goTo(place, isTablet ? 0 : DETAIL_HEIGHTS[stand]);
    },

    onCurrentLocation: async () => {
      const position = await askOwnPosition(begin());
      if (!position) return;
      setPosition(position);
      setChosen(false);
      goTo(isInCountry(position) ? position : START);
    },

    /** Uses the place in the middle of the map as the start of all directions, or stops doing so. */
    onDropPin: () => setOrigin(origin ? null : region),

    /** Finds the nearest station and shows the directions to it. */
    onNavigate: () => {
      begin();
      setSeeking(true);
    },

    onSelectDestination: () => {
      if (selectedMarker) showWay(selectedMarker, origin ?? region);
    },

    onCloseDetail: () => close(),
    /** Returns from a single station to the list of all stations. */
    onList: () => close(LIST_HEIGHTS.phone.length - 1),
  };
}

export type StationMap = ReturnType<typeof useStationMap>;
