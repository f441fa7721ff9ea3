import type { Page } from '@playwright/test';
import { button, choose, expectStep, goOn } from './arrivalRoad';
import { expect } from './fixtures';
import { openScreen } from './openScreen';

/** The steps of a traveller through the form of a visa application. */

type Edition = 'global' | 'mainland';

/** Chooses the traveller, which opens the form. */
export async function beginApplication(page: Page, traveller = 'MARTIN CAMILLE') {
  await openScreen(page, 'SELECT_PROFILE', { is_submit_visa: true, cardType: 'FOREIGN' });
  await page.getByRole('button', { name: new RegExp(`^${traveller}`) }).click();
  await expect(page).toHaveURL(/APPLY_VISA_FORM$/);
}

const VISAS = {
  global: { T: /^Tourist visa \(Visa T\)/, E: /^Ordinary visa \(Visa E\)/, K: /\(Visa K\)/ },
  mainland: { T: /^Apply visa T/, E: /^Apply visa E/, K: /^Apply visa K/ },
};

export async function chooseVisa(page: Page, edition: Edition, code: 'T' | 'E' | 'K' = 'T') {
  await page.getByRole('radio', { name: VISAS[edition][code] }).click();
  if (edition === 'mainland' && code !== 'K') {
    await page
      .getByRole('dialog')
      .getByRole('radio', { name: new RegExp(`\\(Visa ${code}\\)`) })
      .click();
  }
}

/** Fills in the first page: the day of entry, the purpose and the visa. */
export async function fillVisa(page: Page, edition: Edition, code: 'T' | 'K' = 'T') {
  await button(page, /^Intended Date Of Entry/).click();
  await button(page, 'Confirm').last().click();
  await choose(page, /^Travel purpose/, 'Holiday');
  await chooseVisa(page, edition, code);
}

/** Fills in the form from the second page to the box that confirms all answers. */
export async function fillJourney(page: Page, count: 4 | 5) {
  await expectStep(page, `2 / ${count}`);
  await choose(page, /^Port of Entry/, 'Phnom Penh International Airport');
  await goOn(page);
  await page.getByLabel('Hotel name').fill('Riverside');
  await goOn(page);
  await expectStep(page, `4 / ${count}`);
  await page.getByRole('checkbox', { name: /^I acknowledge/ }).click();
}

/** Fills in the whole form, up to the button that leads to the checkout. */
export async function fillPaidApplication(page: Page, edition: Edition) {
  await fillVisa(page, edition);
  await goOn(page);
  await fillJourney(page, 5);
  await goOn(page);
  await page.getByRole('radio', { name: 'Card' }).click();
}
