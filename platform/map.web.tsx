import type { Map as LeafletMap, LatLngBounds } from 'leaflet';
import { type ReactNode, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import './map.css';
import type { MapMarker, MapRegion, MapViewProps } from './map.types';
import type { Position } from './location.types';
import { settings } from './settings';

export type * from './map.types';

type Leaflet = typeof import('leaflet');

interface Ground {
  leaflet: Leaflet;
  map: LeafletMap;
}

/** Tries to fetch the library until it has arrived, because the connection may be bad or missing. */
async function openLeaflet(signal: AbortSignal): Promise<Leaflet | undefined> {
  while (!signal.aborted) {
    const leaflet = await import('leaflet').catch(() => undefined);
    if (leaflet) return signal.aborted ? undefined : leaflet;
    await new Promise((resolve) => setTimeout(resolve, 2000));
  }
  return undefined;
}

const boundsOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion): [[number, number], [number, number]] => [
  [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
  [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
];

function regionOf(bounds: LatLngBounds): MapRegion {
  const { lat: latitude, lng: longitude } = bounds.getCenter();
  return { latitude, longitude, latitudeDelta: bounds.getNorth() - bounds.getSouth(), longitudeDelta: bounds.getEast() - bounds.getWest() };
}

/** Drawn in place of a tile that can't be fetched now. */
const NO_TILE = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"><path d="M32 32h.1M96 32h.1M160 32h.1M224 32h.1M32 96h.1M96 96h.1M160 96h.1M224 96h.1M32 160h.1M96 160h.1M160 160h.1M224 160h.1M32 224h.1M96 224h.1M160 224h.1M224 224h.1" stroke="#cbd5c6" stroke-width="4" stroke-linecap="round"/></svg>')}`;
const ZOOMS = { minZoom: 5, maxZoom: 18 };

const pointOf = ({ latitude, longitude }: Position): [number, number] => [latitude, longitude];

export function MapView({ ref, initialRegion, markers = [], route, showsPosition = false, onReady, onRegionSettled, onPress, style }: MapViewProps) {
  const element = useRef<HTMLDivElement>(null);
  const [ground, setGround] = useState<Ground>();
  const start = useRef(initialRegion);
  const listeners = useRef({ onReady, onRegionSettled, onPress });
  useEffect(() => {
    listeners.current = { onReady, onRegionSettled, onPress };
  });

  useEffect(() => {
    let map: LeafletMap | undefined;
    const closing = new AbortController();
    const observer = new ResizeObserver(([entry]) => {
      // A hidden or closing map has no size. Leaflet mustn't take this size over.
      if (entry?.contentRect.width) map?.invalidateSize();
    });
    void openLeaflet(closing.signal).then((leaflet) => {
      if (!leaflet || !element.current) return;
      const moves = !window.matchMedia('(prefers-reduced-motion: reduce)').matches;
      const opened = leaflet.map(element.current, { zoomControl: false, zoomAnimation: moves, fadeAnimation: moves, ...ZOOMS });
      map = opened;
      opened.on('moveend', () => listeners.current.onRegionSettled?.(regionOf(opened.getBounds())));
      opened.on('click', ({ latlng }) => listeners.current.onPress?.({ latitude: latlng.lat, longitude: latlng.lng }));
      opened.fitBounds(boundsOf(start.current));
      opened.attributionControl.setPrefix(false);
      const tiles = leaflet.tileLayer(settings.mapTiles.url, { attribution: settings.mapTiles.credit, errorTileUrl: NO_TILE, ...ZOOMS }).addTo(opened);
      window.addEventListener('online', () => tiles.redraw(), { signal: closing.signal });
      observer.observe(element.current);
      setGround({ leaflet, map: opened });
    });
    return () => {
      closing.abort();
      observer.disconnect();
      map?.remove();
    };
  }, []);

  useImperativeHandle(ref, () => ({
    animateToRegion: (region, covered = 0) => {
      if (!ground) {
        start.current = region;
        return;
      }
      const { map } = ground;
      const zoom = map.getBoundsZoom(boundsOf(region));
      const centre = map.project(pointOf(region), zoom).add([0, (map.getSize().y * covered) / 2]);
      map.setView(map.unproject(centre, zoom), zoom);
    },
    fitToCoordinates: (coordinates, { top, right, bottom, left } = { top: 0, right: 0, bottom: 0, left: 0 }) => {
      if (!coordinates.length) return;
      ground?.map.fitBounds(coordinates.map(pointOf), { paddingTopLeft: [left, top], paddingBottomRight: [right, bottom], maxZoom: 16 });
    },
  }));

  // The handle can move the map only from now on.
  useEffect(() => {
    if (ground) listeners.current.onReady?.();
  }, [ground]);

  useEffect(() => {
    if (!ground || !route) return undefined;
    const line = ground.leaflet.polyline(route.coordinates.map(pointOf), { color: route.color, weight: route.width, interactive: false }).addTo(ground.map);
    return () => void line.remove();
  }, [ground, route]);

  return (
    <View style={[styles.view, style]}>
      {/* The rules of the page name this mark: the map can have the focus like a button, but is moved like a page. */}
      <div ref={element} data-ground style={GROUND} />
      {ground && markers.map((marker) => <Marker key={marker.id} ground={ground} marker={marker} />)}
      {ground && showsPosition && <OwnPosition ground={ground} />}
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden' } });
// `isolation` keeps the map's layers below whatever the screen lays over the map.
const GROUND = { position: 'absolute', inset: 0, isolation: 'isolate' } as const;
const FOOT = { position: 'absolute', width: 'max-content', transform: 'translate(-50%, -100%)' } as const;

/** Draws its children at a position of the map. */
function Placed({
  ground,
  latitude,
  longitude,
  label,
  onPress,
  children,
}: Position & Pick<MapMarker, 'label' | 'onPress'> & { ground: Ground; children: ReactNode }) {
  const [element] = useState(() => document.createElement('div'));
  const press = useRef(onPress);
  useEffect(() => {
    press.current = onPress;
  });

  useEffect(() => {
    const { leaflet, map } = ground;
    const icon = leaflet.divIcon({ html: element, className: '', iconSize: [0, 0] });
    const isButton = press.current !== undefined;
    const marker = leaflet.marker([latitude, longitude], { icon, interactive: isButton, keyboard: isButton }).addTo(map);
    marker.on('click', () => press.current?.());
    marker.on('keypress', ({ originalEvent }) => {
      if (originalEvent.key === 'Enter' || originalEvent.key === ' ') press.current?.();
    });
    if (label) marker.getElement()?.setAttribute('aria-label', label);
    return () => void marker.remove();
  }, [ground, element, latitude, longitude, label]);

  return createPortal(children, element);
}

const Marker = ({ ground, marker: { view, ...place } }: { ground: Ground; marker: MapMarker }) => (
  <Placed ground={ground} {...place}>
    <div style={FOOT}>{view}</div>
  </Placed>
);

const DOT = {
  position: 'absolute',
  width: 14,
  height: 14,
  margin: -10,
  borderRadius: 10,
  border: '3px solid white',
  background: '#1a73e8',
  boxShadow: '0 0 4px #0006',
} as const;

/** A dot where the device is. It appears once the person has allowed the page to read the position, and never asks for that. */
function OwnPosition({ ground }: { ground: Ground }) {
  const [position, setPosition] = useState<Position>();
  useEffect(() => {
    let watch: number | undefined;
    let permission: PermissionStatus | undefined;
    let isOver = false;
    const follow = () => {
      if (permission?.state !== 'granted' || watch !== undefined) return;
      watch = navigator.geolocation.watchPosition(({ coords: { latitude, longitude } }) => setPosition({ latitude, longitude }));
    };
    void navigator.permissions.query({ name: 'geolocation' }).then((status) => {
      if (isOver) return;
      permission = status;
      status.addEventListener('change', follow);
      follow();
    });
    return () => {
      isOver = true;
      permission?.removeEventListener('change', follow);
      if (watch !== undefined) navigator.geolocation.clearWatch(watch);
    };
  }, []);

  return (
    position && (
      <Placed ground={ground} {...position}>
        <div style={DOT} />
      </Placed>
    )
  );
}
