/*
 * Checks which values are accepted as a blurred preview: the length must fit the first digit, and
 * values that aren't text are refused without an error.
 */
import { expect, test } from 'vitest';
import { isBlurHash } from './blurHash';

// "U" is digit 30, which stands for 30 % 9 + 1 = 4 details across and floor(30 / 9) + 1 = 4 down,
// so the text needs 4 + 2 * 16 = 36 characters. The second text has only 35. The third has 36, but
// a space and a quotation mark are not among the permitted digits.
test.each([
  ['U8PZ$Hxu00Rl00WB%LWB~Vj[%Lt64payxtaz', true],
  ['U8PZ$Hxu00Rl00WB%LWB~Vj[%Lt64payxta', false],
  ['U8PZ "ux00Rl00WB%LWB~Vj[%Lt64payxtaz', false],
  ['', false],
  [null, false],
  [7, false],
])('%s can be drawn as a preview: %s', (text, isDrawn) => expect(isBlurHash(text)).toBe(isDrawn));
