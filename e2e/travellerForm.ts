/*
 * Fills in the passport part of a traveller's profile. The function fillPassport goes through the
 * fields and leaves records that are searched for to pick, and dates to pickYear.
 */
import type { Page } from '@playwright/test';
import { button } from './arrivalRoad';
import { expect } from './fixtures';

/** What is typed and chosen in the form of a traveller's profile. */

export async function pick(page: Page, field: string, record: string) {
  // The button's name goes on after the comma, so only its beginning is compared.
  await button(page, new RegExp(`^${field},`)).click();
  await page.getByRole('textbox', { name: /^Search/ }).fill(record);
  await page.getByRole('button', { name: record }).first().click();
  // The next field can be reached only after the search has given way to the form.
  await expect(page).toHaveURL(/NEW_PROFILE$/);
}

/** Chooses this day of another year. */
async function pickYear(page: Page, field: string, yearsFromNow: number) {
  await button(page, new RegExp(`^${field},`)).click();
  // Counting from the current year keeps the passport from expiring as time passes.
  await page.getByLabel('Year').selectOption(String(new Date().getFullYear() + yearsFromNow));
  await button(page, 'Confirm').click();
}

export async function fillPassport(page: Page) {
  await page.getByLabel('Passport No').fill('x1234567');
  await pick(page, 'Passport issued country', 'France');
  await pick(page, 'Document type', 'Ordinary passport');
  await pickYear(page, 'Date of passport expiry', 5);
  await page.getByLabel('Surname').fill('Dupont');
  await page.getByLabel('Given Name').fill('Anne');
  await button(page, /^Gender,/).click();
  await page.getByRole('radio', { name: 'Female' }).click();
  await pickYear(page, 'Date of birth', -30);
}
