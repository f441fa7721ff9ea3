/*
 * Checks what a signed-in guest sees on the home screen and among the notifications, and where
 * each card or notice leads. The tests play both sides: they write settings, declarations,
 * applications and decisions through the operator, and then watch the open page react. Most
 * records belong to the account read from the page, so signing in comes first. The last group also
 * looks into the service worker, where the notices of the system are kept.
 */
import type { Locator } from '@playwright/test';
import { writeRecords } from '../storage/testing/writeRecords';
import { COST } from '../shared/domain/testing/touristVisa';
import { accountOf, button, signInAsGuest } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, FOREVER, test } from './fixtures';
import { applyForVisa } from './officers';
import { applyFor, DRAFT } from './visas';

test('the home screen follows the remote settings, and has a declaration at hand', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByRole('heading', { name: 'Hotline' })).toBeVisible();
  // The settings change while the page is open, and nothing reloads it, so the message has to
  // appear and the hotline to vanish by themselves.
  await operator.set('settings/eform', { homeScreenMessage: true, disable_hotline: true });
  await expect(page.getByText('Your QR code also opens offline.')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Hotline' })).toHaveCount(0);

  await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille' }]);
  await expect(page.getByText('Show QR code')).toBeInViewport();

  await button(page, 'Choose languages').click();
  await page.getByRole('radio', { name: 'Français' }).click();
  await expect(page.getByText('Votre code QR s’ouvre aussi hors ligne.')).toBeVisible();
});

test('the head of home is readable for whoever comes back to the middle of the page', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille' }]);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByRole('heading', { name: 'Hotline' })).toBeVisible();
  // Opacity is not inherited as a computed style, so the check looks at the parent of the heading,
  // which is the element that fades.
  const name = page.getByRole('heading', { name: 'Orvanta' }).locator('..');
  await expect(name).toHaveCSS('opacity', '1');
  // The browser reports the end of the scrolling only when the next screen already covers the page.
  await button(page, /Show QR code/).evaluate(async (card: HTMLElement) => {
    // Scrolling and pressing happen in one call inside the page, just two frames apart. As
    // separate steps of the test they would leave the browser time to report the end of the
    // scrolling before the press.
    card.scrollIntoView();
    await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
    card.click();
  });
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
  await expect(name).toHaveCount(0);
  // Leaves time for the late report of the scrolling to arrive while the other screen still covers
  // home.
  await page.waitForTimeout(500);
  await page.goBack();
  await expect(button(page, /Show QR code/)).toBeInViewport();
  await expect(name).toHaveCSS('opacity', '0');
});

test('what the officers decide is told at once, and leads to the application', async ({ page, operator, context }) => {
  await context.grantPermissions(['notifications']);
  await signInAsGuest(page, operator);
  await applyForVisa(operator, await accountOf(page), 'visa');
  await page.getByRole('tab', { name: 'Notifications' }).click();
  await operator.call('/local/operator', { application: 'visa', status: 20 });
  await page.getByRole('button', { name: /Granted|granted/ }).click();
  await expect(page).toHaveURL(/DETAIL_E_VISA_INFO$/);
});

test('what the officers write is read whole, in the list and on the page that it opens', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  const account = await accountOf(page);
  await applyForVisa(operator, account, 'visa');
  // The sentence has 36 characters with its space, so nine of them and the ending make 348, enough
  // to show whether a long text gets cut.
  const body = `${'A page of your passport is missing. '.repeat(9)}Send it within two days.`;
  const notice = { notifyTo: [account], body, created_at: new Date() };
  // Both notices share one body, which is why two texts are expected in the list. Only the second
  // names an application in `detailKey`, and it is the one pressed below.
  await writeRecords(operator.url, 'notifications', [
    { ...notice, key: 'border', title: 'Border' },
    { ...notice, key: 'missing', title: 'Missing page', detailKey: 'visa' },
  ]);
  await page.getByRole('tab', { name: 'Notifications' }).click();
  // A text that is cut off has more content than its box shows. One pixel is allowed for rounding:
  // 101 in a box of 100 counts as whole, 102 does not.
  const isWhole = (text: Locator) => text.evaluate(({ scrollHeight, clientHeight }) => scrollHeight <= clientHeight + 1);
  await expect(page.getByText(body)).toHaveCount(2);
  for (const text of await page.getByText(body).all()) expect(await isWhole(text)).toBe(true);
  await button(page, /^Missing page/).click();
  await expect(page).toHaveURL(/DETAIL_E_VISA_INFO$/);
  // `isWhole` measures once and does not wait, so it is polled until the page that has just opened
  // is laid out.
  await expect.poll(() => isWhole(page.getByText(body).last())).toBe(true);
  await expect(page.getByText(body).last()).toBeInViewport();

  // What was read stays there when the app starts anew and no server answers.
  await operator.faults([{ match: '/Listen/', delayMs: FOREVER }]);
  await page.goto('/');
  await page.getByRole('tab', { name: 'Notifications' }).click();
  await expect(page.getByText(body)).toHaveCount(2);
});

test('an unpaid visa shows its bill, and leads into its form, where it is paid', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  const account = await accountOf(page);
  const bill = { key: 'visa-header', visaHeaderKey: 'visa-header', created_by: account, updated_at: new Date() };
  await operator.set('invoice/visa-header', { ...bill, total_amount: COST.total_amount, fee: COST.fee });
  await applyFor(operator, account, { key: 'visa', status: DRAFT, isPaid: null, paid_at: null });
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByText(`Total ${COST.total_amount} USD`).first()).toBeVisible();
  await button(page, 'Check update').click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByText('MARTIN CAMILLE')).toBeVisible();

  // Only one request fails. The first press therefore ends in a message that `OK` closes, and the
  // second press gets through to the form.
  await operator.faults([{ match: 'CheckPayment', status: 500, times: 1 }]);
  await button(page, 'Check update').last().click();
  await button(page, 'OK').click();
  await button(page, 'Check update').last().click();
  await expect(page).toHaveURL(/APPLY_VISA_FORM/);
});

test.describe('with notices', () => {
  // Both settings belong to the browser context, so they hold before the first page of this test
  // opens.
  test.use({ serviceWorkers: 'allow', permissions: ['notifications'] });

  test('a pressed notice leads to its application, once, on an open page and on a new one', async ({ page, operator, context }) => {
    await signInAsGuest(page, operator);
    const account = await accountOf(page);
    await applyForVisa(operator, account, 'visa');
    // Waits until a worker is active, because the decision sent next has to reach the app as a
    // notice of that worker.
    await page.evaluate(() => navigator.serviceWorker.ready.then(() => undefined));
    await operator.call('/local/operator', { application: 'visa', status: 20 });

    // The argument is code, not a value: it is put into a script that runs inside the worker,
    // where it can use `notices`. The steps below use it to count the notices, to read a key and
    // to press one.
    const notices = (then: string) => context.serviceWorkers()[0]!.evaluate<unknown>(`registration.getNotifications().then((notices) => ${then})`);
    await expect.poll(() => notices('notices.length')).toBe(1);
    // The key is read before the press, since the press has to close the notice and take its data
    // away.
    const key = await notices('notices[0].data.key');
    await notices(`dispatchEvent(new NotificationEvent('notificationclick', { notification: notices[0] }))`);
    await expect(page).toHaveURL(/DETAIL_E_VISA_INFO$/);
    expect(await notices('notices.length')).toBe(0);

    // When no page is open, the service worker opens a page with this address.
    await page.goto(`/?notice=${String(key)}`);
    await expect(page).toHaveURL(/DETAIL_E_VISA_INFO$/);
    await page.reload();
    await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
    // The address is right already, so a check without this pause would pass before a second,
    // unwanted move to the application could happen.
    await page.waitForTimeout(2_000);
    await expect(page).toHaveURL(/APP_TAB$/);

    await page.getByRole('tab', { name: 'Menu' }).click();
    await button(page, 'Sign Out').click();
    await button(page, 'Yes').click();
    await expect(button(page, 'Sign In')).toBeVisible();
    await operator.call('/local/push', { to: account, data: { title: 'For nobody', body: '', key: 'late' } });
    // The count is zero from the start, so polling would prove nothing. The pause gives a notice
    // for the signed-out account time to turn up.
    await page.waitForTimeout(1_000);
    expect(await notices('notices.length')).toBe(0);
  });
});
