/*
 * Checks the geohash against a known example, and the ranges against points placed around a
 * centre: those within the radius must fall into a range, and those at 25 times the radius into
 * none.
 */
import { expect, it } from 'vitest';
import { getDistance } from './distance';
import { geohash, geohashRanges } from './geohash';

it('names positions as everybody does', () => {
  expect(geohash(57.64911, 10.40744, 11)).toBe('u4pruydqqvj');
});

it.each([
  ['a town', 11.5687, 104.9211, 2000],
  ['the border of two fields', 11.25, 104.94140625, 2000],
  ['the far north', 69.65, 18.95, 2000],
  ['a whole region', 13.36, 103.86, 60_000],
])('finds everything around %s, and little more', (_name, latitude, longitude, metres) => {
  const ranges = geohashRanges({ latitude, longitude }, metres);
  // The position has ten letters and `start` has fewer, so comparing the texts finds positions
  // that begin with `start`. The end works because "~" sorts after every letter of a geohash.
  const isFound = (position: string) => ranges.some(([start, end]) => position >= start && position <= end);
  for (let angle = 0; angle < 360; angle += 7) {
    const at = (share: number) => {
      const north = ((metres * share) / 111_195) * Math.cos(angle);
      const east = ((metres * share) / 111_195 / Math.cos((latitude * Math.PI) / 180)) * Math.sin(angle);
      return [latitude + north, longitude + east] as const;
    };
    for (const share of [0.1, 0.6, 0.99]) expect(isFound(geohash(...at(share)))).toBe(true);
    expect(getDistance(latitude, longitude, ...at(0.99)) * 1000).toBeLessThan(metres);
    expect(isFound(geohash(...at(25)))).toBe(false);
  }
});
