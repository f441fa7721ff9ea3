/*
 * Tests what travellers are told when a visa from another form already serves their journey. The
 * forms run without their pages against a local server, and each test makes a new household there.
 * Most steps go through `app`, which holds the modules that beforeAll loads, so its helpers can't
 * be used while the tests are still being collected. `app.confirm` answers with the text that the
 * person was told, and an empty text means that the form went through.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { testServer } from '@/local-server/testing/testServer';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { toSQLDate } from '@/shared/utilities/dateTexts';
import { currentAlert } from '@/shared/ui/popups/alerts';
import type { Household } from '@/app/testing/walk/household';

// The `index.ts` of these features would load their pages, which aren't needed here.
vi.mock('@/app/modules/form', () => import('@/app/modules/form/steps/stepForm'));
vi.mock('@/app/modules/group_members', () => import('@/app/modules/group_members/memberList'));

const server = testServer('demo');

/**
 * Merges several modules into one object. These imports are dynamic so that beforeAll can set the
 * server's address first, as static imports would run before any line of this file. Of two exports
 * with the same name, the later one would win.
 */
const load = async () => ({
  ...(await import('@/app/testing/walk/forms')),
  ...(await import('@/app/testing/walk/household')),
  ...(await import('@/app/modules/visa/visaTypes')),
  ...(await import('./appliedElsewhere')),
  ...(await import('./ownVisas')),
  ...(await import('./visaChoices')),
});
let app: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  // Keeps expected warnings out of the test output.
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await load();
});

// A fault stays on the server until it is deleted. Without this, the delay that the last test sets
// would also slow down any test added after it.
afterEach(() => server.ask('DELETE', '/local/faults'));

/**
 * Counts in steps of 24 hours from now, so the time of day is kept, except across a change of the
 * clocks.
 */
const inDays = (count: number) => new Date(Date.now() + count * 86_400_000);

const touristVisa = async (edition: Household['edition']) => {
  const visaType = (await app.fetchVisaType()).find(({ code }) => code === VISA_OPTIONS.VISA_T.code);
  return app.chooseVisaType(visaType!, edition);
};

/** Anna applies for a visa alone, for the day after the arrival, and pays for it in cash. */
async function applyAlone({ edition, profiles }: Household) {
  // The form is opened for Anna's profile, and the visa, the day and the payment are put in at
  // once, as if she had filled in the pages.
  const form = await app.openApplication({ selectedProfileKey: profiles.anna.key }, false);
  form.replace({ ...(await touristVisa(edition)), intendedDateOfEntry: inDays(3), payment_option: PAYMENT_OPTIONS.CASH });
  expect(await app.confirm(form)).toBe('');
}

const ALREADY = /^BERG ANNA: You already have a visa/;

// Anna's visa is in two unfinished places, the family's checkout and her own draft, when she
// applies for it a third time alone. The bill of 72 must then be gone, and the draft must open
// without a visa. Choosing one again brings the warning but leaves the form open, so she can still
// decide.
test.each(['global', 'mainland'] as const)('nobody pays unknowingly for a second visa when the days differ: %s', async (edition) => {
  const household = await app.newHousehold(server, edition);
  const { anna, bo } = household.profiles;
  const visa = await touristVisa(edition);
  const isBilled = async () => (await app.readRecords(household)).bills.some(({ isDelete, total_amount }) => !isDelete && total_amount === 72);

  const family = await app.openGroup({ groupName: 'Family' });
  for (const { key } of [anna, bo]) expect(await app.answerAsMember(family, key, visa)).toBe(true);
  expect(await app.confirm(family)).toBe('');
  const draft = await app.openDeclaration({ selectedProfileKey: anna.key });
  draft.replace(visa);
  await app.savePage(draft);
  app.leave(draft);
  expect(await isBilled()).toBe(true);

  await applyAlone(household);
  // The open checkout of the family asks nobody any more for Anna's visa.
  expect(await isBilled()).toBe(false);
  const again = await app.openDeclaration({ selectedProfileKey: anna.key });
  expect(again.store.getState().values.visaOption ?? null).toBeNull();
  again.replace({ ...visa, payment_option: PAYMENT_OPTIONS.CARD });
  expect(await app.confirm(again)).toMatch(ALREADY);
  expect(again.isClosed).toBe(false);

  // Anna is asked again, while Bo, who applied nowhere else, keeps the chosen visa.
  const opened = await app.openGroup({ formKey: family.confirmedKey });
  expect(opened.store.getState().values.members?.map(({ visaOption }) => visaOption?.key ?? null)).toEqual([null, 'VISA_T']);
});

// The first declaration, for tomorrow, takes the visa with it. The second, for day 6, is stopped,
// and its message must name the day of the first one, so that the traveller can find it.
test.each(['global', 'mainland'] as const)('whoever puts a journey off learns which e-Arrival has their visa: %s', async (edition) => {
  const { profiles } = await app.newHousehold(server, edition);
  const visa = { ...(await touristVisa(edition)), payment_option: PAYMENT_OPTIONS.CASH };
  const declareFor = async (days: number) => {
    const form = await app.openDeclaration({ selectedProfileKey: profiles.anna.key });
    form.replace({ ...visa, dateOfArrival: inDays(days), dateDoreduruDeparture: inDays(9) });
    return app.confirm(form);
  };
  expect(await declareFor(1)).toBe('');
  const told = await declareFor(6);
  expect(told).toMatch(/^BERG ANNA: You already have a visa, and an e-Arrival uses it/);
  expect(told).toContain(`Arrival date: ${toSQLDate(inDays(1), true)}`);
});

// Both forms are saved with the same earlier visa before either is confirmed, so at that time
// neither choice is wrong. Confirming the first uses up the visa, and the second must notice this
// at its own confirmation.
test.each(['global', 'mainland'] as const)('nobody enters twice with a visa for one entry: %s', async (edition) => {
  const household = await app.newHousehold(server, edition);
  await applyAlone(household);
  const [visa] = (await app.fetchServingVisas(household.profiles.anna)).free;
  const choice = app.chooseApplication(visa!.visa, edition);
  const alone = await app.openDeclaration({ selectedProfileKey: household.profiles.anna.key });
  alone.replace(choice);
  await app.savePage(alone);
  const family = await app.openGroup({ groupName: 'Family' });
  expect(await app.answerAsMember(family, household.profiles.anna.key, choice)).toBe(true);
  await app.savePage(family);
  expect(await app.confirm(alone)).toBe('');
  expect(await app.confirm(family)).toContain('an e-Arrival uses it');
});

// The delay of 60,000 ms is far beyond the 5,000 ms that the check waits, so the search counts as
// unanswered. The first call tells the person and answers false. The second finds the same gap but
// has already told of it, and answers true. Both calls must use the same `isFirst`, which
// remembers this.
test('a search without an answer is told, and whoever continues all the same can confirm', async () => {
  const household = await app.newHousehold(server, 'global');
  const form = await app.openDeclaration({ selectedProfileKey: household.profiles.anna.key });
  form.replace(await touristVisa('global'));
  await server.ask('POST', '/local/faults', { body: [{ match: 'unique_ref_id', method: 'QUERY', delayMs: 60_000 }] });
  const isFirst = app.firstApplicationCheck(form, () => ({}));
  expect(await isFirst()).toBe(false);
  expect(currentAlert()).toMatchObject({
    title: 'Your visa applications',
    message: expect.stringMatching(/^Your earlier applications can’t be checked/) as string,
  });
  expect(await isFirst()).toBe(true);
});
