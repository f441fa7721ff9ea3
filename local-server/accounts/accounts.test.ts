/*
 * Signs in through the Firebase SDK against the local server and checks the answers as the app
 * would receive them. The tests share one server and one `auth`, whose current user is whoever
 * signed in last. Guests, passwords, officers, Google credentials and custom tokens are each
 * tried, and refusals are compared by the SDK's own error codes.
 */
import { initializeApp } from 'firebase/app';
import {
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  deleteUser,
  getAdditionalUserInfo,
  getAuth,
  GoogleAuthProvider,
  signInAnonymously,
  signInWithCredential,
  signInWithCustomToken,
  signInWithEmailAndPassword,
  updateProfile,
  type Auth,
} from 'firebase/auth';
import { connectFunctionsEmulator, getFunctions, httpsCallable } from 'firebase/functions';
import { beforeAll, expect, it } from 'vitest';
import { testServer } from '../testing/testServer';

const server = testServer('demo');
const app = initializeApp({ projectId: 'demo-orvanta', apiKey: 'local' });
let auth: Auth;

beforeAll(() => {
  auth = getAuth(app);
  // This must run before the first sign-in, because the SDK refuses to change the address once
  // `auth` has made a call.
  connectAuthEmulator(auth, server.address('/'), { disableWarnings: true });
});

it('keeps a guest across a restart of the server', async () => {
  const { user } = await signInAnonymously(auth);
  await server.restart();
  const { uid } = user;
  // `true` skips the cached token, so the SDK has to use its renewal token, and `reload` then
  // looks the account up. Both need the session that was stored before the restart.
  await user.getIdToken(true);
  await user.reload();
  expect(auth.currentUser).toMatchObject({ uid, isAnonymous: true });
});

it('tells why a sign-in is refused', async () => {
  await createUserWithEmailAndPassword(auth, 'ada@mail.example', 'secret-1');
  // The attempts are functions so that the loop runs them one after another. "Ada@…" clashes with
  // "ada@…" because addresses are lower-cased. Officer 100117 exists as soon as someone tries the
  // address, so only the password is wrong there, while 999999 belongs to nobody. The last attempt
  // offers an identity token, which has a good signature but isn't marked as a custom token.
  const attempts: [string, () => Promise<unknown>][] = [
    ['auth/email-already-in-use', () => createUserWithEmailAndPassword(auth, 'Ada@mail.example', 'secret-2')],
    ['auth/weak-password', () => createUserWithEmailAndPassword(auth, 'eve@mail.example', '12345')],
    ['auth/wrong-password', () => signInWithEmailAndPassword(auth, 'ada@mail.example', 'secret-2')],
    ['auth/wrong-password', () => signInWithEmailAndPassword(auth, '100117@police.orvanta.example', 'secret-2')],
    ['auth/user-not-found', () => signInWithEmailAndPassword(auth, '999999@police.orvanta.example', 'secret-2')],
    ['auth/invalid-credential', () => signInWithCredential(auth, GoogleAuthProvider.credential('{"email":"a@b.example"}'))],
    ['auth/invalid-custom-token', async () => signInWithCustomToken(auth, await auth.currentUser!.getIdToken())],
  ];
  for (const [code, attempt] of attempts) await expect(attempt(), code).rejects.toMatchObject({ code });
});

it('knows officers by their police ID and people by what their provider says', async () => {
  const officer = await signInWithEmailAndPassword(auth, '100117@police.orvanta.example', 'border-117');
  expect(officer.user.uid).toBe('officer-100117');

  const credential = GoogleAuthProvider.credential('{"sub":"g1","email":"ada@mail.example","given_name":"Ada","picture":"http://photo.example/1"}');
  const first = await signInWithCredential(auth, credential);
  expect(getAdditionalUserInfo(first)).toMatchObject({ isNewUser: true, profile: { given_name: 'Ada', picture: 'http://photo.example/1' } });
  // The second sign-in still brings the name "Ada" from the provider, but a known account keeps
  // its stored name.
  await updateProfile(first.user, { displayName: 'Ada L.' });
  const second = await signInWithCredential(auth, credential);
  expect(getAdditionalUserInfo(second)?.isNewUser).toBe(false);
  expect(second.user).toMatchObject({ uid: first.user.uid, email: 'ada@mail.example', displayName: 'Ada L.', photoURL: 'http://photo.example/1' });
});

it('exchanges a REST token for a session, until the account is deleted', async () => {
  const guest = await server.guest();
  const functions = getFunctions(app, 'asia-east2');
  const { hostname, port } = new URL(server.address('/'));
  connectFunctionsEmulator(functions, hostname, Number(port));
  const loginWithToken = httpsCallable<{ token: string }, string>(functions, 'loginWithToken');
  // The uid equals the guest's id because a custom token opens a session for an existing account
  // and creates none.
  const { user } = await signInWithCustomToken(auth, (await loginWithToken({ token: guest.token })).data);
  expect(user.uid).toBe(guest.id);

  await deleteUser(user);
  // The same token worked a moment ago, so what has changed is the account and not the token.
  await expect(loginWithToken({ token: guest.token })).rejects.toMatchObject({ code: 'functions/unauthenticated' });
  expect((await server.ask('POST', '/api/auth/refresh-token', { body: { refresh_token: guest.refreshToken } })).status).toBe(401);
});
