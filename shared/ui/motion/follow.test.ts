/*
 * Checks `followAt` at rest, midway, beyond the end and while the page is pulled down.
 */
import { expect, it } from 'vitest';
import { followAt } from './follow';

const bar = { over: 50, opacity: [0, 1], lift: 12 } as const;
const picture = { over: 100, bothWays: true, scale: 1.2 };

// `toEqual` tells -0 from 0, and `-lift * way` gives -0 when either factor is 0.
it.each([
  [bar, 0, { opacity: 0, translateY: -0, scale: 1 }],
  [bar, 25, { opacity: 0.5, translateY: -6, scale: 1 }],
  [bar, 400, { opacity: 1, translateY: -12, scale: 1 }],
  [bar, -60, { opacity: 0, translateY: -0, scale: 1 }],
  [picture, 50, { opacity: 1, translateY: -0, scale: 1.1 }],
  [picture, -300, { opacity: 1, translateY: -0, scale: 1.2 }],
])('%o is in its place at %d points', (follow, y, place) => {
  expect(followAt(y, follow)).toEqual(place);
});
