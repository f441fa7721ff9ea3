import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import NativeMapView, { Marker, Polyline } from 'react-native-maps';
import type { MapMarker, MapViewProps } from './map.types';

export type * from './map.types';

export function MapView({ ref, initialRegion, markers = [], route, showsPosition = false, onReady, onRegionSettled, onPress, style }: MapViewProps) {
  const map = useRef<NativeMapView>(null);
  useImperativeHandle(ref, () => ({
    animateToRegion: (region, covered = 0) => map.current?.animateToRegion({ ...region, latitude: region.latitude - (region.latitudeDelta * covered) / 2 }),
    fitToCoordinates: (coordinates, edgePadding) => map.current?.fitToCoordinates(coordinates, { edgePadding, animated: true }),
  }));

  return (
    <NativeMapView
      ref={map}
      initialRegion={initialRegion}
      showsUserLocation={showsPosition}
      showsMyLocationButton={false}
      showsPointsOfInterests={false}
      showsTraffic={false}
      showsIndoors={false}
      showsIndoorLevelPicker={false}
      toolbarEnabled={false}
      rotateEnabled={false}
      onMapReady={onReady}
      onRegionChangeComplete={onRegionSettled}
      onPress={onPress && (({ nativeEvent }) => onPress(nativeEvent.coordinate))}
      style={style}
    >
      {markers.map((marker) => (
        <PlacedMarker key={marker.id} {...marker} />
      ))}
      {route && <Polyline coordinates={route.coordinates} strokeColor={route.color} strokeWidth={route.width} />}
    </NativeMapView>
  );
}

/** By then its pictures are there. */
const DRAWN_AFTER = 1500;

/** The platform copies a marker's view again and again as long as it may change, which many markers can't afford. */
function PlacedMarker({ id, latitude, longitude, label, view, onPress }: MapMarker) {
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDrawn(true), DRAWN_AFTER);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Marker identifier={id} coordinate={{ latitude, longitude }} accessibilityLabel={label} tracksViewChanges={!isDrawn} onPress={onPress} stopPropagation>
      {view}
    </Marker>
  );
}
