/*
 * Runs the query of the visa lists against rows stored in the local database, so that conditions,
 * search and order are tested together. Each case pairs a filter with the keys it must find,
 * joined in the order of the result.
 */
import { expect, it } from 'vitest';
import type { Edition } from '@/shared/domain/edition';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';
import { mapVisaCondition, type VisaListFilter } from './visaQuery';

/**
 * The key's character code serves as the time of change: 'a' is 97 ms and 'l' is 108 ms, so later
 * letters come first.
 */
const row = (key: string, status: number, more: object = {}) => ({
  key,
  updated_at: new Date(key.charCodeAt(0)),
  isHeader: false,
  isDeleted: false,
  status: { key: status },
  type: { key: 2 },
  visaOption: { key: 'VISA_T' },
  ...more,
});

it('finds the applications of each listing', async () => {
  // Rows f to j must not turn up in any case; l has no option but counts through its visa type.
  await VisaOnlineMovementDAO.batch([
    row('a', 2),
    row('b', 3, { surname: 'SOK', type: { key: 1 } }),
    row('c', 10, { passportNumber: 'N100%' }),
    row('d', 20, { visaOption: { key: 'VISA_EXEMPTION_A' } }),
    row('e', 20, { surname: 'LEROY', givenName: 'ANNA SOKHA' }),
    row('f', -1, { isDeleted: true, surname: 'SOK' }),
    row('g', 2, { isHeader: true }),
    row('h', 2, { visaOption: { key: 'VOA' } }),
    row('i', 2, { visaOption: null }),
    row('j', 20, { visaOption: { key: 'VISA_EXTENSION' } }),
    row('k', 3, { visaOption: { key: 'VISA_X' } }),
    row('l', 3, { visaOption: null, visaType: { code: 'Y' } }),
  ]);
  // An empty list of statuses or a blank search limits nothing, and '%' is searched as a plain
  // character.
  const cases: [VisaListFilter, string, Edition?][] = [
    [{}, 'lkedcba'],
    [{}, 'lkecba', 'mainland'],
    [{ listing_type: 'DRAFT' }, 'a'],
    [{ listing_type: 'PAYMENT' }, 'lkedb'],
    [{ listing_type: 'VISA_ONLINE_SECTION' }, 'lkba'],
    [{ listing_type: 'GROUP' }, 'b'],
    [{ listing_type: 'REVIEW', status_keys: [3, 10] }, 'lkb'],
    [{ status_keys: [] }, 'lkedcba'],
    [{ search_text: ' sok ' }, 'eb'],
    [{ search_text: 'ánna-sok' }, 'e'],
    [{ search_text: 'Leroy Anna' }, 'e'],
    [{ search_text: '0%' }, 'c'],
    [{ search_text: '%' }, 'c'],
    [{ search_text: ' ' }, 'lkedcba'],
  ];
  for (const [filter, keys, edition = 'global'] of cases) {
    const rows = await VisaOnlineMovementDAO.get(mapVisaCondition(filter, edition));
    // The filter stands on both sides so that a failure shows which case it was.
    expect([filter, rows.map(({ key }) => key).join('')]).toEqual([filter, keys]);
  }
});
