import type { Page } from '@playwright/test';
import { answerCustoms, answerHealth, button } from './arrivalRoad';
import { expect } from './fixtures';

/** The ways of a group's leader through the forms of the group and of its members. */

const next = (page: Page) => button(page, 'Next').last().click();

/** What a member confirms at last. */
export async function confirmMember(page: Page) {
  await page.getByRole('checkbox', { name: /^I acknowledge/ }).click();
  await button(page, 'Confirm').last().click();
  await expect(page).toHaveURL(/APPLY_GROUP_ARRIVAL$/);
}

/** Chooses a stored traveller as the next member. */
export async function selectMember(page: Page, name: string) {
  await button(page, 'Select group members').click();
  await page.getByRole('button', { name: new RegExp(name) }).click();
  await expect(page).toHaveURL(/APPLY_MEMBER_ARRIVAL$/);
}

/** The first member answers everything. */
export async function answerAll(page: Page, visa?: RegExp) {
  if (visa) {
    await page.getByRole('radio', { name: visa }).click();
    await next(page);
  }
  await answerHealth(page);
  await next(page);
  await answerCustoms(page);
  await next(page);
  await confirmMember(page);
}
