/*
 * Checks the help that the app offers: the tutorial's answers and film, with and without a
 * connection, and the hotline's page, which opens in a frame. The first test opens the tutorial
 * online before it cuts the connection. The second runs once for each edition and reads inside the
 * frame which account and identity have arrived there.
 */
import { accountOf, button, signInAsGuest } from './arrivalRoad';
import { expect, test } from './fixtures';
import { openScreen } from './openScreen';

test('a question is answered where it stands, also later without a connection, and a film plays', async ({ page, context }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, /^Tutorial/).click();
  const question = button(page, 'Do I need the internet at the border?');
  const answer = page.getByText('Your QR code is kept on the phone.');
  await expect(answer).not.toBeInViewport();
  await question.click();
  await expect(answer).toBeVisible();
  await button(page, /^Orvanta/)
    .first()
    .click();
  await expect(page.frameLocator('iframe').getByText('1. Choose your profile')).toBeVisible();
  await button(page, 'Go Back').last().click();
  await button(page, 'Go Back').last().click();

  await context.setOffline(true);
  await button(page, /^Tutorial/).click();
  await question.click();
  await expect(answer).toBeVisible();
  await button(page, /^Orvanta/)
    .first()
    .click();
  await expect(page.getByText('Internet Connection Required').last()).toBeVisible();
  // Nothing is pressed after this, so the film has to appear by itself once the connection is
  // back.
  await context.setOffline(false);
  await expect(page.frameLocator('iframe').getByText('1. Choose your profile')).toBeVisible();
});

for (const [edition, place] of [
  ['global', 'KH'],
  ['mainland', 'CN'],
] as const) {
  test(`a police report of the ${edition} edition reaches the hotline with the right identity`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    const account = await accountOf(page);
    await openScreen(page, 'HOTLINE_LISTING');
    await button(page, /^File a Police Report/).click();
    const hotline = page.frameLocator('iframe');
    await expect(hotline.getByRole('heading', { name: 'File a Police Report' })).toBeVisible();
    await expect(hotline.locator('#account')).toHaveText(account);
    await expect(hotline.locator('#redirect')).toHaveText('feedback');
    // For an account `abc` the global edition must send `abc_`, then exactly twenty letters,
    // digits or underscores, then `_MOBILE_WEB`. For the mainland edition the frame has to say
    // that no identity came.
    await expect(hotline.locator('#identity')).toHaveText(edition === 'global' ? new RegExp(`^${account}_\\w{20}_MOBILE_WEB$`) : 'none sent');
    // The address of the hotline's page holds a token, so it must not be shown.
    await expect(page.getByText('user-dashboard')).toHaveCount(0);
  });
}
