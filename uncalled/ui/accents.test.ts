/*
 * Checks the rounding of gradients and the fallback letters of avatars.
 */
import { expect, test } from 'vitest';
import { generateHexGradient, getOfficerLetter, getProfileLetter } from './accents';

// Halfway from 0 to 1 is 0.5, which rounds to 1, so the middle colour equals the last.
test('spaces colours evenly and rounds halves upwards', () => {
  expect(generateHexGradient('#000000', '#010101', 3)).toEqual(['#000000', '#010101', '#010101']);
  expect(generateHexGradient('#ff0000', '#0000ff', 2)).toEqual(['#ff0000', '#0000ff']);
});

// Only the profile's letter is put in upper case.
test('takes the letter of an avatar, or that of "Unknown"', () => {
  expect([getOfficerLetter('dara'), getOfficerLetter('')]).toEqual(['d', 'U']);
  expect([1, 2, 3].map((choice) => getProfileLetter('sok', choice, 'chan'))).toEqual(['S', 'C', 'U']);
});
