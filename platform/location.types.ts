/**
 * Describes a place on the map and the state of the permission to read it.
 */
export interface Position {
  latitude: number;
  longitude: number;
}

export type LocationPermission = 'undetermined' | 'granted' | 'denied';
