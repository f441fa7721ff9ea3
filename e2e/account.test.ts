/*
 * Drives the Menu tab through signing in, the first synchronisation, signing out and the choice of
 * a language, while `operator` sets the country, delays or refuses requests and counts them.
 * `openMenu` comes first in each test, because the country has to be set before the page loads.
 * The helpers for signing in and out start from the tab that it opens.
 */
import type { Page } from '@playwright/test';
import { expect, type Operator, test } from './fixtures';

async function openMenu(page: Page, operator: Operator, place = 'KH') {
  await operator.place(place);
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
}

/**
 * Without `exact`, Playwright ignores case and accepts part of a name, so "Sign In" would also
 * find "Sign in with Google".
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function signInWithGoogle(page: Page, name: string, email: string) {
  await button(page, 'Sign In').click();
  await button(page, 'Sign in with Google').click();
  // An empty field also proves that no name is left from somebody who signed in before.
  await expect(page.getByLabel('Name')).toHaveValue('');
  await page.getByLabel('Name').fill(name);
  await page.getByLabel('E-mail').fill(email);
  await button(page, 'Continue').last().click();
  await expect(page).toHaveURL(/SYNC_SCREEN$/);
  await button(page, 'Continue').click();
}

async function signOut(page: Page) {
  await button(page, 'Sign Out').click();
  await button(page, 'Yes').click();
  // Waits until the button can be used again, so that the next step doesn't begin in the middle of
  // signing out.
  await expect(button(page, 'Sign In')).toBeEnabled();
}

test('a newcomer stands at the tabs as a guest, with one account however often they tap', async ({ page, operator }) => {
  await openMenu(page, operator);
  await button(page, 'Sign In').click();
  await expect(page).toHaveTitle('Sign In · Orvanta');

  await operator.faults([{ match: 'accounts:signUp', status: 500, times: 1 }]);
  await button(page, 'Sign in as Guest').click();
  await expect(page.getByRole('alertdialog', { name: 'Access Denied' })).toHaveAccessibleDescription(/\w/);
  await button(page, 'OK').click();

  // The delay keeps the request open while the second tap arrives.
  await operator.faults([{ match: 'accounts:signUp', delayMs: 300 }]);
  await button(page, 'Sign in as Guest').dblclick();
  await expect(page).toHaveURL(/SYNC_SCREEN$/);
  await expect(page).toHaveTitle('Welcome to Orvanta · Orvanta');
  await button(page, 'Continue').click();
  await expect(page).toHaveURL(/APP_TAB$/);
  // One request was refused with 500 and one succeeded. A second account from the double tap would
  // make it three.
  expect(await operator.requests('accounts:signUp')).toBe(2);

  await page.reload();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await expect(button(page, 'Sign Out')).toBeVisible();
});

test('the first synchronisation goes on by itself after a cut', async ({ page, operator, context }) => {
  await openMenu(page, operator);
  await button(page, 'Sign In').click();
  // Slow answers keep the progress bar on the screen long enough to cut the connection in the
  // middle.
  await operator.faults([{ match: '/Listen/', delayMs: 1_000 }]);
  await button(page, 'Sign in as Guest').click();
  await expect(page.getByRole('progressbar', { name: /^Saving what you need/ })).toBeVisible();
  await expect(button(page, 'Continue')).toBeDisabled();
  await context.setOffline(true);
  await expect(page.getByRole('progressbar', { name: /^No connection/ })).toBeVisible();
  await operator.endFaults();
  await context.setOffline(false);
  await expect(button(page, 'Continue')).toBeEnabled({ timeout: 60_000 });
  // Screen readers hear from this live region that the button is ready, and exactly one may say
  // so.
  await expect(page.locator('[aria-live="polite"]').filter({ hasText: /^Continue$/ })).toHaveCount(1);
});

test('who comes next finds nothing of the person before, whose answers are still on their way', async ({ page, operator }) => {
  await openMenu(page, operator);
  await signInWithGoogle(page, 'Ana Silva', 'ana@example.com');
  await expect(page.getByText('Silva Ana')).toBeVisible();

  await button(page, 'Sign Out').click();
  await button(page, 'No').click();
  await expect(page.getByText('Silva Ana')).toBeVisible();
  // The answers for Ana are held back for two seconds, so they are still outstanding when she
  // signs out.
  await operator.faults([{ match: '/Listen/', delayMs: 2_000 }]);
  await signOut(page);
  await operator.endFaults();
  const kept = () => page.evaluate(() => JSON.stringify(localStorage));
  expect(await kept()).not.toMatch(/silva|ana@/i);

  await signInWithGoogle(page, 'Bo Li', 'bo@example.com');
  await expect(page.getByText('Li Bo')).toBeVisible();
  // Checked again after the next sign-in, because a late answer could have written her data back
  // in the meantime.
  expect(await kept()).not.toMatch(/silva|ana@/i);
});

test('a guest inside the mainland signs in and out', async ({ page, operator }) => {
  await openMenu(page, operator, 'CN');
  await button(page, 'Sign In').click();
  await expect(button(page, 'Sign in with Google')).toHaveCount(0);
  await button(page, 'Sign in as Guest').click();
  // Here the tabs follow at once, without the synchronisation screen that guests elsewhere pass
  // through.
  await expect(page).toHaveURL(/APP_TAB$/);
  await signOut(page);
  await page.reload();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await expect(button(page, 'Sign In')).toBeVisible();
});

test('the application comes back in the chosen language', async ({ page, operator }) => {
  await openMenu(page, operator);
  await page.getByRole('button', { name: 'Choose languages' }).click();
  await page.getByRole('radio', { name: 'Khmer' }).click();
  await expect(page.getByRole('heading', { name: 'ម៉ឺនុយ' })).toBeVisible();
  await page.reload();
  // The tab is looked up by its Khmer name, so this step already fails if the language was lost in
  // the reload.
  await page.getByRole('tab', { name: 'ម៉ឺនុយ' }).click();
  await expect(page.getByRole('button', { name: /KH$/ })).toBeVisible();
});
