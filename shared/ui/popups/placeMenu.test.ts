/*
 * Checks where `placeMenu` puts a menu for a touch, with a fixed menu and window size.
 */
import { expect, test } from 'vitest';
import { placeMenu } from './placeMenu';

const menu = { width: 175, height: 120 };
const window = { width: 390, height: 844 };

// At the foot, 830 + 120 would pass 844, so the top becomes 844 - 120 - 12 = 712; the edge cases
// keep 12 free.
test.each([
  ['hangs down and to the left', { x: 300, y: 200 }, undefined, undefined, { left: 125, top: 200 }],
  ['opens above and to the right', { x: 100, y: 400 }, 'right', 'on', { left: 100, top: 280 }],
  ['is centred on the finger', { x: 200, y: 400 }, 'center', 'center', { left: 112.5, top: 340 }],
  ['stays inside at the left edge', { x: 50, y: 200 }, 'left', 'under', { left: 12, top: 200 }],
  ['stays inside at the foot', { x: 380, y: 830 }, 'left', 'under', { left: 203, top: 712 }],
] as const)('a menu %s', (_name, touch, horizontal, vertical, expected) => {
  expect(placeMenu(touch, menu, window, horizontal, vertical)).toEqual(expected);
});
