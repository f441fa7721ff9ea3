import type { Page } from '@playwright/test';
import { accountOf, button, signInAsGuest } from './arrivalRoad';
import { expect, test } from './fixtures';
import { openScreen } from './openScreen';
import { applyFor, GRANTED } from './visas';

const COUNT = 2_000;
const numberOf = (index: number) => `T${String(index).padStart(4, '0')}`;

/** The height of the largest gap between the list's cards on the screen. */
const gap = (page: Page) =>
  page.evaluate(() => {
    const cards = [...document.querySelectorAll('[role="button"]')].filter((one) => /^\s*TRAVELLER/.test(one.textContent ?? ''));
    const places = cards.map((card) => card.getBoundingClientRect()).filter(({ bottom, top }) => bottom > 200 && top < innerHeight);
    places.sort((first, second) => first.top - second.top);
    let end = 200;
    let widest = 0;
    for (const { top, bottom } of places) {
      widest = Math.max(widest, top - end);
      end = Math.max(end, bottom);
    }
    return Math.max(widest, innerHeight - end);
  });

for (const [edition, place] of [
  ['global', 'KH'],
  ['mainland', 'CN'],
] as const) {
  test(`two thousand applications scroll without a blank row, and follow the officers, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    const account = await accountOf(page);
    const all = Array.from({ length: COUNT }, (_, index) => ({ key: `visa-${index}`, surname: 'TRAVELLER', givenName: numberOf(index) }));
    for (let from = 0; from < COUNT; from += 200) await applyFor(operator, account, ...all.slice(from, from + 200));
    await openScreen(page, 'LIST_VISA_ONLINE');
    const card = (index: number) => page.getByRole('button', { name: new RegExp(`^TRAVELLER ${numberOf(index)}`) });
    // Either the first or the last application comes to the device after all others.
    for (const index of [0, COUNT - 1]) {
      await page.getByRole('textbox', { name: 'Search' }).fill(numberOf(index));
      await expect(card(index).last()).toBeVisible({ timeout: 120_000 });
    }
    await button(page, 'Cancel').click();

    await expect(card(COUNT - 1)).toBeVisible();
    await operator.call('/local/operator', { application: `visa-${COUNT - 1}`, status: GRANTED.key });
    await expect(card(COUNT - 1)).toContainText('Granted', { timeout: 1_000 });

    await page.mouse.move(195, 500);
    const gaps: number[] = [];
    // The list is scrolled quickly, with a pause after every fourth turn of the wheel.
    for (let step = 1; step <= 60; step += 1) {
      await page.mouse.wheel(0, 400);
      await page.waitForTimeout(step % 4 ? 50 : 400);
      gaps.push(await gap(page));
    }
    // Below the last card there is room for the sign that more cards are coming.
    expect(Math.max(...gaps)).toBeLessThan(120);
    const shown = await page.getByRole('button', { name: /^TRAVELLER/ }).allInnerTexts();
    expect(Math.min(...shown.map((text) => Number(/T(\d+)/.exec(text)?.[1])))).toBeLessThan(COUNT - 80);
  });
}
