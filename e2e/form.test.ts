/*
 * Tests the profile form in the browser: first with keys alone, with half of the page covered and
 * with lists that return a choice, then with the photos of a simulated iPhone. Both tests sign in
 * as a guest and reach the form through openProfile, which needs the main tabs in sight.
 */
import type { Page } from '@playwright/test';
import { button, signInAsGuest } from './arrivalRoad';
import { expect, test } from './fixtures';

async function openProfile(page: Page) {
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, /^Submit now/)
    .first()
    .click();
  await button(page, 'Add new profile').click();
}

test('a form can be filled with the keys alone, and a choice reaches only the field that asked', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await openProfile(page);

  // The field in use scrolls into sight, also when a phone's keyboard covers half of the page.
  const name = page.getByLabel('Given Name');
  await name.focus();
  await page.keyboard.type('Anne');
  // Imitates the keyboard by halving the reported height. Redefining the property fires no event,
  // so the test sends the resize itself.
  await page.evaluate(() => {
    Object.defineProperty(window.visualViewport, 'height', { value: window.innerHeight / 2 });
    window.visualViewport?.dispatchEvent(new Event('resize'));
  });
  await page.keyboard.type(' Marie');
  await expect(name).toHaveValue('ANNE MARIE');
  const foot = await button(page, 'Save').last().boundingBox();
  const field = await name.boundingBox();
  // The field must end above the Save button, and the button must end within the upper 422 of 844
  // pixels.
  expect(field!.y + field!.height).toBeLessThan(foot!.y);
  expect(foot!.y + foot!.height).toBeLessThanOrEqual(844 / 2);

  const country = button(page, /^Country of birth,/);
  await country.focus();
  await page.keyboard.press('Enter');
  const search = page.getByRole('textbox', { name: /^Search/ });
  await search.focus();
  await page.keyboard.type('viet');
  await expect(button(page, /^Afghanistan/)).toHaveCount(0);
  await button(page, /Viet ?nam/i).focus();
  await page.keyboard.press('Enter');
  await expect(country).toBeFocused();
  await expect(country).toHaveAccessibleName(/Viet ?nam/i);
  const issuer = button(page, /^Passport issued country,/);
  // "Required" shows that Viet Nam didn't reach the second country field as well.
  await expect(issuer).toHaveAccessibleName(/Required$/);

  // Escape closes the list without a choice, and an impatient second press doesn't leave the form.
  await issuer.press('Enter');
  await page.getByRole('textbox', { name: /^Search/ }).press('Escape');
  await expect(issuer).toBeFocused();
  await issuer.press('Enter');
  // Both clicks run in one go within the page, so the second comes before the app can remove the
  // row. Playwright's own clicks would leave time between them.
  await button(page, /^Albania/).evaluate((row: HTMLElement) => [row, row].forEach((pressed) => pressed.click()));
  await expect(issuer).toHaveAccessibleName(/Albania/);
  await expect(page).toHaveURL(/NEW_PROFILE$/);
});

test('an iPhone offers its photos, the newest first and page by page', async ({ page, operator }) => {
  // The script runs before the page's own code on each load, so the photos are also there after
  // the later goto.
  await page.addInitScript(() => {
    const pixel = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';
    window.devicePhotos = Array.from({ length: 45 }, (_, index) => ({ id: `${index}`, address: pixel, name: `Photo ${index}`, width: 1, height: 1 }));
  });
  await signInAsGuest(page, operator);
  await page.goto('/?platform=ios');
  await openProfile(page);
  await button(page, /upload passport photo$/).click();
  await expect(page).toHaveURL(/ATTACHMENT$/);
  const last = page.getByRole('checkbox', { name: 'Photo 44', exact: true });
  // Each try scrolls further and waits only half a second for the last of the 45 photos, since
  // more rows may load on the way.
  await expect(async () => {
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 2000);
    await expect(last).toBeInViewport({ timeout: 500 });
  }).toPass();
  await last.dblclick();
  await expect(page).toHaveURL(/NEW_PROFILE$/);
  await expect(button(page, 'Passport photo')).toBeVisible();
});
