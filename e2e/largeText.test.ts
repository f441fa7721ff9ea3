/*
 * Enlarges the texts of the page as a phone's settings can, and checks that codes, buttons, facts
 * and titles stay readable or in reach. Records are stored first, then the texts grow, and then
 * the screens are opened or measured. The enlargement is a style added to the current document, so
 * a full reload would undo it. Codes are judged by really reading them from the screen, the other
 * parts by their place or height.
 */
import type { Page } from '@playwright/test';
import { accountOf, button, FRANCE, goOn, profile, signInAsGuest, storeProfile } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, test } from './fixtures';
import { openScreen } from './openScreen';
import { readScreen } from './readCode';
import { beginApplication, fillJourney, fillVisa } from './visaRoad';
import { applyFor, REVIEW, TOURIST } from './visas';

// Only on phones do browsers set texts larger than the page says.
test.use({ isMobile: true });

/** Enlarges all texts, as the settings of a phone do. The icons keep their size. */
const enlarge = (page: Page, percentage: number) =>
  page.addStyleTag({ content: `html{text-size-adjust:${percentage}%!important}[aria-hidden=true]>div{text-size-adjust:100%}` });

const PHONES = [
  { width: 320, height: 568 },
  { width: 360, height: 740 },
  { width: 375, height: 667 },
  { width: 390, height: 844 },
];

test('a scanner reads each code as soon as it is opened, on small phones and with large texts', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  const account = await accountOf(page);
  const active = { status: { key: 1, text: 'Active' } };
  // `after(2)` gives a time two minutes from now. The times of the family rise from Adam to Louis,
  // and the pages are expected in the order Louise, Adam, Louis.
  const after = (minutes: number) => ({ created_at: new Date(Date.now() + minutes * 60_000) });
  const refused = { key: 'adam', givenName: 'ADAM', status: { key: 10, text: 'Rejected' }, ...after(1) };
  const family = [{ key: 'louise', givenName: 'LOUISE MADELEINE' }, refused, { key: 'louis', givenName: 'LOUIS', ...after(2) }];
  await handIn(operator, account, 'holiday', [{ key: 'camille' }], active);
  await handIn(operator, account, 'family', family, { ...active, ...after(0) });
  // The way to the counter stands above the code, with a price that comes after it.
  const atCounter = { status: REVIEW, payment_option: { key: 'CASH' }, isPaid: null };
  await applyFor(operator, account, { key: 'visa', ...atCounter });
  await handIn(operator, account, 'counter', [{ key: 'paul', visa_key: 'visa' }], { ...TOURIST, ...atCounter, total_amount: null });
  await page.getByRole('tab', { name: 'Home' }).click();
  for (const percentage of [100, 130, 200]) {
    // The styles of earlier rounds stay in the document. They have equal weight, so the latest
    // wins, and 130 takes the place of 100.
    await enlarge(page, percentage);
    // Three text sizes on four phones make twelve rounds, and each reads four codes.
    for (const phone of PHONES) {
      await page.setViewportSize(phone);
      // A failed reading becomes an empty text, which matches no key, so the poll tries again
      // instead of stopping. The message names the width and text size of the round that failed.
      const expectCode = (key: string) => expect.poll(() => readScreen(page).catch(() => ''), `${phone.width}, ${percentage} %`).toBe(key);
      await openScreen(page, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey: 'holiday' });
      await expectCode('camille');
      await openScreen(page, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey: 'counter' });
      await expectCode('paul');
      await openScreen(page, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey: 'family' });
      await expectCode('louise');
      await button(page, 'Next').click();
      // For the refused member the word has to be in view, and no code is read.
      await expect(page.getByText('Refused').last()).toBeInViewport();
      await button(page, 'Next').click();
      await expectCode('louis');
    }
  }
});

test('texts of twice their size leave every button of a form in reach', async ({ page, operator }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await enlarge(page, 200);
  await openScreen(page, 'NEW_PROFILE', { selectedProfileKey: 'camille' });
  await button(page, 'Save').last().click();
  await button(page, 'Correct').click();
  await expect(page).toHaveURL(/APP_TAB$/);

  await beginApplication(page);
  await fillVisa(page, 'global');
  await goOn(page);
  await fillJourney(page, 5);
  await page.getByText('19FV83746').last().scrollIntoViewIfNeeded();
  // A ratio of 1 asks for the whole element, so a number that is partly outside the screen fails.
  await expect(page.getByText('19FV83746').last()).toBeInViewport({ ratio: 1 });
});

test('a card shows its facts whole with texts of twice their size', async ({ page, operator }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await signInAsGuest(page, operator, 'CN');
  await applyFor(operator, await accountOf(page), { key: 'holiday' });
  await page.getByRole('tab', { name: 'Home' }).click();
  await enlarge(page, 200);
  const entry = page.getByText(/^Intended Date Of Entry/);
  // Scrolling comes first, so the check fails only if the text does not fit on the small screen or
  // stays partly out of reach.
  await entry.scrollIntoViewIfNeeded();
  await expect(entry).toBeInViewport({ ratio: 1 });
});

test('the head of a page shows its title whole with large texts', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await openScreen(page, 'SEARCH_VISA_TYPE', { nationality: FRANCE, passportType: profile.passportType, day: '45' });
  await enlarge(page, 130);
  // The difference is the height in pixels that the title's box hides. Less than 2 leaves room for
  // rounding, but not for a lost line.
  const missing = await page.getByRole('heading', { name: 'Ordinary passport' }).evaluate((title) => title.scrollHeight - title.clientHeight);
  expect(missing).toBeLessThan(2);
});
