/*
 * Drives the file service through the Firebase client SDK and plain fetch calls against one test
 * server. The SDK uploads and asks for addresses, while fetch sends only what an address holds and
 * so shows what its token alone permits. All tests share the server and the signed-in account, and
 * they run in order. The access test changes the account for good, so a later test that uploads to
 * a name used before it would be refused as a stranger.
 */
import { decode, encode } from 'jpeg-js';
import { initializeApp } from 'firebase/app';
import { connectAuthEmulator, getAuth, signInAnonymously, signOut } from 'firebase/auth';
import {
  connectStorageEmulator,
  deleteObject,
  getDownloadURL,
  getMetadata,
  getStorage,
  ref,
  uploadBytes,
  uploadBytesResumable,
  uploadString,
} from 'firebase/storage';
import { beforeAll, expect, it } from 'vitest';
import { testServer } from '../testing/testServer';

const server = testServer();
const app = initializeApp({ projectId: 'demo-orvanta', apiKey: 'local', storageBucket: 'orvanta' });
const storage = getStorage(app);
const auth = getAuth(app);

// Both parts of the SDK must point at the test server before signInAnonymously sends the first
// request.
beforeAll(async () => {
  const { hostname, port, origin } = new URL(server.address('/'));
  connectAuthEmulator(auth, origin, { disableWarnings: true });
  connectStorageEmulator(storage, hostname, Number(port));
  await signInAnonymously(auth);
});

/**
 * Four bytes per pixel, red, green, blue and alpha, all 120: an even grey, because the tests
 * compare only width and height.
 */
const picture = (width: number, height: number) => encode({ width, height, data: new Uint8Array(width * height * 4).fill(120) }, 90).data;

it('keeps a large file that came in pieces, and hands out any part of it', async () => {
  // 251 is prime, so bytes shifted by a power of two differ: a piece stored 262,144 bytes too late
  // would be off by 100.
  const content = Uint8Array.from({ length: 900_001 }, (_, at) => at % 251);
  // The name must come back unchanged, ".." and "&" included. It is a key in the database, while
  // the file on the disk is named by a random id.
  const { metadata } = await uploadBytesResumable(ref(storage, 'video/../x1_film & more.mp4'), content, { contentType: 'video/mp4' });
  expect(metadata).toMatchObject({ size: content.length, contentType: 'video/mp4', fullPath: 'video/../x1_film & more.mp4' });
  await server.restart();
  const address = await getDownloadURL(metadata.ref!);
  // Range, status, then the expected bytes with an exclusive end: "10-19" includes byte 19, hence
  // 20. The last case starts at the size itself, one past the last byte, so there is nothing to
  // send.
  const parts: [string | undefined, number, number, number][] = [
    [undefined, 200, 0, content.length],
    ['bytes=500000-', 206, 500_000, content.length],
    ['bytes=10-19', 206, 10, 20],
    ['bytes=-5', 206, content.length - 5, content.length],
    ['bytes=900001-', 416, 0, 0],
  ];
  for (const [range, status, start, end] of parts) {
    const response = await fetch(address, { headers: range ? { Range: range } : {} });
    expect(response.status, range).toBe(status);
    expect(Buffer.from(await response.arrayBuffer()).equals(content.subarray(start, end)), range).toBe(true);
  }
});

it('makes thumbnails that the picture’s own token opens', async () => {
  await uploadBytes(ref(storage, 'photo/face.one.jpg'), picture(900, 600), { contentType: 'image/jpeg' });
  await uploadString(ref(storage, `user/${auth.currentUser!.uid}`), picture(300, 600).toString('base64'), 'base64');
  // 400 / 900 of 600 rows is 266.7, rounded to 267. A picture of 900 by 600 already fits into
  // 1024, so the original is sent unchanged.
  const cases: [string, string, number, number][] = [
    ['photo/face.one.jpg', 'photo/thumbs/face.one_400x400.jpg', 400, 267],
    ['photo/face.one.jpg', 'photo/thumbs/face.one_1024x1024.jpg', 900, 600],
    [`user/${auth.currentUser!.uid}`, `user/thumbs/${auth.currentUser!.uid}_200x200`, 100, 200],
  ];
  for (const [original, thumbnail, width, height] of cases) {
    // Names are swapped in encoded form, as they stand in the address. The token stays, since a
    // thumbnail is answered with its original's token.
    const address = (await getDownloadURL(ref(storage, original))).replace(encodeURIComponent(original), encodeURIComponent(thumbnail));
    expect(await getDownloadURL(ref(storage, thumbnail))).toBe(address);
    expect(decode(Buffer.from(await (await fetch(address)).arrayBuffer()))).toMatchObject({ width, height });
  }
  // 401 is no offered size, so the whole name is looked up as an ordinary file, and none exists.
  await expect(getDownloadURL(ref(storage, 'photo/thumbs/face.one_401x401.jpg'))).rejects.toMatchObject({ code: 'storage/object-not-found' });
});

it('lets nobody else at a file but by its address', async () => {
  const owner = auth.currentUser!.uid;
  const file = ref(storage, 'passport/p1.jpg');
  await uploadBytes(file, picture(8, 8));
  const address = await getDownloadURL(file);
  await signOut(auth);
  await expect(uploadBytes(ref(storage, 'photo/new.jpg'), picture(8, 8))).rejects.toMatchObject({ code: 'storage/unauthenticated' });

  await signInAnonymously(auth);
  // Functions rather than promises, so that each request starts only when its turn comes and its
  // rejection is awaited.
  const attempts = [
    () => getMetadata(file),
    () => deleteObject(file),
    () => uploadBytes(file, picture(8, 8)),
    () => uploadBytes(ref(storage, `user/${owner}`), picture(8, 8)),
    () => uploadBytes(ref(storage, 'passport/thumbs/p1_200x200.jpg'), picture(8, 8)),
  ];
  for (const attempt of attempts) await expect(attempt()).rejects.toMatchObject({ code: 'storage/unauthorized' });
  expect((await fetch(address)).status).toBe(200);
  expect((await fetch(address.replace(/token=.*/, 'token=x'))).status).toBe(401);
});

it('shows what can’t act, and has anything else downloaded', async () => {
  const types: [string, boolean][] = [
    ['application/pdf', true],
    ['text/plain; charset=utf-8', true],
    ['image/jpeg', true],
    ['image/svg+xml', false],
    ['text/html', false],
    ['image/png, text/html', false],
    ['audio/any+xml', false],
    ['image/png\r\nX-Other: 1', false],
    ['', false],
  ];
  for (const [contentType, isShown] of types) {
    // Each round replaces the same file, which gets a new token, so the address has to be asked
    // for again.
    const { ref: file } = await uploadBytes(ref(storage, 'file/e-visa.pdf'), Buffer.from('<script></script>'), { contentType });
    const { headers } = await fetch(await getDownloadURL(file));
    expect([headers.get('Content-Type'), headers.get('Content-Disposition')], contentType).toEqual(
      isShown ? [contentType, null] : ['application/octet-stream', 'attachment'],
    );
    expect(headers.get('X-Content-Type-Options')).toBe('nosniff');
  }
});
