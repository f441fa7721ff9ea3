import type { Page } from '@playwright/test';
import { accountOf, button, signInAsGuest } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, type Operator, test } from './fixtures';

test.setTimeout(120_000);

const PERIOD = 4_000;

async function becomeCounter(page: Page, operator: Operator, inactiveTimer: number) {
  await operator.set('settings/eform', { is_counter: true, inactiveTimer });
  await page.waitForFunction(() => localStorage.getItem('middleware\\zustand-auth-storage')?.includes('inactiveTimer'));
}

/** Looks for the declaration as its traveller does: by passport and phone. */
async function findCamille(page: Page) {
  await button(page, 'Search').click();
  await page.getByLabel('Passport No').fill('19FV83746');
  await page.getByRole('button', { name: /^Passport issued country/ }).click();
  await page.getByRole('textbox').last().fill('France');
  await page.getByRole('button', { name: 'France' }).last().click();
  await page.getByRole('button', { name: /^Country code/ }).click();
  await page.getByRole('textbox').last().fill('France');
  await page.getByRole('button', { name: 'France' }).last().click();
  await page.getByLabel('Personal Contact').fill('612345678');
  await button(page, 'Check update').click();
}

/** Does something again and again, for longer than an idle screen would stay. */
async function keepBusy(page: Page, act: () => Promise<unknown>) {
  const address = page.url();
  for (let passed = 0; passed < 1.5 * PERIOD; passed += PERIOD / 4) {
    await act();
    await page.waitForTimeout(PERIOD / 4);
  }
  expect(page.url()).toBe(address);
}

test('at a counter nobody meets the traveller before', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille' }]);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByText('MARTIN CAMILLE')).toBeVisible();
  await becomeCounter(page, operator, 60_000);
  await expect(page.getByText('MARTIN CAMILLE')).toHaveCount(0);
  await page.reload();
  await expect(button(page, /^Submit now/).first()).toBeVisible();

  // Whoever knows their papers is shown their declaration, until they leave.
  await findCamille(page);
  await expect(page.getByText('MARTIN CAMILLE').first()).toBeVisible();
  await button(page, 'Done').click();
  await expect(page).toHaveURL(/APP_TAB$/);
  await page.evaluate(() => window.history.forward());
  await page.waitForTimeout(1_000);
  await expect(page.getByText('MARTIN CAMILLE')).toHaveCount(0);
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('19FV83746');

  await button(page, 'Search').click();
  await expect(page.getByLabel('Passport No')).toHaveValue('');
});

test('a counter waits for people who are busy, wherever they touch or type', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await becomeCounter(page, operator, PERIOD);
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, 'Search').click();
  await page.getByLabel('Passport No').click();
  await keepBusy(page, () => page.keyboard.type('1'));
  await expect(page).toHaveURL(/APP_TAB$/, { timeout: 3 * PERIOD });

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Terms and Conditions').click();
  await keepBusy(page, () => page.frameLocator('iframe').locator('body').click());
  // Looking into the page would count as a touch.
  await expect.poll(() => page.url(), { timeout: 3 * PERIOD }).toMatch(/APP_TAB$/);
});

test('a counter inside the mainland finds a declaration, too', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille' }]);
  await becomeCounter(page, operator, 60_000);
  // This edition asks for its settings once a minute, and when it starts.
  await page.reload();
  await page.getByRole('tab', { name: 'Home' }).click();
  await findCamille(page);
  await expect(page.getByText('MARTIN CAMILLE').first()).toBeVisible();
});
