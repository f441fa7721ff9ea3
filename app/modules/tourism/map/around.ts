import type { MapRegion } from '@/platform/map.types';
import type { Edition } from '@/shared/domain/edition';
import type { Point } from '@/shared/utilities/distance';

/** From the middle of the box to its edges, in degrees. */
const HALF: Record<Edition, { north: number; east: number }> = {
  global: { north: 2 / 69, east: 2 / 55 },
  mainland: { north: 5 / 69, east: 5 / 55 },
};

const within = (value: number, most: number) => Math.min(Math.max(value, -most), most);

/** The south-western and the north-eastern corner of what is read around a place; none lies beyond the poles or the date line. */
export function cornersAround({ latitude, longitude }: Point, edition: Edition): [Point, Point] {
  const { north, east } = HALF[edition];
  const corner = (side: 1 | -1) => ({ latitude: within(latitude + side * north, 90), longitude: within(longitude + side * east, 180) });
  return [corner(-1), corner(1)];
}

/** Shows more of the country than sights can be told apart in. */
const WIDEST_VIEW = 1.2;
const LEAST_MOVE = 0.01;

/** Whether a map that has come to rest shows sights at all. */
export const isClose = ({ longitude, latitudeDelta }: MapRegion): boolean => latitudeDelta <= WIDEST_VIEW && Math.abs(longitude) <= 180;

/** Whether it is so far from the place that was asked about that the server is asked anew. */
export const isElsewhere = (region: Point, last: Point): boolean =>
  Math.abs(region.latitude - last.latitude) > LEAST_MOVE || Math.abs(region.longitude - last.longitude) > LEAST_MOVE;
