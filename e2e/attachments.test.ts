import type { Page } from '@playwright/test';
import { button, signInAsGuest, storeProfile } from './arrivalRoad';
import { expect, test } from './fixtures';

test.setTimeout(180_000);

const PAGE = `<script>localStorage.setItem('stolen', Object.keys(localStorage).join())</script>`;
const PLAIN = 'Bring this letter along.';

/** Opens the form of the one stored traveller, whose passport is a document. */
async function openDocument(page: Page, name: string) {
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, /^Submit now/)
    .first()
    .click();
  await button(page, 'More options').click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await button(page, name).click();
}

test('an attached page is downloaded and never runs, whatever it says it is; a letter shows', async ({ page, context, operator }) => {
  await context.route('**/v0/b/orvanta/o/*.pdf', (route) => route.fulfill({ contentType: 'text/html', body: PAGE }));
  await context.route('**/v0/b/orvanta/o/*.txt', (route) => route.fulfill({ contentType: 'text/plain', body: PLAIN }));
  await signInAsGuest(page, operator);
  const attach = (name: string, fileType: string | null, downloadUrl = `${operator.url}/v0/b/orvanta/o/${name}`) =>
    storeProfile(page, operator, { passport: { key: name, type: 'file', name, fileType, downloadUrl } });

  const attacks: [name: string, fileType: string | null, address?: string][] = [
    ['e-visa.pdf', 'text/html'],
    ['drawing.pdf', 'image/svg+xml'],
    ['nothing.pdf', null],
    ['text.pdf', 'text/html', `data:text/html,${encodeURIComponent(PAGE)}`],
  ];
  for (const attack of attacks) {
    await attach(...attack);
    const download = page.waitForEvent('download');
    await openDocument(page, attack[0]);
    expect((await download).suggestedFilename()).toBe(attack[0]);
    await page.goto('/');
  }

  await attach('letter.txt', 'text/plain');
  const letter = context.waitForEvent('page');
  await openDocument(page, 'letter.txt');
  await expect((await letter).getByText(PLAIN)).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('stolen'))).toBeNull();
});
