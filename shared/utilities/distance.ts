/** A place on the earth in decimal degrees. */
export interface Point {
  latitude: number;
  longitude: number;
}

const EARTH_RADIUS = 6371;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Kilometres between two places along the earth's surface. */
export function getDistance(latitude1: number, longitude1: number, latitude2: number, longitude2: number): number {
  const north = Math.sin(radians(latitude2 - latitude1) / 2);
  const east = Math.sin(radians(longitude2 - longitude1) / 2);
  const part = north ** 2 + east ** 2 * Math.cos(radians(latitude1)) * Math.cos(radians(latitude2));
  // Rounding may take the part of opposite places past 1.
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

/** The places with their distance in kilometres, nearest first; those without a position are left out. */
function sortByDistance<Place extends Placed>({ latitude, longitude }: Point, places: readonly Place[]): Distant<Place>[] {
  return places
    .flatMap((place) => (place.map ? { ...place, distance: getDistance(latitude, longitude, place.map.latitude, place.map.longitude) } : []))
    .filter(({ distance }) => !Number.isNaN(distance))
    .sort((first, second) => first.distance - second.distance);
}

/** The same as long as a position is known; until then the list as it is. */
export const sortClosestData = <Place extends Placed>(position: Point | null | undefined, places: readonly Place[]): (Place & { distance?: number })[] =>
  position ? sortByDistance(position, places) : [...places];

export const findClosestStation = <Place extends Placed>(position: Point, places: readonly Place[]): Distant<Place> | undefined =>
  sortByDistance(position, places)[0];
