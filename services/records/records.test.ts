import { setTimeout as pause } from 'node:timers/promises';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { signInAsGuest } from '@/services/testing/signInAsGuest';
import { toFields } from '../../local-server/documents/plain';
import { testServer } from '../../local-server/testing/testServer';
import type { Edition } from '@/shared/domain/edition';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import type { RecordWrite } from '../backend/types';
import type { SaveRequest } from './formSaves';
import { COST, totalFor, TOURIST_VISA } from '@/shared/domain/testing/touristVisa';

/** Time limits are as long as in the app, so that saves don't fail on a busy machine. Tests that wait for a time limit shorten it with `share`. */
const waits = vi.hoisted(() => ({ share: 1 }));
vi.mock('@/shared/utilities/raceTimeOut', async (load) => {
  const { raceTimeOut } = await load<typeof import('@/shared/utilities/raceTimeOut')>();
  return { raceTimeOut: <T>(operation: PromiseLike<T>, limit = 10_000) => raceTimeOut(operation, limit * waits.share) };
});

const server = testServer('demo');

/** Imports the modules only after the server has started, because they read its address while they load. */
const load = async () => ({
  ...(await import('./arrivalSearches')),
  ...(await import('./formSaves')),
  ...(await import('./deletions')),
  ...(await import('./documents')),
  ...(await import('./listStore')),
  ...(await import('./profiles')),
  ...(await import('../backend')),
  ...(await import('../backend/events')),
  ...(await import('../session/store')),
});
let app: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await load();
});

const faults = (...list: object[]) => server.ask('POST', '/local/faults', { body: list });

const requestsSince = async (n: number) => (await server.ask('GET', `/local/requests?since=${n}`)).json() as { n: number; method: string; path: string }[];

/** The account that signed in first. The tests look at its records. */
let owner = '';

const rowsOf = async <Row>(collectionId: string, field = 'created_by') => (await server.findRecords(collectionId, field, owner)) as Row[];

const visas = () => rowsOf<VisaMovement>('cam_visa_online_movement');
const arrivals = () => rowsOf<ArrivalMovement>('cam_arrival_movement');
const invoices = () => rowsOf<Invoice>('invoice');

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await faults();
  owner = '';
});

async function givingUpSoon<T>(save: () => Promise<T>): Promise<T> {
  waits.share = 1 / 5;
  return save().finally(() => (waits.share = 1));
}

async function signIn(edition: Edition) {
  const guest = await signInAsGuest(edition);
  owner ||= guest;
}

const picture = (name: string) => ({ key: name, downloadUrl: `data:image/jpeg;base64,${btoa(name)}`, type: 'image', name: `${name}.jpg` });

const TRAVELLER = {
  profile_key: 'anna',
  surname: 'Berg',
  givenName: 'Anna',
  dob_key: 19900305,
  passportNumber: 'X1',
  gender: { key: 0, text: 'Female', en_name: 'Female' },
  phoneNumber: '612',
  phoneCountryCode: { name: 'France', callingCode: '33' },
  nationality: { key: 'FRA', alpha_3_code: 'FRA' },
};
const VISA: SaveRequest = {
  form: { ...TRAVELLER, visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA, payment_option: PAYMENT_OPTIONS.CARD },
  isFinal: false,
};
const ARRIVAL: SaveRequest = {
  form: { ...VISA.form, dateOfArrival: new Date(2030, 4, 1), dateDoreduruDeparture: new Date(2030, 4, 7) },
  isFinal: false,
};

describe.each(['global', 'mainland'] as const)('%s edition', (edition) => {
  // Each edition ends a save with another request.
  const lastStep = edition === 'global' ? 'documents:commit' : 'batch-set-arrival-movement';

  it('saves an application step by step into the same records', async () => {
    await signIn(edition);
    const told: RecordWrite[] = [];
    const stop = app.onRecordsSaved((writes) => void told.push(...writes));
    const form = { ...VISA.form, photo: picture(`photo ${edition}`) };
    const draft = await app.saveVisaOnline({ ...VISA, form });
    expect(draft).toMatchObject({ isSaved: true, records: { invoiceMovement: null } });
    const confirmed = await app.saveVisaOnline({ ...VISA, form, ...draft.rows, isFinal: true });
    stop();
    expect(confirmed.isSaved).toBe(true);

    const rows = await visas();
    expect(rows).toHaveLength(2);
    const detail = rows.find(({ isHeader }) => !isHeader)!;
    expect(detail).toMatchObject({ surname: 'Berg', updated_at: expect.any(Date) as Date, total_amount: COST.total_amount, status: VISA_STATUS_OBJ.DRAFT });
    expect(await (await fetch(detail.photo!.downloadUrl)).text()).toBe(`photo ${edition}`);
    expect(await invoices()).toMatchObject([{ visaHeaderKey: detail.headerKey, total_amount: COST.total_amount, isPaid: { key: 2 } }]);
    // Until the application is paid for, the global edition waits for the synchronisation to bring the rows.
    expect(told.length > 0).toBe(edition === 'mainland');
  });

  it('brings the newest records of an application that changes while they are read', async () => {
    await signIn(edition);
    const { records } = await app.saveVisaOnline({ form: { ...VISA.form, payment_option: PAYMENT_OPTIONS.CASH }, isFinal: true });
    const { key, headerKey } = records!.visaDetail!;
    const told: unknown[] = [];
    const stop = app.onRecordsSaved(async (writes) => {
      // The officers decide before the answer has reached the tables.
      if (told.length === 0) await server.ask('POST', '/local/operator', { body: { application: key, status: VISA_STATUS_OBJ.GRANTED.key } });
      told.push(writes.find(({ record }) => record.key === key)?.record.status);
    });
    await app.refreshApplication(headerKey!);
    stop();
    expect(told).toMatchObject([VISA_STATUS_OBJ.REVIEW, VISA_STATUS_OBJ.GRANTED]);
  });

  it('claims nothing after a lost connection, and the next press makes no double', async () => {
    await signIn(edition);
    const draft = await app.saveArrival(ARRIVAL);
    expect(draft.isSaved).toBe(true);
    await faults({ match: lastStep, status: 0 });
    const lost = await givingUpSoon(() => app.saveArrival({ ...ARRIVAL, ...draft.rows, isFinal: true }));
    expect(lost.isSaved).toBe(false);
    expect((await arrivals()).map(({ status }) => status?.key)).toEqual([2, 2]);
    await faults();

    const last = { ...ARRIVAL, ...draft.rows, ...lost.rows, isFinal: true };
    const form = { ...last.form, payment_option: PAYMENT_OPTIONS.CASH };
    const told = vi.fn();
    const stop = app.onRecordsSaved(told);
    const [confirmed, again] = [await app.saveArrival({ ...last, form }), await app.saveArrival({ ...last, form })];
    stop();
    // The declaration is shown next, so the local tables must have its rows.
    expect(told).toHaveBeenCalledTimes(2);
    expect([confirmed.isSaved, again.isSaved]).toEqual([true, true]);
    expect((await arrivals()).map(({ status }) => status?.key)).toEqual([3, 3]);
    expect(await visas()).toHaveLength(2);
    expect(await invoices()).toHaveLength(1);
  });

  it('stores nothing while a file is missing, and then sends only that one', async () => {
    await signIn(edition);
    const uploads = edition === 'global' ? '/v0/b/' : '/storage/upload';
    const form = { ...VISA.form, photo: picture(`face ${edition}`), passport: picture(`passport ${edition}`) };
    // The passport is uploaded first.
    await server.ask('POST', '/local/faults', {
      body: [
        { match: uploads, times: edition === 'global' ? 2 : 1 },
        { match: uploads, status: 403 },
      ],
    });
    expect(await app.saveVisaOnline({ ...VISA, form })).toMatchObject({ isSaved: false, records: null, rows: {}, error: { files: [form.photo] } });
    expect(await visas()).toEqual([]);
    await faults();

    const since = (await requestsSince(0)).at(-1)!.n;
    expect((await app.saveVisaOnline({ ...VISA, form })).isSaved).toBe(true);
    const sent = await requestsSince(since);
    expect(sent.filter(({ method, path }) => method === 'POST' && path.includes(uploads))).toHaveLength(1);
  });

  it('says so when the server refuses', async () => {
    await signIn(edition);
    const { records, rows } = await app.saveArrival(ARRIVAL);
    await signIn(edition);
    expect((await app.saveArrival({ ...ARRIVAL, ...rows })).isSaved).toBe(false);
    expect(await app.deleteArrivalByHeader(records!.arrivalHeader)).toBe(false);
    expect(app.useDataStore.getState().processing).toBe(false);
    expect(await arrivals()).toMatchObject([{ isDeleted: false }, { isDeleted: false }]);
  });

  it('marks what is deleted, one deletion at a time', async () => {
    await signIn(edition);
    const { records } = await app.saveArrival(ARRIVAL);
    const told = vi.fn();
    const stop = app.onRecordsSaved(told);
    const both = [app.deleteArrival(records!.arrivalDetail!), app.deleteVisaOnline(records!.visaDetail!)];
    expect(await Promise.all(both)).toEqual([true, undefined]);
    stop();
    expect(await arrivals()).toMatchObject([1, 2].map(() => ({ isDeleted: true, status: { key: -1 }, type: { key: 2 } })));
    expect(told).toHaveBeenCalledOnce();
    expect((await visas()).every(({ isDeleted }) => !isDeleted)).toBe(true);
  });

  it.each([
    ['an unpaid', PAYMENT_OPTIONS.CARD, 2],
    ['a', PAYMENT_OPTIONS.CASH, 3],
  ])('leaves %s visa of a deleted declaration to the next one', async (_, payment_option, status) => {
    await signIn(edition);
    const { records } = await app.saveArrival({ form: { ...ARRIVAL.form, payment_option }, isFinal: true });
    const { arrivalDetail } = records!;
    const rows = (change: object) => [1, 2].map(() => ({ status: { key: status }, isDeleted: false, ...change }));
    expect(await visas()).toMatchObject(rows({ arrival_movement_key: arrivalDetail!.key }));
    expect(await app.deleteArrival(arrivalDetail!)).toBe(true);
    expect(await visas()).toMatchObject(rows({ arrival_header_key: null, arrival_movement_key: null }));
  });

  it('deletes what a traveller has begun elsewhere for the day that they apply for, and keeps what is for another day', async () => {
    await signIn(edition);
    const form = { ...ARRIVAL.form, profile_key: `anna ${edition}` };
    const applyFor = (day: number) => app.saveVisaOnline({ form: { ...form, intendedDateOfEntry: new Date(2030, 4, day) }, isFinal: true });
    const [same, other] = [await applyFor(1), await applyFor(9)];
    // The first page of a declaration names no day yet. When the mainland's service is cut off, only the visa is stored.
    await faults({ match: lastStep, status: 0 });
    const { records: cutOff } = await givingUpSoon(() => app.saveArrival({ form: { ...form, dateOfArrival: null }, isFinal: false }));
    await faults();
    await server.ask('POST', '/local/clock', { body: { now: new Date(Date.now() + 60_000) } });
    expect((await app.saveArrival({ form: { ...form, passportNumber: 'X2' }, isFinal: true })).isSaved).toBe(true);
    await server.ask('POST', '/local/clock', { body: {} });
    const isGone = ({ records }: typeof same) => ({ key: records!.invoiceMovement!.key, isDelete: records === same.records });
    expect(await invoices()).toEqual(expect.arrayContaining([same, other].map((each) => expect.objectContaining(isGone(each)) as object)));
    const gone = (await visas()).filter(({ isDeleted }) => isDeleted).map(({ headerKey }) => headerKey);
    const left = edition === 'mainland' ? [same.records, cutOff] : [same.records];
    expect(new Set(gone)).toEqual(new Set(left.map((records) => records!.visaHeader!.key)));
  });

  it('keeps both drafts of a traveller that two phones confirm in the same moment, and lets nobody pay for both', async () => {
    await signIn(edition);
    const request = { ...VISA, form: { ...VISA.form, profile_key: `bo ${edition}` } };
    const phones = [await app.saveVisaOnline(request), await app.saveVisaOnline(request)];
    await Promise.all(phones.map(({ rows }) => app.saveVisaOnline({ ...request, ...rows, isFinal: true })));
    expect((await visas()).map(({ isDeleted }) => isDeleted)).toEqual([false, false, false, false]);
    expect((await invoices()).some(({ isDelete }) => isDelete)).toBe(true);
  });

  it('keeps a group together: members are added, changed and taken out', async () => {
    await signIn(edition);
    const member = (name: string) => ({
      ...TRAVELLER,
      profile_key: name,
      surname: name,
      dateOfBirth: undefined,
      visaOption: VISA_OPTIONS.VISA_T,
      visaType: TOURIST_VISA,
    });
    const group = { ...ARRIVAL, form: { groupName: 'Family', dateOfArrival: ARRIVAL.form.dateOfArrival, payment_option: PAYMENT_OPTIONS.CARD } };
    const first = await app.saveArrival({ ...group, form: { ...group.form, members: [member('anna'), member('bo')] } });
    const members = [{ ...member('anna'), surname: 'Changed' }, member('cai')];
    expect((await app.saveArrival({ ...group, ...first.rows, form: { ...group.form, members }, isFinal: true })).isSaved).toBe(true);

    const live = (rows: (ArrivalMovement | VisaMovement)[]) => new Set(rows.filter((row) => !row.isDeleted && !row.isHeader).map(({ surname }) => surname));
    expect(live(await arrivals())).toEqual(new Set(['Changed', 'cai']));
    expect(live(await visas())).toEqual(new Set(['Changed', 'cai']));
    expect(await arrivals()).toHaveLength(4);
    expect(await invoices()).toMatchObject([{ total_amount: totalFor(2) }]);
  });

  it('corrects and deletes the declaration of a group without the traveller who has arrived', async () => {
    await signIn(edition);
    const members = ['anna', 'bo'].map((name) => ({ ...TRAVELLER, profile_key: name, givenName: name, visaOption: VISA_OPTIONS.E_VISA }));
    const form = { groupName: 'Family', dateOfArrival: ARRIVAL.form.dateOfArrival, hotelName: 'Raffles', members };
    const { rows, records } = await app.saveArrival({ form, isFinal: true });
    const { key } = records!.memberDetails![0]!.arrival_member;
    const place = `/v1/projects/demo-orvanta/databases/(default)/documents/cam_arrival_movement/${key}?updateMask.fieldPaths=status`;
    const fields = toFields({ status: STATUS_OBJ_V2.ARRIVED });
    expect((await server.ask('PATCH', place, { token: 'owner', body: { fields } })).status).toBe(200);

    const corrected = { ...ARRIVAL, ...rows, form: { ...form, hotelName: 'Riverside' }, isFinal: true };
    expect((await app.saveArrival(corrected)).isSaved).toBe(true);
    const stored = async () => Object.fromEntries((await arrivals()).map((row) => [row.isHeader ? 'header' : row.givenName, row]));
    expect(await stored()).toMatchObject({ header: { hotelName: 'Riverside' }, anna: { hotelName: 'Raffles' }, bo: { hotelName: 'Riverside' } });
    expect(await app.deleteArrivalByHeader(records!.arrivalHeader)).toBe(true);
    expect(await stored()).toMatchObject({ header: { isDeleted: true }, anna: { isDeleted: false }, bo: { isDeleted: true } });
  });

  it('deletes only those who are not handed in where a device still shows a group as a draft', async () => {
    await signIn(edition);
    const member = (name: string, visa: object) => ({ ...TRAVELLER, profile_key: name, givenName: name, ...visa });
    const members = [member('anna', { visaOption: VISA_OPTIONS.E_VISA }), member('bo', { visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA })];
    const form = { groupName: 'Family', dateOfArrival: ARRIVAL.form.dateOfArrival, payment_option: PAYMENT_OPTIONS.CARD, members };
    const { records } = await app.saveArrival({ form, isFinal: true });
    const { arrivalHeader } = records!;
    expect(arrivalHeader.status).toEqual(STATUS_OBJ_V2.ACTIVE);
    expect(await app.deleteArrivalByHeader({ ...arrivalHeader, status: STATUS_OBJ_V2.PENDING })).toBe(true);
    const stored = Object.fromEntries((await arrivals()).map((row) => [row.isHeader ? 'header' : row.givenName, row]));
    const active = { isDeleted: false, status: STATUS_OBJ_V2.ACTIVE };
    expect(stored).toMatchObject({ header: active, anna: active, bo: { isDeleted: true } });
  });

  it('gives every application a number of its own, and begins anew with the month', async () => {
    await signIn(edition);
    const { getApplicationNumber } = await app.getBackend();
    await server.ask('POST', '/local/clock', { body: { now: '2030-05-31T16:30:00Z' } });
    const numbers = await Promise.all([1, 2, 3].map(() => getApplicationNumber()));
    expect(new Set(numbers)).toEqual(new Set(['30050000001', '30050000002', '30050000003']));
    // In Doreduru it is already the first of June.
    await server.ask('POST', '/local/clock', { body: { now: '2030-05-31T17:30:00Z' } });
    expect(await getApplicationNumber()).toBe('30060000001');
    await server.ask('POST', '/local/clock', { body: {} });
  });

  it('saves profiles and their pictures', async () => {
    await signIn(edition);
    const form = { ...TRAVELLER, email: ' anna@example.org ', passport: picture(`scan ${edition}`) };
    const created = await app.onSaveProfile(form, null);
    const changed = await app.onSaveProfile({ ...form, surname: 'Bergman', passport: created!.passport }, created);
    expect(changed!.key).toBe(created!.key);
    // The global edition writes new answers of an application into the profile. The mainland's profiles have them already.
    await app.saveVisaOnline({ ...VISA, form: { ...VISA.form, profile_key: created!.key, phoneNumber: '699' }, typed: ['phoneNumber'] });
    const { fetchProfileByKey } = await app.getBackend();
    const stored = await fetchProfileByKey(created!.key);
    const phoneNumber = edition === 'global' ? '699' : '612';
    expect(stored).toMatchObject({ phoneNumber, created_by: owner, surname: 'BERGMAN', email: 'anna@example.org', passport: { key: created!.passport!.key } });
    expect(stored!.created_at).toBeTruthy();
    expect(await app.removeProfiles([created!.key])).toBe(true);
    expect(await fetchProfileByKey(created!.key)).toMatchObject({ isDeleted: true, surname: 'BERGMAN' });
  });

  it.each([100, 500, 900, 1300])('leaves nothing of slow work to whoever signs in %s ms later', async (moment) => {
    await signIn(edition);
    const { records } = await app.saveVisaOnline(VISA);
    const { visaDetail } = records!;
    const file = picture(`left ${edition} ${moment}`);
    await faults({ match: '*', delayMs: 400 });
    const work = [
      app.onSaveProfile({ ...TRAVELLER, passport: file }, null),
      app.saveArrival(ARRIVAL),
      app.saveVisaOnline({ ...VISA, form: { ...VISA.form, photo: file } }),
      app.uploadVisaDocumentFiles(visaDetail!.key, [file]),
      app.deleteVisaOnline(visaDetail!),
    ];
    await pause(moment);
    await faults();

    owner = '';
    await signIn(edition);
    const since = (await requestsSince(0)).at(-1)!.n;
    await Promise.all(work);
    expect(app.useDataStore.getState().processing).toBe(false);
    await pause(800);
    expect((await requestsSince(since)).filter(({ path }) => /commit|upload|\/v0\/b|batch-set|create-user/.test(path))).toEqual([]);
    for (const name of ['profiles', 'cam_arrival_movement', 'cam_visa_online_movement']) {
      expect([await rowsOf(name), await rowsOf(name, 'updated_by')], name).toEqual([[], []]);
    }
  });

  it('stores those documents of an application that have gone up, and names the others', async () => {
    await signIn(edition);
    const { records } = await app.saveVisaOnline(VISA);
    const { key } = records!.visaDetail!;
    const note = picture(`note ${edition}`);
    expect(await app.uploadVisaDocumentFiles(key, [note])).toEqual({ isSaved: true, failed: [] });
    await faults({ match: edition === 'global' ? '/v0/b/' : '/storage/upload', status: 403 });
    const lost = picture(`lost ${edition}`);
    expect(await app.uploadVisaDocumentFiles(key, [lost])).toEqual({ isSaved: false, failed: [lost] });
    expect(await app.uploadVisaDocumentFiles(key, [note, lost])).toEqual({ isSaved: true, failed: [lost] });
    const row = (await visas()).find((each) => each.key === key)!;
    expect(row.refOtherDocumentsFiles).toMatchObject([{ name: expect.stringContaining('note') as string }]);
  });
});

it('keeps the stored pictures of a traveller who is changed at a counter', async () => {
  await signIn('global');
  const stored = await app.onSaveProfile({ ...TRAVELLER, passport: picture('kept') }, null);
  const { action } = app.useAuthStore.getState();
  action.setConfig({ is_counter: true });
  await app.onSaveProfile({ ...TRAVELLER, surname: 'Bergman' }, stored);
  action.setConfig({});
  expect(await (await app.getBackend()).fetchProfileByKey(stored!.key)).toMatchObject({ surname: 'BERGMAN', passport: { key: stored!.passport!.key } });
});

it('drops a save that arrives after a newer one', async () => {
  await signIn('global');
  const draft = await app.saveVisaOnline(VISA);
  const change = (surname: string) => app.saveVisaOnline({ ...VISA, ...draft.rows, form: { ...VISA.form, surname } });
  await faults({ match: 'documents:commit', delayMs: 2500, times: 1 });
  expect((await givingUpSoon(() => change('Late'))).isSaved).toBe(false);
  expect((await change('Newer')).isSaved).toBe(true);
  await pause(1000);
  expect((await visas()).find(({ isHeader }) => !isHeader)!.surname).toBe('Newer');
});

it('writes nothing once it has given up', async () => {
  await signIn('global');
  await faults({ match: 'documents:batchGet', delayMs: 2500, times: 1 });
  expect((await givingUpSoon(() => app.saveArrival(ARRIVAL))).isSaved).toBe(false);
  await pause(1000);
  expect(await arrivals()).toEqual([]);
});

it('finds a whole family by the number in its form, also after it was corrected', async () => {
  await signIn('global');
  const { key } = (await app.onSaveProfile({ ...TRAVELLER, phoneNumber: '' }, null))!;
  const leader = { ...TRAVELLER, profile_key: key, visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA };
  const child = { ...leader, profile_key: 'child', passportNumber: 'X2', phoneNumber: '' };
  const form = { ...ARRIVAL.form, payment_option: PAYMENT_OPTIONS.CASH };
  const first = await app.saveArrival({ form: { ...form, members: [leader, child] }, isFinal: true });
  const search = (phoneNumber: string) => app.checkUpdateArrival({ ...child, phoneNumber }, 20300501);
  expect(await search('612')).toMatchObject({ passportNumber: 'X2' });

  const [, saved] = first.rows.groupMembers!;
  await app.saveArrival({ ...first.rows, form: { ...form, members: [{ ...leader, phoneNumber: '699', typed: ['phoneNumber'] }, saved!] }, isFinal: true });
  expect([await search('612'), await search('699')]).toMatchObject([null, { passportNumber: 'X2' }]);
  const { fetchProfileByKey } = await app.getBackend();
  expect(await fetchProfileByKey(key)).toMatchObject({ phoneNumber: '699' });
});

it('finds a refused declaration, unless the traveller has another one', async () => {
  await signIn('global');
  const form = { ...ARRIVAL.form, passportNumber: 'X8', payment_option: PAYMENT_OPTIONS.CASH };
  const { records } = await app.saveArrival({ form, isFinal: true });
  await server.ask('POST', '/local/operator', { body: { application: records!.arrivalDetail!.visa_key, status: VISA_STATUS_OBJ.REJECTED.key } });
  const search = () => app.checkUpdateArrival(form, 20300401);
  expect(await search()).toMatchObject({ headerKey: records!.arrivalHeader.key, status: { key: 10 } });

  const another = await app.saveArrival({ form: { ...form, dateOfArrival: new Date(2030, 3, 20) }, isFinal: true });
  expect(await search()).toMatchObject({ headerKey: another.records!.arrivalHeader.key });
});

it('finds the same traveller’s declarations by passport, person or phone', async () => {
  await signIn('global');
  const olsen = { ...TRAVELLER, surname: 'Olsen', passportNumber: 'X7' };
  await app.saveArrival({ ...ARRIVAL, form: { ...ARRIVAL.form, ...olsen, payment_option: PAYMENT_OPTIONS.CASH }, isFinal: true });
  // From here on somebody uses another phone.
  await signIn('global');
  const { checkExistArrivalProfile, checkExistPassportNo, checkUpdateArrival } = app;
  const { getArrivalsByHeaderKey } = await app.getBackend();
  const told = (await checkExistArrivalProfile(olsen, 20300501))!;
  expect(told).toMatchObject([{ isHeader: false, surname: 'Olsen' }]);
  expect(await checkExistArrivalProfile({ ...olsen, passportNumber: 'NEW' }, 20300501)).toMatchObject([{ key: told[0]!.key }]);
  expect(await checkExistArrivalProfile(olsen, 20300502)).toEqual([]);
  // Only the passport and the phone number together find the declaration.
  const found = (await checkExistPassportNo(olsen, 20300501, false))!;
  expect(found).toMatchObject([{ key: told[0]!.key, phoneNumber: '612' }]);
  expect(await checkExistPassportNo(olsen, 20300502, false)).toEqual([]);
  const { phoneNumber: _phone, ...scanned } = olsen;
  expect(await checkExistPassportNo(scanned, 20300501, true)).toEqual(found);
  expect(await checkExistPassportNo(scanned, 20300502, true)).toEqual([]);
  expect(await checkUpdateArrival({ ...olsen, passportNumber: ' X7 ', phoneNumber: '0612' }, 20300501)).toEqual(found[0]);
  expect(await getArrivalsByHeaderKey(found[0]!.headerKey!)).toHaveLength(2);
});
