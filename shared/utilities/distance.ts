/** A position, in decimal degrees. */
export interface Point {
  latitude: number;
  longitude: number;
}

const EARTH_RADIUS = 6371;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The distance between two positions along the earth's surface, in kilometres. */
export function getDistance(latitude1: number, longitude1: number, latitude2: number, longitude2: number): number {
  const north = Math.sin(radians(latitude2 - latitude1) / 2);
  const east = Math.sin(radians(longitude2 - longitude1) / 2);
  const part = north ** 2 + east ** 2 * Math.cos(radians(latitude1)) * Math.cos(radians(latitude2));
  // For opposite places on the earth, rounding could make `part` greater than 1.
  return 2 * EARTH_RADIUS * Math.asin(Math.min(1, Math.sqrt(part)));
}

/** "850 m", "4.2 km" or "190 km". */
export function distanceText(kilometres: number): string {
  if (kilometres < 0.995) return `${Math.round(kilometres * 100) * 10} m`;
  return `${kilometres < 9.95 ? kilometres.toFixed(1) : Math.round(kilometres)} km`;
}

interface Placed {
  map?: Point | null;
}

type Distant<Place> = Place & { distance: number };

/** Sorts places by their distance and adds it, in kilometres. Places without a position are left out. */
function sortByDistance<Place extends Placed>({ latitude, longitude }: Point, places: readonly Place[]): Distant<Place>[] {
  return places
    .flatMap((place) => (place.map ? { ...place, distance: getDistance(latitude, longitude, place.map.latitude, place.map.longitude) } : []))
    .filter(({ distance }) => !Number.isNaN(distance))
    .sort((first, second) => first.distance - second.distance);
}

/** Like `sortByDistance`, but gives the unchanged list while the device's position is unknown. */
export const sortClosestData = <Place extends Placed>(position: Point | null | undefined, places: readonly Place[]): (Place & { distance?: number })[] =>
  position ? sortByDistance(position, places) : [...places];

export const findClosestStation = <Place extends Placed>(position: Point, places: readonly Place[]): Distant<Place> | undefined =>
  sortByDistance(position, places)[0];
