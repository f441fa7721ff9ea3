/*
 * Asks a running test server for its small pages and checks the texts, codes and JSON that come
 * back. All tests share one server, so what a test steers there, such as the device's address, is
 * state outside that test.
 */
import { expect, it } from 'vitest';
import { testServer } from '../testing/testServer';
import { decrypt } from './hotline';

const server = testServer('demo');

it('tells where the device is, as steered', async () => {
  const lines = async () => (await server.ask('GET', '/cdn-cgi/trace')).text.trim().split('\n');
  // Nothing is steered yet, so this is the address of the connection itself. It has to be read
  // before the POST below replaces it.
  expect(await lines()).toContain('ip=127.0.0.1');
  await server.ask('POST', '/local/trace', { body: { loc: 'CN', ip: '203.0.113.10' } });
  expect(await lines()).toEqual(expect.arrayContaining(['loc=CN', 'ip=203.0.113.10']));
  expect((await server.ask('GET', '/address')).text).toBe('203.0.113.10');
});

it('reads what the openssl command has encrypted, with the right passphrase only', async () => {
  const params = 'U2FsdGVkX18x5BVpjnRcHJuy8ifscjUVEcYrq4Qyo0MCqQm7dSPP2sEWoiwSp4c2X4BP5Uhc5MYMloYzrMm99Q==';
  expect(decrypt(params, '@vesper_mint')).toBe('u1_k7Tq2mZ9xW4bN8rL5vCd_MOBILE_ANDROID');
  // A wrong passphrase has to give some other result without throwing, since an exception would
  // fail this test too.
  expect(decrypt(params, 'other')).not.toBe('u1_k7Tq2mZ9xW4bN8rL5vCd_MOBILE_ANDROID');
  const { text } = await server.ask('GET', `/user-dashboard/?params=${encodeURIComponent(params)}&token=&redirect=question`);
  for (const shown of ['Have a question?', 'MOBILE_ANDROID', 'not signed in']) expect(text).toContain(shown);
});

it('answers with places that it knows', async () => {
  // Refusals come with status 200 and show in the body alone. Paris is more than a degree from any
  // province, "/reverse" without numbers yields NaN, and "11.5" lacks its longitude. The last case
  // has good points but no key.
  const cases: [string, number, object][] = [
    ['/reverse?lat=13.36&lon=103.86&format=jsonv2&accept-language=en', 200, { address: { state: 'Siem Reap' } }],
    ['/reverse?lat=48.85&lon=2.35', 200, { error: 'Unable to geocode' }],
    ['/reverse', 200, { error: 'Unable to geocode' }],
    [
      '/directions?origin=38.5,-120.2&destination=40.7,-120.95&key=local',
      200,
      { status: 'OK', routes: [{ overview_polyline: { points: '_p~iF~ps|U_ulLnnqC' } }] },
    ],
    ['/directions?origin=11.5&destination=11.6,104.8&key=local', 200, { status: 'INVALID_REQUEST' }],
    ['/directions?origin=11.5,104.9&destination=11.6,104.8', 200, { status: 'REQUEST_DENIED' }],
  ];
  for (const [path, status, body] of cases) {
    const answer = await server.ask('GET', path);
    expect(answer.status, path).toBe(status);
    expect(answer.json(), path).toMatchObject(body);
  }
});

it('leads to a place', async () => {
  const page = (at: string) => server.ask('GET', `/maps?saddr=My+Location&daddr=${at}`);
  // These coordinates fall at column 810.47 and row 478.88, so the middle tile is 810/478. The
  // name appears because a stored place has exactly the same two numbers.
  const { text } = await page('11.5639,104.9317');
  for (const shown of ['Royal Palace', 'My Location', '/ground/10/810/478.svg']) expect(text).toContain(shown);
  expect((await page('here')).status).toBe(400);
});

it('draws the ground of maps: the country with its names, and the sea', async () => {
  const tile = async (path: string) => (await server.ask('GET', `/ground/${path}.svg`)).text;
  // At zoom 7 there are 128 columns, and column 101 spans longitudes 104.06 to 106.88, which
  // include the city.
  expect(await tile('7/101/59')).toContain('Phnom Penh');
  expect(await tile('14/12967/7661')).toMatch(/<path d="M[^"]+" fill="#FCFCFB"/);
  expect(await tile('7/99/62')).not.toContain('NaN');
});
