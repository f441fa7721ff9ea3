/*
 * Checks that hostile or overlong keys and names can't lead a cache path out of its folder.
 */
import { expect, test } from 'vitest';
import { getCachePathFile } from './chatFiles';

// Each character of `../../` becomes a dash; 5,000 letters shrink to 60.
test.each([
  ['k1', 'letter.PDF', 'Lumadel/m1_k1.PDF'],
  ['../../databases', '../x/..', 'Lumadel/m1_------databases.'],
  ['a/b', 'no extension', 'Lumadel/m1_a-b'],
  ['x'.repeat(5_000), `a.${'y'.repeat(5_000)}`, `Lumadel/m1_${'x'.repeat(60)}.${'y'.repeat(8)}`],
])('a file that calls itself %.20s stays in the folder', (key, name, path) => {
  expect(getCachePathFile('m1', { key, name, downloadUrl: 'https://example.com/a' })).toBe(path);
});
