/*
 * Drives `ArrivalApi` against a real HTTP server on the loopback address, so the expectations
 * cover the path from the choice of a token to the header that arrives. Clients share only the
 * device's storage, so a second one shows what outlasts a restart. The client, the reply and the
 * record are shared by the tests and reset before each, so the tests must run one after another.
 */
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { ArrivalApi } from './ArrivalApi';

/** The test service: each test sets its `answer`, and `asked` lists the requests that it got. */
let answer: (request: IncomingMessage) => { status?: number; text?: string } | undefined;
const asked: string[] = [];
// A busy machine may use a connection again after many seconds.
const server = createServer({ keepAliveTimeout: 75_000 }, (request, response) => {
  asked.push(`${request.method} ${request.url} ${request.headers.authorization}`);
  // An `answer` that returns undefined gives status 0, and the request stays open without a reply;
  // `{}` gives status 200 and an empty object.
  const { status = 200, text = '{}' } = answer(request) ?? { status: 0 };
  if (status) response.writeHead(status).end(text);
});

let api: ArrivalApi;
let standard: { baseUrl: string; baseFileUrl: string };
const restarted = () => new ArrivalApi('test', standard);

beforeAll(async () => {
  // Port 0 lets the system pick a free port, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const baseUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  standard = { baseUrl, baseFileUrl: baseUrl };
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  asked.length = 0;
  answer = () => ({});
  api = restarted();
  api.clear();
});

/**
 * The URL form writes `-` and `_` where `atob` wants `+` and `/`. The `name` in `tokenFor` makes
 * both appear: the low six bits of `?` are 63, those of `>` are 62, and a run of five covers the
 * end of a three-byte group at any offset.
 */
const base64 = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
/** A token that expires in so many seconds. */
const tokenFor = (seconds: number, claims = {}) =>
  `${base64({ alg: 'x' })}.${base64({ exp: Date.now() / 1000 + seconds, name: '?????>>>>>', ...claims })}.sign`;
const hold = (accessToken: string | null, refreshingToken: string | null = 'old') => api.updateRefreshToken({ uid: 'me', accessToken, refreshingToken });

it('renews a token that has five minutes left or can’t be read, once for all who wait', async () => {
  answer = ({ url }) => (url === '/auth/refresh-token' ? { text: '{"id_token":"new","refresh_token":"next"}' } : {});
  const longLived = tokenFor(301.5);
  const cases: [token: string, isRenewed: boolean][] = [
    [longLived, false],
    [tokenFor(299.5), true],
    ['no token', true],
    [`a.${base64({})}.c`, true],
  ];
  for (const [token, isRenewed] of cases) {
    asked.length = 0;
    // The tokens can belong to somebody who has signed in since.
    api.user = { key: 'former' };
    hold(token);
    await Promise.all([api.getData('/a'), api.selectData('/b/', '1'), api.postData('/c', {})]);
    const renewals = isRenewed ? ['POST /auth/refresh-token Bearer old'] : [];
    const bearer = isRenewed ? 'new' : token;
    expect(asked.sort()).toEqual([`GET /a Bearer ${bearer}`, `GET /b/1 Bearer ${bearer}`, ...renewals, `POST /c Bearer ${bearer}`].sort());
    // The user is 'former', yet the holder stays 'me', because a renewal copies the holder from
    // the stored pair.
    expect(restarted()).toMatchObject({ refreshToken: isRenewed ? 'next' : 'old', holder: 'me' });
  }
});

it('tells a token’s age by the device’s clock alone, whatever time that shows', async () => {
  api.user = { key: 'me' };
  for (const hoursAhead of [2, -2]) {
    const iat = Date.now() / 1000 - hoursAhead * 3600;
    for (const [lifetime, renewals] of [
      [3600, 0],
      [299, 1],
    ] as const) {
      // These claims replace the `exp` of `tokenFor`. Two hours ahead, a 3600-second token ended
      // an hour ago by the device's clock, but counted from its arrival it has an hour left. Two
      // hours behind, a 299-second token seems good for over two hours, but lies within the
      // 300-second reserve.
      hold(tokenFor(0, { iat, exp: iat + lifetime }));
      asked.length = 0;
      // The reply to a renewal has no `id_token` here, so the call rejects; only the number of
      // renewals matters.
      await api.getData('/a').catch(() => {});
      expect(
        asked.filter((line) => line.includes('refresh')),
        `${hoursAhead} ${lifetime}`,
      ).toHaveLength(renewals);
    }
  }
});

it('renews a token that the service refuses, once', async () => {
  const good = tokenFor(3600);
  const other = tokenFor(3601);
  answer = ({ url, headers }) => {
    if (url === '/auth/refresh-token') return { text: JSON.stringify({ id_token: other }) };
    return headers.authorization === `Bearer ${good}` ? { status: 401 } : {};
  };
  api.user = { key: 'me' };
  hold(good);
  await Promise.all([api.postData('/a', {}), api.getData('/b')]);
  // The later refusal either joins the running renewal or finds that the stored token is no longer
  // the refused one.
  expect(asked.filter((line) => line.includes('refresh'))).toHaveLength(1);
  expect(asked.slice(-2).sort()).toEqual([`GET /b Bearer ${other}`, `POST /a Bearer ${other}`].sort());

  answer = ({ url }) => (url === '/auth/refresh-token' ? { text: JSON.stringify({ id_token: good }) } : { status: 401 });
  asked.length = 0;
  await expect(api.postData('/a', {})).rejects.toMatchObject({ status: 401 });
  // The first try, the renewal and the repeat. A 401 to the repeat goes to the caller, so there is
  // no endless loop.
  expect(asked).toHaveLength(3);
});

it('asks for no renewal in nobody’s name', async () => {
  hold('expired');
  await api.getData('/a');
  api.clear();
  await api.getData('/a');
  // Without a user the stored token is sent even if unreadable. A null token still gives a header;
  // only undefined leaves it out.
  expect(asked).toEqual(['GET /a Bearer expired', 'GET /a Bearer null']);
  expect(restarted()).toMatchObject({ accessToken: null, refreshToken: null, ...standard });
});

it('forgets a renewal that comes after the sign-out', async () => {
  api.user = { key: 'me' };
  hold('expired');
  answer = ({ url }) => {
    // This puts the sign-out between the renewal's request and its reply. `renew` then finds
    // another refresh token than it sent, and stores nothing.
    if (url === '/auth/refresh-token') api.signOut();
    return { text: '{"id_token":"new","refresh_token":"next"}' };
  };
  expect(await api.validateAndGetToken()).toBe(false);
  expect(restarted()).toMatchObject({ accessToken: null, refreshToken: null });
  await vi.waitFor(() => expect(asked).toContain('GET /auth/logout Bearer expired'));
});

it('keeps what is typed inside its place in the address', async () => {
  await api.selectData('/eform/profile/', '../a b?c');
  await api.getData('/list', { search: 'A&B=É', key: undefined, lastVisible: 0 });
  expect(asked).toEqual(['GET /eform/profile/..%2Fa%20b%3Fc Bearer null', 'GET /list?search=A%26B%3D%C3%89&lastVisible=0 Bearer null']);
});

it('tells a refusal, and neither quotes an answer nor keeps half of one', async () => {
  answer = () => ({ status: 404, text: '{"message":"No such record."}' });
  for (const request of [api.getData('/a'), api.postData('/a', {}), api.putData('/a', {})]) {
    await expect(request).rejects.toMatchObject({ status: 404, message: 'No such record.' });
  }
  answer = () => ({ text: '{"data":{"idToken":"secret' });
  expect(await api.getData('/a')).toBeNull();
  await expect(api.postData('/a', {})).rejects.toThrow(/^The answer of the service could not be read$/);
  expect(await api.signIn()).toBeNull();
  expect(JSON.stringify(vi.mocked(console.warn).mock.calls)).not.toContain('secret');
  answer = () => ({ text: '{}' });
  // Readable JSON without `data` throws instead of giving null, before any token is stored.
  await expect(api.signIn()).rejects.toThrow();
  expect(api.refreshToken).toBeNull();
});

it('gives up on a service that doesn’t answer', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  answer = () => undefined;
  try {
    const waits = [api.getData('/a'), api.postData('/a', {})].map((wait) => wait.catch((error: Error) => error.message));
    const signIn = api.signIn();
    await vi.waitFor(() => expect(asked).toHaveLength(3));
    await vi.advanceTimersByTimeAsync(7_000);
    expect(await Promise.all(waits)).toEqual(['timeout', 'timeout']);
    // With the 7 seconds before, this reaches the 20 seconds that signing in may take; `signIn`
    // turns the timeout into null.
    await vi.advanceTimersByTimeAsync(13_000);
    expect(await signIn).toBeNull();
  } finally {
    vi.useRealTimers();
  }
});
