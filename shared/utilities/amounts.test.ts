/*
 * Checks how `getFileSize` picks units and rounds at its edges, including zero and missing sizes.
 */
import { expect, it } from 'vitest';
import { getFileSize } from './amounts';

it.each([
  [999, '999 Bytes'],
  [1_000, '1.0 kB'],
  [999_999, '1.0 MB'],
  [1e27, '1000.0 YB'],
  [0, '0 Bytes'],
  [undefined, '0 Bytes'],
])('a file of %s bytes has %s', (bytes, text) => expect(getFileSize(bytes)).toBe(text));
