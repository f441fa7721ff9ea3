/*
 * Checks the grouping of places, its stability at nearly equal zooms, and the shrinking of
 * margins, with a phone width of 390 points.
 */
import { expect, it } from 'vitest';
import { gather, isAround, leaveRoom, reachIn } from './clusters';

const region = (longitudeDelta: number) => ({ latitude: 11.5, longitude: 103.5, latitudeDelta: longitudeDelta * 2, longitudeDelta });
/**
 * A grid of 50 latitudes by 40 longitudes, with neighbours 0.05 degrees apart.
 */
const places = Array.from({ length: 2000 }, (_, index) => ({ latitude: 10.5 + (index % 50) * 0.05, longitude: 102.5 + Math.floor(index / 50) * 0.05 }));

it('lets places share a sign that would stand on each other, and loses none', () => {
  const far = gather(places, reachIn(region(5), 390));
  expect(far.length).toBeLessThan(120);
  expect(far.flat()).toHaveLength(2000);
  // The reach is now 1/64 degree, about 0.016, which is less than the grid's 0.05, so no
  // neighbours join.
  const close = region(0.1);
  const around = gather(places, reachIn(close, 390)).filter(([first]) => isAround(close, first!));
  expect(around.every((group) => group.length === 1)).toBe(true);
  expect(around.length).toBeLessThan(60);
  const twins = [places[0]!, places[0]!];
  // Places at the same point stay joined until the view is narrower than 0.008 degrees, where the
  // reach becomes 0.
  expect(gather(twins, reachIn(region(0.02), 390))).toHaveLength(1);
  expect(gather(twins, reachIn(region(0.005), 390))).toHaveLength(2);
});

it('keeps the groups while the map is moved at one zoom', () => {
  const reaches = [4.99, 5, 5.02].map((delta) => reachIn(region(delta), 390));
  expect(new Set(reaches).size).toBe(1);
});

it('leaves room between the margins of a phone that lies on its side', () => {
  const margins = { top: 140, right: 60, bottom: 260, left: 60 };
  expect(leaveRoom(margins, { width: 390, height: 844 })).toEqual(margins);
  // Margins may take 0.6 of 400, which is 240. Together they want 400, so both shrink by 0.6.
  expect(leaveRoom(margins, { width: 844, height: 400 })).toEqual({ top: 84, right: 60, bottom: 156, left: 60 });
  expect(leaveRoom({ top: 0, right: 0, bottom: 0, left: 0 }, { width: 844, height: 400 }).top).toBe(0);
});
