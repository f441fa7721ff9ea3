/*
 * Runs form savers against a local test server and checks that one form leads to one set of
 * records, however its saves are cut off, repeated or mixed with those of other savers. Helpers
 * open a group's form as a declaration or an application, and each scenario signs in as a guest
 * before it saves. Several savers for one header key stand for several devices, because each holds
 * its own view of the records. The results are checked in what a save returns and in what the
 * server has stored.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { signInAsGuest } from '@/services/testing/signInAsGuest';
import { testServer } from '@/local-server/testing/testServer';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import type { FormValues } from '@/shared/domain/forms/formValues';
import type { SaveRefusal } from '@/shared/domain/forms/saveRefusal';
import { totalFor, TOURIST_VISA } from '@/shared/domain/testing/touristVisa';

const server = testServer('demo');

/**
 * Imports on demand, so that these modules are first requested after the server's address is set.
 * A static import would be evaluated before any hook runs.
 */
const load = async () => ({
  ...(await import('./formSaver')),
  ...(await import('./storedRows')),
  ...(await import('./drafts')),
  ...(await import('@/services/records/formSaves')),
});
let app: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  // This has to come before the load, since a module may read the variable as soon as it is
  // evaluated.
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await load();
});

/** The number of records that an account has, without deleted ones. */
const countOf = async (collection: string, account: string) =>
  (await server.findRecords(collection, 'created_by', account)).filter(({ isDeleted }) => !isDeleted).length;

const TOURIST = { visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA };
const member = (name: string) => ({ profile_key: name, surname: name.toUpperCase(), ...TOURIST });

/**
 * The functions are wrapped because this table is built while the tests are collected, when `app`
 * is still unset.
 */
const kinds = {
  'a declaration': { kind: 'group-arrival', collection: 'cam_arrival_movement', read: () => app.readDeclaration, save: () => app.saveArrival },
  'an application': { kind: 'group-visa', collection: 'cam_visa_online_movement', read: () => app.readApplication, save: () => app.saveVisaOnline },
} as const;

/** Opens a group's form as the app does. */
function openGroup(subject: keyof typeof kinds, headerKey?: string) {
  const { kind, read, save } = kinds[subject];
  return app.createFormSaver({
    kind,
    headerKey,
    read: read(),
    save: save() as typeof app.saveArrival,
    // Without stored rows the result has an empty member list. Whether a later save counts as a
    // group depends on the values passed to it, not on these.
    open: async ({ rows }): Promise<FormValues> => ({
      ...(rows?.arrivalHeader ?? rows?.visaHeader),
      type: E_FORM_TYPE.GROUP,
      members: rows?.groupMembers ?? [],
    }),
  });
}

const editions = ['global', 'mainland'] as const;
const subjects = Object.keys(kinds) as (keyof typeof kinds)[];

// Two editions and two subjects give four runs of each scenario.
describe.each(editions.flatMap((edition) => subjects.map((subject) => [edition, subject] as const)))('%s edition, %s of a group', (edition, subject) => {
  const { collection } = kinds[subject];
  const form: FormValues = { groupName: 'Family', payment_option: PAYMENT_OPTIONS.CARD, members: ['anna', 'bo'].map(member) };

  it('is one, whatever is cut off, and whoever is changed, taken out and added', async () => {
    const account = await signInAsGuest(edition);
    const first = openGroup(subject);
    await first.load();
    // The typed answers are in the draft, and the first save is interrupted when the app ends.
    app.keepDraft(first.draftKey!, form);
    // The two editions write through different requests, so the fault has to match the one in use.
    await server.ask('POST', '/local/faults', { body: [{ match: edition === 'global' ? 'documents:commit' : 'batch-set', status: 403 }] });
    expect(await first.save(form, false)).toBeNull();
    await server.ask('DELETE', '/local/faults');

    const second = openGroup(subject);
    // The name comes back only because a non-empty draft is kept under it; with an empty draft,
    // the form would get a new name.
    expect(second.draftKey).toBe(first.draftKey);
    await second.load();
    const draft = await second.save(form, false);
    // Drops only the typed answers. The remembered rows and the link from the header key to this
    // name are kept under other keys.
    app.dropDraft(second.draftKey!);
    // One header and two members make three records.
    expect(await countOf(collection, account)).toBe(3);
    // The group is in the lists now, so the form for a new group makes another one.
    expect(openGroup(subject).draftKey).not.toBe(first.draftKey);

    const headerKey = (draft!.arrivalHeader ?? draft!.visaHeader!).key;
    const third = openGroup(subject, headerKey);
    // The first successful save linked the header key to the form's name, so opening the stored
    // group leads back to it.
    expect(third.draftKey).toBe(first.draftKey);
    const values = await third.load();
    expect(values.members).toMatchObject([{ profile_key: 'anna' }, { profile_key: 'bo' }]);
    // Anna is changed, Bo is taken out and Cai is added in a single save.
    const changed = { ...form, members: [{ ...member('anna'), surname: 'BERG' }, member('cai')] };
    const confirmed = await third.save(changed, true);
    expect(confirmed).toMatchObject({ invoiceMovement: { total_amount: totalFor(2) }, values: { members: [{ surname: 'BERG' }, { profile_key: 'cai' }] } });
    expect((await openGroup(subject, headerKey).load()).members).toHaveLength(2);
    // Still three records: the header, Anna and Cai. Bo's is marked as deleted and not counted.
    expect([await countOf(collection, account), await countOf('invoice', account)]).toEqual([3, 1]);
  });

  it.each([true, false])('keeps what was corrected on another device while it was open (a group: %s)', async (isGroup) => {
    await signInAsGuest(edition);
    const journey: FormValues = { ...(isGroup ? form : member('anna')), hotelName: 'Riverside', hotelNumber: '1', flightNumber: 'K1' };
    const begun = await openGroup(subject).save(journey, false);
    const headerKey = (begun!.arrivalHeader ?? begun!.visaHeader!).key;
    const [phone, tablet] = [openGroup(subject, headerKey), openGroup(subject, headerKey)];
    // Both must load before either saves. The tablet then still knows the old answers, which its
    // save could put back.
    await Promise.all([phone.load(), tablet.load()]);
    const theirs = {
      hotelName: 'Lotus',
      hotelNumber: '2',
      portOfEntry: { key: 'PNH', name: 'Phnom Penh' },
      hotelReservationDocumentFile: { key: 'booking', downloadUrl: 'https://booking' },
    };
    const email = 'anna@example.com';
    const own = isGroup ? { groupName: 'Bergs', members: journey.members!.map((entry) => ({ ...entry, email })) } : { email };
    await phone.save({ ...journey, ...theirs, ...own, flightNumber: 'K2' }, false, ['hotelName', 'portOfEntry', 'email', 'flightNumber']);
    // That is also true if the first try fails. Then a member's new documents stay, too.
    const refOtherDocumentsFiles = [{ key: 'letter', downloadUrl: 'https://letter' }];
    const members = journey.members?.map((entry) => ({ ...entry, refOtherDocumentsFiles }));
    // Carries the old hotel, Riverside, and only the flight number counts as typed here.
    const changed = { ...journey, members, flightNumber: 'K3' };
    await server.ask('POST', '/local/faults', { body: [{ match: edition === 'global' ? 'documents:commit' : 'batch-set', status: 403 }] });
    // A failed save leaves the known answers as they were, so the next try finds the phone's
    // changes again.
    expect(await tablet.save(changed, false, ['flightNumber'])).toBeNull();
    await server.ask('DELETE', '/local/faults');
    const saved = await tablet.save(changed, false, ['flightNumber']);
    const kept = { email, refOtherDocumentsFiles };
    expect(saved!.values).toMatchObject(isGroup ? { ...theirs, groupName: 'Bergs', members: [kept, kept] } : { ...theirs, email });
    const rows = await server.findRecords(collection, 'key', headerKey);
    // The flight number was typed on both: the later K3 replaces K2, while the phone's other
    // answers stay.
    expect(rows).toMatchObject([{ ...theirs, flightNumber: 'K3' }]);
  });

  it('bills nobody for an earlier choice once another visa was chosen on another device', async () => {
    await signInAsGuest(edition);
    const answers: FormValues = { ...member('anna'), payment_option: PAYMENT_OPTIONS.CARD };
    const begun = await openGroup(subject).save(answers, false);
    const headerKey = (begun!.arrivalHeader ?? begun!.visaHeader!).key;
    const [phone, tablet, other] = [openGroup(subject, headerKey), openGroup(subject, headerKey), openGroup(subject, headerKey)];
    await Promise.all([phone.load(), tablet.load(), other.load()]);
    const ordinary = { visaOption: VISA_OPTIONS.VISA_E, visaType: { ...TOURIST_VISA, key: 'E', code: 'E' } };
    await phone.save({ ...answers, ...ordinary }, false, ['visaOption', 'visaType']);
    // Sends the old visa along without naming it as typed, so the other visa must survive this
    // save.
    await tablet.save({ ...answers, flightNumber: 'K3' }, false, ['flightNumber']);
    // The refusal comes before anything is written, because the save is final and the visa differs
    // from the one this saver loaded.
    const refusal: unknown = await other.save(answers, true).catch((error: unknown) => error);
    expect((refusal as SaveRefusal).changes(answers)).toMatchObject({ visaType: { key: 'E' } });
    // Naming both visa fields as typed marks the new visa as this person's own choice, so the save
    // goes through.
    const confirmed = await other.save({ ...answers, ...ordinary }, true, ['visaOption', 'visaType']);
    expect(confirmed).toMatchObject({ invoiceMovement: { visaType: { key: 'E' } } });
  });
});

it.each(editions.flatMap((edition) => [true, false].map((isGroup) => [edition, isGroup] as const)))(
  'a draft goes on with the answers that were corrected in its visa application (%s edition, a group: %s)',
  async (edition, isGroup) => {
    await signInAsGuest(edition);
    const journey: FormValues = { ...(isGroup ? { members: [member('anna'), member('bo')] } : member('anna')), hotelName: 'Riverside', flightNumber: 'K1' };
    // Saving the declaration also makes a visa application, whose header key opens the second
    // form.
    const begun = await openGroup('a declaration').save(journey, false);
    const application = openGroup('an application', begun!.visaHeader!.key);
    await application.load();
    const person = { email: 'anna@example.com', passportNumber: 'RENEWED' };
    const own = isGroup ? { groupName: 'Bergs', members: [{ ...member('anna'), ...person }, member('bo')] } : person;
    await application.save({ ...journey, ...own, hotelName: 'Lotus' }, false, ['hotelName']);
    // Reads the declaration afresh, though only the application was saved since: Lotus must have
    // replaced Riverside, and K1 must remain.
    const { arrivalHeader, arrivalDetail } = (await app.readDeclaration(begun!.arrivalHeader.key))!;
    expect(arrivalHeader).toMatchObject({ hotelName: 'Lotus', flightNumber: 'K1', ...(isGroup && { groupName: 'Bergs' }) });
    expect(arrivalHeader).toMatchObject({ groupLeader: { passportNumber: 'RENEWED' } });
    expect(arrivalDetail).toMatchObject(person);
  },
);

// Both limits are in milliseconds, so 60,000 is one minute.
vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });
