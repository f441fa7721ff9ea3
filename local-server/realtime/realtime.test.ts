/*
 * Runs the real Firebase client SDK against the local server, to check that the server's time,
 * presence, farewell writes and permissions work as the SDK expects. Each device is an app of its
 * own with its own guest account and connection.
 */
import { initializeApp } from 'firebase/app';
import { connectAuthEmulator, getAuth, signInAnonymously } from 'firebase/auth';
import { connectDatabaseEmulator, get, getDatabase, goOffline, onDisconnect, onValue, ref, serverTimestamp, set, update } from 'firebase/database';
import { expect, it, vi } from 'vitest';
import { testServer } from '../testing/testServer';

const server = testServer();

/** A separate device, on which a new guest is signed in. */
async function connect(name: string) {
  const { hostname, port, origin } = new URL(server.address('/'));
  // The SDK keeps apps by name, so each device in these tests needs a different one.
  const app = initializeApp({ projectId: 'demo-orvanta', apiKey: 'local', databaseURL: `${origin}/?ns=demo-orvanta` }, name);
  const auth = getAuth(app);
  connectAuthEmulator(auth, origin, { disableWarnings: true });
  const { user } = await signInAnonymously(auth);
  const database = getDatabase(app);
  connectDatabaseEmulator(database, hostname, Number(port));
  return { auth, database, presence: `status/${user.uid}` };
}

it('tells the server’s time', async () => {
  const { database } = await connect('clock');
  await server.ask('POST', '/local/clock', { body: { now: '2031-05-01T08:00:00Z' } });
  await set(ref(database, 'current_time'), serverTimestamp());
  const time = (await get(ref(database, 'current_time'))).val() as number;
  // The last digit of the seconds is left open, because the clock may run on between setting and
  // reading: 08:00:00 to 08:00:09 all match.
  expect(new Date(time).toISOString()).toMatch(/^2031-05-01T08:00:0/);
  // The rules accept only the server's timestamp placeholder here, not a number of the client's
  // own.
  await expect(set(ref(database, 'current_time'), 5)).rejects.toThrow(/permission/i);
  goOffline(database);
});

it('follows a person’s presence to the end of the connection, for that person alone', async () => {
  const one = await connect('one');
  const watcher = await connect('watcher');
  // The watcher takes over the first guest's account, since presence can be read only by the
  // person it belongs to.
  await watcher.auth.updateCurrentUser(one.auth.currentUser);
  const seen: unknown[] = [];
  onValue(ref(watcher.database, one.presence), (snapshot) => seen.push((snapshot.val() as { status?: string } | null)?.status));
  // The first, empty value must arrive before anything is written, or the expected sequence would
  // not start with undefined.
  await vi.waitFor(() => expect(seen).toEqual([undefined]));
  // The long note makes the SDK split the message into several frames, which `joinFrames` has to
  // put together again.
  await set(ref(one.database, one.presence), { status: 'online', note: 'x'.repeat(40_000) });
  await onDisconnect(ref(one.database, one.presence)).update({ status: 'offline', timestamp: serverTimestamp() });
  await update(ref(one.database, one.presence), { status: 'away' });
  goOffline(one.database);
  // Both farewell writes, status and timestamp, are made in one call, so the watcher sees
  // "offline" once.
  await vi.waitFor(() => expect(seen).toEqual([undefined, 'online', 'away', 'offline']));
  // The updates name only other children, so the note survives them.
  expect((await get(ref(watcher.database, `${one.presence}/note`))).val()).toHaveLength(40_000);

  const stranger = await connect('stranger');
  await expect(get(ref(stranger.database, one.presence))).rejects.toThrow(/permission/i);
  await expect(update(ref(stranger.database, one.presence), { status: 'online' })).rejects.toThrow(/permission/i);
  for (const { database } of [watcher, stranger]) goOffline(database);
});
