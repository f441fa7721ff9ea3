/*
 * Runs the cloud's modules against a local server, to check the presence of accounts, the choice
 * of server and the kept server time. The tests share one server and one database connection, so a
 * test that cuts the connection or sets a fault must undo it at its end.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { testServer } from '../local-server/testing/testServer';
import { setEdition } from '@/shared/edition';
import { AppStateService } from './appState';

const server = testServer();

const load = async () => ({ ...(await import('./references')), ...(await import('./presence')), ...(await import('./serverTime')) });
let cloud: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  // Set before `load`, because the modules are imported only there and could otherwise start
  // without this address.
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  cloud = await load();
});

/** Listens to the presence of an account, as its other devices do. */
async function watch(uid: string, token: string) {
  const seen: (string | undefined)[] = [];
  const socket = new WebSocket(server.address('/.ws?v=5&ns=demo-orvanta').replace('http', 'ws'));
  socket.on('message', (text: Buffer) => {
    const { d } = JSON.parse(text.toString()) as { d: { a?: string; b: { d: { status?: string } | null } } };
    // Only messages with the action `d` carry data. Answers to the two requests below have no
    // action and are skipped.
    if (d.a === 'd') seen.push(d.b.d?.status);
  });
  // A socket that is still connecting refuses to send.
  await new Promise((resolve) => socket.once('open', resolve));
  const send = (a: string, b: object) => socket.send(JSON.stringify({ t: 'd', d: { r: 1, a, b } }));
  send('auth', { cred: token });
  send('q', { p: `/status/${uid}`, h: '' });
  return { seen, stop: () => socket.close() };
}

it('tells who is there, who is away, and who has left, also when they may not write any more', async () => {
  const { user } = await cloud.signInAnonymously(cloud.auth);
  const { seen, stop } = await watch(user.uid, await user.getIdToken());
  const latest = (status: string) => vi.waitFor(() => expect(seen.at(-1)).toBe(status));

  cloud.keepPresence();
  await latest('online');
  const application = AppStateService.getInstance();
  application.handleAppStateChange('background');
  await latest('away');
  application.handleAppStateChange('active');
  await latest('online');

  // The account may no longer write, so the server writes this status itself when `showPresence`
  // cuts the connection.
  await cloud.signOut(cloud.auth);
  await latest('offline');
  await cloud.signInAnonymously(cloud.auth);
  // The new anonymous account has another uid and thus another path. The pause gives a wrong
  // `online` for the old account time to arrive.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(seen.at(-1)).toBe('offline');
  stop();
});

it('reaches the server of the other edition while the cloud answers nothing', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  cloud.disconnectDatabase(cloud.realtimeDatabase);
  setEdition('global');
  // Not awaited yet, because the cloud is cut off and the mainland call must succeed meanwhile. It
  // is awaited after the reconnection, so that it doesn't run on into the next test.
  const cut = cloud.reachServer();
  setEdition('mainland');
  expect(await cloud.reachServer()).toBe(true);
  cloud.connectDatabase(cloud.realtimeDatabase);
  await cut;
});

it.each([
  ['global', '2031'],
  ['mainland', '2032'],
] as const)('goes on with the time that the server told when no answer comes (%s edition)', async (edition, year) => {
  setEdition(edition);
  const told = new Date(`${year}-01-01T00:00:00Z`);
  // The told time goes on running, hence the tolerance. The editions' years differ, so a time kept
  // from the other run can't pass.
  const isTold = (time: Date) => expect(Math.abs(time.getTime() - told.getTime())).toBeLessThan(5_000);
  await server.ask('POST', '/local/clock', { body: { now: told.toISOString() } });
  isTold(await cloud.getServerTime());

  vi.spyOn(console, 'warn').mockImplementation(() => {});
  cloud.disconnectDatabase(cloud.realtimeDatabase);
  await server.ask('POST', '/local/faults', { body: [{ match: 'get-server-timestamp', status: 0 }] });
  await server.ask('POST', '/local/clock', { body: {} });
  const start = Date.now();
  isTold(await cloud.getServerTime());
  expect(Date.now() - start).toBeLessThan(3_500);

  await server.ask('DELETE', '/local/faults');
  cloud.connectDatabase(cloud.realtimeDatabase);
});
