import { useEffect, useMemo, useRef, useState } from 'react';
import type { MapHandle, MapPadding, MapRegion } from '@/platform/map';
import { callNumber } from '@/services/links';
import type { PoliceStation } from '@/shared/domain/records/places';
import type { GeoObj } from '@/shared/domain/records/references';
import { POLICE_NUMBER, STATION_TYPES, type StationKind } from '@/shared/domain/stationKinds';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/alerts';
import { askOwnPosition } from '@/shared/ui/map/ownPosition';
import { useOrientation } from '@/shared/ui/OrientationProvider';
import { THEME } from '@/shared/ui/theme';
import { type Point, sortClosestData } from '@/shared/utilities/distance';
import { findNearest } from './findNearest';
import { useMapStore } from './mapStore';
import { onDeselectDestination, onDeselectMarker, onSelectDestination, onSelectMarker, setSelectedProvinceStore } from './selection';
import { useDirections } from './useDirections';
import { useFirstPosition } from './useFirstPosition';
import { useStations } from './useFetchPoliceListing';

/** Where the map opens: it doesn't wait for the device to find itself. */
const CAPITAL: Point = { latitude: 11.5668645, longitude: 104.9136151 };

const regionAt = ({ latitude, longitude }: Point): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: THEME.LATITUDE_DELTA,
  longitudeDelta: THEME.LONGITUDE_DELTA,
});
const START = regionAt(CAPITAL);

const placeOf = ({ latitude, longitude }: PoliceStation): Point => ({ latitude: Number(latitude), longitude: Number(longitude) });

/** Without a connection nobody knows whether there is one: the emergency number helps everywhere. */
function sayNothingFound(isUnknown: boolean) {
  const title = "Can't find closest station";
  if (!isUnknown) return void showAlert(title, 'There is no station in your location area');
  showAlert(title, strings('checkConnectTitle'), [
    { text: strings('cancel'), style: 'cancel' },
    { text: `${strings('emergencyCall')} ${POLICE_NUMBER}`, onPress: () => void callNumber(POLICE_NUMBER) },
  ]);
}

/** The sheet with the station, from its lowest stand to its highest. */
export const DETAIL_HEIGHTS = [0.25, 0.5, 0.6];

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

  const route = useDirections(origin, selectedDestination);
  const fit = (places: Point[]) => map.current?.fitToCoordinates(places, isTablet ? BESIDE_SHEET : ABOVE_SHEET);
  useEffect(() => {
    if (route) map.current?.fitToCoordinates(route, isTablet ? BESIDE_SHEET : ABOVE_SHEET);
  }, [route, isTablet]);

  // The next visit begins anew, however this one ends.
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      onDeselectMarker();
      onDeselectDestination();
    };
  }, []);

  const open = (station: PoliceStation, stand: number, from = origin ?? region) => {
    if (!selectedMarker) setReturnRegion(region);
    setOrigin(from);
    onDeselectDestination();
    onSelectMarker(station);
    setListStand(-1);
    setDetailStand(stand);
  };
  const showStation = (station: PoliceStation, stand = isTablet ? DETAIL_HEIGHTS.length - 1 : 1) => {
    open(station, stand);
    goTo(placeOf(station), isTablet ? 0 : DETAIL_HEIGHTS[stand]);
  };
  const showWay = (station: PoliceStation, from: MapRegion) => {
    onSelectDestination();
    setDetailStand(0);
    fit([from, placeOf(station)]);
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
    onCategory: setCategory,
    isNearby,
    province,
    stations,
    listing,
    listStand,
    setListStand,
    detailStand,
    setDetailStand,
    isSeeking,
    showStation,

    onNearBy: (near: boolean) => {
      if (!near) setSelectedProvinceStore(province);
      setNearby(near);
    },

    onProvince: (chosen: GeoObj & { geoPoint?: Point | null }) => {
      setSelectedProvinceStore(chosen);
      const { latitude, longitude } = chosen.geoPoint ?? {};
      if (latitude && longitude) goTo({ latitude, longitude });
    },

    onCurrentLocation: async () => {
      const position = await askOwnPosition();
      if (position && !isGone.current) goTo(position);
    },

    /** Keeps the place in the middle as the beginning of every way, or lets it go. */
    onDropPin: () => setOrigin(origin ? null : region),

    /** The nearest station with the way there. */
    onNavigate: async () => {
      if (isSeeking) return;
      setSeeking(true);
      const position = await first.soon();
      const from = position ? regionAt(position) : region;
      const station = await findNearest(from, category.key).catch(() => null);
      if (isGone.current) return;
      setSeeking(false);
      if (!station) {
        sayNothingFound(station === null);
        return;
      }
      open(station, 0, origin ?? from);
      showWay(station, origin ?? from);
    },

    onSelectDestination: () => {
      if (selectedMarker) showWay(selectedMarker, origin ?? region);
    },

    onCloseDetail: () => {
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

const { VIEW_PORT_WIDTH, VIEW_PORT_HEIGHT } = THEME;
const ABOVE_SHEET: MapPadding = { top: 150, right: 50, bottom: VIEW_PORT_HEIGHT * 0.25 + 30, left: 50 };
const BESIDE_SHEET: MapPadding = { top: 150, right: 100, bottom: 60, left: VIEW_PORT_WIDTH * 0.4 + 60 };
