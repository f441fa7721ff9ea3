/*
 * Checks which font, style and line height a text gets from its language, its weight and the
 * edition.
 */
import { afterEach, expect, test } from 'vitest';
import { setEdition } from '@/shared/edition';
import { facesOf, lineHeightOf, switchFont } from './fonts';

// The edition is shared state that outlives a test, and the later tests expect the fonts of
// 'global'.
afterEach(() => setEdition('global'));

// The 'semi' rows show the difference: Khmer falls back to regular, while Thai gets the semi-bold
// Latin font.
test.each([
  ['global', 'kh', 'bold', 'KohSantepheap-Bold'],
  ['global', 'kh', 'semi', 'KohSantepheap-Regular'],
  ['mainland', 'kh', 'semi', 'Nokora-Regular'],
  ['mainland', 'thai', 'semi', 'GoogleSans-SemiBold'],
  ['global', undefined, undefined, 'GoogleSans-Normal'],
] as const)('the %s edition sets %s %s in %s', (edition, language, weight, fontFamily) => {
  setEdition(edition);
  expect(switchFont(language, weight)).toEqual({ fontFamily });
});

test('lays the style for the script over the font', () => {
  const custom = { customKh: { fontSize: 18 }, customEn: { fontSize: 16 } };
  expect(switchFont('kh', 'bold', custom)).toEqual({ fontFamily: 'KohSantepheap-Bold', fontSize: 18 });
  expect(switchFont('fr', undefined, custom)).toEqual({ fontFamily: 'GoogleSans-Normal', fontSize: 16 });
});

// For size 15, Khmer gives 15 × 1.6 = 24, and Latin 15 × 1.35 = 20.25, rounded to 20.
test('loads only what a language shows, and gives Khmer taller lines', () => {
  expect(facesOf('kh')).toEqual(['KohSantepheap-Regular', 'KohSantepheap-Bold']);
  expect(lineHeightOf(15, 'KohSantepheap-Regular')).toBe(24);
  expect(lineHeightOf(15, 'GoogleSans-Normal')).toBe(20);
});
