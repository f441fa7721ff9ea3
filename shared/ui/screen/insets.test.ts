/*
 * Checks that the most specific value in the style wins on each side, and that insets are added
 * only on the chosen sides.
 */
import { expect, test } from 'vitest';
import { spacingWithInsets } from './insets';

const insets = { top: 47, bottom: 34, left: 5, right: 6 };

// In the second row the bottom is 0 + 34 = 34, not 8 + 34, because an explicit 0 also overrides
// paddingVertical.
test.each([
  ['padding', { padding: 10 }, 'safeTop', [57, 10, 15, 16]],
  ['padding', { paddingVertical: 8, paddingBottom: 0 }, ['bottom'], [8, 34, 0, 0]],
  ['padding', {}, undefined, [0, 0, 5, 6]],
  ['padding', {}, 'safeBottom', [0, 34, 5, 6]],
  ['margin', { marginHorizontal: 3, padding: 20 }, 'safe', [47, 34, 8, 9]],
] as const)('adds the insets to the %s of %j at %j', (kind, style, edges, [top, bottom, left, right]) => {
  expect(spacingWithInsets(kind, style, edges, insets)).toEqual({
    [`${kind}Top`]: top,
    [`${kind}Bottom`]: bottom,
    [`${kind}Left`]: left,
    [`${kind}Right`]: right,
  });
});
