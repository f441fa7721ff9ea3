/*
 * Runs picture uploads and the cache-first read against a local test server, through the app's
 * real modules. The set-up keeps an order: the server's address goes into the environment, the
 * modules are loaded, the edition is chosen, and the anonymous sign-in gives the key that both
 * tests use.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { testServer } from '@/local-server/testing/testServer';

const server = testServer();

/**
 * Imported on demand, because static imports would be evaluated before `beforeAll` has set the
 * server's address.
 */
const load = async () => ({
  ...(await import('./cacheFirst')),
  ...(await import('@/services/cloud')),
  ...(await import('./imageUploads')),
  ...(await import('@/services/session/signIn')),
  ...(await import('@/shared/edition')),
});
let app: Awaited<ReturnType<typeof load>>;
let account = '';

beforeAll(async () => {
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await load();
  app.setEdition('global');
  account = (await app.onSignInWithAnonymously())!.key;
});

/**
 * 20 characters of base64 with one "=" make 14 bytes, the `fileSize` expected below.
 */
const GIF = 'R0lGODlhAQABAAAAACw=';

it('stores pictures that come as texts', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const file = { key: 'k', name: 'my.photo.png', downloadUrl: `data:image/gif;base64,${GIF}` };
  const stored = await app.uploadImageFile({ file });
  expect(stored).toMatchObject({ key: 'k', name: 'my.photo.png', type: 'photo', fileType: 'image/gif', fileSize: 14 });
  // The name is cut at its first dot, and the ending comes from the data's own type:
  // "my.photo.png" holding a GIF becomes "my_….gif".
  expect(stored?.filename).toMatch(/^photo\/my_\d{14}\.gif$/);
  const kept = await fetch(stored!.downloadUrl!);
  expect(Buffer.from(await kept.arrayBuffer()).toString('base64')).toBe(GIF);
  const photo = await fetch(await app.uploadBase64Image(`user/${account}`, GIF));
  expect([photo.headers.get('content-type'), Buffer.from(await photo.arrayBuffer()).toString('base64')]).toEqual(['image/gif', GIF]);

  // The stored record already has a web address, so the same object comes back without a second
  // upload.
  expect(await app.uploadImageFile(stored!)).toBe(stored);
  expect([await app.uploadImageFile({}), await app.uploadImageFile({ downloadUrl: 'nowhere' })]).toEqual([null, null]);
  expect((await app.uploadImageV2({ ...file, type: 'photo' })).filename).toMatch(/^\/photo\/k_\d{14}_my\.photo\.png$/);
  expect(await app.uploadImageV2({ key: 'k', downloadUrl: 'nowhere' })).toMatchObject({ key: 'k', downloadUrl: '', fileSize: 0, type: '' });
});

it('reads what this run holds first, then the server', async () => {
  const { doc, eFormUserRef, setDoc } = await app.openCloud();
  const person = doc(eFormUserRef(), account);
  await setDoc(person, { key: account });
  const heard: unknown[] = [];
  await app.getCacheFirstRef(
    person,
    () => heard.push('cache'),
    (answer) => heard.push(answer && 'data' in answer && answer.data()),
  );
  expect(heard.at(-1)).toMatchObject({ key: account });
  await app.getCacheFirstRef(
    doc(eFormUserRef(), 'somebody'),
    () => heard.push('cache'),
    (answer) => heard.push(answer),
  );
  // The null stands for a server read that failed; a snapshot would be passed on as an object.
  expect(heard.at(-1)).toBeNull();
});
