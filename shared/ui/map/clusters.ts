import type { MapPadding, MapRegion } from '@/platform/map';
import type { Point } from '@/shared/utilities/distance';

/** On the screen, places closer than this share one sign. */
const REACH = 44;
/** A view narrower than this, in degrees, is for telling neighbours apart. */
const CLOSE_VIEW = 0.008;
/** Of the screen's sides. */
const MOST_MARGIN = 0.6;
/** More than there are from pole to pole at the smallest reach. */
const ROWS = 1e7;

/** Places within so many degrees share a sign. It depends only on the zoom, so that no sign changes while the map is moved. */
export const reachIn = ({ longitudeDelta }: MapRegion, width: number): number =>
  longitudeDelta < CLOSE_VIEW ? 0 : 2 ** Math.round(Math.log2((longitudeDelta / width) * REACH));

/** Groups of places that lie within reach of their first one. */
export function gather<Place extends Point>(places: readonly Place[], reach: number): Place[][] {
  if (!reach) return places.map((place) => [place]);
  const cells = new Map<number, Place[][]>();
  const cellAt = (column: number, row: number) => column * ROWS + row;
  const groups: Place[][] = [];

  function findGroup({ latitude, longitude }: Place, column: number, row: number): Place[] | undefined {
    for (let near = 0; near < 9; near++) {
      const cell = cells.get(cellAt(column + (near % 3) - 1, row + Math.floor(near / 3) - 1));
      const group = cell?.find(([first]) => Math.abs(first!.longitude - longitude) < reach && Math.abs(first!.latitude - latitude) < reach);
      if (group) return group;
    }
    return undefined;
  }

  for (const place of places) {
    const [column, row] = [Math.floor(place.longitude / reach), Math.floor(place.latitude / reach)];
    const near = findGroup(place, column, row);
    if (near) {
      near.push(place);
      continue;
    }
    const group = [place];
    const cell = cells.get(cellAt(column, row));
    groups.push(group);
    if (cell) cell.push(group);
    else cells.set(cellAt(column, row), [group]);
  }
  return groups;
}

/** Whether a place is in view, or soon will be when the map is moved. */
export const isAround = (region: MapRegion, { latitude, longitude }: Point): boolean =>
  Math.abs(latitude - region.latitude) < region.latitudeDelta && Math.abs(longitude - region.longitude) < region.longitudeDelta;

/** A margin that leaves room between its sides, also on a phone that lies on its side. Without any the map can't be moved. */
export function leaveRoom({ top, right, bottom, left }: MapPadding, { width, height }: { width: number; height: number }): MapPadding {
  const across = Math.min(1, (width * MOST_MARGIN) / (left + right));
  const down = Math.min(1, (height * MOST_MARGIN) / (top + bottom));
  return { top: top * down, right: right * across, bottom: bottom * down, left: left * across };
}
