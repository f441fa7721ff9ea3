import type { Point } from './distance';

const DIGITS = '0123456789bcdefghjkmnpqrstuvwxyz';

/** The geohash of a position. Its bits alternately halve the range of longitudes and the range of latitudes. */
export function geohash(latitude: number, longitude: number, length = 10): string {
  const ranges = { longitude: [-180, 180], latitude: [-90, 90] };
  const position = { latitude, longitude };
  let text = '';
  let digit = 0;
  for (let bit = 0; text.length < length; bit++) {
    const axis = bit % 2 ? 'latitude' : 'longitude';
    const range = ranges[axis];
    const middle = (range[0] + range[1]) / 2;
    const upper = position[axis] >= middle;
    range[upper ? 0 : 1] = middle;
    digit = digit * 2 + Number(upper);
    if (bit % 5 === 4) {
      text += DIGITS[digit];
      digit = 0;
    }
  }
  return text;
}

const METRES_OF_A_DEGREE = 111_195;

/** Ranges of geohashes, including both ends, that contain all positions around a place. They also contain some that are farther away. */
export function geohashRanges({ latitude, longitude }: Point, metres: number): [start: string, end: string][] {
  const north = metres / METRES_OF_A_DEGREE;
  const east = north / Math.cos((latitude * Math.PI) / 180);
  // Choose the smallest cells that are at least as large as the area, because the area then touches at most four cells.
  const isLarge = (length: number) => 180 / 2 ** Math.floor(length * 2.5) >= 2 * north && 360 / 2 ** Math.ceil(length * 2.5) >= 2 * east;
  const length = [9, 8, 7, 6, 5, 4, 3, 2].find(isLarge) ?? 1;
  const corners = [-north, north].flatMap((up) => [-east, east].map((aside) => geohash(latitude + up, longitude + aside, length)));
  return [...new Set(corners)].map((start) => [start, `${start}~`]);
}
