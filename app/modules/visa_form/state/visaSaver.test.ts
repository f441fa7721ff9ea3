/*
 * Runs the saver of the visa form against a local test server, from opening a form to the rows,
 * bills and profiles that are stored. Each test signs in, opens one or more savers with `open`,
 * saves with `false` for a draft or `true` to confirm, and then reads the server's records of that
 * account. Several savers open at once play the part of several devices, and removing the drafts
 * forces the next one to rely on the server. Decisions of the officers are imitated by writing
 * rows straight into the store.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { signInAsGuest } from '@/services/testing/signInAsGuest';
import { testServer } from '@/local-server/testing/testServer';
import type { Edition } from '@/shared/domain/edition';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { TRANSACTION_STATUS, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { SaveRefusal } from '@/shared/domain/forms/saveRefusal';
import type { ApplyVisaParams } from '@/shared/routeParameters/visas';
import { writeRecords } from '@/storage/testing/writeRecords';
import { COST, totalFor, TOURIST_VISA } from '@/shared/domain/testing/touristVisa';

const server = testServer('demo');

/**
 * These modules are imported when `beforeAll` calls this, after the server's address is set.
 * Static imports run before that, so code that reads the address while loading would find none.
 */
const load = async () => ({
  ...(await import('./visaSaver')),
  ...(await import('@/services/keyValue')),
});
let app: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await load();
});

const FRANCE = { key: 'FRA', alpha_3_code: 'FRA', alpha_2_code: 'FR', en_short_name: 'France' };
/**
 * Answers that the tests lay over the loaded values. The hotel also serves as a mark: a form that
 * shows it has found the earlier answers.
 */
const TOURIST: FormValues = {
  visaOption: VISA_OPTIONS.VISA_T,
  visaType: TOURIST_VISA,
  payment_option: PAYMENT_OPTIONS.CARD,
  hotelName: 'Riverside',
};

/**
 * Signs in as a guest and stores one profile, `anna`, for the account. The tests need the returned
 * key to find the account's records through `created_by`.
 */
async function signIn(edition: Edition) {
  const account = await signInAsGuest(edition);
  const anna = {
    key: 'anna',
    surname: 'BERG',
    givenName: 'ANNA',
    dob_key: 19900305,
    nationality: FRANCE,
    passportNumber: 'X1',
    status: { key: 1 },
    created_by: account,
  };
  await writeRecords(new URL(server.address('/')).origin, `e_form_users/${account}/profiles`, [anna]);
  return account;
}

/**
 * Creates a saver and loads it at once, since the saver reads the traveller during `load`. Each
 * call has its own state, so two calls with the same keys act as two devices that opened the same
 * form.
 */
const open = async (params: ApplyVisaParams, isGroup = false) => {
  const saver = app.createVisaSaver(params, isGroup);
  return { ...saver, values: await saver.load(() => {}) };
};

/** Another device knows nothing of what was typed here, so this removes all drafts. */
const onAnotherDevice = () => app.draftStore.keys().forEach((key) => app.draftStore.remove(key));

/**
 * Deleted rows stay on the server with a mark, so they are taken out before anything is counted.
 */
const present = async (collection: string, account: string) =>
  (await server.findRecords(collection, 'created_by', account)).filter(({ isDeleted }) => !isDeleted);

describe.each(['global', 'mainland'] as const)('%s edition', (edition) => {
  it('two devices that confirm a draft together make one application, with one number and one bill', async () => {
    const account = await signIn(edition);
    const begun = await open({ selectedProfileKey: 'anna' });
    const draft = await begun.save({ ...begun.values, ...TOURIST }, false);
    onAnotherDevice();
    const stored = { selectedProfileKey: 'anna', visaHeaderKey: draft!.visaHeader.key };
    // Both forms are opened before either is confirmed, so each starts from the same stored draft
    // and knows nothing of the other's save.
    const [phone, tablet] = [await open(stored), await open(stored)];
    expect(tablet.values).toMatchObject({ surname: 'BERG', hotelName: 'Riverside', visaType: { code: 'T' } });
    const confirmed = await Promise.all([phone, tablet].map(({ save, values }) => save({ ...values, ...TOURIST }, true)));

    const rows = await present('cam_visa_online_movement', account);
    const [bill, ...others] = await present('invoice', account);
    // An application of one traveller has two rows, the header and the traveller's own. Two rows
    // with one number and no second bill show that the confirmations ended in the same
    // application.
    expect([rows.length, new Set(rows.map(({ application_no }) => application_no)).size, others.length]).toEqual([2, 1, 0]);
    expect(bill).toMatchObject({ total_amount: COST.total_amount, isPaid: { key: 2 } });
    for (const result of confirmed)
      expect(result).toMatchObject({ invoiceMovement: { key: bill!.key }, visaHeader: { application_no: rows[0]!.application_no } });
  });

  it('whoever begins again goes on with their draft, and a copy is another application', async () => {
    const account = await signIn(edition);
    const first = await open({ selectedProfileKey: 'anna' });
    const draft = await first.save({ ...first.values, ...TOURIST }, false);
    // No header key is given here, so the draft has to be found through the profile alone.
    const again = await open({ selectedProfileKey: 'anna' });
    expect(again.values).toMatchObject({ hotelName: 'Riverside' });
    const confirmed = await again.save(again.values, true);
    expect(confirmed!.visaHeader.key).toBe(draft!.visaHeader.key);

    const copy = await open({ selectedProfileKey: 'anna', visaHeaderKey: draft!.visaHeader.key, is_copy: true });
    expect(copy.values).toMatchObject({ hotelName: 'Riverside', surname: 'BERG' });
    // The number isn't among the copied fields. With it, the copy would pass for the earlier
    // application.
    expect(copy.values.application_no).toBeUndefined();
    await copy.save(copy.values, false);
    // Two rows for the confirmed application and two for the copy.
    expect(await present('cam_visa_online_movement', account)).toHaveLength(4);
  });

  it('a free visa goes to the officers at once, from two devices too, and then its form only leads to it', async () => {
    const account = await signIn(edition);
    const free: FormValues = { ...TOURIST, visaOption: VISA_OPTIONS.VISA_K, visaType: { key: 'K', code: 'K', fee_usd: 0 }, payment_option: null };
    const first = await open({ selectedProfileKey: 'anna' });
    const visaHeaderKey = (await first.save({ ...first.values, ...free }, false))!.visaHeader.key;
    const devices = [await open({ visaHeaderKey }), await open({ visaHeaderKey })];
    // The devices confirm one after the other, so the second one confirms a form that has already
    // gone to the officers. It has to get the same result, not an error.
    for (const { save, values } of devices) expect((await save(values, true))?.visaDetail).toMatchObject({ status: VISA_STATUS_OBJ.REVIEW, total_amount: 0 });
    // Even a free visa has a bill, with a total of 0. Matching against a list of one also proves
    // that the second device didn't add another.
    expect(await present('invoice', account)).toMatchObject([{ total_amount: 0, transaction_status: TRANSACTION_STATUS.REVIEW }]);
    expect((await open({ visaHeaderKey })).isHandedIn()).toBe(true);
    // The next form for the same traveller makes another application.
    expect((await open({ selectedProfileKey: 'anna' })).values.hotelName).toBeUndefined();
  });

  it('two devices that change one group lose nothing of each other, and hand in nobody unseen', async () => {
    const account = await signIn(edition);
    const member = (profile_key: string) => ({ profile_key, surname: profile_key, visaOption: TOURIST.visaOption, visaType: TOURIST.visaType });
    const begun = await open({}, true);
    const draft = await begun.save({ ...begun.values, ...TOURIST, groupName: 'Family', members: ['anna', 'bo'].map(member) }, false);
    onAnotherDevice();
    const visaHeaderKey = draft!.visaHeader.key;
    const [phone, tablet] = [await open({ visaHeaderKey }, true), await open({ visaHeaderKey }, true)];
    const business = { visaOption: VISA_OPTIONS.VISA_E, visaType: { ...TOURIST_VISA, key: 'E', code: 'E', fee_usd: COST.price + 5 } };
    const [anna, bo] = phone.values.members!;
    // The phone gives Anna another visa and adds Carl, but saves this as a draft. The tablet was
    // opened earlier and still has Anna's old visa and no Carl.
    await phone.save({ ...phone.values, members: [{ ...anna, ...business }, bo!, member('carl')] }, false);

    const typed = { ...tablet.values, members: [tablet.values.members![0]!, { ...tablet.values.members![1]!, ...business }] };
    // The save is expected to be refused. The `catch` turns the refusal into a value, and if the
    // save went through instead, the call of `changes` below would fail.
    const refusal = (await tablet.save(typed, true).catch((error: unknown) => error)) as SaveRefusal;
    const shown = { ...typed, ...refusal.changes(typed) };
    // Anna's visa and Carl come from the phone, Bo's visa from what was typed on the tablet.
    expect(shown.members!.map(({ profile_key, visaType }) => [profile_key, visaType?.code].join(' '))).toEqual(['anna E', 'bo E', 'carl T']);
    // A refused confirmation must not leave a bill behind.
    expect(await present('invoice', account)).toEqual([]);
    // The second attempt contains what the tablet has now been shown, so it goes through. Two of
    // the three visas cost 5 more than the tourist visa, which makes the 10 on top.
    expect(await tablet.save(shown, true)).toMatchObject({ invoiceMovement: { qty: 3, total_amount: totalFor(3) + 10 } });
    expect(await present('cam_visa_online_movement', account)).toHaveLength(4);
  });

  it('a group comes back with its members, each as their profile has them now, and with the journey of all', async () => {
    const account = await signIn(edition);
    const group = await open({}, true);
    const members = ['anna', 'bo'].map((profile_key) => ({ profile_key, surname: 'BERK', visaOption: TOURIST.visaOption, visaType: TOURIST.visaType }));
    const draft = await group.save({ ...group.values, groupName: 'Berg family', hotelName: 'Riverside', members }, false);
    onAnotherDevice();
    const opened = await open({ visaHeaderKey: draft!.visaHeader.key }, true);
    expect(opened.values).toMatchObject({ groupName: 'Berg family', hotelName: 'Riverside', members: [{ profile_key: 'anna' }, { profile_key: 'bo' }] });
    const confirmed = await opened.save({ ...opened.values, payment_option: PAYMENT_OPTIONS.CARD }, true);
    // The group gets one bill for two people, while each member's row keeps the cost of one.
    expect(confirmed).toMatchObject({
      invoiceMovement: { qty: 2, total_amount: totalFor(2) },
      memberDetails: [{ total_amount: COST.total_amount }, { total_amount: COST.total_amount }],
    });
    const rows = await present('cam_visa_online_movement', account);
    expect(rows).toHaveLength(3);

    // The officers refuse Bo, who had sent them a letter.
    const bo = rows.find(({ profile_key }) => profile_key === 'bo')!;
    const letter = { key: 'letter', downloadUrl: 'https://example.com/letter.pdf' };
    // The letter is put on Bo's row alone, so a copy that has it must have been made from that row
    // and not from the group's header.
    const refused = { ...bo, key: String(bo.key), status: VISA_STATUS_OBJ.REJECTED, refOtherDocumentsFiles: [letter] };
    await writeRecords(new URL(server.address('/')).origin, 'cam_visa_online_movement', [refused]);
    // The header key leads to the group and `visaKey` to Bo within it. The form is opened for one
    // traveller, so the copy is no longer a group.
    const copy = await open({ is_copy: true, visaHeaderKey: draft!.visaHeader.key, visaKey: refused.key });
    expect(copy.values).toMatchObject({ visaType: { code: 'T' }, hotelName: 'Riverside', refOtherDocumentsFiles: [letter] });
    const next = await copy.save(copy.values, false);
    // Both the header and the detail of the copy need new keys; a key in use would overwrite a row
    // of the refused application.
    expect([next!.visaHeader.key, next!.visaDetail!.key].some((key) => rows.some((row) => row.key === key))).toBe(false);
  });

  it('whoever joins a group that has its visas finds the form, and pays alone', async () => {
    const account = await signIn(edition);
    const traveller = (profile_key: string) => ({ profile_key, surname: 'BERK', visaOption: TOURIST.visaOption, visaType: TOURIST.visaType });
    const group = await open({}, true);
    const form = { ...group.values, payment_option: PAYMENT_OPTIONS.CARD };
    const { visaHeader, memberDetails } = (await group.save({ ...form, members: [traveller('anna'), traveller('bo')] }, true))!;
    const [anna, bo] = memberDetails as [VisaMovement, VisaMovement];
    const decided = (row: VisaMovement, status: VisaMovement['status']) => ({ ...row, status, updated_at: new Date() });
    const { GRANTED, REJECTED, DRAFT } = VISA_STATUS_OBJ;
    const store = (rows: VisaMovement[]) => writeRecords(new URL(server.address('/')).origin, 'cam_visa_online_movement', rows);
    // One refused member doesn't open the group again: the form still counts as handed in below.
    await store([decided(visaHeader, GRANTED), decided(anna, GRANTED), decided(bo, REJECTED)]);
    onAnotherDevice();
    expect((await open({ visaHeaderKey: visaHeader.key }, true)).isHandedIn()).toBe(true);

    // Carl's row was made by the group's declaration.
    await store([{ ...decided(anna, DRAFT), key: `${anna.key}-carl`, profile_key: 'carl', invoice_id: null }]);
    const opened = await open({ visaHeaderKey: visaHeader.key }, true);
    // Carl's draft makes the form open for filling in again. Anna stays in it with her visa, and
    // Bo, who was refused, is left out.
    expect([opened.isHandedIn(), opened.values.members?.map(({ profile_key }) => profile_key)]).toEqual([false, ['anna', 'carl']]);
    const confirmed = await opened.save({ ...opened.values, payment_option: PAYMENT_OPTIONS.CARD }, true);
    // The bill is for Carl alone. Anna's row stays granted, and Carl's stays a draft after he has
    // chosen to pay by card.
    expect(confirmed).toMatchObject({ invoiceMovement: { qty: 1, total_amount: COST.total_amount }, memberDetails: [{ status: GRANTED }, { status: DRAFT }] });
    // The first bill for two is unchanged, and the second is a new one for one person.
    expect((await present('invoice', account)).map(({ total_amount }) => total_amount)).toEqual([totalFor(2), totalFor(1)]);
  });
});

it('only what is typed in a form reaches the profiles, which may be newer than the form’s other answers', async () => {
  const account = await signIn('global');
  const profiles = () => server.findRecords('profiles', 'created_by', account);
  // Changes a profile on the server behind the form's back. The key is `anna` unless `changes` has
  // another, in which case the first profile's fields are stored under that key.
  const change = async (changes: object) =>
    writeRecords(new URL(server.address('/')).origin, `e_form_users/${account}/profiles`, [{ ...(await profiles())[0]!, key: 'anna', ...changes }]);
  const first = await open({ selectedProfileKey: 'anna' });
  // The last argument names the fields that were typed. The telephone number is named, so it
  // reaches the profile.
  const draft = await first.save({ ...first.values, ...TOURIST, phoneNumber: '612' }, false, ['phoneNumber']);
  expect(await profiles()).toMatchObject([{ phoneNumber: '612' }]);

  await change({ phoneNumber: '699' });
  const again = await open({ visaHeaderKey: draft!.visaHeader.key, selectedProfileKey: 'anna' });
  // The draft was saved with 612, but the newer number of the profile wins when the form is
  // opened.
  expect(again.values).toMatchObject({ phoneNumber: '699' });
  await change({ phoneNumber: '700' });
  // The form still holds 699, while the profile has moved on to 700. Since the e-mail address is
  // the one field named as typed, the old number must not be written back.
  await again.save({ ...again.values, email: 'anna@example.com' }, false, ['email']);
  expect(await profiles()).toMatchObject([{ phoneNumber: '700', email: 'anna@example.com' }]);

  // The same is true of the first save of a group, and of each of its members.
  await change({ key: 'bo', phoneNumber: '800' });
  // This number is out of date for both members, and neither of them names it as typed.
  const member = { visaOption: TOURIST.visaOption, visaType: TOURIST.visaType, phoneNumber: '612' };
  const photo = { key: 'new', downloadUrl: 'https://example.com/new.jpg' };
  const members = [
    { ...member, profile_key: 'anna' },
    { ...member, profile_key: 'bo', photo, typed: ['photo'] as const },
  ];
  const group = await open({}, true);
  const saved = await group.save({ ...group.values, ...TOURIST, members }, false);
  // The rows take the numbers from the profiles, 700 and 800, instead of 612. Bo's photo was
  // typed, so it is kept in his row and also reaches his profile.
  expect(saved!.memberDetails).toMatchObject([{ phoneNumber: '700' }, { phoneNumber: '800', photo }]);
  // Sorted by key, so that the comparison doesn't depend on the order in which the server returns
  // the profiles.
  const stored = (await profiles()).toSorted((one, other) => String(one.key).localeCompare(String(other.key)));
  expect(stored).toMatchObject([{ phoneNumber: '700' }, { phoneNumber: '800', photo }]);
});
