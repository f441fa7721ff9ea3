/*
 * Checks the queries behind the lists of declarations against the local table: which rows each tab
 * shows, what a search finds, and how pages follow each other. The first two tests store the same
 * small set of rows and compare the found keys, joined into one string, so that a wrong order
 * fails as well as a wrong row.
 */
import { expect, it } from 'vitest';
import type { Edition } from '@/shared/domain/edition';
import type { ArrivalTabParams } from '@/shared/routeParameters/declarations';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { type ArrivalListFilter, mapArrivalCondition } from './arrivalQuery';
import { arrivalTabs } from './arrivalTabs';
import { fetchArrival } from '@/uncalled/app/fetchArrival';

/**
 * A day inside the month, so that one less and one more are still real days.
 */
const TODAY = 20261223;

/**
 * The letter of the key sets the time of the change: "b" changed after "a", so the last changed
 * first means the alphabet backwards.
 */
const row = (key: string, status: number, more: object = {}) => ({
  key,
  updated_at: new Date(key.charCodeAt(0)),
  isHeader: true,
  isDeleted: false,
  status: { key: status },
  type: { key: 2 },
  dateArrivalKey: TODAY + 1,
  ...more,
});

const GROUP = { type: { key: 1 } };

const ROWS = [
  row('a', 1, { keywords: ['~N/A~', 'SOK', 'ANNAMARIA', 'OCONNOR'] }),
  row('b', 1, { dateArrivalKey: TODAY - 1 }),
  row('c', 1, { dateArrivalKey: TODAY }),
  row('d', 2, { ...GROUP, groupName: 'Sok family', dateArrivalKey: null }),
  row('e', 3),
  row('f', 4, { passportNumber: 'N100%', surname: 'LEROY', givenName: 'PAUL' }),
  row('g', 5, GROUP),
  row('h', 10),
  row('i', -1, { isDeleted: true, keywords: ['SOK'] }),
  row('j', 1, { isHeader: false }),
  row('k', 3, { dateArrivalKey: TODAY - 1 }),
  row('l', 10, { dateArrivalKey: TODAY - 1 }),
  row('m', 5, { dateArrivalKey: TODAY - 1 }),
];

async function listed(filter: ArrivalListFilter, edition: Edition = 'global') {
  const rows = await CamArrivalMovementDAO.get(mapArrivalCondition(filter, edition));
  return rows.map(({ key }) => key).join('');
}

it('lists under each tab what belongs there, the last changed first', async () => {
  await CamArrivalMovementDAO.batch(ROWS);
  const under = async (params: ArrivalTabParams, edition: Edition) => {
    const tabs = arrivalTabs(params, edition, TODAY).map(async ({ name, listing_type, filterOption }) => {
      // The mainland edition gets a day only where the tab itself has one.
      const day = edition === 'global' ? TODAY : filterOption.expired_date_key && TODAY;
      return [name, await listed({ ...filterOption, listing_type, expired_date_key: day }, edition)];
    });
    return Object.fromEntries(await Promise.all(tabs)) as unknown;
  };
  // "c" arrives today and is still valid. "d" has no day of arrival, so it is neither submitted
  // nor expired.
  expect(await under({}, 'global')).toEqual({ ALL: 'mlkhgfedcba', DRAFTED: 'd', SUBMITTED: 'hgfeca', EXPIRED: 'mlkb' });
  expect(await under({ is_home: true }, 'global')).toEqual({ SUBMITTED: 'gfca', REVIEW: 'he', EXPIRED: 'mlkb' });
  expect(await under({ type: 'INDIVIDUAL' }, 'mainland')).toEqual({ ALL: 'mlkhfecba', DRAFTED: '', SUBMITTED: 'mlkhfecba', EXPIRED: 'mlkb' });
  expect(await under({ is_home: true, filterOption: { status_key: 2 } }, 'mainland')).toEqual({ INDIVIDUAL: '', GROUP: 'd' });
  // `under` puts TODAY in place of whatever day a mainland tab has, so the tab's own day is
  // checked here.
  expect(arrivalTabs({}, 'mainland', TODAY).at(-1)?.filterOption.expired_date_key).toBe(TODAY);
});

it('finds declarations by names, in whatever letters, and by numbers', async () => {
  await CamArrivalMovementDAO.batch(ROWS);
  // "Sok" also finds the group name of "d", which "sok" doesn't match. In "sok paul" each word
  // fits some row, but no row has both. The percent sign is an ordinary character, which only the
  // passport number of "f" contains.
  const cases = { sok: 'a', 'O’Con': 'a', ' SOK': 'a', 'anna maria': 'a', 'Paul LEROY': 'f', 'sok paul': '', Sok: 'da', '0%': 'f', '%': 'f', "'": '' };
  for (const [search_text, keys] of Object.entries(cases)) expect([search_text, await listed({ search_text })]).toEqual([search_text, keys]);
  // The status narrows the search: "d" has status 2 and drops out.
  expect(await listed({ search_text: 'Sok', status_keys: [1, 3] })).toBe('a');
});

it('reads declarations in pages, and says whether there is another one', async () => {
  await CamArrivalMovementDAO.batch(Array.from({ length: 40 }, (_, index) => row(String.fromCharCode(0x400 + index), 1, { groupName: 'PAGED' })));
  const pages = [];
  for (const pageNo of [undefined, 1, 2, 3]) {
    const { results, pageNo: next } = await fetchArrival({ search_text: 'PAGED', pageNo });
    pages.push([results.length, results[0]?.updated_at.getTime(), next]);
  }
  // Without a page number nothing is read. The 40 rows fill two pages of 20, the second beginning
  // at 0x427 - 20 = 0x413. A full page announces another, so page 3 is named although it is empty.
  expect(pages).toEqual([
    [0, undefined, null],
    [20, 0x427, 2],
    [20, 0x413, 3],
    [0, undefined, null],
  ]);
});
