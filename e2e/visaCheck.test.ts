/*
 * Looks for visas by telephone and passport number, on behalf of somebody who has no access to the
 * account that holds them. The applications are stored for the account "somebody", and findVisa
 * shows that both numbers have to be right. In one edition the search asks for an account first,
 * in the other it answers at once. Records stay stored during a test, so later searches use
 * passport numbers of their own, which keeps earlier records out of the answer.
 */
import type { Page } from '@playwright/test';
import { button, signInAsGuest, storeProfile } from './arrivalRoad';
import { expect, type Operator, test } from './fixtures';
import { openScreen } from './openScreen';
import { applyFor, DRAFT, GRANTED, REVIEW } from './visas';

async function openStart(page: Page, operator: Operator, place: 'KH' | 'CN') {
  // The place goes before the page is loaded, since the app shows another edition for each of the
  // two.
  await operator.place(place);
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible();
}

/** Where the device has no profile, nobody's calling code is known. */
async function chooseCode(page: Page) {
  await button(page, /^Country code/).click();
  await page
    .getByRole('radio', { name: /^Doreduru/ })
    .first()
    .click();
}

async function search(page: Page, phone: string, passport: string, label: string) {
  await page.getByLabel('Personal Contact').fill(phone);
  await page.getByLabel('Passport No').fill(passport);
  await button(page, label).click();
}

/** Asks with a wrong number, then with a wrong passport, then with both right. */
async function findVisa(page: Page, label: string) {
  // Each pair is wrong in one half only, so a search that compared just the telephone number or
  // just the passport would find the visa here.
  const wrong: [phone: string, passport: string][] = [
    ['61234567', '19fv83746'],
    ['12345678', 'N0000001'],
  ];
  await chooseCode(page);
  for (const [phone, passport] of wrong) {
    await search(page, phone, passport, label);
    await expect(page.getByRole('alertdialog', { name: 'Access Denied' })).toContainText('Visa not found');
    // The refusal must not give away the name that belongs to the half that was right.
    await expect(page.getByText('MARTIN')).toHaveCount(0);
    await button(page, 'OK').click();
  }
  // Spaces, a leading zero and small letters make no difference: 012 345 678 has to find the
  // record stored with 12345678.
  await search(page, '012 345 678', '19fv83746', label);
  await expect(page).toHaveURL(/VISA_FOUND_MODAL$/);
  await expect(page.getByText('MARTIN CAMILLE')).toBeVisible();
  await expect(page.getByRole('img', { name: 'QR' })).toBeVisible();
}

/**
 * The base for the records below. Those that are stored beside it get another key, so that they
 * don't take its place.
 */
const granted = { key: 'lost', status: GRANTED, phoneCountryCode: { name: 'Doreduru', abbreviation: 'KH', callingCode: '855' }, phoneNumber: '12345678' };

const REFUSED = { key: 10, text: 'Rejected' };

test('a guest finds the visa of a lost account, and a wrong number says nothing about anybody', async ({ page, operator }) => {
  // A declaration with a visa that was granted elsewhere stores a row, too. That row is no visa to show.
  const declared = { ...granted, key: 'declared', visaOption: { key: 'VISA_EXTENSION' }, visaType: null };
  const lastYears = { ...granted, key: 'last-year', exp_visa_date_key: 20260101 };
  // The same numbers fit several records here, and only the last one has the application number
  // VALID, by which the check further down recognises it.
  await applyFor(operator, 'somebody', declared, lastYears, { ...granted, application_no: 'VALID' });
  await openStart(page, operator, 'KH');
  await openScreen(page, 'CHECK_VISA');
  await search(page, '12345678', '19FV83746', 'Search');
  await expect(page).toHaveURL(/NO_ACCOUNT$/);

  await signInAsGuest(page, operator);
  await openScreen(page, 'CHECK_VISA');
  await findVisa(page, 'Search');
  await expect(page.getByText('Application No: VALID')).toBeVisible();

  // Most travellers have the telephone number of their own country.
  await storeProfile(page, operator);
  await applyFor(operator, 'somebody', { key: 'own-number', status: GRANTED, passportNumber: 'OWN' });
  await openScreen(page, 'CHECK_VISA');
  // The code comes from the stored profile, so chooseCode isn't called before this search.
  await expect(button(page, /^Country code/)).toContainText('+33');
  await search(page, '612345678', 'OWN', 'Search');
  await expect(page).toHaveURL(/VISA_FOUND_MODAL$/);
});

test('inside the mainland the visa of a lost account is found without signing in', async ({ page, operator }) => {
  await applyFor(operator, 'somebody', granted);
  await openStart(page, operator, 'CN');
  await openScreen(page, 'CHECK_VISA');
  // The button that starts the search is called Confirm in this edition.
  await findVisa(page, 'Confirm');

  // This edition finds other applications, too, and doesn't let them pass for a visa.
  await applyFor(operator, 'somebody', { ...granted, key: 'unpaid', passportNumber: 'UNPAID', status: DRAFT });
  await openScreen(page, 'CHECK_VISA');
  await chooseCode(page);
  await search(page, '12345678', 'UNPAID', 'Confirm');
  await expect(page.getByText('Drafted')).toBeVisible();

  const again = { ...granted, passportNumber: 'AGAIN' };
  // The refused application and the one in review answer to the same numbers, and the one in
  // review has to be shown.
  await applyFor(operator, 'somebody', { ...again, key: 'first', status: REFUSED }, { ...again, key: 'second', status: REVIEW });
  await openScreen(page, 'CHECK_VISA');
  await chooseCode(page);
  await search(page, '12345678', 'AGAIN', 'Confirm');
  await expect(page.getByText('In Review')).toBeVisible();

  // The answer changes nothing for a person who has left the screen before.
  await openScreen(page, 'CHECK_VISA');
  await chooseCode(page);
  // Set just before the search, the delay of half a second leaves time to go back before the
  // answer comes. The wait of 2.5 seconds afterwards is long enough for the late answer to do
  // something if it could.
  await operator.faults([{ match: 'Listen', method: 'POST', delayMs: 500 }]);
  await search(page, '12345678', '19FV83746', 'Confirm');
  await page.goBack();
  await page.waitForTimeout(2_500);
  await expect(page).toHaveURL(/APP_TAB$/);
});
