/*
 * Checks that Escape and the browser's back step cancel the topmost layer and leave the screen
 * beneath alone. The first two tests walk through both editions and try dialogs, menus and a
 * search field on the way. The last one holds up the first synchronisation and checks that
 * stepping back cannot leave it.
 */
import type { Page } from '@playwright/test';
import { beginMainlandDeclaration, button, goOn, signInAsGuest, storeProfile } from './arrivalRoad';
import { expect, test } from './fixtures';

/**
 * The tests loop over these values, so a further way of cancelling added here is tried on every
 * layer.
 */
const WAYS = {
  Escape: (page: Page) => page.keyboard.press('Escape'),
  // Not `page.goBack()`, which waits for a page to load: a step back that only closes a layer loads nothing.
  Back: (page: Page) => page.evaluate(() => window.history.back()),
};

/** Opens a layer and cancels it, once with Escape and once with the back key. The page beneath stays. */
async function expectCancelled(page: Page, open: () => Promise<void>, layer: 'dialog' | 'alertdialog' | 'menu' = 'dialog') {
  const address = page.url();
  // The layer is opened afresh for each way, so open must work twice from the same screen.
  for (const cancel of Object.values(WAYS)) {
    await open();
    await expect(page.getByRole(layer)).toBeVisible();
    await cancel(page);
    await expect(page.getByRole(layer)).toHaveCount(0);
    // A back step that closed the layer but also left the screen would change the address.
    expect(page.url()).toBe(address);
  }
}

test('back and Escape cancel whatever lies over a screen', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await expectCancelled(page, () => page.getByRole('button', { name: /^Choose languages/ }).click());
  await expectCancelled(page, () => button(page, 'Sign Out').click(), 'alertdialog');

  await button(page, 'Add').click();
  await page
    .getByRole('button', { name: /^Submit e-Arrival/ })
    .last()
    .click();
  await button(page, 'Select profile').click();
  await expectCancelled(
    page,
    () =>
      button(page, /^More options/)
        .last()
        .click(),
    'menu',
  );
  const search = page.getByRole('textbox', { name: 'Search' });
  // Here the first cancel has to empty the search, not leave the list: the field must still be
  // there to be filled again.
  for (const cancel of Object.values(WAYS)) {
    await search.fill('nobody');
    await cancel(page);
    await expect(search).toHaveValue('');
  }
  await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
  await page.getByRole('radio', { name: /already have a valid visa/ }).click();
  await goOn(page);
  await expectCancelled(page, () => page.getByRole('button', { name: /^Date of departure/ }).click());
  await expectCancelled(page, () => page.getByRole('button', { name: /^Type of air transport/ }).click());
});

test('back and Escape cancel the layers of the mainland edition too', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await storeProfile(page, operator);
  await beginMainlandDeclaration(page, 'Foreign Visitor');
  await button(page, 'Already has a Visa').click();
  await page.getByRole('radio', { name: /^Valid e-Visa/ }).click();
  await expectCancelled(page, () => page.getByRole('button', { name: /^Visa issued date/i }).click());
});

test('the first synchronisation is not left before it is done', async ({ page, operator }) => {
  await operator.place('KH');
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Sign In').click();
  // The delay is set after the page has loaded and before the sign-in, so that it holds up the
  // synchronisation that the sign-in starts.
  await operator.faults([{ match: '/Listen/', delayMs: 3_000 }]);
  await button(page, 'Sign in as Guest').click();
  await expect(button(page, 'Continue')).toBeDisabled();
  // This step back must do nothing. The link clicked next is on the same screen, and would be
  // missing if the app had left it.
  await WAYS.Back(page);
  await page.getByRole('link', { name: 'Terms and Conditions' }).click();
  await expect(page).toHaveURL(/WEB_DISPLAY$/);
  // From the terms, on the other hand, a step back is allowed and returns to the synchronisation.
  await WAYS.Back(page);
  await expect(page).toHaveURL(/SYNC_SCREEN$/);
  await operator.endFaults();
  // The click waits until the button is enabled, which happens once the records have come.
  await button(page, 'Continue').click();
  await expect(page).toHaveURL(/APP_TAB$/);
});
