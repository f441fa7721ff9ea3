/*
 * Runs the real session modules against a local server that plays both the cloud and the
 * mainland's services. The modules are loaded once, so all tests share one store, one cloud
 * session and one device storage, and each test starts with a sign-out. `begin` then picks the
 * edition and starts the bridge, which signs people in to the other server in the background. That
 * is why many expectations poll with `vi.waitFor`. Where something must not happen, the tests
 * pause first and look afterwards.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { testServer } from '../../local-server/testing/testServer';
import { answerAlert, currentAlert } from '@/shared/ui/popups/alerts';
import { i18n, loadTexts } from '@/shared/i18n/catalogue';
import type { Edition } from '@/shared/domain/edition';

const server = testServer('demo');

/** Imports the modules only after the server has started, because they read its address while they load. */
const load = async () => ({
  ...(await import('./account')),
  ...(await import('./authWatch')),
  ...(await import('./bridge')),
  ...(await import('./configuration')),
  ...(await import('./events')),
  ...(await import('./left')),
  ...(await import('./signIn')),
  ...(await import('./signOut')),
  ...(await import('./store')),
  ...(await import('../rest/clients')),
  ...(await import('@/shared/edition')),
  ...(await import('../keyValue')),
  cloud: await import('../references'),
});
let session: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  // `origin` leaves out the path, so the address has no slash at its end. It must be set before
  // `load` runs.
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  session = await load();
});

const state = () => session.useAuthStore.getState();
const asOwner = { token: 'owner' };
const documents = '/v1/projects/demo-orvanta/databases/(default)/documents';
const fieldsOf = async (path: string) => ((await server.ask('GET', `${documents}/${path}`, asOwner)).json() as { fields: Record<string, object> }).fields;
/**
 * The mask limits the change to the named fields: writing only `is_counter` leaves the rest of the
 * document as it was. Without a mask, the document would be replaced. Values have the typed form
 * of the REST interface, such as `{ stringValue: '1' }`.
 */
const write = (path: string, fields: object) =>
  server.ask(
    'PATCH',
    `${documents}/${path}?${Object.keys(fields)
      .map((name) => `updateMask.fieldPaths=${name}`)
      .join('&')}`,
    { ...asOwner, body: { fields } },
  );
/**
 * Without arguments this sends an empty list, which the tests use to return to normal answers.
 */
const faults = (...list: object[]) => server.ask('POST', '/local/faults', { body: list });

/** Gives the alert on the screen, and closes it as a person would. */
function readAlert() {
  // Only one alert is closed per call, and the result is falsy when none is open. So `while
  // (readAlert());` closes all that are waiting.
  const alert = currentAlert();
  if (alert) answerAlert(alert);
  return alert && [alert.title, alert.message];
}

/**
 * The edition comes first, because the bridge's callbacks read it. Calling this again within a
 * test acts like a new start of the app: `switchUpdateAuth` replaces its listener, and the new
 * listener's first call counts as "signed in already". It doesn't wait for the sign-in to the
 * other server.
 */
async function begin(edition: Edition) {
  session.setEdition(edition);
  session.switchUpdateAuth();
  await session.cloud.auth.authStateReady();
}

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Faults of the test before are lifted first, so that they can't disturb this sign-out.
  await faults();
  await session.onSignOutAll();
  while (readAlert());
});

it.each(['global', 'mainland'] as const)('signs a guest of the %s edition in to both servers, and out for good', async (edition) => {
  await begin(edition);
  const guest = await session.onSignInWithAnonymously();
  expect(state().user?.key).toBe(guest!.key);
  // The sign-in returns before the other server knows the guest. The bridge passes the cloud's
  // tokens to the services, or exchanges the services' token for a cloud session, and stores the
  // credential once the cloud's uid equals the account's key.
  await vi.waitFor(() => {
    expect(session.cloud.auth.currentUser?.uid).toBe(guest!.key);
    expect(session.arrivalApiService.refreshToken).toBeTruthy();
    expect(state().userCredential?.uid).toBe(guest!.key);
  });

  const left = vi.fn();
  const stop = session.onSessionReset(left);
  session.clientStorage.setItem('draft', 'of the first person');
  // The mainland's services don't answer, and all others fail.
  await faults({ match: '/auth/logout', status: 0 }, { match: '*', status: 500 });
  // The sign-out has to settle and clear the device even though no server confirms it.
  await session.onSignOutAll();
  expect(left).toHaveBeenCalledOnce();
  stop();

  await faults();
  await begin(edition);
  // The values below are already empty, so polling would succeed at once. The pause gives a
  // leftover token or cloud session time to sign the guest in again, which would make the test
  // fail.
  await pause(200);
  expect(session.cloud.auth.currentUser).toBeNull();
  expect([session.arrivalApiService.accessToken, session.arrivalApiService.refreshToken]).toEqual([null, null]);
  expect(state()).toMatchObject({ user: null, userCredential: null, process: false });
  expect(session.clientStorage.getItem('draft')).toBeNull();

  const next = await session.onSignInWithAnonymously();
  expect(next!.key).not.toBe(guest!.key);
});

it('ends a session of the cloud that a sign-out left behind, until somebody signs in', async () => {
  await begin('global');
  const guest = await session.onSignInWithAnonymously();
  // These three steps build the state of an app that was ended too soon: the device has forgotten
  // the guest and remembers that they left, but the cloud's session is still open.
  session.rememberLeft(guest!.key);
  session.arrivalApiService.clear();
  state().action.onResetAuthStore();

  await begin('global');
  // The listener's first call reports the guest, `hasLeft` recognises the uid, and the bridge
  // signs the cloud out instead of entering them.
  await vi.waitFor(() => expect(session.cloud.auth.currentUser).toBeNull());
  expect(state().userCredential).toBeNull();
  const next = await session.onSignInWithAnonymously();
  await vi.waitFor(() => expect(state().userCredential?.uid).toBe(next!.key));
});

it('leaves the session as it is while somebody signs in to the cloud in another tab, and takes them over at the next start', async () => {
  await begin('global');
  const former = await session.onSignInWithAnonymously();
  const { auth, GoogleAuthProvider, signInWithCredential } = session.cloud;
  // Going straight to the cloud skips the app's own sign-in, so the bridge sees the same as when
  // another tab signs somebody in. Each `sub` gets an account of its own.
  const signInElsewhere = async (sub: string) => (await signInWithCredential(auth, GoogleAuthProvider.credential(JSON.stringify({ sub })))).user.uid;
  const uid = await signInElsewhere('bea');
  // The bridge has had its first call already, so a differing uid enters nobody here.
  expect([state().user?.key, state().userCredential?.uid]).toEqual([former!.key, former!.key]);

  session.clientStorage.setItem('draft', 'of the first person');
  await begin('global');
  // Now the first call of a new listener reports the other person. `enterFromCloud` finds a
  // different account in the store and resets it before entering them, which also deletes the
  // draft.
  await vi.waitFor(() => expect([state().user?.key, state().userCredential?.uid]).toEqual([uid, uid]));
  expect(session.clientStorage.getItem('draft')).toBeNull();

  const next = await signInElsewhere('cleo');
  await session.onSignOutAll();
  // The sign-out concerns the account in the store. The cloud's session belongs to somebody else
  // by now and stays open, so the test has to end it itself.
  expect([auth.currentUser?.uid, state().user]).toEqual([next, null]);
  await session.cloud.signOut(auth);
});

it('takes a guest of the mainland edition over into the global one', async () => {
  await begin('mainland');
  const guest = await session.onSignInWithAnonymously();
  await vi.waitFor(() => expect(session.cloud.auth.currentUser).toBeTruthy());

  session.setEdition('global');
  // The bridge still runs and reads the edition at each call. When the cloud reports nobody, it
  // finds the services' refresh token and exchanges it, which brings the same uid back.
  await session.cloud.signOut(session.cloud.auth);
  await vi.waitFor(() => expect(session.cloud.auth.currentUser?.uid).toBe(guest!.key));
  const stop = session.subscribeAccount(guest!.key);
  // Leaves time for the account's record to arrive; following it must not remove the guest.
  await pause(200);
  expect(state().user?.key).toBe(guest!.key);
  stop();
});

it.each([
  ['loginWithToken', false],
  ['loginWithToken', true],
  ['accounts:signInWithCustomToken', false],
  ['accounts:signInWithCustomToken', true],
])('lets no late answer of %s undo a sign-out; somebody else signed in: %s', async (match, isFollowed) => {
  await begin('mainland');
  // The next guest's own tokens are late, too.
  await faults({ match, delayMs: 300, times: 1 }, { match: '/v1/token', delayMs: 300 });
  await session.onSignInWithAnonymously();
  await pause(100);
  await session.onSignOutAll();
  session.setEdition('global');
  const next = isFollowed ? await session.onSignInWithAnonymously() : null;
  // Longer than the delays together, so that every late answer has had its chance to do harm.
  await pause(900);
  const { user, userCredential } = state();
  // If nobody follows, `next?.key` is undefined, and so are all three values on the left.
  // Otherwise all three must name the second guest.
  expect([session.cloud.auth.currentUser?.uid, user?.key, userCredential?.uid]).toEqual(Array(3).fill(next?.key));
  expect(Boolean(session.arrivalApiService.refreshToken)).toBe(isFollowed);
});

it('says that a sign-in failed, and leaves nothing half signed in', async () => {
  await begin('global');
  await faults({ match: 'accounts:signUp', status: 500 });
  expect(await session.onSignInWithAnonymously()).toBeNull();
  expect(readAlert()?.[0]).toBe('Access Denied');

  await begin('mainland');
  // A guest's sign-in needs both requests. Whichever fails, no refresh token, user or running
  // `process` may remain, so the second round needs no sign-out in between.
  for (const match of ['/auth/guest_login', '/setting/eform']) {
    await faults({ match, status: 500 });
    expect(await session.onSignInWithAnonymously(), match).toBeNull();
    expect(readAlert(), match).toEqual(['Access Denied', 'Unexpected error has occur']);
    expect([session.arrivalApiService.refreshToken, state().user, state().process], match).toEqual([null, null, false]);
  }
});

it('keeps what is stored of an account when its provider tells nothing new', async () => {
  await begin('global');
  const { GoogleAuthProvider } = session.cloud;
  const signIn = (person: object) => session.onSignInWithSocialCredential(GoogleAuthProvider.credential(JSON.stringify({ sub: 'ada', ...person })));

  const account = await signIn({ email: 'ada@mail.example', family_name: 'Lovelace', given_name: 'Ada', picture: server.address('/account-photo') });
  expect(account).toMatchObject({ email: 'ada@mail.example', fullName: 'Lovelace Ada' });
  expect((await fetch(account!.socialPhotoUrl!)).headers.get('content-type')).toBe('image/jpeg');

  const place = `e_form_users/${account!.key}`;
  // The provider knows nothing of a phone number, so a sign-in that rewrote the whole record would
  // lose it.
  await write(place, { phoneNumber: { stringValue: '12345678' } });
  const before = await fieldsOf(place);
  await session.onSignOutAll();
  // This time there is no email and no name, and the picture can't be copied. `storeProfilePhoto`
  // then gives undefined, which keeps the stored picture.
  expect(await signIn({ picture: server.address('/nothing') })).toMatchObject({ key: account!.key });
  expect(await fieldsOf(place)).toEqual(before);
});

it('names the button that helps when an account belongs to another provider, or is blocked', async () => {
  await begin('global');
  const { GoogleAuthProvider, OAuthProvider } = session.cloud;
  // Both identities share one email address, so the account made through Google stands in the way
  // of the one from Apple.
  const [byGoogle, byApple] = ['google', 'apple'].map((sub) => JSON.stringify({ sub, email: 'grace@mail.example' }));
  await session.onSignInWithSocialCredential(GoogleAuthProvider.credential(byGoogle));
  await session.onSignOutAll();
  expect(await session.onSignInWithSocialCredential(new OAuthProvider('apple.com').credential({ idToken: byApple }))).toBeNull();
  expect(readAlert()?.[1]).toContain('Sign in with Google');
  session.denySignIn(Object.assign(new Error('Firebase: Error (auth/user-disabled).'), { code: 'auth/user-disabled' }));
  expect(readAlert()?.[1]).toContain('Sign in as Guest');

  await loadTexts('korea');
  i18n.locale = 'korea';
  // In Korean the provider's name comes first, so the label can't be made by adding the name at
  // the end.
  expect(session.providerLabel('Apple')).toBe('Apple로 로그인');
  // The locale is shared by all tests, and later ones would otherwise get Korean texts.
  i18n.locale = 'en';
});

it('signs an officer in by police ID', async () => {
  await begin('global');
  const refusals = [
    ['100117', 'wrong', 'ខុសពាក្យសម្ងាត់'],
    ['999', 'border-117', 'ពុំឃើញមានគណនីសម្រាប់អត្តលេខនេះទេ'],
  ] as const;
  for (const [id, password, reason] of refusals) {
    expect(await session.signInWithEmailPassword(id, password)).toBe(false);
    expect(readAlert()?.[1]).toBe(reason);
  }
  // Spaces and line breaks around the ID, as pasting may add them, must not matter.
  expect(await session.signInWithEmailPassword(' 100117\n', 'border-117')).toBe(true);
  await vi.waitFor(() => expect(state().userCredential).toBeTruthy());
  await session.fetchUser(state().userCredential!.uid);
  expect(state().user).toMatchObject({ username: '100117', id: 'officer-100117' });
});

it('follows the configuration, and knows a counter by its flag or by the airport’s network', async () => {
  await begin('global');
  const isCounter = () => vi.waitFor(() => expect(state().isCounter).toBe(true));
  const isNone = () => vi.waitFor(() => expect(state().isCounter).toBe(false));
  const stop = session.subscribeConfig(null);
  await vi.waitFor(() => expect(state().config).toMatchObject({ id: 'eform' }));
  await isNone();

  await server.ask('POST', '/local/trace', { body: { loc: 'KH', ip: '203.0.113.10' } });
  // The address is asked for only when a configuration arrives, so this write also makes the
  // device notice its new address. With the flag false, only the match with `airport_ip` can make
  // it a counter.
  await write('settings/eform', { is_counter: { booleanValue: false } });
  await isCounter();
  // This switches off the match by address: with `is_counter` still false, the result is false.
  // The next write sets the flag, which counts regardless of the address.
  await write('settings/eform', { disable_mobile_counter: { booleanValue: true } });
  await isNone();
  await write('settings/eform', { is_counter: { booleanValue: true } });
  await isCounter();

  stop();
  await write('settings/eform', { is_counter: { booleanValue: false } });
  await pause(100);
  // The last value that was followed stays: the write of false came after `stop`.
  expect(state().config?.is_counter).toBe(true);
  await server.ask('POST', '/local/trace', { body: { loc: 'KH' } });

  session.setEdition('mainland');
  // Ends the first subscription while its request is still under way, so its answer is dropped.
  // The second one asks at once and needn't wait for the timer.
  session.subscribeConfig()();
  session.subscribeConfig();
  await vi.waitFor(() => expect(state().config?.is_counter).toBe(false));
  // Subscribing ends the former subscription, and the second call ends the new one, so no timer
  // keeps running.
  session.subscribeConfig()();
});
