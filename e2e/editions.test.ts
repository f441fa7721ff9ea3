/*
 * Checks which of two editions the app shows, told apart by their tabs. `operator.place` sets the
 * country that the app learns from `/cdn-cgi/trace`, at the start and when the connection returns.
 * Faults on that address show what happens without an answer, and other journeys change the
 * country or the settings while the app is in use.
 */
import { accountOf, button, signInAsGuest } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, FOREVER, tabs, test } from './fixtures';
import { openScreen } from './openScreen';

const MAINLAND = ['Home', 'Tutorial', 'Menu'];
const GLOBAL = ['Home', 'Tourism', 'Notifications', 'Menu'];

test('the place of the device chooses the edition, and the add button offers three things', async ({ page, operator }) => {
  // The place has to be set before the page opens, because the app asks for it while starting.
  await operator.place('CN');
  await page.goto('/');
  await expect.poll(() => tabs(page)).toEqual(MAINLAND);

  await operator.place('KH');
  await page.reload();
  await expect.poll(() => tabs(page)).toEqual(GLOBAL);

  const add = page.getByRole('button', { name: 'Add', exact: true });
  const sheet = page.getByRole('dialog');
  await add.click();
  await expect(sheet).toBeVisible();
  // There is no earlier page to go back to. The back key still closes the sheet first.
  await page.goBack();
  await expect(sheet).toBeHidden();

  await add.click();
  await expect(sheet.getByText('Create new profile', { exact: true })).toBeVisible();
  await expect(sheet.getByText('Submit e-Arrival', { exact: true })).toBeVisible();
  await expect(sheet.getByText('Apply visa online', { exact: true })).toBeVisible();
  await expect(sheet.getByRole('button')).toHaveCount(4);

  // Nobody is signed in, so every choice leads to the sign-in.
  await sheet.getByText('Submit e-Arrival', { exact: true }).click();
  await expect(page).toHaveURL(/NO_ACCOUNT$/);
  await expect(sheet).toBeHidden();
  await page.goBack();
  await expect.poll(() => tabs(page)).toEqual(GLOBAL);
});

test('without an answer the last known edition stands', async ({ page, operator }) => {
  await operator.place('KH');
  await page.goto('/');
  await expect.poll(() => tabs(page)).toEqual(GLOBAL);

  // The country does change here, but the failing request hides it. If the app had learnt of it,
  // the tabs would be those of the mainland.
  await operator.place('CN');
  await operator.faults([{ match: '/cdn-cgi/trace', status: 500 }]);
  await page.reload();
  await expect.poll(() => tabs(page)).toEqual(GLOBAL);

  // The earlier fault matches the same address, so it is removed before the next one is set.
  await operator.endFaults();
  await operator.faults([{ match: '/cdn-cgi/trace', status: 0 }]);
  // Taken before the reload, so that the whole start is measured. The lower bound below shows that
  // the app really waited for an answer before it fell back on the last edition.
  const start = Date.now();
  await page.reload();
  await expect(page.getByRole('img', { name: 'Orvanta' })).toBeVisible();
  await expect.poll(() => tabs(page)).toEqual(GLOBAL);
  expect(Date.now() - start).toBeGreaterThan(8_800);
});

test('another country changes the edition once the checkout, a form or the page with the code is closed', async ({ page, operator, context }) => {
  await signInAsGuest(page, operator);
  // The places alternate, so the second and third rounds begin in the edition that the round
  // before has left.
  for (const [place, shown, screen, params] of [
    ['CN', MAINLAND, 'WEB_VIEW', { invoiceKey: 'bill', headerKey: 'application' }],
    ['KH', GLOBAL, 'NEW_PROFILE', {}],
    ['CN', MAINLAND, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey: 'declaration' }],
  ] as const) {
    await openScreen(page, screen, params);
    await page.getByRole('button', { name: 'Go back' }).waitFor();
    await operator.place(place);
    // Losing and regaining the connection makes the running app ask for its place again, without a
    // reload that would close the screen.
    await context.setOffline(true);
    // The wait is set up while the page is still offline, so the answer can't slip past it.
    const isAsked = page.waitForResponse(/cdn-cgi\/trace/);
    await context.setOffline(false);
    await isAsked;
    // Gives the app time to act on the answer. Without this pause the next check could pass before
    // a wrong change of the screen had happened.
    await page.waitForTimeout(1_000);
    await expect(page).toHaveURL(new RegExp(`${screen}$`));
    await page.goBack();
    await expect.poll(() => tabs(page)).toEqual(shown);
  }
});

test('whoever lands has their code at hand, although this edition has yet to fill its tables', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille' }]);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button(page, /^Martin /i)).toBeVisible();

  // Holds back the requests that would bring the records, so the code has to appear before the new
  // edition has received them.
  await operator.faults([{ match: '/Listen/', delayMs: FOREVER }]);
  await operator.place('KH');
  await page.reload();
  await expect.poll(() => tabs(page)).toEqual(GLOBAL);
  await button(page, /Show QR code/).click();
  await expect(page.getByRole('img', { name: 'QR' })).toBeVisible();
});

test('a counter changes the tabs while the application runs, and an untouched screen goes back to them', async ({ page, operator }) => {
  await operator.place('KH');
  await page.goto('/');
  await expect.poll(() => tabs(page)).toEqual(GLOBAL);

  await page.getByRole('button', { name: 'Add', exact: true }).click();
  await page.getByText('Create new profile', { exact: true }).click();
  await expect(page).toHaveURL(/NO_ACCOUNT$/);

  // The setting reaches the app without a reload. Nothing touches the page from here on, so the
  // timer can run out and lead back from the sign-in to the tabs.
  await operator.set('settings/eform', { is_counter: true, inactiveTimer: 1_500 });
  await expect(page).toHaveURL(/APP_TAB$/);
  await expect.poll(() => tabs(page)).toEqual(['Home', 'Tourism', 'Menu']);
  await expect(page.getByRole('button', { name: 'Add', exact: true })).toHaveCount(0);
});
