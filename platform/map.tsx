import { useImperativeHandle, useRef } from 'react';
import NativeMapView, { Marker, Polyline } from 'react-native-maps';
import type { MapViewProps } from './map.types';

export type * from './map.types';

export function MapView({ ref, initialRegion, markers = [], route, showsPosition = false, onReady, onRegionSettled, onPress, style }: MapViewProps) {
  const map = useRef<NativeMapView>(null);
  useImperativeHandle(ref, () => ({
    animateToRegion: (region) => map.current?.animateToRegion(region),
    fitToCoordinates: (coordinates, edgePadding) => map.current?.fitToCoordinates(coordinates, { edgePadding, animated: true }),
    fitToMarkers: (ids, edgePadding) => map.current?.fitToSuppliedMarkers(ids, { edgePadding, animated: true }),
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
      {markers.map(({ id, latitude, longitude, view, onPress: onMarkerPress }, index) => (
        <Marker key={`${id} ${index}`} identifier={id} coordinate={{ latitude, longitude }} onPress={onMarkerPress} stopPropagation>
          {view}
        </Marker>
      ))}
      {route && <Polyline coordinates={route.coordinates} strokeColor={route.color} strokeWidth={route.width} />}
    </NativeMapView>
  );
}
