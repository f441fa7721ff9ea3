/*
 * Pins the limit down to the byte, and the one difference between the editions: a file of 5 bytes
 * beside two that are too large is dropped only in the global one.
 */
import { expect, test } from 'vitest';
import type { Edition } from '@/shared/domain/edition';
import { checkLimitSizeSelect } from './sizeLimit';

/**
 * The same number as 10 * 1024 * 1024, written out so that a changed limit fails here.
 */
const LIMIT = 10_485_760;

test.each([
  ['global', [LIMIT, 0], [LIMIT, 0], 0],
  ['global', [LIMIT + 1, 5, LIMIT + 1], [], 2],
  ['mainland', [LIMIT + 1, 5, LIMIT + 1], [5], 2],
] as [Edition, number[], number[], number][])('%s: of documents of %j bytes %j are taken', (edition, sizes, taken, refused) => {
  expect(
    checkLimitSizeSelect(
      sizes.map((size) => ({ size })),
      edition,
    ),
  ).toEqual({ taken: taken.map((size) => ({ size })), refused });
});
