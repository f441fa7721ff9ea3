import type { MapPadding, MapRegion } from '@/platform/map';
import type { Point } from '@/shared/utilities/distance';

/** In points: places that are closer to each other on the screen share one marker. */
const REACH = 44;
/** In degrees: when the visible part of the map is narrower, every place has its own marker. */
const CLOSE_VIEW = 0.008;
/** The greatest part of the map's width or height that margins may take. */
const MOST_MARGIN = 0.6;
/** Greater than the number of rows between the poles at the smallest reach, so that all cells have different numbers. */
const ROWS = 1e7;

/** The distance, in degrees, within which places share a marker. It depends only on the zoom, so that markers don't change while the map is moved. */
export const reachIn = ({ longitudeDelta }: MapRegion, width: number): number =>
  longitudeDelta < CLOSE_VIEW ? 0 : 2 ** Math.round(Math.log2((longitudeDelta / width) * REACH));

/** Groups places: each group has a first place, and all others that are within reach of it. */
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

/** Whether a place is visible, or so near that it soon will be when the map is moved. */
export const isAround = (region: MapRegion, { latitude, longitude }: Point): boolean =>
  Math.abs(latitude - region.latitude) < region.latitudeDelta && Math.abs(longitude - region.longitude) < region.longitudeDelta;

/** Makes margins smaller if they would leave too little of the map free, as on a phone in landscape. With no free room, the map can't move to a place. */
export function leaveRoom({ top, right, bottom, left }: MapPadding, { width, height }: { width: number; height: number }): MapPadding {
  const across = Math.min(1, (width * MOST_MARGIN) / (left + right));
  const down = Math.min(1, (height * MOST_MARGIN) / (top + bottom));
  return { top: top * down, right: right * across, bottom: bottom * down, left: left * across };
}
