/*
 * Checks what a device keeps after the server has ended its session, and how its user gets back
 * in. `endSessions` acts on the server alone, so the journeys then reload the page or interrupt
 * the connection to let the app find out. They cover a named account in two tabs, a counter with
 * an officer, and a guest in both editions.
 */
import type { Page } from '@playwright/test';
import { accountOf, button, signInAsGuest } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, type Operator, test } from './fixtures';
import { closeScreens, openScreen } from './openScreen';

const endSessions = (operator: Operator, account: string) => operator.call(`/local/sessions?account=${account}`, undefined, 'DELETE');

/**
 * The e-mail is made from the name, so the same name returns to the same account, and another name
 * stands for another person.
 */
async function signInWithGoogle(page: Page, name: string) {
  await button(page, 'Sign in with Google').click();
  await page.getByLabel('Name', { exact: true }).fill(name);
  await page.getByLabel('E-mail').fill(`${name}@mail.example`);
  await button(page, 'Continue').last().click();
}

/**
 * Goes to the home tab first, so it can be called from any screen that shows the tabs. With
 * `isThere` false it expects that no card offers a code.
 */
async function expectDeclaration(page: Page, isThere = true) {
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button(page, /Show QR code/)).toHaveCount(isThere ? 1 : 0);
}

test('whose session the server has ended keeps everything, signs in again and goes on', async ({ page, operator, context }) => {
  await operator.place('KH');
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Sign In').click();
  await signInWithGoogle(page, 'camille');
  await button(page, 'Continue').click();
  await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille' }]);
  await expectDeclaration(page);
  // Without a connection the cleared records couldn't be fetched again, so the app must refuse to
  // clear them and leave the declaration in place.
  await context.setOffline(true);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Clear all caches').click();
  await button(page, 'Yes').click();
  await expect(page.getByText('Please check your internet connection')).toBeVisible();
  await button(page, 'OK').click();
  await expectDeclaration(page);
  await context.setOffline(false);
  // The second tab shares its storage with the first. It shows whether the end of the session, and
  // later the new sign-in, are noticed there too.
  const other = await context.newPage();
  await other.goto('/');

  await endSessions(operator, await accountOf(page));
  await page.reload();
  await expect(page.getByText('You’ve been signed out.')).toBeVisible();
  await button(page, 'Cancel').click();
  await expect(other.getByText('You’ve been signed out.')).toBeVisible();

  // Opening the sign-in page removes nothing. The app also starts without waiting for records that the server now refuses.
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Sign In').click();
  await page.goBack();
  // The session is still ended at this point. The declaration therefore has to come from the
  // device.
  await page.reload();
  await expectDeclaration(page);
  await button(page, 'Add').click();
  await page
    .getByRole('button', { name: /^Submit e-Arrival/ })
    .last()
    .click();
  await signInWithGoogle(page, 'camille');
  await expect(page).toHaveURL(/APP_TAB$/);
  await expectDeclaration(page);
  await expect(page.getByText('Please sign in again')).toHaveCount(0);
  await expect(other.getByText('You’ve been signed out.')).toHaveCount(0);

  // When the connection returns, the app asks for new tokens and learns that the session has ended.
  await openScreen(page, 'NEW_PROFILE');
  // This is typed before the session ends. Finding it again after the sign-in shows that the open
  // form was kept.
  await page.getByLabel('Passport No').fill('19FV83746');
  await endSessions(operator, await accountOf(page));
  await context.setOffline(true);
  await context.setOffline(false);
  await button(page, 'Sign In').last().click();
  await signInWithGoogle(page, 'camille');
  await expect(page.getByLabel('Passport No')).toHaveValue('19FV83746');

  await endSessions(operator, await accountOf(page));
  await page.reload();
  await button(page, 'Sign In').last().click();
  // Another person signs in on the same device this time, so the declaration of the first must no
  // longer be there, and both tabs must show the new name.
  await signInWithGoogle(page, 'hugo');
  await expect(page).toHaveURL(/(SYNC_SCREEN|APP_TAB)$/);
  // The screen for the synchronisation may be left out, so both ways to the tabs are accepted.
  if (page.url().endsWith('SYNC_SCREEN')) await button(page, 'Continue').click();
  await expectDeclaration(page, false);
  for (const tab of [page, other]) {
    await closeScreens(tab);
    await tab.getByRole('tab', { name: 'Menu' }).click();
    await expect(tab.getByText('hugo', { exact: true })).toBeVisible();
  }
});

test('a counter whose session has ended asks for an officer', async ({ page, operator }) => {
  await operator.place('KH');
  await operator.set('settings/eform', { is_counter: true });
  await page.goto('/');
  // Three tabs show that the setting for a counter has arrived, before the journey goes on.
  await expect(page.getByRole('tab')).toHaveCount(3);
  // Used for the first sign-in and again after the session has ended. The Enter key sends the
  // form.
  const signIn = async () => {
    await page.getByLabel('គណនី', { exact: true }).fill('100117');
    await page.getByLabel('ពាក្យសម្ងាត់', { exact: true }).fill('border-117');
    await page.keyboard.press('Enter');
  };
  const begin = () =>
    button(page, /^Submit now/)
      .first()
      .click();
  await begin();
  await signIn();
  await button(page, 'Continue').click();

  await endSessions(operator, await accountOf(page));
  await page.reload();
  await expect(page.getByText('This counter has been signed out.')).toBeVisible();
  await button(page, 'Sign In').last().click();
  await signIn();
  await expect(page).toHaveURL(/APP_TAB$/);
  // The first time this step led to the sign-in. Now it has to reach the `MRZ` screen directly,
  // which shows that the new session is in use.
  await begin();
  await expect(page).toHaveURL(/MRZ$/);
});

for (const place of ['KH', 'CN'] as const) {
  // The new sign-in is again as a guest, so the app has to warn about the loss before it goes on.
  // In the mainland edition the refusal is limited to one request, so that it can't also hit the
  // new session.
  test(`a guest in ${place} hears what a new sign-in takes away`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    await endSessions(operator, await accountOf(page));
    // The mainland edition learns that the session has ended when a service refuses the token.
    if (place === 'CN') await operator.faults([{ match: '/api/setting', status: 401, times: 1 }]);
    await page.reload();
    await button(page, 'Sign In').last().click();
    await button(page, 'Sign in as Guest').click();
    await expect(page.getByText(/disappear from this device/)).toBeVisible();
    await button(page, 'Continue').click();
    await expect(page).toHaveURL(/(SYNC_SCREEN|APP_TAB)$/);
    await expect(page.getByText('Please sign in again')).toHaveCount(0);
  });
}
