/*
 * Checks the screen of a single application: its code once it is granted, the way on after a
 * refusal, the offer of an e-Arrival and the documents that are added later. The tests in the loop
 * run once for each edition. They store an application under a key of their own with applyFor,
 * open it by the same key with openDetail, and let the operator decide about it with decide.
 * Several decisions fall while the screen is open, which must then change without being loaded
 * again.
 */
import type { Page } from '@playwright/test';
import { COST } from '../shared/domain/testing/touristVisa';
import { toDateKey } from '../shared/utilities/dates';
import { accountOf, button, recordsOf, signInAsGuest, storeProfile } from './arrivalRoad';
import { expect, type Operator, test } from './fixtures';
import { openScreen } from './openScreen';
import { readScreen } from './readCode';
import { beginApplication } from './visaRoad';
import { applyFor, GRANTED, OFFICIAL } from './visas';

/**
 * A status of 20 grants the visa, and 10 refuses it.
 */
const decide = (operator: Operator, application: string, status: 10 | 20) => operator.call('/local/operator', { application, status });
/**
 * A document as an application keeps it, with the address of a picture that the operator serves.
 */
const letter = (operator: Operator) => ({ key: 'letter', type: 'image', name: 'letter.jpg', downloadUrl: `${operator.url}/pictures/passport.jpg` });
/**
 * Counts in days of 86,400,000 milliseconds from now, so dayIn(-1) is yesterday. Fixed days would
 * turn from future to past as time goes by.
 */
const dayIn = (days: number) => toDateKey(new Date(Date.now() + days * 86_400_000));
const code = (page: Page) => page.getByRole('img', { name: 'QR' });
const openDetail = (page: Page, selectedEVisaKey: string) => openScreen(page, 'DETAIL_E_VISA_INFO', { selectedEVisaKey });

for (const [edition, place] of [
  ['global', 'KH'],
  ['mainland', 'CN'],
] as const) {
  test.describe(`in the ${edition} edition`, () => {
    test.describe('with an application kept in the browser', () => {
      // Without a server the app can start only from what a service worker has kept, so this group
      // lets workers run.
      test.use({ serviceWorkers: 'allow' });

      test('a granted visa shows its code at once, and without a connection too', async ({ page, context, operator }) => {
        await signInAsGuest(page, operator, place);
        await applyFor(operator, await accountOf(page), { key: 'holiday' });
        await openScreen(page, 'VISA_TAB');
        await page.getByRole('tab', { name: 'Review' }).click();
        await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
        // Copies of the text on screens that are in the page but hidden don't count.
        await expect(page.getByText('In Review').filter({ visible: true })).toHaveCount(1);
        await expect(page.getByText(`Total ${COST.total_amount} USD`)).toBeVisible();
        await expect(code(page)).toHaveCount(0);

        // The decision is made while the detail is open, and the code has to appear there without
        // a reload.
        await decide(operator, 'holiday', 20);
        await expect(code(page)).toBeVisible();
        // The code is read back from the picture, and its content is the key of the application.
        expect(await readScreen(page)).toBe('holiday');
        // The promise is fulfilled once a worker is active. If the page were closed earlier, there
        // might be nothing to start the next one from.
        await page.evaluate(() => navigator.serviceWorker.ready);
        await page.close();
        await operator.leave();

        // The new page shares the storage of the closed one, because both belong to the same
        // context. The operator is gone by now, so that storage is all it has.
        const later = await context.newPage();
        await later.goto('/');
        await expect(later).toHaveURL(/APP_TAB$/);
        await openDetail(later, 'holiday');
        await expect(code(later)).toBeVisible();
        expect(await readScreen(later)).toBe('holiday');
      });
    });

    test("an application that is gone, or somebody else's, is not waited for", async ({ page, operator }) => {
      await signInAsGuest(page, operator, place);
      await applyFor(operator, 'somebody', { key: 'theirs' });
      // The first key has no record and the second belongs to another account. Both get the same
      // message, so it doesn't tell whether somebody else's application exists.
      for (const key of ['nowhere', 'theirs']) {
        await openDetail(page, key);
        await expect(page.getByText('Visa not found')).toBeVisible();
      }
    });

    test('an official has the letter with a free visa, and whoever is refused learns what to do next', async ({ page, operator }) => {
      await signInAsGuest(page, operator, place);
      await storeProfile(page, operator);
      // One call stores both applications, and the two decisions that follow give each its own
      // outcome to look at.
      await applyFor(operator, await accountOf(page), { key: 'official', ...OFFICIAL, refOtherDocumentsFiles: [letter(operator)] }, { key: 'tourist' });
      await decide(operator, 'official', 20);
      await decide(operator, 'tourist', 10);

      await openDetail(page, 'official');
      await expect(code(page)).toBeVisible();
      await expect(button(page, 'letter.jpg')).toBeVisible();
      await expect(page.getByText(/^Total/)).toHaveCount(0);

      await openDetail(page, 'tourist');
      await expect(page.getByText('Notification of Refusal')).toBeVisible();
      await expect(page.getByText(/^You can apply again/)).toBeVisible();
      await expect(code(page)).toHaveCount(0);
      await button(page, 'Chat with the officers').click();
      await expect(page.getByText('No messages here yet')).toBeVisible();
      await expect(page.getByText(/^Ask question or/)).toHaveCount(0);
      await page.goBack();
      await button(page, 'Apply again').click();
      await expect(page).toHaveURL(/APPLY_VISA_FORM$/);
      // The test has chosen nothing in this form, so the purpose has to be filled in already.
      await expect(page.getByRole('button', { name: /^Travel purpose.*Holiday/ })).toBeVisible();
    });

    test('a granted visa is offered for an e-Arrival only where one can be made with it', async ({ page, operator }) => {
      await signInAsGuest(page, operator, place);
      const account = await accountOf(page);
      await applyFor(operator, account, { key: 'ready', status: GRANTED, intendedDateOfEntryKey: dayIn(2) });
      // The main button never leads elsewhere first: somebody may press it at once.
      const labels = await page.evaluateHandle(() => {
        const seen = new Set<string>();
        const look = () => document.querySelectorAll('[role="button"], button').forEach(({ textContent }) => seen.add(textContent));
        new MutationObserver(look).observe(document.body, { childList: true, subtree: true, characterData: true });
        return seen;
      });
      await openDetail(page, 'ready');
      await expect(button(page, 'Submit e-Arrival')).toBeVisible();
      const seen = await labels.evaluate((texts) => [...texts]);
      expect(seen).toContain('Submit e-Arrival');
      expect(seen).not.toContain('Chat with the officers');

      // A visa that ended yesterday still shows its code, but no declaration can be made with it.
      await applyFor(operator, account, { key: 'ended', status: GRANTED, exp_visa_date_key: dayIn(-1) });
      await openDetail(page, 'ended');
      await expect(code(page)).toBeVisible();
      await expect(button(page, 'Submit e-Arrival')).toHaveCount(0);

      // An entry in 20 days is too early for a declaration, while the one in 2 days was offered
      // the button at once. Here the screen names the day from which it is possible.
      await applyFor(operator, account, { key: 'later', status: GRANTED, intendedDateOfEntryKey: dayIn(20) });
      await openDetail(page, 'later');
      await expect(page.getByText(/Submit e-Arrival from:/).last()).toBeVisible();
      if (edition === 'global') return;
      await page.goto('/');
      await expect(page.getByText(/Submit e-Arrival from:/)).toBeVisible();
      await expect(page.getByText(/^Your visa is now available/)).toHaveCount(0);
    });

    test('whoever was refused and has applied again is not asked to apply once more', async ({ page, operator }) => {
      await signInAsGuest(page, operator, place);
      await storeProfile(page, operator);
      const account = await accountOf(page);
      // Created a minute ago, so that the second application is clearly the later one.
      await applyFor(operator, account, { key: 'first', created_at: new Date(Date.now() - 60_000) });
      await decide(operator, 'first', 10);
      await openDetail(page, 'first');
      await expect(button(page, 'Apply again')).toBeVisible();

      await applyFor(operator, account, { key: 'second' });
      await decide(operator, 'second', 20);
      // The detail of the first application is still open when the second one is granted, and its
      // button has to go without the screen being opened again.
      await expect(button(page, 'Apply again')).toBeHidden();
      await beginApplication(page);
      await expect(page.getByText(/^You already have a visa/).filter({ visible: true })).toBeVisible();
      if (edition === 'global') return;
      await page.goto('/');
      await expect(page.getByText('My granted visa')).toBeVisible();
      // One refusal and one grant leave nothing in review.
      await expect(page.getByText('My visa in reviews')).toHaveCount(0);
    });

    test('a missing document joins those of an application in review, or its loss is told', async ({ page, operator }) => {
      await signInAsGuest(page, operator, place);
      await applyFor(operator, await accountOf(page), { key: 'holiday', refOtherDocumentsFiles: [letter(operator)] });
      await openDetail(page, 'holiday');
      const attach = async (name: string) => {
        await button(page, /Tap here to upload/).click();
        // The wait starts before the click that opens the chooser, because the event would be
        // missed otherwise.
        const chooser = page.waitForEvent('filechooser');
        await page.getByRole('dialog').getByRole('button', { name: 'Files' }).click();
        await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });
      };
      // Reads the names from the operator's records instead of the screen, which could show a file
      // that was never stored. The rows include a header with another key, so the row is picked by
      // key, and the result is undefined if there is none.
      const names = async () => {
        const rows = await recordsOf(operator, 'cam_visa_online_movement');
        const [row] = rows.filter(({ key }) => key === 'holiday') as unknown as { refOtherDocumentsFiles: { name: string }[] }[];
        return row?.refOtherDocumentsFiles.map(({ name }) => name);
      };

      // Both ways to upload are refused, so the test needn't know which one the edition takes.
      await operator.faults([
        { match: '/v0/b/', status: 403 },
        { match: '/storage/upload', status: 403 },
      ]);
      await attach('lost.pdf');
      await expect(page.getByRole('alertdialog', { name: 'Failed to save data' })).toContainText('lost.pdf');
      await button(page, 'OK').click();
      await operator.endFaults();
      await attach('invitation.pdf');
      await expect(button(page, 'invitation.pdf')).toBeVisible();
      // The new file joins the old one instead of replacing it, and the one that failed has left
      // no entry.
      expect(await names()).toEqual(['letter.jpg', 'invitation.pdf']);
    });
  });
}

test('an application names its visa in the language of the reader', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await applyFor(operator, await accountOf(page), { key: 'holiday' });
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, /^Choose languages/).click();
  // The application was stored before the language changed, so its visa has to get its name when
  // it is shown, not when it is saved.
  await page.getByRole('radio', { name: 'Français' }).click();
  await openDetail(page, 'holiday');
  await expect(page.getByText('Visa de tourisme - (T)')).toBeVisible();
});
