import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Position } from './location.types';

/** The centre of what is shown, and how many degrees are. */
export interface MapRegion extends Position {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapMarker extends Position {
  /** No two markers share one, and what comes to look otherwise needs another. */
  id: string;
  /** Drawn with its foot on the position. */
  view: ReactNode;
  /** What it is, for those who can't see it. */
  label?: string;
  onPress?: () => void;
}

export interface MapPadding {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

export interface MapHandle {
  /** Brings the region's centre into the middle of what `covered` leaves free: so much of the map's height, from below. */
  animateToRegion(region: MapRegion, covered?: number): void;
  fitToCoordinates(coordinates: Position[], padding?: MapPadding): void;
}

export interface MapViewProps {
  ref?: Ref<MapHandle>;
  initialRegion: MapRegion;
  markers?: MapMarker[];
  route?: { coordinates: Position[]; color: string; width: number };
  /** Draws a dot where the device is, once that may be known. */
  showsPosition?: boolean;
  onReady?: () => void;
  /** After the first drawing and after every movement, also those of the handle. */
  onRegionSettled?: (region: MapRegion) => void;
  onPress?: (position: Position) => void;
  style?: StyleProp<ViewStyle>;
}
