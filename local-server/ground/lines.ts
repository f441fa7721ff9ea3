/** A place as a share of the whole map: from west to east, and from north to south. */
export type Point = readonly [x: number, y: number];

/** A line or an outline, with the edges of the area that it covers. */
export interface Line {
  points: Point[];
  west: number;
  east: number;
  north: number;
  south: number;
}

/** Finds the point for a place with the Web Mercator projection, as all web maps do. */
export function project(latitude: number, longitude: number): Point {
  const sine = Math.sin((latitude * Math.PI) / 180);
  return [longitude / 360 + 0.5, 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)];
}

export function lineOf(points: Point[]): Line {
  const [xs, ys] = [points.map(([x]) => x), points.map(([, y]) => y)];
  return { points, west: Math.min(...xs), east: Math.max(...xs), north: Math.min(...ys), south: Math.max(...ys) };
}

const STEPS = 8;

/** A smooth line through a few places, given as "latitude longitude" with commas between them. */
export function curve(places: string, isClosed = false): Line {
  const given = places.split(',').map((place) => {
    const [latitude, longitude] = place.trim().split(' ').map(Number) as [number, number];
    return project(latitude, longitude);
  });
  const count = given.length;
  const at = (index: number) => given[isClosed ? (index + count) % count : Math.max(0, Math.min(count - 1, index))]!;
  const points = given.slice(isClosed ? 0 : 1).flatMap((_, index) => {
    const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)];
    const between = (axis: 0 | 1, part: number) =>
      from[axis] +
      0.5 *
        part *
        (to[axis] -
          before[axis] +
          part * (2 * before[axis] - 5 * from[axis] + 4 * to[axis] - after[axis] + part * (3 * (from[axis] - to[axis]) + after[axis] - before[axis])));
    return Array.from({ length: STEPS }, (_unused, step): Point => [between(0, step / STEPS), between(1, step / STEPS)]);
  });
  return lineOf([...points, given.at(isClosed ? 0 : -1)!]);
}
