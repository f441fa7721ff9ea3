import type { MapRegion } from '@/platform/map';
import type { Point } from '@/shared/utilities/distance';

/** On the screen, places closer than this share one sign. */
const REACH = 44;
/** A view narrower than this, in degrees, is for telling neighbours apart. */
const CLOSE_VIEW = 0.008;

/** So many degrees belong together in a view of a region. It changes with the zoom alone: while the map is moved, no sign does. */
export const reachIn = ({ longitudeDelta }: MapRegion, width: number): number =>
  longitudeDelta < CLOSE_VIEW ? 0 : 2 ** Math.round(Math.log2((longitudeDelta / width) * REACH));

/** Groups of places that lie within reach of their first one. */
export function gather<Place extends Point>(places: readonly Place[], reach: number): Place[][] {
  if (!reach) return places.map((place) => [place]);
  const cells = new Map<string, Place[][]>();
  const groups: Place[][] = [];
  for (const place of places) {
    const [column, row] = [Math.floor(place.longitude / reach), Math.floor(place.latitude / reach)];
    const near = [0, -1, 1]
      .flatMap((east) => [0, -1, 1].flatMap((north) => cells.get(`${column + east} ${row + north}`) ?? []))
      .find(([first]) => Math.abs(first!.longitude - place.longitude) < reach && Math.abs(first!.latitude - place.latitude) < reach);
    if (near) {
      near.push(place);
      continue;
    }
    const group = [place];
    const cell = `${column} ${row}`;
    groups.push(group);
    cells.set(cell, [...(cells.get(cell) ?? []), group]);
  }
  return groups;
}

/** Whether a place is in view, or soon will be when the map is moved. */
export const isAround = (region: MapRegion, { latitude, longitude }: Point): boolean =>
  Math.abs(latitude - region.latitude) < region.latitudeDelta && Math.abs(longitude - region.longitude) < region.longitudeDelta;
