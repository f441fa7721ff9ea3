/*
 * Follows the ways to a traveller's profile: scanning a passport, typing by hand and choosing a
 * stored traveller. The browser's camera plays a film of a passport in all tests of the file, so
 * tests that need a missing camera replace `getUserMedia` in the page. `start` goes from the Add
 * dialog to the scanner, and the tests then recognise each screen by the end of its address.
 */
import { resolve } from 'node:path';
import type { Page } from '@playwright/test';
import config from '../playwright.config';
import { button, signInAsGuest } from './arrivalRoad';
import { expect, test } from './fixtures';

/**
 * Resolved from the working directory, so the tests have to run from the root of the project. The
 * film shows the first entry of `DOCUMENTS`, from which the values expected below come.
 */
const film = resolve('e2e/passports/films/portugal.mjpeg');
const launchOptions = config.use!.launchOptions!;

// The new value replaces `launchOptions` as a whole, so the options and arguments of the config
// are repeated here. Without that they would be lost.
test.use({ launchOptions: { ...launchOptions, args: [...launchOptions.args!, `--use-file-for-fake-video-capture=${film}`] } });

async function start(page: Page, choice: string) {
  await button(page, 'Add').click();
  await page.getByRole('dialog').getByText(choice, { exact: true }).click();
  await expect(page).toHaveURL(/MRZ$/);
}

test('a newcomer holds a passport before the camera, and has a profile', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await start(page, 'Create new profile');
  // The name shows only for a moment, so the page itself has to look for it.
  await page.waitForFunction(() => [...document.querySelectorAll('[role="status"]')].some((status) => status.textContent.includes('SILVA ANA')));
  await expect(page).toHaveURL(/NEW_PROFILE$/);

  await expect(page.getByLabel('Passport No')).toHaveValue('CC263871');
  await expect(page.getByLabel('Surname')).toHaveValue('SILVA');
  await expect(page.getByLabel('Given Name')).toHaveValue('ANA');
  // The dates are those of the passport's zone: `310404` is read as April 4, 2031, and `900115` as
  // January 15, 1990.
  for (const text of ['Portugal · PRT', 'April 4, 2031', 'January 15, 1990', 'Female']) await expect(page.getByText(text).first()).toBeVisible();

  await button(page, 'Camera').first().click();
  // Waiting begins before the click, because the event could otherwise pass before anybody
  // listens.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Photos').click();
  await (await chooser).setFiles('assets/icon.png');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Save').last().click();
  await button(page, 'Correct').click();
  await expect(page).toHaveURL(/SELECT_PROFILE$/);
  await expect(page.getByText('SILVA ANA')).toBeVisible();
});

test('the next traveller of a family begins with an empty form, and the half-typed form below stays', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await start(page, 'Submit e-Arrival');
  // The scanner has read the film by itself, so the form opens without a press on a button.
  await expect(page).toHaveURL(/NEW_PROFILE$/);
  await page.getByRole('textbox', { name: 'Surname' }).fill('Silva Costa');
  // Without a camera, because the same passport still lies before it.
  await page.evaluate(() => (navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotFoundError'))));
  await button(page, /scan/i).first().click();
  await button(page, 'Select profile').click();
  // A double click must open only one form. With two, the first step back below would end on
  // another form instead of `Select profile`.
  await button(page, 'Add new profile').dblclick();
  await expect(page).toHaveURL(/NEW_PROFILE$/);
  await expect(page.getByRole('textbox', { name: 'Surname' })).toHaveValue('');
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Select profile' })).toBeVisible();
  await page.goBack();
  // The form has kept what was typed before the detour, in capitals.
  await expect(page.getByRole('textbox', { name: 'Surname' })).toHaveValue('SILVA COSTA');
});

test('without a camera there is a way on, by hand or to the stored travellers', async ({ page, operator, context }) => {
  // An init script runs before the scripts of the page on each load, so the app doesn't meet the
  // film at all. The list of devices is empty too.
  await context.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotFoundError'));
    navigator.mediaDevices.enumerateDevices = () => Promise.resolve([]);
  });
  await signInAsGuest(page, operator);
  await start(page, 'Create new profile');
  await expect(page.getByText('No camera found')).toBeVisible();
  await button(page, 'Manual').click();
  await expect(page).toHaveURL(/NEW_PROFILE$/);
  await expect(page.getByLabel('Passport No')).toHaveValue('');
  // A single step back reaches the tabs, so the scanner must not remain in the history below the
  // form.
  await page.goBack();
  await expect(page).toHaveURL(/APP_TAB$/);

  await start(page, 'Submit e-Arrival');
  // On the way to an arrival the scanner offers the stored travellers in place of typing by hand.
  await expect(button(page, 'Manual')).toHaveCount(0);
  await button(page, 'Select profile').click();
  await expect(page).toHaveURL(/SELECT_PROFILE$/);
});
