/*
 * Checks both directions with one route. Its coordinates have at most three decimals, so rounding
 * to the format's five loses nothing.
 */
import { expect, it } from 'vitest';
import { decodePolyline, encodePolyline } from './polyline';

it('reads and writes the routes of map services', () => {
  const route = [
    { latitude: 38.5, longitude: -120.2 },
    { latitude: 40.7, longitude: -120.95 },
    { latitude: 43.252, longitude: -126.453 },
  ];
  expect(encodePolyline(route)).toBe('_p~iF~ps|U_ulLnnqC_mqNvxq`@');
  expect(decodePolyline('_p~iF~ps|U_ulLnnqC_mqNvxq`@')).toEqual(route);
  expect(decodePolyline('')).toEqual([]);
});
