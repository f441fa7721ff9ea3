import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

/** Where the browser keeps who is signed in. */
const SESSION = 'middleware\\zustand-auth-storage';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openMenu(page: Page) {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
}

async function signInAsGuest(page: Page) {
  await button(page, 'Sign In').click();
  await button(page, 'Sign in as Guest').click();
  await expect(page).toHaveURL(/SYNC_SCREEN$|APP_TAB$/);
  if (page.url().endsWith('SYNC_SCREEN')) await button(page, 'Continue').click();
  await expect(button(page, 'Sign Out')).toBeVisible();
}

for (const [edition, place] of [
  ['global', 'KH'],
  ['mainland', 'CN'],
] as const) {
  test(`tabs of the ${edition} edition have one session, and its end lasts though the page closes and no server answers`, async ({
    page,
    operator,
    context,
  }) => {
    await operator.place(place);
    await openMenu(page);
    const other = await context.newPage();
    await openMenu(other);
    await signInAsGuest(page);
    await openMenu(other);
    await expect(button(other, 'Sign Out')).toBeVisible();
    const storedSession = () => other.evaluate((name) => localStorage.getItem(name)!, SESSION);
    const store = (text: string) => other.evaluate(([name, value]) => localStorage.setItem(name!, value!), [SESSION, text]);
    const session = await storedSession();

    // A tab that hasn't noticed the sign-in yet may store that nobody is signed in. This page stays as it is, with its menu open.
    await store(JSON.stringify('{"state":{}}'));
    await expect.poll(storedSession).toContain('userCredential');

    await operator.faults([
      { match: '/auth/', status: 0 },
      { match: 'googleapis.com', status: 500 },
    ]);
    await button(page, 'Sign Out').click();
    await button(page, 'Yes').click();
    // This ends the page as closing does. When Chromium closes a tab while another one reloads, it sometimes answers no more questions about either.
    await page.goto('about:blank');
    await expect(other.getByRole('button', { name: 'Sign Out' })).toHaveCount(0);
    await operator.endFaults();
    // A tab that was storing the session at that moment may store it after the sign-out.
    await store(session);
    await openMenu(other);
    await expect(button(other, 'Sign In')).toBeVisible();
  });
}

test('no token is told to the console, an address or a stored cache', async ({ page, operator }) => {
  await operator.place('KH');
  const told: string[] = [];
  page.on('console', (message) => told.push(message.text()));
  page.on('framenavigated', (frame) => told.push(frame.url()));
  await openMenu(page);
  await signInAsGuest(page);
  await expect.poll(() => page.evaluate(() => Object.keys(localStorage).filter((name) => name.startsWith('tokens\\')).length)).toBe(2);
  await page.reload();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await expect(button(page, 'Sign Out')).toBeVisible();

  const stored = await page.evaluate(() => Object.keys(localStorage).map((name) => [name, localStorage.getItem(name)!] as const));
  const tokens = stored.filter(([name]) => name.startsWith('tokens\\')).map(([, value]) => value.replaceAll('"', '').split(':').at(-1)!);
  // The cloud's SDK stores the tokens, too, under names of its own.
  told.push(...stored.filter(([name]) => !/^tokens\\|^firebase:authUser:/.test(name)).map(([, value]) => value));
  expect(tokens.every((token) => token.length > 20)).toBe(true);
  expect(told.filter((text) => tokens.some((token) => text.includes(token)) || /eyJ[\w-]{20}/.test(text))).toEqual([]);
});
