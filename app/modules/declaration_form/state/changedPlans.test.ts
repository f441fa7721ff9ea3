/*
 * Walks whole forms against a local demo server: a household fills in a declaration, something
 * about its visas or dates changes afterwards, and the stored records and the reopened forms are
 * compared with what should follow. The app's modules are loaded in `beforeAll`, after the
 * server's address is set, and the tests reach them through `app`. `declare` makes the starting
 * declaration and returns its key, which the tests use to open it again. `grant` and
 * `writeRecords` change the server's records behind the app's back, as an officer or another
 * purchase would. Most scenarios run alone and as a group, in both editions.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import type { Household } from '@/app/testing/walk/household';
import { testServer } from '@/local-server/testing/testServer';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { PAYMENT_STATUS, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { answerAlert, currentAlert } from '@/shared/ui/popups/alerts';
import { toDateKey } from '@/shared/utilities/dates';
import { writeRecords } from '@/storage/testing/writeRecords';

/** Journeys are put off, and visas are bought, after a declaration was made. */

vi.mock('@/app/modules/form', () => import('@/app/modules/form/steps/stepForm'));
vi.mock('@/app/modules/group_members', () => import('@/app/modules/group_members/memberList'));

const server = testServer('demo');

/**
 * Imported dynamically, because static imports would run before `beforeAll` has set the server's
 * URL. The modules are spread into one object, so if two exported the same name, the later one
 * would win.
 */
const load = async () => ({
  ...(await import('@/app/testing/walk/forms')),
  ...(await import('@/app/testing/walk/household')),
  ...(await import('@/app/modules/visa/visaTypes')),
  ...(await import('@/app/modules/form_pages/visa/visaChoices')),
  ...(await import('@/app/modules/form_pages/visa/counterExchange')),
});
let app: Awaited<ReturnType<typeof load>>;

// The order matters: the URL has to stand in the environment before `load` evaluates modules that
// may read it on import.
beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Keeps scheme, host and port but drops the path, so that paths can be appended without a double
  // slash.
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await load();
});

/**
 * Counts in steps of 24 hours from now, so `inDays(5)` is 432,000,000 ms ahead. The time of day is
 * kept, which is why comparisons go through `toDateKey`.
 */
const inDays = (count: number) => new Date(Date.now() + count * 86_400_000);

/** Anna, alone or with Bo, fills in a declaration with new visas, for the day after the next one. */
async function declare({ edition, profiles }: Household, isGroup: boolean, payment_option: (typeof PAYMENT_OPTIONS)['CARD' | 'CASH']) {
  const visaType = (await app.fetchVisaType()).find(({ code }) => code === VISA_OPTIONS.VISA_T.code);
  const visa = app.chooseVisaType(visaType!, edition);
  const form = await (isGroup ? app.openGroup({ groupName: 'Family' }) : app.openDeclaration({ selectedProfileKey: profiles.anna.key }));
  // In a group the visa belongs to the member's answers, so Anna and Bo are answered for one after
  // the other. Alone, the same values go straight into the form. The payment option is set on the
  // form itself in both cases.
  if (isGroup) for (const { key } of [profiles.anna, profiles.bo]) expect(await app.answerAsMember(form, key, visa)).toBe(true);
  else form.replace(visa);
  form.replace({ payment_option });
  // `confirm` gives the message that the form shows, so an empty string means that it went
  // through. `confirmedKey` is read after that.
  expect(await app.confirm(form)).toBe('');
  return form.confirmedKey!;
}

/**
 * Acts as the operator on the local server. Only the row's `key` is used, so a header and a single
 * application can both be passed.
 */
const grant = ({ key }: { key: string }) => server.ask('POST', '/local/operator', { body: { application: key, status: VISA_STATUS_OBJ.GRANTED.key } });

/**
 * Gives four cases: global alone, global as a group, mainland alone and mainland as a group.
 */
const CASES = (['global', 'mainland'] as const).flatMap((edition) => [false, true].map((isGroup) => ({ edition, isGroup })));

test.each(CASES)('a visa that is paid for later, for another day, leaves its declaration open: $edition, a group: $isGroup', async ({ edition, isGroup }) => {
  const household = await app.newHousehold(server, edition);
  const formKey = await declare(household, isGroup, PAYMENT_OPTIONS.CARD);
  const [applicant] = (await app.readRecords(household)).applications;
  const form = await app.openApplication({ visaHeaderKey: applicant!.headerKey!, selectedProfileKey: household.profiles.anna.key }, isGroup);
  // The declaration was made with the card option and an earlier day. Here the day moves to the
  // fifth from now and the payment changes to cash, both in the application's form and not in the
  // declaration's.
  form.replace({ intendedDateOfEntry: inDays(5), payment_option: PAYMENT_OPTIONS.CASH });
  expect(await app.confirm(form)).toBe('');

  const { applications, declarations } = await app.readRecords(household);
  // Paying for the application has to carry its new day over to the declaration too, and leave the
  // declaration pending, since the traveller has yet to confirm it for that day.
  const wanted = { dateArrivalKey: toDateKey(inDays(5)), status: { key: STATUS_OBJ_V2.PENDING.key } };
  // The expected list is built from the rows that were read, so the same line fits one traveller
  // and a group with several rows.
  expect(applications.map(({ status }) => status)).toEqual(applications.map(() => VISA_STATUS_OBJ.REVIEW));
  expect(declarations).toMatchObject(declarations.map(() => wanted));

  const again = await (isGroup ? app.openGroup({ formKey }) : app.openDeclaration({ formKey, selectedProfileKey: household.profiles.anna.key }));
  expect(toDateKey(again.store.getState().values.dateOfArrival)).toBe(wanted.dateArrivalKey);
  expect(await app.confirm(again)).toBe('');
  const finished = (await app.readRecords(household)).declarations;
  // The later `status` replaces the pending one from `wanted`, while the arrival day stays the
  // same: confirming again moves the declaration into review without changing its day.
  expect(finished).toMatchObject(finished.map(() => ({ ...wanted, status: STATUS_OBJ_V2.IN_REVIEW })));
});

test.each(['global', 'mainland'] as const)('whoever pays later than their group, for another day, travels with it: %s', async (edition) => {
  const household = await app.newHousehold(server, edition);
  const { anna, bo } = household.profiles;
  const form = await app.openGroup({ groupName: 'Family' });
  const visaType = (await app.fetchVisaType()).find(({ code }) => code === VISA_OPTIONS.VISA_T.code);
  // Anna already holds a visa and Bo asks for a new one, so Bo alone has something left to pay
  // when the group is confirmed.
  expect(await app.answerAsMember(form, anna.key, app.chooseHeldVisa(edition))).toBe(true);
  expect(await app.answerAsMember(form, bo.key, app.chooseVisaType(visaType!, edition))).toBe(true);
  form.replace({ payment_option: PAYMENT_OPTIONS.CARD });
  expect(await app.confirm(form)).toBe('');
  const before = await app.readRecords(household);
  // Header rows are skipped, since the row wanted is the one that carries Bo's own profile. Its
  // `headerKey` then opens the application.
  const ofBo = before.applications.find((row) => !row.isHeader && row.profile_key === bo.key)!;
  const application = await app.openApplication({ visaHeaderKey: ofBo.headerKey!, selectedProfileKey: bo.key }, true);
  application.replace({ intendedDateOfEntry: inDays(5), payment_option: PAYMENT_OPTIONS.CASH });
  expect(await app.confirm(application)).toBe('');

  const handedIn = (await app.readRecords(household)).declarations;
  // Taken from the records before Bo paid. Unlike in the test above, the new day must not reach
  // the declaration, because Anna travels on the former one.
  const { dateArrivalKey } = before.declarations[0]!;
  const statusOf = (key: string) => handedIn.find((row) => !row.isHeader && row.profile_key === key)?.status?.key;
  expect(handedIn.map((row) => row.dateArrivalKey)).toEqual(handedIn.map(() => dateArrivalKey));
  expect([statusOf(anna.key), statusOf(bo.key)]).toEqual([STATUS_OBJ_V2.ACTIVE.key, STATUS_OBJ_V2.IN_REVIEW.key]);
});

test.each(CASES)('nobody puts an arrival off until after the end of the visa: $edition, a group: $isGroup', async ({ edition, isGroup }) => {
  const household = await app.newHousehold(server, edition);
  const formKey = await declare(household, isGroup, PAYMENT_OPTIONS.CASH);
  const header = (await app.readRecords(household)).applications.find(({ isHeader }) => isHeader);
  await grant(header!);
  // Sets the end of the visa to the third day in the rows of the application. `exp_visa_date` is
  // emptied so that it can't contradict the key.
  const granted = (await app.readRecords(household)).applications.map((row) => ({ ...row, exp_visa_date: null, exp_visa_date_key: toDateKey(inDays(3)) }));
  await writeRecords(server.address('/'), app.COLLECTIONS.applications, granted);
  const form = await (isGroup ? app.openGroup({ formKey }) : app.openDeclaration({ formKey }));
  // The arrival on day 4 is one day after the visa's end and is turned down. Day 3, the last day
  // of the visa, is accepted below. The departure on day 6 comes after both, so it isn't what
  // decides.
  form.replace({ dateOfArrival: inDays(4), dateDoreduruDeparture: inDays(6) });
  expect(await app.confirm(form)).toContain('This visa ends before you arrive');
  form.replace({ dateOfArrival: inDays(3) });
  expect(await app.confirm(form)).toBe('');
});

test.each(CASES)('whoever has a visa by now needs none of the counter: $edition, a group: $isGroup', async ({ edition, isGroup }) => {
  const household = await app.newHousehold(server, edition);
  const { key: selectedProfileKey } = household.profiles.anna;
  const formKey = await declare(household, isGroup, PAYMENT_OPTIONS.CASH);
  const applied = (await app.readRecords(household)).applications.find((row) => !row.isHeader && row.profile_key === selectedProfileKey)!;
  /** Anna has bought another visa, and the officers have it. */
  const buy = async (name: string, changes: Partial<VisaMovement> = {}) => {
    // Cuts the copied application loose from the declaration and marks it as paid, so that it
    // counts as a separate purchase.
    const free = { arrival_header_key: null, arrival_movement_key: null, payment_option: PAYMENT_OPTIONS.CARD, isPaid: PAYMENT_STATUS.Paid };
    // The keys come last so that `changes` can't override them. They contain `formKey` and the
    // name, which keeps the purchases of one test apart.
    const visa = { ...applied, ...free, ...changes, key: `${formKey} ${name}`, headerKey: `${formKey} ${name} header` };
    // An application is stored as two rows. The header's `key` is the `headerKey` that the other
    // row points to.
    await writeRecords(server.address('/'), app.COLLECTIONS.applications, [visa, { ...visa, key: visa.headerKey, isHeader: true }]);
    return visa;
  };
  const bought = await buy('bought');

  // Opens the declaration, lets the app offer Anna's own visas, accepts if asked, and confirms.
  // Gives the title of the question, or undefined when none was put.
  const correct = async () => {
    const opened = await (isGroup ? app.openGroup({ formKey }) : app.openDeclaration({ formKey }));
    // The last argument tells whether the form is still open. With `() => false`, as further down,
    // no question may appear.
    await app.offerOwnVisas(opened, opened.store.getState().values, opened.rows(), () => true);
    const question = currentAlert();
    if (question) answerAlert(question, question.buttons.at(-1));
    expect(await app.confirm(opened)).toBe('');
    return question?.title;
  };
  // Until the other visa is granted, the counter's is the one with a code.
  expect(await correct()).toBeUndefined();
  // A visa for the next journey would be missing there.
  await grant(await buy('next', { intendedDateOfEntryKey: toDateKey(inDays(30)) }));
  // The granted visa for day 30 isn't offered for this journey, and `bought` is still waiting for
  // its grant.
  expect(await correct()).toBeUndefined();
  await grant(bought);
  // Nobody is asked about a form that they have left.
  const left = await (isGroup ? app.openGroup({ formKey }) : app.openDeclaration({ formKey }));
  await app.offerOwnVisas(left, left.store.getState().values, left.rows(), () => false);
  expect(currentAlert()).toBeUndefined();
  expect(await correct()).toBe('BERG ANNA');
  const declared = (await app.readRecords(household)).declarations.find((row) => !row.isHeader && row.profile_key === selectedProfileKey);
  // Accepting has linked the declaration to the bought visa and made it active. The next
  // correction therefore has nothing left to offer.
  expect(declared).toMatchObject({ visa_key: bought.key, status: { key: STATUS_OBJ_V2.ACTIVE.key } });
  expect(await correct()).toBeUndefined();
});

test('whoever is selected again with a visa that ends too early keeps nobody from choosing another day', async () => {
  const household = await app.newHousehold(server, 'global');
  const { key } = household.profiles.anna;
  const formKey = await declare(household, true, PAYMENT_OPTIONS.CASH);
  await grant((await app.readRecords(household)).applications.find(({ isHeader }) => isHeader)!);
  const ofAnna = (await app.readRecords(household)).applications.filter(({ profile_key }) => profile_key === key);
  // Anna's granted visa ends on day 3, while the form below is set to arrive on day 4.
  const endsSoon = { exp_visa_date: null, exp_visa_date_key: toDateKey(inDays(3)) };
  await writeRecords(
    server.address('/'),
    app.COLLECTIONS.applications,
    ofAnna.map((row) => ({ ...row, ...endsSoon })),
  );
  const form = await app.openGroup({ formKey });
  // Takes Anna out of the group and moves the arrival in one change, so that she can be answered
  // for anew with a different visa type.
  form.replace({ dateOfArrival: inDays(4), members: form.store.getState().values.members!.filter(({ profile_key }) => profile_key !== key) });
  const visaType = (await app.fetchVisaType()).find(({ code }) => code === VISA_OPTIONS.VISA_E.code);
  expect(await app.answerAsMember(form, key, app.chooseVisaType(visaType!, 'global'))).toBe(true);
  // The first attempt reports the visa's end, the second goes on to the period step, where the day
  // can be changed. If the message came back each time, the group would be stuck before that step.
  expect(await app.savePage(form)).toContain('This visa ends before you arrive');
  expect(await app.savePage(form)).toBe('');
  expect(form.store.getState().step).toBe('period');
});
