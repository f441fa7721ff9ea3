import { beforeAll, expect, it, vi } from 'vitest';
import { testServer } from '@/local-server/testing/testServer';
import type { Edition } from '@/shared/domain/edition';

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

/** Walks that have found a fault in the past, in their shortest form. */
const FOUND: Record<string, string[]> = {
  'The first save of a declaration that uses an application is cut off': [
    'bo applies for a visa',
    'bo chooses visa K',
    'confirm and pay by card',
    'bo begins a declaration',
    'save the page and be cut off',
    'bo chooses visa T',
    'save the page',
  ],
  'Somebody applies alone after the form of a group was left unsaved': [
    'begin a group',
    'bo joins the group',
    'the app ends',
    'bo applies for a visa',
    'confirm and pay in cash',
    'begin a group',
    'confirm and pay by card',
  ],
  'Somebody renews their passport and applies alone after the form of a group was left unsaved': [
    'begin a group',
    'bo joins the group',
    'the app ends',
    'bo applies for a visa',
    'bo renews the passport',
    'confirm and pay by card',
    'pay at the checkout',
    'begin a group',
    'confirm and pay by card',
  ],
  'A checkout is still open when its application is handed in for cash and granted': [
    'anna begins a declaration',
    'confirm and pay by card',
    'take the other phone',
    'open the visa draft of anna',
    'confirm and pay in cash',
    'the officers grant anna',
    'take the other phone',
    'pay at the checkout',
  ],
  'A form from before a refusal is confirmed after another visa was granted': [
    'visa T costs nothing',
    'anna begins a declaration',
    'confirm and pay by card',
    'open the declaration of anna',
    'the officers refuse anna',
    'take the other phone',
    'open the declaration of anna',
    'anna chooses visa K',
    'confirm and pay by card',
    'the officers grant anna',
    'take the other phone',
    'confirm and pay by card',
  ],
  'A form that was open elsewhere asks for a visa after its traveller was handed in without one': [
    'anna begins a declaration',
    'confirm and pay by card',
    'open the declaration of anna',
    'take the other phone',
    'open the declaration of anna',
    'anna chooses no new visa',
    'confirm and pay by card',
    'take the other phone',
    'confirm and pay by card',
  ],
  'The checkout of an application is still open when that is deleted': [
    'anna applies for a visa',
    'confirm and pay by card',
    'delete the visa draft of anna',
    'pay at the checkout',
  ],
  'A draft has chosen an application of its traveller, whom it asks for the visa once more': [
    'anna applies for a visa',
    'confirm and pay in cash',
    'anna begins a declaration',
    'save the page',
    'anna chooses visa K',
    'save the page',
  ],
  'The visa is refused while the form of its declaration is open': [
    'anna begins a declaration',
    'confirm and pay by card',
    'open the visa draft of anna',
    'confirm and pay in cash',
    'open the declaration of anna',
    'the officers refuse anna',
    'confirm and pay in cash',
  ],
  'A group that somebody has joined is deleted while its form is open elsewhere': [
    'begin a group',
    'anna joins the group',
    'bo joins the group',
    'confirm and pay by card',
    'open the declaration of bo',
    'take the other phone',
    'open the declaration of bo',
    'mali joins the group',
    'confirm and pay by card',
    'delete the declaration of mali',
    'take the other phone',
    'anna chooses visa T',
    'save the page',
  ],
  'Somebody is refused with the application that their group names, and applies again alone': [
    'bo applies for a visa',
    'confirm and pay in cash',
    'begin a group',
    'bo joins the group',
    'mali joins the group',
    'confirm and pay by card',
    'pay at the checkout',
    'the officers refuse bo',
    'bo applies again',
    'confirm and pay in cash',
    'open the declaration of bo',
    'confirm and pay by card',
  ],
  'Somebody was added to an application that was left unsaved, and has applied alone since': [
    'begin a group',
    'anna joins the group',
    'confirm and pay by card',
    'open the visa draft of anna',
    'bo joins the group',
    'leave the form',
    'bo begins a declaration',
    'confirm and pay in cash',
    'open the visa draft of anna',
    'save the page',
  ],
  'Somebody was added to a group that was left unsaved, and has declared the journey alone since': [
    'begin a group',
    'anna joins the group',
    'bo joins the group',
    'the app ends',
    'bo begins a declaration',
    'confirm and pay in cash',
    'begin a group',
    'save the page',
  ],
  'A declaration is deleted while the form of its application is open elsewhere': [
    'bo begins a declaration',
    'confirm and pay by card',
    'open the visa draft of bo',
    'take the other phone',
    'begin a group',
    'anna joins the group',
    'confirm and pay in cash',
    'delete the declaration of bo',
    'take the other phone',
    'confirm and pay in cash',
    'bo copies the declaration of somebody else',
    'confirm and pay by card',
  ],
  'Somebody applies again in a group whose other applicant is in review': [
    'begin a group',
    'anna joins the group',
    'save the page',
    'leave the form',
    'open the visa draft of anna',
    'bo joins the group',
    'confirm and pay in cash',
    'the officers refuse anna',
    'open the declaration of anna',
    'anna chooses visa K',
    'save the page',
  ],
  'Somebody has begun to apply again alone when their group applies for them': [
    'begin a group',
    'anna joins the group',
    'mali joins the group',
    'confirm and pay in cash',
    'the officers refuse mali',
    'mali applies again',
    'confirm and pay by card',
    'open the declaration of anna',
    'mali chooses visa T',
    'confirm and pay by card',
    'pay at the checkout',
  ],
  'Somebody applies on one phone and begins a declaration on the other before they pay': [
    'anna applies for a visa',
    'confirm and pay by card',
    'take the other phone',
    'anna begins a declaration',
    'confirm and pay by card',
    'take the other phone',
    'anna applies for a visa',
    'confirm and pay by card',
    'pay at the checkout',
    'take the other phone',
    'pay at the checkout',
    'open the declaration of anna',
    'anna chooses visa T',
    'confirm and pay by card',
  ],
  'The hotel of a group is corrected after its visas were paid for, and one of them refused': [
    'begin a group',
    'bo joins the group',
    'mali joins the group',
    'confirm and pay by card',
    'pay at the checkout',
    'the officers refuse mali',
    'open the declaration of bo',
    'change the hotel',
    'mali chooses no new visa',
    'confirm and pay by card',
  ],
  'The declaration of a group that still has to pay is deleted, and somebody declares the journey alone': [
    'begin a group',
    'anna joins the group',
    'confirm and pay by card',
    'delete the declaration of anna',
    'anna begins a declaration',
    'confirm and pay by card',
  ],
  'The server takes over the application of a group before the declaration of the group is corrected': [
    'begin a group',
    'anna joins the group',
    'confirm and pay in cash',
    'the server takes over the applications',
    'open the declaration of anna',
    'change the hotel',
    'confirm and pay by card',
    'open the declaration of anna',
    'save the page',
  ],
  'The first correction of a group is cut off after the server has taken the declaration over': [
    'begin a group',
    'mali joins the group',
    'bo joins the group',
    'confirm and pay by card',
    'pay at the checkout',
    'the server takes over the declarations',
    'open the declaration of mali',
    'mali leaves the group',
    'save the page and be cut off',
    'save the page',
    'confirm and pay by card',
  ],
  'Somebody leaves a group whose declaration the server has taken over': [
    'begin a group',
    'anna joins the group',
    'anna chooses no new visa',
    'bo joins the group',
    'confirm and pay in cash',
    'open the declaration of bo',
    'the server takes over the declarations',
    'bo leaves the group',
    'confirm and pay in cash',
  ],
};

it.each(editions.flatMap((edition) => Object.entries(FOUND).map(([what, acts]) => [edition, what, acts] as const)))('%s: %s', async (edition, _, acts) => {
  expect(await walks.walk(server, edition, walks.inOrder(acts))).toMatchObject({ acts, faults: [] });
});
