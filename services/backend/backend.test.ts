import { beforeAll, describe, expect, it, vi } from 'vitest';
import { toFields } from '../../local-server/documents/plain';
import { testServer } from '../../local-server/testing/testServer';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { ListDataType, ReferenceOption } from '@/shared/domain/referenceLists';
import { PAYMENT_STATUS } from '@/shared/domain/statuses';
import type { Backend, ListPage, ListRequest } from './types';

const server = testServer('demo');

const load = async () => ({
  ...(await import('.')),
  ...(await import('../session/signIn')),
  ...(await import('../session/signOut')),
  ...(await import('../edition/current')),
});
let app: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await load();
});

const write = (path: string, record: Record<string, unknown>) =>
  server.ask('PATCH', `/v1/projects/demo-orvanta/databases/(default)/documents/${path}`, { token: 'owner', body: { fields: toFields(record) } });

describe.each(['global', 'mainland'] as const)('%s edition', (edition) => {
  let backend: Backend;
  let uid: string;
  beforeAll(async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    await app.onSignOutAll();
    app.setEdition(edition);
    uid = (await app.onSignInWithAnonymously())!.key;
    backend = await app.getBackend();
  });

  async function readAll(request: ListRequest) {
    const rows: ReferenceOption[] = [];
    for (let page: ListPage | undefined; page === undefined || page.next; ) {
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
    expect(new Set(rows.map(({ key }) => key)).size).toBe(rows.length);
    if (orderByField) expect(rows.length).toBe((await readAll({ listType })).length);
  });

  it('searches, narrows and looks up', async () => {
    const search = { listType: 'GEO_COUNTRIES', orderByField: 'en_short_name', searchText: 'fran' } as const;
    expect((await backend.fetchDataSelector(search)).results).toMatchObject([{ alpha_3_code: 'FRA' }]);
    const [province] = await readAll({ listType: 'GEO_PROVINCE', orderByField: 'en_name' });
    const districts = await readAll({ listType: 'GEO_DISTRICT', selectedKey: province!.key });
    expect(districts.every(({ province: parent }) => typeof parent === 'object' && parent?.key === province!.key)).toBe(true);
    expect(await backend.fetchDefaultData({ listType: 'GEO_PROVINCE', selectedKey: province!.key })).toMatchObject({ key: province!.key });
    expect(await backend.fetchDefaultData({ listType: 'OCCUPATION' })).toBeNull();
    const currency = (await backend.fetchDefaultData({ listType: 'GOOD_CURRENCY' }))!;
    expect(currency.isDefault).toBe(true);
    await write(`good_currency/${currency.key}`, { ...currency, isDefault: false });
    expect((await backend.fetchDefaultData({ listType: 'GOOD_CURRENCY' })) === null).toBe(edition === 'global');
    await write(`good_currency/${currency.key}`, currency);

    const [airline] = await readAll({ listType: 'CARRIER_CODES', orderByField: 'iata' });
    expect(await backend.getFlight(` ${airline!.iata!.toLowerCase()} `)).toMatchObject({ id: airline!.id });
    expect(await backend.getFlight('-')).toBeNull();
    expect(await backend.fetchMrzNationality('FRA')).toMatchObject({ alpha_3_code: 'FRA' });
    expect(await backend.fetchVisaExceptions('-', '-')).toBeNull();
    const lists = [backend.fetchVisaType(), backend.fetchDeclarationQuestion(), backend.fetchVisaTermConditions(), backend.fetchPassportType()];
    for (const rows of await Promise.all(lists)) expect(rows.length).toBeGreaterThan(1);
  });

  it('hears of a payment, and lets it be checked', async () => {
    const invoice = { key: `bill-${edition}`, created_by: uid, visaHeaderKey: 'v', isPaid: PAYMENT_STATUS.Unpaid, updated_at: new Date() };
    await write(`invoice/${invoice.key}`, invoice);
    // The mainland's service is asked again after a while, which nobody waits for here.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
    const heard: (number | undefined)[] = [];
    const stop = backend.watchInvoice({ key: invoice.key, visaHeaderKey: 'v' }, (change) => heard.push(change?.isPaid?.key));
    await vi.waitFor(() => expect(heard).toEqual([2]));
    expect(await backend.checkPayment(invoice.key)).toMatchObject({ code: 2 });
    await expect(backend.checkPayment('none')).rejects.toMatchObject({ code: 0 });
    await write(`invoice/${invoice.key}`, { ...invoice, isPaid: PAYMENT_STATUS.Paid });
    await vi.advanceTimersByTimeAsync(10_000);
    await vi.waitFor(() => expect(heard.at(-1)).toBe(1));
    stop();
    vi.useRealTimers();
    expect(await backend.checkPayment(invoice.key)).toMatchObject({ code: 1 });
    expect(await backend.currentInvoice('v', invoice.key)).toMatchObject({ key: invoice.key });
  });
});

it('lists declarations of one day over several pages', async () => {
  app.setEdition('global');
  const created_by = (await app.onSignInWithAnonymously())!.key;
  const row = { created_by, isHeader: true, isDeleted: false, isKhmerCitizen: false, dateArrivalKey: 20260101, status: { key: 5 }, type: { key: 2 } };
  for (let index = 0; index < 25; index += 1) await write(`cam_arrival_movement/day-${index}`, { ...row, key: `day-${index}` });
  const { fetchSubmissions } = await app.getBackend();
  const read = (after: ArrivalMovement | null) =>
    new Promise<ListPage<ArrivalMovement>>((resolve, reject) => {
      const stop = fetchSubmissions({ created_by, expiryKey: 20260202, cardType: 'FOREIGN' }, after, (page) => setTimeout(() => (stop(), resolve(page))), reject);
    });
  const first = await read(null);
  const second = await read(first.next);
  expect([first.results.length, second.results.length, second.next]).toEqual([20, 5, null]);
  expect(new Set([...first.results, ...second.results].map(({ key }) => key)).size).toBe(25);
});
