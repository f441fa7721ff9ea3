import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import NativeMapView, { type MapMarker as NativeMarker, Marker, Polyline } from 'react-native-maps';
import type { Position } from './location.types';
import type { MapMarker, MapViewProps } from './map.types';

export type * from './map.types';

/** Leaves out all other fields: the map turns what it gets into JSON, which fails for a marker's view. */
const placeOf = ({ latitude, longitude }: Position): Position => ({ latitude, longitude });

export function MapView({ ref, initialRegion, markers = [], route, showsPosition = false, onReady, onRegionSettled, onPress, style }: MapViewProps) {
  const map = useRef<NativeMapView>(null);
  useImperativeHandle(ref, () => ({
    animateToRegion: (region, covered = 0) => map.current?.animateToRegion({ ...region, latitude: region.latitude - (region.latitudeDelta * covered) / 2 }),
    fitToCoordinates: (coordinates, edgePadding) => {
      // An empty list crashes the app on Android.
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

/** In milliseconds. Android shows a copy of a marker's view and isn't told when pictures in the view have loaded, so the view is copied again. */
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
      // Android puts the foot of a marker on its position, iOS the middle. This moves it up on iOS.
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
