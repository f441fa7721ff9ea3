/*
 * Runs the REST endpoints end to end: records go in through one request and come back through
 * another, and once through the document API to see how they are stored. The cases share one
 * server object, and `client` gives each caller a guest identity of its own, whose `id` goes into
 * `created_by` as the owner. Cases about rights therefore need two guests. Status codes are
 * checked on the whole answer from `send` or `server.ask`, while `get` hands back the `data` part
 * alone.
 */
import { describe, expect, it } from 'vitest';
import { dayKey } from '../days';
import { testServer } from '../testing/testServer';

const server = testServer('demo');
type Row = Record<string, unknown> & { key: string };

/**
 * A marker inside a write, told apart by `_methodName` like the increment below. The server puts
 * its own time in its place.
 */
const time = { _methodName: 'serverTimestamp' };

/**
 * Each call signs in another guest, so two calls give two owners. `get` drops the status, so a
 * refusal has to be tested with `send` or `server.ask`. The type `never` lets callers assign the
 * data to whatever type they expect.
 */
async function client() {
  const guest = await server.guest();
  const get = async (path: string) => ((await server.ask('GET', `/api${path}`, guest)).json() as { data: never }).data;
  const send = (method: 'POST' | 'PUT', path: string, body: unknown) => server.ask(method, `/api${path}`, { ...guest, body });
  return { ...guest, get, send };
}

describe('records', () => {
  it('merges by field and resolves times and increments', async () => {
    const { id, get, send } = await client();
    const row = { key: 'h1', headerKey: 'h1', isHeader: true, isDeleted: false, created_by: id, created_at: time, updated_at: time };
    // `visaHeaderKey` is here to disappear: the second write sends a `visaOption` without it.
    const visaOption = { key: 'VISA_T', visaHeaderKey: 'old' };
    const member = { ...row, key: 'd1', isHeader: false, surname: 'DOE', visaOption, dateOfBirth: '1990-03-05T00:00:00.000Z' };
    expect((await send('POST', '/eform/batch-set-arrival-movement', { h1: row, d1: member })).status).toBe(200);
    // Names only `d1` and some of its fields. `h1` has to stay, and so do the surname and date of
    // birth that this write leaves out.
    await send('POST', '/eform/batch-set-arrival-movement', {
      d1: { status: { key: -1, text: 'Deleted' }, isDeleted: true, visaOption: { key: 'VISA_E' }, updated_at: time },
    });

    const rows: Row[] = await get('/eform/fetch-arrival-movement/h1');
    // The list still contains records marked as deleted, so both rows come back and clients must
    // look at `isDeleted` themselves.
    const deleted = rows.find(({ key }) => key === 'd1')!;
    expect(rows).toHaveLength(2);
    expect(deleted).toMatchObject({ surname: 'DOE', isDeleted: true, visaOption: { key: 'VISA_E' }, dateOfBirth: member.dateOfBirth });
    // The merge stops at the top-level fields: a nested object is replaced whole. `toMatchObject`
    // above would overlook a leftover `visaHeaderKey`, but `toEqual` does not.
    expect(deleted.visaOption).toEqual({ key: 'VISA_E' });
    expect(Date.parse(String(deleted.updated_at))).toBeGreaterThan(Date.parse(String(deleted.created_at)));
    // Stored as times and not as texts, so that the document database sorts by time.
    const stored = await server.ask('GET', '/v1/projects/p/databases/(default)/documents/cam_arrival_movement/d1', { token: 'owner' });
    // `dateOfBirth` was sent as ISO text, so a `timestampValue` shows that it was converted on its
    // way into the store.
    expect(stored.json()).toMatchObject({
      fields: { dateOfBirth: { timestampValue: expect.any(String) as string }, updated_at: { timestampValue: expect.any(String) as string } },
    });

    // With a day key such as 20260501, `slice(4, 6)` gives the month "05".
    const counter = { payment_application_month_key: String(dayKey(new Date())).slice(4, 6), payment_application_number: 2 };
    // The number is a plain 2 and the stored month differs, so the endpoint writes the body as it
    // is. If the stored month were already this one, it would add 1 instead.
    await send('PUT', '/setting/update-general', counter);
    // Here the number is an increment and not a plain number, so the body is again written
    // unchanged, and the store resolves it: 2 + 1 = 3.
    await send('PUT', '/setting/update-general', { ...counter, payment_application_number: { _methodName: 'increment', value: 1 } });
    expect(await get('/setting/general')).toMatchObject({ payment_application_number: 3 });
  });

  it('finds an application by its own header, by its declaration’s, and by its status', async () => {
    const { id, get, send } = await client();
    const row = {
      headerKey: 'v 1',
      arrival_header_key: 'a1',
      isDeleted: false,
      created_by: id,
      status: { key: 20, text: 'Granted' },
      visaOption: { key: 'E_VISA' },
    };
    // The three rows differ only in `isHeader`. A search by either header key gives all three, but
    // the search by status gives one result for the application and not one for each row.
    await send('POST', '/eform/batch-set-visa-online-movement', {
      'v 1': { ...row, isHeader: true },
      d2: { ...row, isHeader: false },
      d3: { ...row, isHeader: false },
    });
    // The key "v 1" contains a space, so this also covers the decoding of the path. The second
    // argument of `expect` names the key that failed.
    for (const key of ['v%201', 'a1']) expect(await get(`/eform/fetch-visa-movement-by-header/${key}`), key).toHaveLength(3);
    expect(((await send('POST', '/eform/get-visa-online-by-status', { statusKeys: [10, 20] })).json() as { data: Row[] }).data).toHaveLength(1);
    expect(((await send('POST', '/eform/get-visa-online-by-status', { statusKeys: [3] })).json() as { data: Row[] }).data).toHaveLength(0);
  });

  it('refuses a second person the records of the first', async () => {
    const owner = await client();
    const own = { created_by: owner.id, isDeleted: false, headerKey: 's1' };
    await owner.send('POST', '/eform/batch-set-arrival-movement', { s1: own });
    await owner.send('POST', '/eform/batch-set-visa-online-movement', { s1: own });
    await owner.send('POST', '/eform/set-invoice/s1', own);
    await owner.send('POST', '/eform/create-user-profile', { key: 'p1', surname: 'DOE' });
    // Shows that the profile exists for its owner. Without this, the null that the other guest
    // gets below would prove nothing.
    expect(await owner.get('/eform/profile/p1')).toMatchObject({ surname: 'DOE' });

    const other = await client();
    // Reads and writes on records of the first guest, then two paths whose encoded "../" would
    // lead out of their own collection into `e_form_users`.
    const attempts: [method: string, path: string, body?: unknown][] = [
      ['GET', '/eform/get-visa-online-movement/s1'],
      ['GET', '/eform/invoice/s1'],
      ['POST', '/eform/set-invoice/s1', { total_amount: 0 }],
      ['POST', '/eform/batch-set-arrival-movement', { s1: { isDeleted: true } }],
      ['GET', `/eform/invoice/${encodeURIComponent(`../e_form_users/${owner.id}/profiles/p1`)}`],
      ['GET', '/setting/fetch-settings/..%2Fe_form_users'],
    ];
    // Each request is sent twice. A valid token of the wrong person gives 403, and a token spoilt
    // by one more letter gives 401, so clients can tell missing rights from a missing session.
    for (const [method, path, body] of attempts) {
      expect((await server.ask(method, `/api${path}`, { token: other.token, body })).status, path).toBe(403);
      expect((await server.ask(method, `/api${path}`, { token: `${other.token}x`, body })).status, path).toBe(401);
    }
    // These reads are not refused but come back empty: null for the profile and an empty list for
    // the movements, just as if the records did not exist.
    expect(await other.get('/eform/profile/p1')).toBeNull();
    for (const list of ['fetch-arrival-movement', 'fetch-visa-movement-by-header']) expect(await other.get(`/eform/${list}/s1`)).toEqual([]);
  });
});

// The token sent here is the word "null", and these endpoints must answer all the same.
it('gives configuration and reference lists to clients without a token', async () => {
  const get = async (path: string) => ((await server.ask('GET', `/api${path}`, { token: 'null' })).json() as { data: never }).data;
  expect(await get('/setting/eform?')).toMatchObject({ key: 'eform' });
  // The second slash ends up at the start of the endpoint's tail, which strips it, so the list
  // read is `settings/eform/terms_conditions`.
  expect(await get('/setting/fetch-settings//eform/terms_conditions?')).not.toHaveLength(0);
  expect(await get('/eform/fetch-country-by-code?code=FRA')).toMatchObject([{ alpha_3_code: 'FRA' }]);
  // A lookup of one airline answers null when no code matches, whereas the country lookup above
  // answers a list.
  expect(await get('/eform/fetch-airline-by-code?iata=-')).toBeNull();
  // A text that is no date parses to NaN, which is not greater than 0, so this also checks the
  // format.
  expect(Date.parse(await get('/auth/get-server-timestamp?'))).toBeGreaterThan(0);

  const whole: Row[] = await get('/eform/fetch-country');
  const paged: Row[] = [];
  // Pages hold 20 rows, and the first shorter page ends the loop: 45 rows would come as 20, 20 and
  // 5. The test on `paged.length` lets the first round start while `page` is still empty. The name
  // in the last row is the cursor for the next page.
  for (let page: Row[] = [], cursor = ''; paged.length === 0 || page.length === 20;) {
    page = await get(`/eform/fetch-country?orderField=en_short_name${cursor}`);
    paged.push(...page);
    cursor = `&lastVisible=${encodeURIComponent(String(page.at(-1)?.en_short_name))}`;
  }
  // The two checks together show that no country is repeated or lost where one page meets the
  // next.
  expect(new Set(paged.map(({ key }) => key)).size).toBe(whole.length);
  expect(paged).toHaveLength(whole.length);

  // Words are joined by hyphens, stray hyphens at the ends do no harm, and the last word may be
  // unfinished. An array in `toMatchObject` must have the same length, so each search has to find
  // exactly one country.
  const searches: [string, string][] = [
    ['/eform/fetch-country?search=-SOUTH-KOR-', 'KOR'],
    ['/eform/fetch-country?search=GUINEA-BIS', 'GNB'],
  ];
  for (const [path, code] of searches) expect(await get(path), path).toMatchObject([{ alpha_3_code: code }]);
  const [province] = (await get('/setting/fetch-provinces')) as Row[];
  const districts: { province: Row }[] = await get(`/setting/fetch-districts/?key=${province!.key}`);
  expect(districts.every(({ province: parent }) => parent.key === province!.key)).toBe(true);
});

it('stores a picture under its name, wherever that name seems to lead', async () => {
  const { send, token } = await client();
  const file = `data:image/jpeg;base64,${Buffer.from('picture').toString('base64')}`;
  const answer = await send('POST', '/storage/upload', { file, path: { value: '/photo/../../x1_20260501_me.jpg' } });
  const { data } = answer.json() as { data: { downloadUrl: string; fileSize: number } };
  // Counts the seven decoded bytes of "picture", not the twelve characters of its base64 text.
  expect(data.fileSize).toBe(7);
  expect(await (await fetch(data.downloadUrl)).text()).toBe('picture');
  const other = await server.guest();
  // The same name without its leading slash is the same file, so another guest may not replace it.
  expect(
    (await server.ask('POST', '/api/storage/upload', { token: other.token, body: { file, path: { value: 'photo/../../x1_20260501_me.jpg' } } })).status,
  ).toBe(403);
  // Text that is no data URL is turned down as a bad argument before the name is looked at.
  expect((await server.ask('POST', '/api/storage/upload', { token, body: { file: 'file:///etc/hosts', path: { value: 'a' } } })).status).toBe(400);
});
