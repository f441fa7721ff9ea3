/*
 * Checks how the app takes touches on a slow phone: scrolling and tapping right after a screen
 * appears, a double tap, and a notice that is pressed while something lies over the screen. The
 * finger acts on coordinates and not on elements, so a touch lands on whatever is there at that
 * moment, as a real one does. Places are therefore measured before the touches that use them.
 */
import type { Locator } from '@playwright/test';
import { writeRecords } from '../storage/testing/writeRecords';
import { accountOf, button, signInAsGuest, storeProfile } from './arrivalRoad';
import { expect, test } from './fixtures';
import { middleOf, slowPhone } from './finger';
import { applyForVisa } from './officers';
import { openScreen } from './openScreen';

test('a page that has just appeared scrolls at once, and is open to taps after a second at most', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByRole('heading', { name: 'Hotline' })).toBeVisible();
  const finger = await slowPhone(page);
  const expectToScroll = async (content: Locator, from = 600) => {
    // The content's place is compared before and after the flick. A heading at 500 has to come
    // above 300, so a small jerk doesn't pass for scrolling.
    const { y } = await middleOf(content);
    await finger.flickUp({ x: 195, y: from });
    await expect.poll(async () => (await middleOf(content)).y).toBeLessThan(y - 200);
  };

  for (let visits = 0; visits < 3; visits += 1) {
    await openScreen(page, 'CHECK_VISA');
    const back = await middleOf(button(page, 'Go Back'));
    // The person taps on, again and again, until the way back works.
    let taps = 0;
    // At most seven taps may be needed. The 300 ms after each add up to 2.1 s, besides the time of
    // the taps themselves.
    for (; page.url().endsWith('CHECK_VISA'); taps += 1) {
      await finger.tap(back);
      await page.waitForTimeout(300);
    }
    expect(taps).toBeLessThan(8);
  }

  await openScreen(page, 'CHECK_VISA');
  await button(page, 'Go Back').click();
  await expect(page).toHaveURL(/APP_TAB$/);
  await expectToScroll(page.getByRole('heading', { name: 'Hotline' }));
  await openScreen(page, 'NEW_PROFILE', { selectedProfileKey: 'camille' });
  await expectToScroll(page.getByLabel('Passport No'));
  await openScreen(page, 'GPS');
  // The list of stations covers the foot of the map.
  await expectToScroll(page.locator('.leaflet-map-pane'), 500);
});

test('the second tap of a double tap does nothing to the sheet that the first one has opened', async ({ page, operator }) => {
  // On a busy machine a real second tap comes too late to belong to the first one, so the clock of the page waits for it.
  await page.clock.install();
  await signInAsGuest(page, operator);
  await page.getByRole('tab', { name: 'Home' }).click();
  // The button stays beside the sheet, where a tap closes it.
  const languages = await middleOf(button(page, 'Choose languages'));
  const finger = await slowPhone(page);
  await page.waitForTimeout(1_000);
  // From here the page's time moves only when the test says so, however slow the machine is.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1_000));
  const sheet = page.getByRole('dialog');

  await finger.tap(languages);
  // For the page, the second tap comes 150 ms after the first.
  await page.clock.runFor(150);
  await expect(sheet).toBeVisible();
  await finger.tap(languages);
  await page.clock.resume();
  await page.waitForTimeout(1_000);
  await expect(sheet).toBeVisible();
  // A single tap at the same place does close the sheet, so the one before was ignored for its
  // timing and not for its position.
  await finger.tap(languages);
  await expect(sheet).toHaveCount(0);
});

test('a pressed notice leads away from whatever lies over a screen, and nothing is lost there', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  const account = await accountOf(page);
  await applyForVisa(operator, account, 'visa');
  // `detailKey` names the visa applied for above, and `notifyTo` the account that is signed in.
  const notice = { key: 'granted', title: 'Granted', body: '', notifyTo: [account], detailKey: 'visa', created_at: new Date() };
  await writeRecords(operator.url, 'notifications', [notice]);

  const layer = page.getByRole('dialog');
  const pressNotice = async () => {
    // The event takes the place of the service worker's message about a pressed notice.
    await page.evaluate((key) => navigator.serviceWorker.dispatchEvent(new MessageEvent('message', { data: { notice: key } })), notice.key);
    await expect(page).toHaveURL(/DETAIL_E_VISA_INFO$/);
  };
  // The layer must be gone on the notice's screen, and the way back must lead to the very address
  // that was left.
  const leaveAndReturn = async (from: Locator) => {
    const address = page.url();
    await from.click();
    await expect(layer).toBeVisible();
    await pressNotice();
    await expect(layer).toHaveCount(0);
    await button(page, 'Go Back').click();
    await expect(page).toHaveURL(address);
  };

  await page.getByRole('tab', { name: 'Menu' }).click();
  await leaveAndReturn(page.getByRole('button', { name: /^Choose languages/ }));
  // The sheet must not open again on the return, either.
  await expect(layer).toHaveCount(0);
  // A question to the person stays, and can be answered anywhere.
  await button(page, 'Sign Out').click();
  // pressNotice() is used alone here, because leaveAndReturn() would expect the question to
  // vanish.
  await pressNotice();
  await button(page, 'No').click();
  await button(page, 'Go Back').click();

  await page.getByRole('tab', { name: 'Home' }).click();
  await leaveAndReturn(button(page, 'Call Now'));
  await expect(layer).toHaveCount(0);

  await openScreen(page, 'NEW_PROFILE', { selectedProfileKey: 'camille' });
  await page.getByLabel('Given Name').fill('LOUISE');
  await leaveAndReturn(button(page, /^Date of birth/));
  await expect(layer).toHaveCount(0);
  // What was typed but not saved has to outlast the way to the notice and back.
  await expect(page.getByLabel('Given Name')).toHaveValue('LOUISE');
  // The form waits for the answer, so it asks again.
  await leaveAndReturn(button(page, 'Save').last());
  await button(page, 'Correct').click();
  await expect(page).toHaveURL(/APP_TAB$/);
});
