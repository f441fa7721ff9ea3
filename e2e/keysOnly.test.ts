/*
 * Goes through a whole declaration, a change of language and a choice between visas without a
 * single click in the steps under test. `reach` moves the focus to a target, `press` builds on it
 * and then uses a key there, and `pick` combines both to choose a record on the screen of a
 * selector. The focus carries over from one step to the next, so each step starts where the one
 * before has left it.
 */
import type { Locator, Page } from '@playwright/test';
import { accountOf, beginDeclaration, button, customsQuestions, expectStep, signInAsGuest, storeProfile } from './arrivalRoad';
import { expect, test } from './fixtures';
import { applyFor, GRANTED } from './visas';

/** Presses the Tab key until the target has the focus. Gives up when the focus seems to go in circles. */
async function reach(page: Page, target: Locator, key = 'Tab') {
  await target.waitFor();
  for (let presses = 0; presses < 60; presses += 1) {
    // The focus is checked before each press, so a target that has it already costs no key. Focus
    // on something inside the target counts as well. After the sixtieth press there is no further
    // check, so a target must be reached within 59.
    if (await target.evaluate((element) => element === document.activeElement || element.contains(document.activeElement))) return;
    await page.keyboard.press(key);
  }
  throw new Error(`The keys never reach ${String(target)}`);
}

/**
 * Here `key` is the key used on the target once it has the focus, while the way there always goes
 * with Tab.
 */
async function press(page: Page, target: Locator, key = 'Enter') {
  await reach(page, target);
  await expect(target).toBeEnabled();
  await page.keyboard.press(key);
}

async function pick(page: Page, field: RegExp, record: string) {
  await press(page, button(page, field));
  await expect(page).toHaveURL(/DATA_SELECTOR$/);
  // The text goes to whatever has the focus, so the search field must be reached before typing.
  await reach(page, page.getByRole('textbox').last());
  await page.keyboard.type(record);
  await press(page, page.getByRole('button', { name: record }).last());
  await expect(page).toHaveURL(/ARRIVAL_FORM$/);
}

/** On a new page of the form the heading has the focus, so screen readers read it out. The Tab key then leads to the first question. */
async function expectHead(page: Page, head: string, question?: Locator) {
  await expect(page.locator('h1:focus,h2:focus')).toHaveText(head);
  // This press also moves the focus off the heading when no question is given, so callers go on
  // from the first element after it.
  await page.keyboard.press('Tab');
  if (question) await expect(question).toBeFocused();
}

test('a declaration is filled in and sent with the keys alone', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await beginDeclaration(page);
  const next = button(page, 'Save & Next');

  // The space key chooses the answer.
  await press(page, page.getByRole('radio', { name: /^I already have a valid visa/ }), 'Space');
  await expect(page.getByRole('radio', { name: /^I already have a valid visa/ })).toBeChecked();
  await press(page, next);
  await expectStep(page, '2 / 5');
  await expect(page).toHaveTitle('Submit e-Arrival · Orvanta');
  await expectHead(page, 'MARTIN CAMILLE', button(page, /^Occupation/));
  const days = page.getByRole('radiogroup', { name: /arrival/i }).getByRole('radio');
  // Without a day of arrival the form goes no further, and leads back to the days.
  await press(page, next);
  await press(page, button(page, 'OK'));
  await expect(days.first()).toBeFocused();
  await expect(page.getByRole('radiogroup', { name: /arrival/i })).toHaveAttribute('aria-invalid', 'true');
  // The arrow only moves the focus, from the first day to the second, and Space then chooses it.
  // That is why the day with index 1 has to be checked.
  await press(page, days.nth(0), 'ArrowRight');
  await page.keyboard.press('Space');
  await expect(days.nth(1)).toBeChecked();
  await press(page, button(page, /^Date of departure/));
  await press(page, button(page, 'Confirm').last());
  await pick(page, /^Port of Entry/, 'Phnom Penh International Airport');
  await pick(page, /^Travel purpose/, 'Holiday');
  await reach(page, page.getByLabel('Flight number'));
  await page.keyboard.type('AF172');
  await reach(page, page.getByLabel('Hotel name'));
  await page.keyboard.type('Riverside');
  await pick(page, /^Last country/, 'Thailand');
  await press(page, page.getByRole('checkbox', { name: /^Same as last/ }), 'Space');
  await press(page, next);
  await expectStep(page, '3 / 5');
  const questions = page.getByRole('radiogroup', { name: /^(Do you have a fever|In the last 14 days)/ });
  // `all()` takes the questions that are there at that moment and does not wait, so the first one
  // must have appeared before the loop.
  await questions.first().waitFor();
  await expectHead(page, 'Health declaration', questions.first().getByRole('radio').first());
  for (const question of await questions.all()) await press(page, question.getByRole('radio', { name: 'No' }), 'Space');
  await press(page, next);
  await expectStep(page, '4 / 5');
  await expectHead(page, 'Custom declaration');
  for (const question of await customsQuestions(page)) await press(page, question.getByRole('radio', { name: 'No' }), 'Space');
  await press(page, page.getByRole('checkbox', { name: /^I hereby confirm/ }), 'Space');
  await press(page, next);
  await expectStep(page, '5 / 5');
  await expectHead(page, 'Passport detail');
  await press(page, page.getByRole('checkbox', { name: /^I acknowledge/ }), 'Space');
  await press(page, button(page, 'Confirm').last());
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
});

test('Space opens a tab, and answers in the sheet above it', async ({ page }) => {
  await page.goto('/');
  await press(page, page.getByRole('tab', { name: 'Menu' }), 'Space');
  await press(page, button(page, /^Choose languages/));
  await press(page, page.getByRole('radio', { name: 'Français' }), 'Space');
  // The French name of the tab shows that the answer in the sheet has taken effect.
  await expect(page.getByRole('tab', { name: 'Accueil' })).toBeVisible();
});

test('the arrow keys lead from one of the traveller’s visas to the next', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await applyFor(operator, await accountOf(page), { key: 'first', status: GRANTED }, { key: 'second', status: GRANTED });
  await beginDeclaration(page);
  const visas = page.getByRole('radiogroup', { name: 'Your visa applications' }).getByRole('radio');
  // Two applications were stored, so a single arrow press has to lead from the first choice to the
  // last.
  await press(page, visas.first(), 'ArrowDown');
  await expect(visas.last()).toBeFocused();
});
