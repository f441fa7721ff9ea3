/*
 * Checks two ways of signing in: an officer's, by account and password on a device that the
 * settings have turned into a counter, and one in which a phone that is signed in already reads a
 * code from the web portal. The second test keeps both sides in one browser context. A screenshot
 * of the portal's code goes into the app's page as a data address, a canvas stream takes the
 * camera's place there, and the portal must end with the phone's account.
 */
import type { Page } from '@playwright/test';
import { accountOf, button, signInAsGuest } from './arrivalRoad';
import { expect, tabs, test } from './fixtures';
import { openScreen } from './openScreen';

test('an officer opens a counter', async ({ page, operator }) => {
  await operator.place('KH');
  await operator.set('settings/eform', { is_counter: true });
  await page.goto('/');
  // The device becomes a counter only when the configuration has come.
  await expect.poll(() => tabs(page)).toEqual(['Home', 'Tourism', 'Menu']);
  await button(page, /^Submit now/)
    .first()
    .click();
  await expect(page).toHaveURL(/SIGN_IN$/);

  await expect(page.getByLabel('គណនី', { exact: true })).toBeFocused();
  // The account is typed with a space on each side and not typed again after the wrong password,
  // so the sign-in has to succeed in spite of them.
  await page.keyboard.type(' 100117 ');
  await page.getByLabel('ពាក្យសម្ងាត់', { exact: true }).fill('wrong');
  await button(page, 'ចូលគណនី').click();
  await expect(page.getByText('ខុសពាក្យសម្ងាត់')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByLabel('ពាក្យសម្ងាត់', { exact: true }).fill('border-117');
  await page.keyboard.press('Enter');

  await button(page, 'Continue').click();
  await expect(page).toHaveURL(/APP_TAB$/);
  await button(page, /^Submit now/)
    .first()
    .click();
  await expect(page).toHaveURL(/MRZ$/);
});

/** Replaces the camera, which then sees the picture at the address in `window.inView`. */
const holdBeforeCamera = () => {
  navigator.mediaDevices.getUserMedia = async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 720, height: 720 });
    const pen = canvas.getContext('2d')!;
    const draw = async () => {
      pen.fillStyle = '#888888';
      // Grey covers the last picture first. The code then keeps a margin of 160 pixels on every
      // side: 160 + 400 + 160 = 720.
      pen.fillRect(0, 0, 720, 720);
      const { inView } = window as unknown as { inView?: string };
      if (inView) pen.drawImage(await createImageBitmap(await (await fetch(inView)).blob()), 160, 160, 400, 400);
    };
    setInterval(() => void draw(), 100);
    return canvas.captureStream(10);
  };
};

const showToCamera = (page: Page, picture: Buffer) =>
  page.evaluate((address) => void Object.assign(window, { inView: address }), `data:image/png;base64,${picture.toString('base64')}`);

test('the phone signs its owner in to the web portal', async ({ page, operator, context }) => {
  // An init script runs before the page's own scripts, so the app can't reach the real camera
  // first.
  await page.addInitScript(holdBeforeCamera);
  await signInAsGuest(page, operator);
  const portal = await context.newPage();
  await portal.goto(`${operator.url}/portal`);
  // The portal's page reloads every two seconds, and has no code for a moment. So the screenshot may take several attempts.
  let code: Buffer = Buffer.alloc(0);
  await expect(async () => void (code = await portal.locator('#code').screenshot({ timeout: 1_500 }))).toPass();

  await page.bringToFront();
  await openScreen(page, 'SCAN_QR');
  await showToCamera(page, code);
  const question = page.getByRole('alertdialog', { name: 'Sign in to the web portal on another screen?' });
  await expect(question).toBeVisible();
  // Reading the code isn't enough: the portal still shows it until the person agrees.
  await expect(portal.locator('#code')).toBeVisible();
  await question.getByRole('button', { name: 'Sign In' }).click();
  await expect(page).toHaveURL(/APP_TAB$/);
  await expect(portal.locator('#account')).toHaveText(await accountOf(page));
});
