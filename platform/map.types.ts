import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Position } from './location.types';

/** The centre of the visible part of the map, and its size in degrees. */
export interface MapRegion extends Position {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapMarker extends Position {
  /** Unique among the markers. A marker whose view changes needs a new id. */
  id: string;
  /** The picture of the marker. Its foot stands on the position. */
  view: ReactNode;
  /** What a screen reader says. */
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
  /**
   * Shows the region. `covered` is the part of the map's height, from 0 to 1, that something covers from below;
   * the region's centre goes to the middle of the rest.
   */
  animateToRegion(region: MapRegion, covered?: number): void;
  fitToCoordinates(coordinates: Position[], padding?: MapPadding): void;
}

export interface MapViewProps {
  ref?: Ref<MapHandle>;
  initialRegion: MapRegion;
  markers?: MapMarker[];
  route?: { coordinates: Position[]; color: string; width: number };
  /** Draws a dot where the device is, if the app may know the position. */
  showsPosition?: boolean;
  onReady?: () => void;
  /** Called after the first drawing and after every movement, also those that the handle starts. */
  onRegionSettled?: (region: MapRegion) => void;
  onPress?: (position: Position) => void;
  style?: StyleProp<ViewStyle>;
}
