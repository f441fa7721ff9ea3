import { expect, it } from 'vitest';
import type { Edition } from '@/shared/domain/edition';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';
import { mapVisaCondition, type VisaListFilter } from './visaQuery';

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
  await VisaOnlineMovementDAO.batch([
    row('a', 2),
    row('b', 3, { surname: 'SOK', type: { key: 1 } }),
    row('c', 10, { passportNumber: 'N100%' }),
    row('d', 20, { visaOption: { key: 'VISA_EXEMPTION_A' } }),
    row('e', 20, { surname: 'LEROY', givenName: 'ANNA SOKHA' }),
    row('f', -1, { isDeleted: true, surname: 'SOK' }),
    row('g', 2, { isHeader: true }),
    row('h', 2, { visaOption: { key: 'VOA' } }),
  ]);
  const cases: [VisaListFilter, string, Edition?][] = [
    [{}, 'edcba'],
    [{}, 'ecba', 'mainland'],
    [{ listing_type: 'DRAFT' }, 'a'],
    [{ listing_type: 'PAYMENT' }, 'edb'],
    [{ listing_type: 'VISA_ONLINE_SECTION' }, 'ba'],
    [{ listing_type: 'GROUP' }, 'b'],
    [{ listing_type: 'REVIEW', status_keys: [3, 10] }, 'b'],
    [{ status_keys: [] }, 'edcba'],
    [{ search_text: ' sok ' }, 'eb'],
    [{ search_text: 'ánna-sok' }, 'e'],
    [{ search_text: 'Leroy Anna' }, 'e'],
    [{ search_text: '0%' }, 'c'],
    [{ search_text: '%' }, 'c'],
    [{ search_text: ' ' }, 'edcba'],
  ];
  for (const [filter, keys, edition = 'global'] of cases) {
    const rows = await VisaOnlineMovementDAO.get(mapVisaCondition(filter, edition));
    expect([filter, rows.map(({ key }) => key).join('')]).toEqual([filter, keys]);
  }
});
