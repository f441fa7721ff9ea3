import type { MapRegion } from '@/platform/map.types';
import type { Edition } from '@/shared/domain/edition';
import type { Point } from '@/shared/utilities/distance';

/** The distance from the middle of the searched area to its edges, in degrees. */
const HALF: Record<Edition, { north: number; east: number }> = {
  global: { north: 2 / 69, east: 2 / 55 },
  mainland: { north: 5 / 69, east: 5 / 55 },
};

const within = (value: number, most: number) => Math.min(Math.max(value, -most), most);

/** The south-western and the north-eastern corner of the area that is searched around a place. No corner lies beyond the poles or the date line. */
export function cornersAround({ latitude, longitude }: Point, edition: Edition): [Point, Point] {
  const { north, east } = HALF[edition];
  const corner = (side: 1 | -1) => ({ latitude: within(latitude + side * north, 90), longitude: within(longitude + side * east, 180) });
  return [corner(-1), corner(1)];
}

/** A map that shows more degrees than this is too wide to tell sights apart. */
const WIDEST_VIEW = 1.2;
const LEAST_MOVE = 0.01;

/** Whether the map is close enough to show sights. */
export const isClose = ({ longitude, latitudeDelta }: MapRegion): boolean => latitudeDelta <= WIDEST_VIEW && Math.abs(longitude) <= 180;

/** Whether the map has moved so far from the last searched place that the server has to be asked again. */
export const isElsewhere = (region: Point, last: Point): boolean =>
  Math.abs(region.latitude - last.latitude) > LEAST_MOVE || Math.abs(region.longitude - last.longitude) > LEAST_MOVE;
