/*
 * Runs the same scenarios against both editions of the backend, with one local test server behind
 * them. The modules are loaded once, so the edition, the session and the cloud connection are
 * shared state, and each edition's block sets them up anew before its tests. Tests write records
 * straight into the server's documents, then read them through the backend or through functions
 * made with `askServer` and `followServer`. The last test feeds invented answers to the mainland's
 * numbering instead.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { toFields } from '../../local-server/documents/plain';
import { testServer } from '../../local-server/testing/testServer';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { PAYMENT_STATUS } from '@/shared/domain/statuses/statuses';
import { API_ENDPOINT } from '../rest/endpoints';
import type { Service } from './mainland/serviceOf';
import type { Backend, ListPage, ListRequest } from './types';

const server = testServer('demo');

/**
 * Imports when called, not at the top: static imports are evaluated before any hook runs, so a
 * module that reads the server's address while loading would miss it.
 */
const load = async () => ({
  ...(await import('.')),
  ...(await import('./askServer')),
  ...(await import('./applicationNumber')),
  ...(await import('./mainland/numbers')),
  ...(await import('../cloud')),
  ...(await import('../session/signIn')),
  ...(await import('../session/signOut')),
  ...(await import('@/shared/edition')),
});
let app: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await load();
});

/**
 * Writes past the backend, as if another device had changed the record. The request names no field
 * mask, so callers pass the whole record, not only the changed fields.
 */
const write = (path: string, record: Record<string, unknown>) =>
  server.ask('PATCH', `/v1/projects/demo-orvanta/databases/(default)/documents/${path}`, { token: 'owner', body: { fields: toFields(record) } });

describe.each(['global', 'mainland'] as const)('%s edition', (edition) => {
  let backend: Backend;
  let uid: string;
  beforeAll(async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    // The second edition's block starts with the first one's session still open. Sign out before
    // switching, and get the backend last, because it works for whoever is signed in at that
    // moment.
    await app.onSignOutAll();
    app.setEdition(edition);
    uid = (await app.onSignInWithAnonymously())!.key;
    backend = await app.getBackend();
  });

  async function readAll(request: ListRequest) {
    const rows: ReferenceOption[] = [];
    // An undefined page means that nothing has been read yet, so the loop runs at least once. In
    // the cloud a full page of 30 names its last record as `next`: 60 records take three requests,
    // the third of them empty.
    for (let page: ListPage | undefined; page === undefined || page.next;) {
      page = await backend.fetchDataSelector({ ...request, pageParam: page?.next });
      rows.push(...page.results);
    }
    return rows;
  }

  it.each<[ListDataType, string | undefined]>([
    ['GEO_COUNTRIES', 'en_short_name'],
    ['CARRIER_CODES', 'name'],
    ['PORT_OF_ENTRY', undefined],
    ['OCCUPATION', 'order'],
  ])('reads every record of %s once', async (listType, orderByField) => {
    const rows = await readAll({ listType, orderByField });
    expect(rows.length).toBeGreaterThan(20);
    // A record that came on two pages would make the set smaller than the list.
    expect(new Set(rows.map(({ key }) => key)).size).toBe(rows.length);
    // A sorted cloud query leaves out records that lack the sort field. Reading again by id alone
    // shows whether any went missing.
    if (orderByField) expect(rows.length).toBe((await readAll({ listType })).length);
  });

  it('searches, narrows and looks up', async () => {
    const search = { listType: 'GEO_COUNTRIES', orderByField: 'en_short_name', searchText: 'fran' } as const;
    // Matching against an array also checks its length, so exactly one country may be found.
    expect((await backend.fetchDataSelector(search)).results).toMatchObject([{ alpha_3_code: 'FRA' }]);
    // No purpose of travel belongs to an exemption, but people with an exemption must name a purpose too.
    const purposes = (selectedKey?: string, searchText?: string) => readAll({ listType: 'TRAVEL_PURPOSE', orderByField: 'order', selectedKey, searchText });
    expect(await purposes('EXEMPTION')).toEqual(await purposes());
    // The cloud has no search terms for this list and ignores the text, so only the mainland can
    // be expected to find nothing.
    if (edition === 'mainland') expect(await purposes('T', 'employment')).toEqual([]);
    const [province] = await readAll({ listType: 'GEO_PROVINCE', orderByField: 'en_name' });
    const districts = await readAll({ listType: 'GEO_DISTRICT', selectedKey: province!.key });
    expect(districts.every(({ province: parent }) => typeof parent === 'object' && parent?.key === province!.key)).toBe(true);
    expect(await backend.fetchDefaultData({ listType: 'GEO_PROVINCE', selectedKey: province!.key })).toMatchObject({ key: province!.key });
    expect(await backend.fetchDefaultData({ listType: 'OCCUPATION' })).toBeNull();
    const currency = (await backend.fetchDefaultData({ listType: 'GOOD_CURRENCY' }))!;
    expect(currency.isDefault).toBe(true);
    await write(`good_currency/${currency.key}`, { ...currency, isDefault: false });
    // With no currency marked as default, the global edition answers null, while the mainland
    // takes the first one. The record is then restored, because both editions read the same
    // server.
    expect((await backend.fetchDefaultData({ listType: 'GOOD_CURRENCY' })) === null).toBe(edition === 'global');
    await write(`good_currency/${currency.key}`, currency);

    const lists = [backend.fetchVisaTermConditions(), backend.fetchPassportType()];
    for (const rows of await Promise.all(lists)) expect(rows.length).toBeGreaterThan(1);
  });

  it('asks for a feature in the words of each edition, and follows what changes', async () => {
    const invoice = { key: `bill-${edition}`, created_by: uid, visaHeaderKey: 'v', isPaid: PAYMENT_STATUS.Unpaid, updated_at: new Date() };
    await write(`invoice/${invoice.key}`, invoice);
    // One function serves both calls below, since the mainland answers with a promise even when it
    // is followed.
    const mainland = ({ readByKey }: Service, key: string) => readByKey<Invoice>(API_ENDPOINT.INVOICE, key);
    const readInvoice = app.askServer({ global: ({ doc, invoiceRef, readRow }, key: string) => readRow<Invoice>(doc(invoiceRef(), key)), mainland });
    const watchInvoice = app.followServer({ global: ({ doc, invoiceRef, liveRow }, key: string) => liveRow<Invoice>(doc(invoiceRef(), key)), mainland });
    expect(await readInvoice(invoice.key)).toMatchObject({ key: invoice.key });
    expect(await backend.currentInvoice('v', invoice.key)).toMatchObject({ key: invoice.key });

    // The mainland's service is asked again only after a while: false timers make this test quick.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
    const heard: (number | undefined)[] = [];
    const fail = vi.fn();
    const stop = watchInvoice(invoice.key)((change) => heard.push(change?.isPaid?.key), fail);
    await vi.waitFor(() => expect(heard).toEqual([2]));
    await write(`invoice/${invoice.key}`, { ...invoice, isPaid: PAYMENT_STATUS.Paid });
    // As long as the pause between two questions to the mainland's service. The cloud reports the
    // change by itself.
    await vi.advanceTimersByTimeAsync(10_000);
    await vi.waitFor(() => expect(heard.at(-1)).toBe(1));
    // After stopping, another write and another full period must add nothing to this length.
    const { length } = heard;
    stop();
    await write(`invoice/${invoice.key}`, invoice);
    await vi.advanceTimersByTimeAsync(10_000);
    vi.useRealTimers();
    expect([heard.length, fail.mock.calls]).toEqual([length, []]);
  });

  it('marks a profile as deleted without sending it anew', async () => {
    const key = `doe-${edition}`;
    await backend.save([{ collection: 'profiles', record: { key, surname: 'DOE', created_by: uid, isDeleted: false } }]);
    await backend.save([{ collection: 'profiles', record: { key, isDeleted: true, updated_at: backend.serverTimestamp() } }]);
    expect(await backend.fetchProfileByKey(key)).toMatchObject({ surname: 'DOE', isDeleted: true });
    const requests = (await server.ask('GET', '/local/requests')).json() as { path: string }[];
    // The mainland creates the profile here with the first save, and a second request would mean
    // that the deletion sent it anew. The global edition saves to the cloud instead.
    expect(requests.filter(({ path }) => path.endsWith(API_ENDPOINT.CREATE_USER_PROFILE))).toHaveLength(edition === 'mainland' ? 1 : 0);
  });

  it('takes no silence for an empty answer', async () => {
    const { disableNetwork, enableNetwork, firestore } = await app.openCloud();
    await disableNetwork(firestore);
    const heard: unknown[] = [];
    // Without a `mainland` function, both editions listen to the cloud here.
    const watchBills = app.followServer({
      global: ({ invoiceRef, liveRows, matching }, visaHeaderKey: string) => liveRows(invoiceRef(), ...matching({ visaHeaderKey, created_by: uid })),
    });
    const stop = watchBills('without a bill')((rows) => heard.push(rows), vi.fn());
    await new Promise((resolve) => setTimeout(resolve, 100));
    // Offline, the empty result comes from the device's memory and must not reach the listener.
    // Only the server's own empty answer may, once the network is back.
    expect(heard).toEqual([]);
    await enableNetwork(firestore);
    await vi.waitFor(() => expect(heard).toEqual([[]]));
    stop();
  });
});

it('numbers an application of the mainland edition, whatever the service answers', async () => {
  const readOne = async () => ({ payment_application_month_key: app.toMonthReceiptKey(new Date()), payment_application_number: 7 });
  const draw = (put: (path: string, body: unknown) => Promise<unknown>) => app.drawMainlandNumber({ readOne, put } as unknown as Service);
  // The service answers with the number that follows, so 9 means that 8 was drawn. Without an
  // answer, the 7 from the counter stands.
  expect(await draw(async () => ({ payment_application_number: 9 }))).toMatch(/0000008$/);
  expect(await draw(async () => null)).toMatch(/0000007$/);
  expect(await draw(async (_path, body) => body)).toMatch(/0000007$/);
});
