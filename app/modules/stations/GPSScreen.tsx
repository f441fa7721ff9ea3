/*
 * Draws the map of stations as a stack of layers, in which later children lie above earlier ones:
 * the map, the pin in its middle, notices, buttons, two sheets and the top bar. The state comes
 * from useStationMap through the props, and is spread on to the children, so the map and both
 * sheets work on the same selection. What is computed here is only the form in which PlacesMap
 * wants it: places, markers and a line.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MapMarker } from '@/platform/map';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { IMAGES } from '@/shared/ui/pictures/images';
import { PlacesMap } from '@/shared/ui/map/PlacesMap';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { Picture } from '@/shared/ui/pictures/Picture';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';
import { ListNearByBottomSheet } from './sheets/ListNearByBottomSheet';
import { MapActions } from './MapActions';
import { MapNotices } from './MapNotices';
import { MapTopBar } from './MapTopBar';
import { PoliceStationInfo } from './sheets/PoliceStationInfo';
import { originMarker, selectedMarkerOf, stationMarker } from './markers';
import type { StationMap } from './useStationMap';

interface GPSScreenProps extends StationMap {
  goBack: () => void;
  /**
   * On a tablet the search field is in the list's sheet, so the top bar gets no handler; on a
   * phone it is the other way round.
   */
  onSearch: () => void;
  onChooseProvince: () => void;
}

export function GPSScreen({ goBack, onSearch, onChooseProvince, ...map }: GPSScreenProps) {
  const { isTablet } = useOrientation();
  const { language } = useHookLanguage();
  const { stations, showStation, selectedMarker, selectedDestination, origin, route } = map;

  // A chosen station or destination empties `places`, so that only the markers below and the route
  // remain on the map.
  const isBrowsing = !selectedMarker && !selectedDestination;
  // A station for which stationMarker gives nothing becomes an empty list, which flatMap drops:
  // three stations with one such give two places.
  const places = useMemo(
    () => (isBrowsing ? stations.flatMap((station) => stationMarker(station, language, () => showStation(station)) ?? []) : []),
    // The function that opens a station is a new object each time, but always does the same, so it is left out of the list.
    // oxlint-disable-next-line react/exhaustive-deps
    [isBrowsing, stations, language],
  );
  // These stay when `places` is emptied. Either one may be absent, and the filter takes out the
  // gap, so with neither the list is empty.
  const markers = useMemo(
    () => [origin && originMarker(origin), selectedMarker && selectedMarkerOf(selectedMarker, language)].filter((marker): marker is MapMarker => !!marker),
    [origin, selectedMarker, language],
  );
  const line = useMemo(() => route && { coordinates: route, color: THEME.LINK, width: 4 }, [route]);

  // `onList` has to come after the spread, since it takes away the handler that `map` brings
  // along. The buttons on the station's sheet keep theirs.
  const actions = <MapActions {...map} isPinned={!!origin} onList={undefined} />;
  return (
    <View style={STYLES.container}>
      <View onStartShouldSetResponderCapture={map.onTouch} style={StyleSheet.absoluteFill}>
        <PlacesMap
          ref={map.map}
          initialRegion={map.initialRegion}
          places={places}
          markers={markers}
          route={line}
          showsPosition
          onReady={map.onReady}
          onRegionSettled={map.onMapChange}
          style={STYLES.flx1}
        />
      </View>
      {!origin && !selectedDestination && (
        <View style={[StyleSheet.absoluteFill, styles.centre]}>
          <Picture alt="" source={IMAGES.DROP_LOCATION} contentFit="contain" style={styles.pin} />
        </View>
      )}
      <MapNotices misplaced={map.misplaced} />
      {isTablet && <View style={styles.column}>{actions}</View>}
      <ListNearByBottomSheet {...map} riding={actions} onChooseProvince={onChooseProvince} onSearch={onSearch} />
      <PoliceStationInfo {...map} riding={<MapActions {...map} isPinned={!!origin} />} />
      <MapTopBar goBack={goBack} onSearch={isTablet ? undefined : onSearch} />
    </View>
  );
}

/**
 * `centre` follows absoluteFill in the style list, so its `bottom` replaces the 0 there. The box
 * then ends halfway down: in a view 800 high, the pin's lower edge is at 400. Without
 * `pointerEvents: 'none'` this layer would catch touches meant for the upper half of the map.
 */
const styles = StyleSheet.create({
  // The tip of the pin marks the middle of the map.
  centre: { alignItems: 'center', justifyContent: 'flex-end', bottom: '50%', pointerEvents: 'none' },
  pin: { width: 38, aspectRatio: 0.75 },
  column: { position: 'absolute', right: 16, bottom: 32 },
});
