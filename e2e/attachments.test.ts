/*
 * Checks how the app deals with files that come with a profile or a chat. The first test stores a
 * passport document with differing types and addresses, opens it from the traveller's form and
 * looks at whether the browser downloads or shows it. The second sends files in a chat, has an
 * officer write back and then cuts the connection. Both depend on waiting for a browser event
 * before the click that causes it.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { accountOf, button, signInAsGuest, storeProfile } from './arrivalRoad';
import { expect, test } from './fixtures';
import { applyForVisa, openChat, writeAsOfficer } from './officers';

/**
 * If this script ran with access to the app's storage, it would leave an entry there, and the
 * first test looks for that entry at its end.
 */
const PAGE = `<script>localStorage.setItem('stolen', Object.keys(localStorage).join())</script>`;
const PLAIN = 'Bring this letter along.';

/** Opens the form of the only stored traveller, and there the document that was stored as the passport. */
async function openDocument(page: Page, name: string) {
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, /^Submit now/)
    .first()
    .click();
  await button(page, /^More options/).click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await button(page, name).click();
}

test('an attached page is downloaded and never runs, whatever it says it is; a letter shows', async ({ page, context, operator }) => {
  // The answer is HTML for each .pdf address, whatever type the stored record names.
  await context.route('**/v0/b/orvanta/o/*.pdf', (route) => route.fulfill({ contentType: 'text/html', body: PAGE }));
  await context.route('**/v0/b/orvanta/o/*.txt', (route) => route.fulfill({ contentType: 'text/plain', body: PLAIN }));
  await signInAsGuest(page, operator);
  // The profile keeps its key, so each call replaces the document of the same traveller and the
  // form has just one to open.
  const attach = (name: string, fileType: string | null, downloadUrl = `${operator.url}/v0/b/orvanta/o/${name}`) =>
    storeProfile(page, operator, { passport: { key: name, type: 'file', name, fileType, downloadUrl } });

  // The stored type is once HTML, once an SVG image and once absent. The last case carries the
  // page within its address, so no request reaches the routes above.
  const attacks: [name: string, fileType: string | null, address?: string][] = [
    ['e-visa.pdf', 'text/html'],
    ['drawing.pdf', 'image/svg+xml'],
    ['nothing.pdf', null],
    ['text.pdf', 'text/html', `data:text/html,${encodeURIComponent(PAGE)}`],
  ];
  for (const attack of attacks) {
    await attach(...attack);
    // Waiting starts before the click; a download that began earlier than the wait would be
    // missed.
    const download = page.waitForEvent('download');
    await openDocument(page, attack[0]);
    expect((await download).suggestedFilename()).toBe(attack[0]);
    await page.goto('/');
  }

  await attach('letter.txt', 'text/plain');
  // Plain text opens in a new page of the browser, unlike the cases above.
  const letter = context.waitForEvent('page');
  await openDocument(page, 'letter.txt');
  await expect((await letter).getByText(PLAIN)).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('stolen'))).toBeNull();
});

const photo = { name: 'photo.jpg', mimeType: 'image/jpeg', buffer: readFileSync('e2e/passports/pictures/N7453128.jpg') };

/** Presses a button that opens the browser's file chooser, and chooses some files. */
async function choose(page: Page, way: string, files: (typeof photo)[]) {
  // As with downloads, the wait has to be in place before the button is pressed.
  const chooser = page.waitForEvent('filechooser');
  await button(page, way).click();
  await (await chooser).setFiles(files);
}

/** Expects a message with these words, and closes the message. */
async function hear(page: Page, words: string | RegExp) {
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText(words);
  await button(page, 'OK').click();
  // Waiting until the message is gone keeps the next call from reading the old one.
  await expect(alert).toBeHidden();
}

test('what can’t be read or opened is named and holds nothing else up, and a photo shows what it answers', async ({ page, context, operator }) => {
  await signInAsGuest(page, operator);
  const account = await accountOf(page);
  // The visa exists but has not been applied for, so the chat is still closed. Applying opens it
  // while the page stays as it is.
  await operator.set('cam_visa_online_movement/visa', { key: 'visa', created_by: account });
  await openChat(page, 'visa');
  const closed = page.getByText('The officers haven’t opened this chat yet.');
  await expect(closed).toBeVisible();
  await applyForVisa(operator, account, 'visa');
  await expect(closed).toBeHidden();

  await button(page, 'Attachments').click();
  // Choosing no file at all must not disturb the choice that follows.
  await choose(page, 'Select from Gallery', []);
  // The unreadable file lies between two good ones, so a count of two photos shows that the work
  // went on after it.
  await choose(page, 'Select from Gallery', [photo, { name: 'IMG_0001.HEIC', mimeType: 'image/heic', buffer: Buffer.from('unknown here') }, photo]);
  await hear(page, 'IMG_0001.HEIC');
  await expect(button(page, /^Photos/)).toHaveCount(2);
  await button(page, 'Attachments').click();
  await page.getByRole('tab', { name: 'Files' }).click();
  await choose(page, 'Select from Files', [photo, { name: 'letter.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }]);
  // The s flag lets the dot match line breaks between the rule and the file's name.
  await hear(page, /Only PDF.*photo.jpg/s);
  await expect(page.getByText('letter.pdf', { exact: true })).toBeVisible();
  await expect(page.getByLabel('Not sent yet')).toHaveCount(0);

  await writeAsOfficer(operator, 'visa', { file: 'picture', answers: true });
  await expect(page.getByRole('log').getByText('Attachment')).toBeVisible();
  await writeAsOfficer(operator, 'visa', { file: 'document' });
  await expect(page.getByText('Letter.pdf', { exact: true })).toBeVisible();
  // The connection is cut only after the message is on the screen, so what fails is fetching the
  // document itself.
  await context.setOffline(true);
  await button(page, /Letter.pdf/).click();
  await hear(page, 'No connection');
});
