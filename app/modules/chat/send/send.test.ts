/*
 * Sends chat messages against a local test server, from the call that a button makes, through the
 * store on the device, to the record on the server. Both tests share one loaded app, one signed-in
 * state and one server, but write in rooms of their own. Requests are made to fail by posting a
 * list of faults to the server, and the tests then wait until the repeated jobs have got through.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { testServer } from '@/local-server/testing/testServer';
import type { AttachmentFile } from '@/shared/domain/records/files';

const server = testServer();

/** These modules read the server's address when they load, so they load after the server has started. */
const load = async () => ({
  ...(await import('./sendMessage')),
  ...(await import('./saveServerMessage')),
  ...(await import('@/shared/edition')),
  ...(await import('@/services/session/current')),
  ...(await import('@/services/session/signIn')),
  ...(await import('@/services/session/signOut')),
  ...(await import('@/storage/startStorage')),
  ...(await import('@/storage/DBLocal')),
});
let app: Awaited<ReturnType<typeof load>>;

// The address has to be in the environment before load() runs. Storage gets saveServerMessage as
// its SEND_MESSAGE job, so a kept message takes the same way to the server as in the app.
beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  for (const method of ['warn', 'debug'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  app = await load();
  app.setEdition('global');
  app.startStorage({ SEND_MESSAGE: app.saveServerMessage });
  await app.onSignInWithAnonymously();
});

/** Creates somebody whose application is under review, and returns the room where they write. */
async function arrive(roomKey: string) {
  const account = (await app.onSignInWithAnonymously())!.key;
  // Firestore's REST format wraps each value in its type: { key: 'room' } is sent as { key: {
  // stringValue: 'room' } }.
  const write = (path: string, fields: Record<string, string>) =>
    server.ask('PATCH', `/v1/projects/demo-orvanta/databases/(default)/documents/${path}`, {
      token: 'owner',
      body: { fields: Object.fromEntries(Object.entries(fields).map(([name, stringValue]) => [name, { stringValue }])) },
    });
  await write(`cam_visa_online_movement/${roomKey}`, { key: roomKey, created_by: account });
  // saveServerMessage throws as long as the room has no record, so without this write no message
  // would arrive.
  await write(`contact_room_chat/${roomKey}`, { key: roomKey });
  // With newest at 0, the clock or the previous message alone decides the time of the next
  // message.
  return { session: app.currentSession(), roomKey, newest: 0 };
}

const faults = (...list: object[]) => server.ask('POST', '/local/faults', { body: list });
const messagesIn = async (roomKey: string) =>
  (await server.findRecords('contact_room_chat_messages', 'roomKey', roomKey)).sort((one, other) => Number(one.created_at) - Number(other.created_at));

/**
 * Its address holds its own content, so the text "booked" can be compared after the upload. The
 * dots and the slash in the name must not end up in the stem of the stored name.
 */
const letter: AttachmentFile = {
  key: 'chosen',
  downloadUrl: 'data:application/pdf,booked',
  type: 'application',
  fileType: 'application/pdf',
  name: '../a.b.pdf',
};

it('sends everything once, whole and in order, whatever fails in between', async () => {
  const sender = await arrive('room');
  await faults({ match: '/v0/b/', method: 'POST', status: 403, times: 1 }, { match: ':commit', status: 403, times: 1 });
  // Trimmed to an empty text, this is dropped before anything is stored, so the counts below stay
  // at three.
  await app.onSendText(sender, '   ');
  // Each call takes its time before its first await, so the times rise in call order even within
  // one millisecond, such as 1000, 1001 and 1002, although the files take longer to keep.
  await Promise.all([app.onSendText(sender, ' one '), app.onSendFiles(sender, [letter, letter]), app.onSendText({ ...sender, replyTo: 'question' }, 'three')]);
  const shown = await app.ChatMessageDAO.get({ orderBy: 'created_at' });
  expect(shown.map(({ sendSuccess }) => sendSuccess)).toEqual([false, false, false]);

  await vi.waitFor(async () => expect(await messagesIn('room')).toHaveLength(3), 15_000);
  const messages = await messagesIn('room');
  expect(messages.map(({ key }) => key)).toEqual(shown.map(({ key }) => key));
  for (const text of ['one', 'three', undefined]) expect(messages.map(({ message }) => message)).toContain(text);
  const files = messages.flatMap((message) => message.files as AttachmentFile[]);
  expect(await Promise.all(files.map(async ({ downloadUrl }) => (await fetch(downloadUrl)).text()))).toEqual(['booked', 'booked']);
  // Both files have the same name, and only the new keys from keepFiles are sure to keep their
  // stored names apart.
  expect(new Set(files.map(({ filename }) => filename)).size).toBe(2);
  // The device marks a message as sent only after the transaction, so this can come true later
  // than the records on the server.
  await vi.waitFor(async () => expect((await app.ChatMessageDAO.get()).every(({ sendSuccess }) => sendSuccess)).toBe(true));
});

it('sends nothing in the name of who comes next, and nothing from the future', async () => {
  const sender = await arrive('first');
  // Without a number of times the commits go on failing, so "secret" is still waiting when its
  // sender signs out.
  await faults({ match: ':commit', status: 503 });
  await app.onSendText(sender, 'secret');
  await app.onSignOutAll();
  const next = await arrive('second');
  await faults();
  await expect(app.onSendText(sender, 'late')).rejects.toThrow('ended');
  // The newest message was written by a clock that is seven hours ahead.
  await app.onSendText({ ...next, newest: Date.now() + 7 * 3_600_000 }, 'hello');
  await vi.waitFor(async () => expect(await messagesIn('second')).toMatchObject([{ message: 'hello', senderKey: next.session.account }]), 15_000);
  // The device dates the message just after the newest one, seven hours ahead; saveServerMessage
  // then cuts that down to the server's time.
  expect(Number((await messagesIn('second'))[0]!.created_at)).toBeLessThanOrEqual(Date.now());
  expect(await messagesIn('first')).toEqual([]);
  expect((await app.ChatMessageDAO.get()).map(({ message }) => message)).toEqual(['hello']);
});
