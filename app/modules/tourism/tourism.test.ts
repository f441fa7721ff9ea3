/*
 * Checks the local temple queries against stored rows, and the map limits and the frame page as
 * plain functions.
 */
import { expect, it } from 'vitest';
import { TempleDAO } from '@/storage/DBLocal';
import { cornersAround, isClose, isElsewhere } from './map/around';
import { framePage } from './temples/framePage';
import { knownAround, templesWith } from './temples/templeQuery';

const ACTIVE = { key: 1, text: 'Active' };
/**
 * The short title is the key, so 'NORTH' finds a sight whose title is 'Preah Vihear'.
 */
const sight = (key: string, title: string, latitude: number, status = ACTIVE) => ({
  key,
  title,
  short_title: key,
  status,
  geo_point: { latitude, longitude: 104 },
});

it('finds published sights by their names, and around a place', async () => {
  // The hidden sight shares its word and latitude with the palace, so only its status can keep it
  // out.
  await TempleDAO.batch([
    sight('north', 'Preah Vihear', 14.39),
    sight('palace', 'Royal Palace', 11.56),
    sight('hidden', 'Palace of nobody', 11.56, { key: 2, text: 'Pending' }),
    sight('hill', '100 % hill', 11.57),
  ]);
  const found = async (...query: Parameters<typeof TempleDAO.get>) => (await TempleDAO.get(...query)).map(({ key }) => key);
  // Spaces and case don't matter, and '%' is an ordinary character, not a wildcard.
  const cases: [string | undefined, string[]][] = [
    [undefined, ['north', 'palace', 'hill']],
    [' pALace ', ['palace']],
    ['NORTH', ['north']],
    ['%', ['hill']],
    ["' OR 1=1 --", []],
  ];
  for (const [text, keys] of cases) expect(await found(templesWith(text)), text).toEqual(keys);
  // Half of 0.01 would end at 11.565 and miss the hill at 11.57. The minimum of 2 / 69, about
  // 0.029, includes it.
  expect(await found(knownAround({ latitude: 11.56, latitudeDelta: 0.01 }))).toEqual(['palace', 'hill']);
});

it('reads the map anew where it shows something else', () => {
  const last = { latitude: 13, longitude: 103 };
  // The limit is 0.01 degrees: 0.005 stays below it, 0.0101 exceeds it.
  const moved = [13.005, 13.0101].map((latitude) => isElsewhere({ latitude, longitude: 103 }, last));
  expect([...moved, isElsewhere({ latitude: 13, longitude: 102.98 }, last)]).toEqual([false, true, true]);
  const close = [0.1, 1.2, 1.3].map((latitudeDelta) => isClose({ ...last, latitudeDelta, longitudeDelta: 1 }));
  expect([...close, isClose({ latitude: 13, longitude: 180.5, latitudeDelta: 0.1, longitudeDelta: 0.1 })]).toEqual([true, true, false, false]);
  // Unclamped, the corners would lie near longitude -180.09 and latitude 90.06.
  expect(cornersAround({ latitude: 89.99, longitude: -180 }, 'mainland')).toMatchObject([{ longitude: -180 }, { latitude: 90 }]);
});

it('frames a map page whatever its address holds', () => {
  expect(framePage('/maps?a=1&b="><script>')).toContain('<iframe src="/maps?a=1&amp;b=&quot;&gt;&lt;script&gt;" ');
});
