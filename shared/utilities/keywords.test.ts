/*
 * Checks the exact order of the keywords: the marker, the words with their joined forms, then the
 * beginnings.
 */
import { expect, it } from 'vitest';
import { generateKeywords } from './keywords';

it('lists words, joined words and beginnings in capitals, each once', () => {
  // The beginning "AB " is trimmed to "AB", which is already listed.
  expect(generateKeywords(['Ab Cd'])).toEqual(['~N/A~', 'AB', 'CD', 'ABCD', 'A', 'AB C', 'AB CD']);
  expect(generateKeywords(['a-b', 'a-b'])).toEqual(['~N/A~', 'A', 'B', 'AB', 'A-', 'A-B']);
  expect(generateKeywords({ surname: 'a', givenName: 'a' })).toEqual(['~N/A~', 'A']);
  expect([generateKeywords([]), generateKeywords(['', null])]).toEqual([['~N/A~'], ['~N/A~']]);
});
