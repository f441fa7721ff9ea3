/*
 * Runs the savers of the group's form and of the visa application against a local test server, and
 * compares the stored rows with what the forms hold. Most cases run once for each edition, on the
 * same server but with a new guest account. The `open` helper plays the part of the form's pages:
 * it keeps the values between calls and merges the result of a save into them, so that the next
 * save builds on it.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { signInAsGuest } from '@/services/testing/signInAsGuest';
import { testServer } from '@/local-server/testing/testServer';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import type { GroupArrivalParams } from '@/shared/routeParameters/declarations';
import { writeRecords } from '@/storage/testing/writeRecords';
import { COST, totalFor, TOURIST_VISA } from '@/shared/domain/testing/touristVisa';

const server = testServer('demo');

/**
 * These modules are imported inside a function so that they are evaluated after `beforeAll` has
 * set the server's address. A static import would run before that.
 */
const load = async () => ({
  ...(await import('./groupSaver')),
  ...(await import('../../group_members/memberList')),
  ...(await import('../../visa_form/state/visaSaver')),
  ...(await import('@/storage/DBLocal')),
  ...(await import('@/services/session/store')),
});
let app: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await load();
});

const FRANCE = { key: 'FRA', alpha_3_code: 'FRA', en_short_name: 'France' };
const TOURIST = { visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA };
const person = (profile_key: string): GroupMember => ({
  profile_key,
  surname: 'LI',
  givenName: profile_key,
  email: `${profile_key}@example.com`,
  nationality: FRANCE,
  ...TOURIST,
});

/** Opens the form, and changes its values in the same way as its pages. */
async function open(params: GroupArrivalParams = {}) {
  // The values live in this closure. Reopening a group therefore means calling `open` again with
  // its key, which forgets whatever wasn't saved.
  const saver = app.createGroupSaver(params);
  let values: FormValues = { ...(await saver.load()), payment_option: PAYMENT_OPTIONS.CARD };
  const members = () => values.members ?? [];
  return {
    members,
    put: (member: GroupMember) => (values = { ...values, members: app.putMember(members(), member) }),
    remove: (profile_key: string) => (values = { ...values, members: app.takeOut(members(), { profile_key }) }),
    // A save without a result leaves the values untouched, so the same changes are sent again with
    // the next save.
    async save(isFinal = false) {
      const records = await saver.save(values, isFinal);
      if (records) values = { ...values, ...records.values };
      return records;
    },
  };
}

describe.each(['global', 'mainland'] as const)('%s edition', (edition) => {
  /** Checks that the stored rows of a collection belong to exactly these members. */
  async function expectStored(collection: string, created_by: string, members: readonly GroupMember[]) {
    // Header rows and rows marked as deleted remain in the collection, so they are left out of the
    // count. The equal length then catches a leftover or doubled row, which the search for each
    // member would miss.
    const rows = (await server.findRecords(collection, 'created_by', created_by)).filter(({ isHeader, isDeleted }) => !isHeader && !isDeleted);
    expect(rows).toHaveLength(members.length);
    for (const { givenName, email } of members) expect(rows).toContainEqual(expect.objectContaining({ givenName, email }));
  }

  it('stores exactly the people of the form, whatever happened to them', { timeout: 300_000 }, async () => {
    const account = await signInAsGuest(edition);
    let form = await open({ groupName: 'Bus' });
    let headerKey: string | undefined;
    // Always the same sequence of random steps: changes, saves, lost answers and new starts in many orders.
    let seed = 7;
    // The sequence is the same in each run, so a failure can be repeated. The product stays below
    // 2^53 and is therefore exact. From seed 7, the first call gives 337897, and 337897 % 6 = 1
    // picks "b"; the second gives 1278240558, and % 10 makes action 8.
    const below = (limit: number) => (seed = (seed * 48_271) % 2_147_483_647) % limit;

    for (let turn = 0; turn < 40; turn += 1) {
      const who = 'abcdef'[below(6)]!;
      const action = below(10);
      // Actions 0 to 3 add or change a person, 4 and 5 remove one, 6 reopens the stored group, 7
      // loses the save, and 8 and 9 just save. The turn is part of the email, so a row that kept
      // an earlier answer is noticed.
      if (action < 4) form.put({ ...person(who), email: `${turn}@example.com` });
      else if (action < 6) form.remove(who);
      else if (action === 6 && headerKey) form = await open({ formKey: headerKey });
      // A form without members isn't saved in this turn, so there is nothing to compare with the
      // server yet.
      if (form.members().length === 0) continue;

      const isLost = action === 7;
      // The server refuses one matching write with status 403. The two editions write through
      // different requests, so each needs its own pattern.
      if (isLost)
        await server.ask('POST', '/local/faults', { body: [{ match: edition === 'global' ? 'documents:commit' : 'batch-set', times: 1, status: 403 }] });
      const records = await form.save();
      // The fault is removed even if no request met it; otherwise it could spoil a later turn that
      // expects its save to succeed.
      await server.ask('DELETE', '/local/faults');
      // After a lost save the server may lag behind the form. A later successful save has to make
      // up for it, and the checks of that turn prove it.
      if (isLost) continue;
      headerKey = records!.arrivalHeader.key;
      await expectStored('cam_arrival_movement', account, form.members());
      await expectStored('cam_visa_online_movement', account, form.members());
    }
    // However often the form was reopened or a save was lost, one header must be left: the
    // comparison also fails if the array has a different length.
    const headers = (await server.findRecords('cam_arrival_movement', 'created_by', account)).filter(({ isHeader }) => isHeader);
    expect(headers).toMatchObject([{ key: headerKey, groupName: 'Bus', isDeleted: false }]);
  });

  it('lets somebody join a group that was handed in, and bills them alone', async () => {
    const account = await signInAsGuest(edition);
    const first = await open({ groupName: 'Family' });
    for (const key of ['anna', 'bo']) first.put({ ...person(key), visaOption: VISA_OPTIONS.VISA_EXEMPTION, visaType: null });
    const { arrivalHeader, invoiceMovement } = (await first.save(true))!;
    expect(invoiceMovement).toBeNull();
    // Maps each member's given name to the key of their status, leaving out the header, which
    // isn't a person.
    const statuses = async () =>
      Object.fromEntries(
        (await server.findRecords('cam_arrival_movement', 'created_by', account)).flatMap(({ isHeader, givenName, status }) =>
          isHeader ? [] : [[String(givenName), (status as { key: number }).key]],
        ),
      );
    expect(await statuses()).toEqual({ anna: 1, bo: 1 });

    const later = await open({ formKey: arrivalHeader.key });
    // Carl joins with a visa that has to be paid for. Saving him as a draft must not set back the
    // status of Anna and Bo.
    later.put(person('carl'));
    await later.save();
    expect(await statuses()).toEqual({ anna: 1, bo: 1, carl: 2 });
    // Somebody who returns from the checkout still has the same bill to pay.
    for (const _ of ['first', 'second']) expect((await later.save(true))?.invoiceMovement).toMatchObject({ total_amount: COST.total_amount });
    // The group was saved as final twice since Carl joined, yet one invoice exists: the second
    // save must not add another.
    expect(await server.findRecords('invoice', 'created_by', account)).toHaveLength(1);
    expect(await statuses()).toMatchObject({ anna: 1, bo: 1 });

    // Only members whose visa isn't paid for can still change to another passport.
    const renewed = { created_by: account, passportNumber: 'RENEWED', isDeleted: false, updated_at: new Date() };
    // Both profiles get the same new number, so the difference in the reopened form can only come
    // from the state of each member's declaration.
    await app.ProfileDAO.batch(['anna', 'carl'].map((key) => ({ ...renewed, key })));
    const latest = await open({ formKey: arrivalHeader.key });
    expect(latest.members().map(({ profile_key, passportNumber }) => [profile_key, passportNumber])).toEqual([
      ['anna', null],
      ['bo', null],
      ['carl', 'RENEWED'],
    ]);
  });

  it('hands in a group whose visas cost nothing at present', async () => {
    await signInAsGuest(edition);
    const form = await open({ groupName: 'Family' });
    // Without a fee there is nothing to bill. The final save then has no payment to wait for, and
    // the header and both visas reach the same status at once.
    for (const key of ['anna', 'bo']) form.put({ ...person(key), visaType: { ...TOURIST_VISA, fee_usd: null } });
    const { arrivalHeader, memberDetails, invoiceMovement } = (await form.save(true))!;
    expect([invoiceMovement, arrivalHeader.status?.key, ...memberDetails!.map(({ visa_member }) => visa_member?.status?.key)]).toEqual([null, 3, 3, 3]);
  });

  it('leaves their visa to somebody who leaves once officers have it', async () => {
    const account = await signInAsGuest(edition);
    const form = await open({ groupName: 'Family' });
    for (const key of ['anna', 'bo', 'carl']) form.put(person(key));
    await form.save();
    // Deleted rows are not filtered out here, because the test expects to find Carl's row marked
    // as deleted.
    const visaOf = async (name: string) =>
      (await server.findRecords('cam_visa_online_movement', 'created_by', account)).find(({ isHeader, givenName }) => !isHeader && givenName === name)!;
    const bo = await visaOf('bo');
    // The status is written straight to the server, so the open form doesn't know of it when it
    // removes Bo.
    await writeRecords(server.address('/'), 'cam_visa_online_movement', [{ ...bo, key: String(bo.key), status: VISA_STATUS_OBJ.GRANTED }]);
    for (const key of ['bo', 'carl']) form.remove(key);
    await form.save();
    // Bo's granted visa stays and merely loses its link to the declaration, while Carl's draft is
    // deleted with him.
    expect(await visaOf('bo')).toMatchObject({ isDeleted: false, status: { key: 20 }, arrival_movement_key: null });
    expect(await visaOf('carl')).toMatchObject({ isDeleted: true });
  });

  it('shows the visas and the people that its visa application has by now', async () => {
    const account = await signInAsGuest(edition);
    const first = await open({ groupName: 'Family' });
    for (const key of ['anna', 'mia', 'bo']) first.put(person(key));
    const { arrivalHeader, visaHeader } = (await first.save())!;

    const visas = app.createVisaSaver({ visaHeaderKey: visaHeader!.key }, true);
    const applied = await visas.load(() => {});
    const business = { visaOption: VISA_OPTIONS.VISA_E, visaType: { ...TOURIST_VISA, key: 'e', code: 'E', fee_usd: COST.price + 5 } };
    // Anna changes to a visa that costs 5 more, Mia stays as she is, Bo is left out, and Carl is
    // new.
    const changed = [{ ...applied.members![0]!, ...business }, applied.members![1]!, person('carl')];
    // This save changes the stored records after `first` last saw them, which is why the final
    // save of `first` has to be rejected.
    expect(await visas.save({ ...applied, members: changed }, false)).not.toBeNull();
    // The form of the declaration is still open on another device.
    await expect(first.save(true)).rejects.toThrow('changed elsewhere');

    const later = await open({ formKey: arrivalHeader.key });
    const seen = () => later.members().map(({ profile_key, visaType }) => [profile_key, visaType?.code]);
    // Bo left the visa application but not the declaration, so he is still listed, without a visa.
    // Carl, who was added there, appears here as well.
    expect(seen()).toEqual([
      ['anna', 'E'],
      ['mia', 'T'],
      ['bo', undefined],
      ['carl', 'T'],
    ]);
    later.remove('bo');
    // With Bo gone, three visas are billed: the usual total for three people, plus the 5 that
    // Anna's costs more.
    expect((await later.save(true))?.invoiceMovement).toMatchObject({ total_amount: totalFor(3) + 5 });
    await expectStored('cam_arrival_movement', account, later.members());
    await expectStored('cam_visa_online_movement', account, later.members());

    // One of the members stays at home, and the others pay in the form of the visa application.
    const again = app.createVisaSaver({ visaHeaderKey: visaHeader!.key }, true);
    const all = await again.load(() => {});
    // Two members are left. The extra 5 raises the price and the total once, while the fee depends
    // on the number of people alone.
    expect((await again.save({ ...all, members: all.members!.slice(0, 2) }, true))?.invoiceMovement).toMatchObject({
      price: 2 * COST.price + 5,
      fee: 2 * COST.fee,
      total_amount: totalFor(2) + 5,
    });
  });

  it('keeps what was typed last when two devices correct the same answer', async () => {
    await signInAsGuest(edition);
    const begun = app.createGroupSaver({});
    const saved = await begun.save({ ...(await begun.load()), members: [person('anna'), person('bo')], hotelName: 'Riverside' }, false);
    const [phone, tablet] = [1, 2].map(() => app.createGroupSaver({ formKey: saved!.arrivalHeader.key }));
    // Both devices load before either saves, so the tablet still holds Riverside when the phone
    // stores Lotus.
    const [first, second] = [await phone!.load(), await tablet!.load()];
    // The last argument names the fields that were typed on this device. The tablet names the
    // hotel too, so its answer replaces the newer one on the server.
    await phone!.save({ ...first, hotelName: 'Lotus' }, false, ['hotelName']);
    expect((await tablet!.save({ ...second, hotelName: 'Raffles' }, false, ['hotelName']))?.arrivalHeader).toMatchObject({ hotelName: 'Raffles' });
  });

  it('takes the draft out of the application of somebody who chooses a visa of their own, and leaves them this visa when they leave', async () => {
    const created_by = await signInAsGuest(edition);
    // The edition is part of the keys because both editions run on one server, where equal keys
    // would meet.
    const [visaHeaderKey, visaDetailKey] = [`${edition} own`, `${edition} own anna`];
    const anna = { ...person('anna'), passportNumber: 'P1' };
    const own = { ...anna, key: visaDetailKey, headerKey: visaHeaderKey, isHeader: false, isDeleted: false, created_by };
    await writeRecords(server.address('/'), 'cam_visa_online_movement', [{ ...own, status: VISA_STATUS_OBJ.GRANTED }]);
    const form = await open({ groupName: 'Family' });
    for (const member of [anna, person('bo')]) form.put(member);
    // At this first save Anna hasn't pointed to her own visa yet, so she gets a draft in the
    // group's application like Bo.
    await form.save();
    form.put({ ...anna, visaOption: { ...VISA_OPTIONS.VISA_T, visaHeaderKey, visaDetailKey } });
    // Anna's own visa is already granted, so the bill covers Bo alone.
    expect((await form.save(true))?.invoiceMovement).toMatchObject({ total_amount: COST.total_amount });
    const visas = (await server.findRecords('cam_visa_online_movement', 'created_by', created_by)).filter(({ isHeader, isDeleted }) => !isHeader && !isDeleted);
    // Each row becomes a pair of the name and whether it lies under Anna's own header. A draft of
    // hers left in the group's application would add "anna,false" and fail the test.
    expect(new Set(visas.map(({ givenName, headerKey }) => [givenName, headerKey === visaHeaderKey].join()))).toEqual(new Set(['anna,true', 'bo,false']));

    const named = async () => (await server.findRecords('cam_visa_online_movement', 'key', visaDetailKey))[0]?.arrival_movement_key;
    expect(await named()).toBeTruthy();
    form.remove('anna');
    await form.save();
    // A null also proves that the row still exists, since a missing row would give undefined.
    expect(await named()).toBeNull();
  });

  it('shows the photo of the profile for one that was lost before it was sent', async () => {
    const created_by = await signInAsGuest(edition);
    const photo = { key: 'p', downloadUrl: 'https://example.com/p.jpg' };
    await app.ProfileDAO.batch([{ key: 'anna', created_by, photo, isDeleted: false, updated_at: new Date() }]);
    const form = await open();
    // This member has no photo, so the one in the saved record can only come from the profile
    // stored above.
    form.put(person('anna'));
    expect((await form.save())?.memberDetails).toMatchObject([{ arrival_member: { photo } }]);
  });
});

it('leaves a stored group its day of arrival on an airport’s network', async () => {
  await signInAsGuest('global');
  const first = app.createGroupSaver({});
  const dateOfArrival = new Date(Date.now() + 5 * 86_400_000);
  const saved = await first.save({ ...(await first.load()), members: [person('anna'), person('bo')], dateOfArrival }, false);
  // The counter is switched on after the group was stored, so reopening is the first step that
  // could put another day in place of the saved one.
  app.useAuthStore.setState({ isCounter: true });
  expect(await app.createGroupSaver({ formKey: saved!.arrivalHeader.key }).load()).toMatchObject({ dateOfArrival });
});
