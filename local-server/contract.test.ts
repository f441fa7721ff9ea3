import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { initializeApp } from 'firebase/app';
import { connectAuthEmulator, initializeAuth, signInAnonymously } from 'firebase/auth';
import * as sdk from 'firebase/firestore';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type RunningServer, startServer } from './server';
import { FetchingRequest } from './testing/xmlHttpRequest';

vi.stubGlobal('XMLHttpRequest', FetchingRequest);
sdk.setLogLevel('silent');

const dataFolder = mkdtempSync(join(tmpdir(), 'contract-'));
let server: RunningServer;

beforeAll(async () => {
  server = await startServer({ port: 0, dataFolder, seed: 'empty' });
});

afterAll(async () => {
  await server.close();
  rmSync(dataFolder, { recursive: true });
});

async function person(name: string) {
  const app = initializeApp({ projectId: 'demo-orvanta', apiKey: 'local' }, name);
  const { port } = new URL(server.url);
  const auth = initializeAuth(app);
  connectAuthEmulator(auth, server.url, { disableWarnings: true });
  const store = sdk.initializeFirestore(app, { ignoreUndefinedProperties: true, localCache: sdk.memoryLocalCache() });
  sdk.connectFirestoreEmulator(store, 'localhost', Number(port));
  const { user } = await signInAnonymously(auth);
  return { uid: user.uid, store };
}

test('works', async () => {
  const { uid, store } = await person('ada');
  const at = sdk.doc(store, `cam_arrival_movement/a1`);
  await sdk.setDoc(at, { created_by: uid, n: 1, at: sdk.serverTimestamp() }, { merge: true });
  const got = await sdk.getDocFromServer(at);
  expect(got.data()).toMatchObject({ created_by: uid, n: 1 });
});
