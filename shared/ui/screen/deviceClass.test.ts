/*
 * Checks how classify sorts windows by their width divided by their height, and what it carries
 * over from the previous class. Each row of the table starts from PHONE and lists only the fields
 * that matter to it, while the last test feeds one result into the next call.
 */
import { expect, test } from 'vitest';
import { classify, PHONE } from './deviceClass';

const window = (width: number, height: number) => ({ width, height });

// Both bounds are exclusive: 800 / 1000 = 0.8 and 1300 / 1000 = 1.3 are still tablets, but 0.9 is
// a foldable. At 0.45 only isUnFold is switched on, and isTablet stays false as in PHONE.
test.each([
  ['a tablet upright', true, 768, 1024, { isTablet: true, isFoldable: false, isLandscape: false, ipadPadding: 76.8, foldPadding: 61.44 }],
  ['a tablet on its side', true, 1024, 768, { isTablet: true, isFoldable: false, isLandscape: true, ipadPadding: 204.8, foldPadding: 102.4 }],
  ['an unfolded foldable', true, 900, 1000, { isTablet: false, isFoldable: true }],
  ['a tablet at the lower bound', true, 800, 1000, { isTablet: true, isFoldable: false }],
  ['a tablet at the upper bound', true, 1300, 1000, { isTablet: true, isFoldable: false }],
  ['a tablet with a narrow window', true, 450, 1000, { isUnFold: true, isTablet: false, isFoldable: false }],
  ['a phone', false, 390, 844, PHONE],
])('classes %s', (_name, isTabletType, width, height, expected) => {
  const result = classify(PHONE, isTabletType, window(width, height));
  for (const [key, value] of Object.entries(expected)) {
    const actual = result[key as keyof typeof result];
    // The paddings are products of fractions, so they may differ from the decimals in the table by
    // a rounding error.
    if (typeof value === 'number') expect(actual).toBeCloseTo(value);
    else expect(actual).toBe(value);
  }
});

test('a phone that was turned to its side and back is a phone again', () => {
  // 844 / 390 is about 2.16, which is above 0.8; upright the ratio is about 0.46.
  const onItsSide = classify(PHONE, false, window(844, 390));
  expect(onItsSide.isFoldable).toBe(true);
  expect(classify(onItsSide, false, window(390, 844))).toEqual(PHONE);
});
