import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import NativeMapView, { type MapMarker as NativeMarker, Marker, Polyline } from 'react-native-maps';
import type { Position } from './location.types';
import type { MapMarker, MapViewProps } from './map.types';

export type * from './map.types';

/** The map writes down all that it is given, and what a marker looks like can't be written. */
const placeOf = ({ latitude, longitude }: Position): Position => ({ latitude, longitude });

export function MapView({ ref, initialRegion, markers = [], route, showsPosition = false, onReady, onRegionSettled, onPress, style }: MapViewProps) {
  const map = useRef<NativeMapView>(null);
  useImperativeHandle(ref, () => ({
    animateToRegion: (region, covered = 0) => map.current?.animateToRegion({ ...region, latitude: region.latitude - (region.latitudeDelta * covered) / 2 }),
    fitToCoordinates: (coordinates, edgePadding) => {
      // Android ends the app over a list without places.
      if (coordinates.length) map.current?.fitToCoordinates(coordinates.map(placeOf), { edgePadding, animated: true });
    },
  }));

  return (
    <NativeMapView
      ref={map}
      initialRegion={initialRegion}
      userInterfaceStyle="light"
      showsUserLocation={showsPosition}
      showsMyLocationButton={false}
      showsPointsOfInterests={false}
      showsTraffic={false}
      showsIndoors={false}
      showsIndoorLevelPicker={false}
      toolbarEnabled={false}
      moveOnMarkerPress={false}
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

/** Android shows a copy of a marker's view, and doesn't learn when the pictures in it have come. */
const COPIED_AGAIN_AFTER = [300, 1500, 5000, 15_000];

function PlacedMarker({ id, latitude, longitude, label, view, onPress }: MapMarker) {
  const marker = useRef<NativeMarker>(null);
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const timers = COPIED_AGAIN_AFTER.map((delay) => setTimeout(() => marker.current?.redraw(), delay));
    return () => timers.forEach(clearTimeout);
  }, []);
  return (
    <Marker
      ref={marker}
      identifier={id}
      coordinate={{ latitude, longitude }}
      // Android puts a marker's foot on its position, iOS its middle.
      centerOffset={{ x: 0, y: -height / 2 }}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      accessibilityLabel={label}
      onPress={onPress}
      stopPropagation
    >
      {view}
    </Marker>
  );
}
