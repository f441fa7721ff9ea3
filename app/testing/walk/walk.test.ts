import { beforeAll, expect, it, vi } from 'vitest';
import { testServer } from '@/local-server/testing/testServer';
import type { Edition } from '@/shared/domain/edition';
import { FOUND } from './found';

/**
 * Walks through the forms and the local server with random acts. With `WALK_MINUTES` the walks continue for that time, and `WALK_SEED` is the first
 * seed: `WALK_MINUTES=60 npx vitest run --project units app/testing/walk`.
 */
const MINUTES = Number(process.env.WALK_MINUTES ?? 0);
const FIRST_SEED = Number(process.env.WALK_SEED ?? 1);
const WALKS = 5;
const ACTS = 120;

// The `index.ts` of these features would load their pages, which aren't needed here.
vi.mock('@/app/modules/form', () => import('@/app/modules/form/steps/stepForm'));
vi.mock('@/app/modules/group_members', () => import('@/app/modules/group_members/memberList'));

const server = testServer('demo');
let walks: typeof import('./walk');

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  walks = await import('./walk');
});

const editions: readonly Edition[] = ['global', 'mainland'];

it.each(editions)('whatever a family does in the %s edition, its records fit together', { timeout: (MINUTES + 5) * 60_000 }, async (edition) => {
  const end = Date.now() + MINUTES * 60_000;
  let count = 0;
  for (let seed = FIRST_SEED; seed < FIRST_SEED + WALKS || Date.now() < end; seed += 1) {
    const done = await walks.walk(server, edition, walks.randomActs(seed, ACTS));
    count += done.acts.length;
    if (done.faults.length === 0) continue;
    const { told, faults } = await walks.shorten(server, edition, done);
    expect.fail(`Seed ${seed}, after these acts:\n  ${told.join('\n  ')}\n${faults.map(({ rule, what }) => `${rule}\n  ${what}`).join('\n')}`);
  }
  if (MINUTES > 0) console.log(`${count} acts in the ${edition} edition`);
});

it.each(editions.flatMap((edition) => Object.entries(FOUND).map(([what, acts]) => [edition, what, acts] as const)))('%s: %s', async (edition, _, acts) => {
  expect(await walks.walk(server, edition, walks.inOrder(acts))).toMatchObject({ acts, faults: [] });
});
