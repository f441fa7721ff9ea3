/*
 * Fills the occupations table, then reads it through `fetchListOptions`, reducing each page to its
 * last key, its length and the number of the next page.
 */
import { expect, test } from 'vitest';
import { OccupationDAO } from '@/storage/DBLocal';
import { fetchListOptions } from './localOptions';

const occupation = (index: number, names: object, status = 1) => ({ key: `${index}`, order: index, status: { key: status }, updated_at: new Date(), ...names });

test('active records of the device come in pages, and are found by any of their names', async () => {
  await OccupationDAO.batch([
    ...Array.from({ length: 19 }, (_, index) => occupation(index, { name_en: `Clerk ${index}` })),
    occupation(19, { name_en: 'Teacher', name_ch: '教师', name_es: 'Profesor', keywords: ['TEACHER'] }),
    occupation(20, { name_en: 'Teacher of old', keywords: ['TEACHER'] }, -1),
  ]);
  const read = async (pageNo: number | null, search_text?: string, listType: 'OCCUPATION' | 'GEO_COUNTRIES' = 'OCCUPATION') => {
    const page = await fetchListOptions({ listType, orderByField: 'order', search_text, pageNo });
    return [
      page.results
        .map(({ key }) => key)
        .slice(-1)
        .join(),
      page.results.length,
      page.pageNo,
    ];
  };
  // Of the 21 rows, 20 are active, which is exactly a full page, so a page 2 is announced although
  // it turns out empty.
  expect(await read(1)).toEqual(['19', 20, 2]);
  expect(await read(2)).toEqual(['', 0, null]);
  expect(await read(null)).toEqual(['', 0, null]);
  // Row 20 has the search term TEACHER too, but its status of -1 keeps it out, so one row is
  // found.
  for (const text of [' teach ', '教师', 'Profesor']) expect(await read(1, text)).toEqual(['19', 1, null]);
  expect(await read(1, '', 'GEO_COUNTRIES')).toEqual(['', 0, null]);
});
