/*
 * Drives the app in a browser to check when a traveller's QR code can be seen, read and shared,
 * and what stays on the device when the connection, the caches or the owner go away. The journeys
 * sign in as a guest, read the account from the page, and let `handIn` write declarations for that
 * account straight to the server. The sign-in must come first, because the records carry the
 * account that created them. Handing in the same key again changes a declaration while the app is
 * running. `readScreen` and `readPicture` then decode the code, whose text is the traveller's
 * record key.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { toDateKey } from '../shared/utilities/dates';
import { accountOf, button, FRANCE, profile, signInAsGuest } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, FOREVER, type Operator, test } from './fixtures';
import { openScreen } from './openScreen';
import { readPicture, readScreen } from './readCode';

/**
 * Several cards can match the family name, so this opens the topmost one. With more than one
 * declaration on the server, the order of the cards decides which is opened.
 */
const openFromHome = (page: Page) =>
  page
    .getByRole('button', { name: /^Martin /i })
    .first()
    .click();
const code = (page: Page) => page.getByRole('img', { name: 'QR' });

/** Stores a picture as somebody's phone does, and gives its address. */
async function upload(operator: Operator, file: string): Promise<string> {
  // The upload needs a token. It comes from a guest login made here, so the session in the page is
  // neither read nor changed.
  const { data: guest } = (await (await operator.call('/api/auth/guest_login', {})).json()) as { data: { idToken: string } };
  const answer = await fetch(`${operator.url}/api/storage/upload`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', authorization: `Bearer ${guest.idToken}` },
    body: JSON.stringify({ file: `data:image/jpeg;base64,${await readFile(file, 'base64')}`, path: { value: 'photo/face.jpg' } }),
  });
  return ((await answer.json()) as { data: { downloadUrl: string } }).data.downloadUrl;
}

test('a face is there without a connection, and leaves the browser with its owner', async ({ page, operator, context }) => {
  await signInAsGuest(page, operator);
  const photo = { key: 'face', downloadUrl: await upload(operator, 'e2e/passports/pictures/N7453128.jpg') };
  await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille', photo }]);
  await page.getByRole('tab', { name: 'Home' }).click();
  // A `blob:` address means that the picture is drawn from bytes the app already holds, not
  // straight from its address on the server.
  const face = page.locator('img[src^="blob:"]').first();
  // An image element exists even when its picture can't be loaded, but its natural width is then
  // 0. A width above 0 shows that the picture was decoded.
  const isDrawn = () => face.evaluate((picture: HTMLImageElement) => picture.naturalWidth > 0);
  await openFromHome(page);
  await expect.poll(isDrawn).toBe(true);
  // The first visit has fetched the face. The page is now left and opened again offline, so the
  // second drawing has to come from what the device kept.
  await context.setOffline(true);
  await page.goBack();
  await openFromHome(page);
  await expect.poll(isDrawn).toBe(true);
  await context.setOffline(false);

  /** What the browser keeps of the face: among the app's own files, and in the browser's cache. */
  const kept = (addresses: string[]) =>
    page.evaluate(async (known) => {
      // Opening without a version takes the database as it stands. The handlers can be set after
      // the calls, because IndexedDB reports success in a later task.
      const opening = indexedDB.open('files');
      await new Promise((resolve) => (opening.onsuccess = resolve));
      const reading = opening.result.transaction('files').objectStore('files').getAllKeys();
      await new Promise((resolve) => (reading.onsuccess = resolve));
      // `only-if-cached` answers from the HTTP cache without using the network, and browsers
      // accept it only with the mode `same-origin`. A miss may reject, which becomes undefined
      // here and isn't counted.
      const cached = await Promise.all(known.map((address) => fetch(address, { cache: 'only-if-cached', mode: 'same-origin' }).catch(() => undefined)));
      // The prefix `pictures/` has 9 characters, and the rest is the encoded address:
      // `pictures/a%2Fb` gives `a/b`. Other names give an empty list, which `flatMap` drops.
      return {
        files: (reading.result as string[]).flatMap((name) => (name.startsWith('pictures/') ? decodeURIComponent(name.slice(9)) : [])),
        cached: cached.filter((one) => one?.ok).length,
      };
    }, addresses);
  // The addresses have to be collected before the sign-out, because the file names that hold them
  // disappear with it. An empty list would let the last check pass without testing the cache.
  const { files } = await kept([]);
  expect(files).not.toEqual([]);
  await page.goBack();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Sign Out').click();
  await button(page, 'Yes').click();
  await expect(button(page, 'Sign In')).toBeVisible();
  // The button can appear before the deletion has finished, so both stores are asked again until
  // they are empty.
  await expect.poll(() => kept(files)).toEqual({ files: [], cached: 0 });
});

test.describe('without a connection', () => {
  // The journey waits for `navigator.serviceWorker.ready`, which would never settle if service
  // workers were blocked.
  test.use({ serviceWorkers: 'allow' });

  test('the code for the border is there, also after a restart, on a phone whose date is a week ahead, and when somebody sets it on the way', async ({
    page,
    context,
    operator,
  }) => {
    // The browser first stores the whole application, and one of the requests for it fails.
    test.slow();
    await operator.faults([{ match: 'koh-santepheap', status: 503, times: 1 }]);
    // The server's clock and the arrival are set a week back, while the browser keeps the real
    // time. If today is the 15th, the server and the declaration say the 8th, and the phone is
    // seven days ahead.
    const now = new Date(Date.now() - 7 * 86_400_000);
    await operator.call('/local/clock', { now });
    await signInAsGuest(page, operator);
    await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille' }], { dateOfArrival: now, dateArrivalKey: toDateKey(now) });
    await page.getByRole('tab', { name: 'Home' }).click();
    await openFromHome(page);
    await expect(code(page)).toBeVisible();
    // Closing the page before a worker is active could leave the restart below with nothing to
    // load the app from.
    await page.evaluate(() => navigator.serviceWorker.ready);
    await page.close();
    await operator.leave();

    // A new page in the same context shares its storage and service worker, so it stands for a
    // restart on the same phone.
    const later = await context.newPage();
    await later.addInitScript(() => {
      // The original function is kept, because the replacement would otherwise call itself. The
      // script runs before the app's own: on the 15th the app reads the 24th, sixteen days after
      // the arrival on the 8th.
      const now = Date.now;
      Date.now = () => now() + 9 * 86_400_000;
    });
    await later.goto('/');
    await openFromHome(later);
    await expect(code(later)).toBeVisible();
    await expect(later.getByRole('heading', { name: 'MARTIN CAMILLE' })).toBeVisible();
    await expect(later.getByText(/^Passport No: 19FV83746/)).toBeVisible();
    expect(await readScreen(later)).toBe('camille');
  });
});

test('clearing the caches takes no code away when nobody would bring it back', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille' }]);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button(page, /Show QR code/)).toBeVisible();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Clear all caches').click();
  // The question is already open when the operator leaves, so the confirmation itself meets a
  // server that is gone.
  await operator.leave();
  await button(page, 'Yes').click();
  await button(page, 'OK').click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button(page, /Show QR code/)).toBeVisible();
});

test('clearing the caches on a weak line takes no code away, and holds nobody up', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille' }]);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button(page, /Show QR code/)).toBeVisible();
  await page.getByRole('tab', { name: 'Menu' }).click();
  // These requests are held back instead of failing, so the app gets no error that could end its
  // waiting. `Continue` must work all the same.
  await operator.faults([{ match: '/Listen/', delayMs: FOREVER }]);
  await button(page, 'Clear all caches').click();
  await button(page, 'Yes').click();
  await expect(page).toHaveURL(/SYNC_SCREEN$/);
  await button(page, 'Continue').click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button(page, /Show QR code/)).toBeVisible();
});

test('each traveller of a group has a code, to show and to share, and whoever has none yet is named', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  const account = await accountOf(page);
  const refused = { key: 'adam', givenName: 'ADAM', status: { key: 10, text: 'Rejected' }, created_at: new Date(Date.now() + 3_600_000) };
  // Four records give three tabs, because the deleted one gets none. Fields of a traveller win
  // over the shared ones in `handIn`, so ADAM is refused within an active group.
  const family = [{ key: 'camille' }, { key: 'louis', givenName: 'LOUIS' }, { key: 'gone', givenName: 'ANNE', isDeleted: true }, refused];
  await handIn(operator, account, 'family', family, { status: { key: 1, text: 'Active' }, created_at: new Date() });
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByText('MARTIN ADAM: Refused')).toBeVisible();
  await openFromHome(page);
  // The list checks number and order too. The `s` flag lets the dot cross a line break between the
  // name and the status.
  await expect(page.getByRole('tablist').getByRole('tab')).toHaveText([/CAMILLE/, /LOUIS/, /ADAM.*Refused/s]);
  // On a small phone people scroll to the first code, and then go from one code to the next.
  await page.setViewportSize({ width: 360, height: 640 });
  await code(page).scrollIntoViewIfNeeded();
  await page.getByRole('tab', { name: 'MARTIN LOUIS' }).click();
  await expect(page.getByRole('heading', { name: 'MARTIN LOUIS' })).toBeVisible();
  await expect.poll(() => readScreen(page)).toBe('louis');

  // The wait begins before the click, since a quick download could otherwise be over before
  // anybody listens.
  const download = page.waitForEvent('download');
  await button(page, 'Share').click();
  expect(await readPicture(page, await readFile(await (await download).path()))).toBe('louis');

  // When the traveller on the screen leaves the group, the other travellers stay.
  await handIn(operator, account, 'family', [family[0]!, { ...family[1]!, isDeleted: true }, family[2]!, refused]);
  // LOUIS was selected and is now marked as deleted, so the open page has to move to a traveller
  // who is left.
  await expect(page.getByRole('heading', { name: 'MARTIN CAMILLE' })).toBeVisible();
});

test('the whole code is there on a phone that is turned, beside answers that nobody can read, and after the border', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  // The record below has a number as flight number, a plain text as city and null among the
  // answers, where `handIn` normally writes a text, an object and question objects.
  const account = await accountOf(page);
  // Other programs of the operator write such answers.
  await handIn(operator, account, 'odd', [{ key: 'camille', flightNumber: 172, lastCity: 'Bangkok', declarationAnswers: [null] }]);
  await page.getByRole('tab', { name: 'Home' }).click();
  await openFromHome(page);
  await expect.poll(() => readScreen(page)).toBe('camille');
  await page.setViewportSize({ width: 844, height: 390 });
  // Reading can throw while the page is being laid out again. The error becomes an empty text,
  // which doesn't match, so the polling goes on.
  await expect.poll(() => readScreen(page).catch(() => '')).toBe('camille');
  await page.setViewportSize({ width: 390, height: 844 });

  await handIn(operator, account, 'odd', [{ key: 'camille' }], { status: { key: 5, text: 'Arrived' } });
  await openScreen(page, 'ARRIVAL_TAB');
  await openFromHome(page);
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
  await expect(code(page)).toBeVisible();
  await expect(page.getByText(/ready for your arrival/)).toHaveCount(0);
  await expect(button(page, 'Edit')).toHaveCount(0);
});

test('a declaration in review has no code until it is approved', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  const account = await accountOf(page);
  await handIn(operator, account, 'holiday', [{ key: 'camille' }], { status: { key: 3, text: 'In Review' } });
  await page.getByRole('tab', { name: 'Home' }).click();
  await openFromHome(page);
  await expect(page.getByText(/^In Review\s+The officers/)).toBeVisible();
  await expect(code(page)).toHaveCount(0);
  await expect(button(page, 'Share')).toBeDisabled();
  // The page stays open without a reload, so the approval has to reach it from the server.
  await handIn(operator, account, 'holiday', [{ key: 'camille' }]);
  await expect(code(page)).toBeVisible();

  await operator.set('settings/eform', { is_counter: true });
  await button(page, 'Done').click();
  await expect(page).toHaveURL(/APP_TAB$/);
});

test('whoever lands after midnight finds the declaration for yesterday first, and by its passport', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  const account = await accountOf(page);
  // Moves the date and its key together, because `handIn` doesn't derive the key from a date it is
  // given.
  const arrivingIn = (days: number) => {
    const dateOfArrival = new Date(Date.now() + days * 86_400_000);
    return { dateOfArrival, dateArrivalKey: toDateKey(dateOfArrival), status: { key: 1, text: 'Active' } };
  };
  // These three get the passport numbers L7, L14 and L21, so a search for the profile's own number
  // can't find them.
  for (const days of [7, 14, 21]) {
    await handIn(operator, account, `later-${days}`, [{ key: `in-${days}` }], { ...arrivingIn(days), passportNumber: `L${days}` });
  }
  await handIn(operator, account, 'landed', [{ key: 'camille', givenName: 'ANNE' }], arrivingIn(-1));
  await handIn(operator, account, 'refused', [{ key: 'again' }], { ...arrivingIn(28), status: { key: 10, text: 'Rejected' } });
  await page.getByRole('tab', { name: 'Home' }).click();
  const cards = page.getByRole('button', { name: /^Martin /i });
  // Four declarations are active, for -1, 7, 14 and 21 days, but three cards offer the code.
  // Yesterday's, the only one for ANNE, leads them.
  await expect(cards.filter({ hasText: 'Show QR code' })).toHaveText([/ANNE/, /CAMILLE/, /CAMILLE/]);
  // Whoever was refused has to act, however far the journey.
  await expect(cards.first()).toContainText('Refused');

  // Both the landed and the refused declaration carry this passport number. The heading with ANNE
  // shows that the search chose the landed one.
  await openScreen(page, 'EDIT_ARRIVAL_FORM', { passportNumber: profile.passportNumber, nationality: FRANCE });
  await page.getByRole('textbox').last().fill(profile.phoneNumber);
  await button(page, 'Check update').click();
  await expect(code(page)).toBeVisible();
  await expect(page.getByRole('heading', { name: 'MARTIN ANNE' })).toBeVisible();
});

test('in the mainland edition a declaration says what its code is worth', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  const account = await accountOf(page);
  const note = page.getByText(/^Please keep this QR code ready/);
  // Each word is both the key of its declaration and the text expected on its page. The code is
  // shown in all three cases, but the note about keeping it ready only for the first.
  for (const [days, status, word, isReady] of [
    [0, { key: 1, text: 'Active' }, 'Submitted', true],
    [0, { key: 3, text: 'In Review' }, 'Your QR code is valid once the visa is granted.', false],
    [-3, { key: 1, text: 'Active' }, 'Expired', false],
  ] as const) {
    const dateOfArrival = new Date(Date.now() + days * 86_400_000);
    await handIn(operator, account, word, [{ key: `traveller ${word}` }], { dateOfArrival, dateArrivalKey: toDateKey(dateOfArrival), status });
    await openScreen(page, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey: word });
    await expect(page.getByText(word).filter({ visible: true })).toBeVisible();
    await expect(code(page)).toBeVisible();
    await expect(note).toHaveCount(isReady ? 1 : 0);
  }

  // Whoever hasn't paid yet has no code, but a way back into the form.
  const unpaid = { key: 'louis', givenName: 'LOUIS', status: { key: 2, text: 'Draft' } };
  // The group is active as a whole, but the traveller's own status, Draft, replaces the shared one
  // in that record.
  await handIn(operator, account, 'family', [{ key: 'anne', givenName: 'ANNE' }, unpaid], { status: { key: 1, text: 'Active' } });
  await openScreen(page, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey: 'family' });
  await page.getByRole('tab', { name: 'MARTIN LOUIS' }).click();
  await button(page, 'Edit').click();
  await expect(page).toHaveURL(/APPLY_GROUP_ARRIVAL$/);
});
