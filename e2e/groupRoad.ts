import type { Page } from '@playwright/test';
import { answerCustoms, answerHealth, button, choose, fillHeldVisa, fillPeriod, fillTravel, goOn } from './arrivalRoad';
import { expect } from './fixtures';
import { hold } from './heldPassports';
import { pick } from './travellerForm';

/** The steps of a group's leader through the forms of the group and of its members. */

export type GroupEdition = 'global' | 'mainland';

/** Opens the form of a new group. */
export async function beginGroup(page: Page, edition: GroupEdition, name: string, who: 'Foreign Visitor' | 'Doredurun Citizen' = 'Foreign Visitor') {
  await page.getByRole('tab', { name: 'Home' }).click();
  if (edition === 'global') {
    await button(page, 'Submit group e-Arrival').click();
    await page.getByLabel('Group name').fill(name);
    return;
  }
  await button(page, who).click();
  await button(page, 'Add').click();
  await page.getByRole('menuitem', { name: 'New Group Submission' }).click();
  await page.getByLabel('Group name').fill(` ${name} `);
  await button(page, 'Next').click();
  await expect(page).toHaveURL(/APPLY_GROUP_ARRIVAL$/);
  await expect(page.getByLabel('Group name')).toHaveValue(name);
}

/** Holds a passport that nobody has read yet before the camera: its traveller becomes a member. */
export async function scanMember(page: Page, edition: GroupEdition, passport: string) {
  await button(page, 'Add new profile').click();
  await expect(page).toHaveURL(/MRZ$/);
  await hold(page, passport);
  // On a busy machine it takes long to read a passport.
  await expect(page.getByLabel('Passport No')).toHaveValue(passport, { timeout: 60_000 });
  await expect(button(page, /^Passport issued country, .+ · [A-Z]{3}$/)).toBeVisible({ timeout: 60_000 });
  await button(page, 'Camera').first().click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Photos').click();
  await (await chooser).setFiles('assets/icon.png');
  await expect(button(page, 'Photo portrait')).toBeVisible({ timeout: 60_000 });
  if (edition === 'mainland') {
    await pick(page, 'Occupation', 'Teacher');
    // The form suggests the first member's telephone number for the next members.
    const phone = page.getByLabel('Personal Contact');
    if ((await phone.inputValue()) === '') await phone.fill('612345678');
  }
  await button(page, 'Save').last().click();
  if (edition === 'global') await button(page, 'Correct').click();
  await expect(page).toHaveURL(/APPLY_MEMBER_ARRIVAL$/);
}

/** Chooses a stored traveller as the next member. */
export async function selectMember(page: Page, name: string) {
  await button(page, 'Select group members').click();
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
  await expect(page).toHaveURL(/APPLY_MEMBER_ARRIVAL$/);
}

const next = (page: Page) => button(page, 'Next').last().click();

/** How a member chooses to apply for a new visa, to come without a visa, or to use a visa that they hold. */
export const VISA: Record<'new' | 'free' | 'own', Record<GroupEdition, (page: Page) => Promise<void>>> = {
  new: {
    global: (page) => page.getByRole('radio', { name: /^Tourist visa \(Visa T\)/ }).click(),
    async mainland(page) {
      await button(page, 'Apply for new visa').click();
      await page.getByRole('radio', { name: /^Apply visa T/ }).click();
    },
  },
  free: {
    global: (page) => page.getByRole('radio', { name: /Free visa/ }).click(),
    mainland: (page) => button(page, 'Visa exemption').click(),
  },
  own: {
    async global(page) {
      await page.getByRole('radio', { name: /already have a valid visa/ }).click();
      await fillPapers(page);
    },
    async mainland(page) {
      await button(page, 'Already has a Visa').click();
      await page.getByRole('radio', { name: /^Valid e-Visa/ }).click();
      await fillPapers(page);
    },
  },
};

/** Fills in the visa that a member holds. */
async function fillPapers(page: Page) {
  await fillHeldVisa(page);
  const chooser = page.waitForEvent('filechooser');
  await button(page, /upload visa photo$/i).click();
  await button(page, 'Photos').click();
  await (await chooser).setFiles('assets/icon.png');
}

/** Answers the pages on health and customs. The form suggests these answers for the next members. */
export async function answerForAll(page: Page) {
  await answerHealth(page);
  await next(page);
  await answerCustoms(page);
  await next(page);
}

export async function confirmMember(page: Page) {
  await page.getByRole('checkbox', { name: /^I acknowledge/ }).click();
  await button(page, 'Confirm').last().click();
  await expect(page).toHaveURL(/APPLY_GROUP_ARRIVAL$/);
}

/** Confirms a further member, for whom the form has suggested all answers. */
export async function confirmNextMember(page: Page) {
  await page.getByRole('checkbox', { name: /^I hereby confirm/ }).click();
  await next(page);
  await confirmMember(page);
}

/** Adds a member who may have another visa than the members before, but the same other answers. */
export async function addMember(page: Page, edition: GroupEdition, visa: keyof typeof VISA, isFirst = false) {
  await VISA[visa][edition](page);
  await next(page);
  if (!isFirst) return confirmNextMember(page);
  await answerForAll(page);
  await confirmMember(page);
}

/** Goes on from the list of members, and fills in the pages about the journey, which are the same for the whole group. */
export async function fillJourney(page: Page, edition: GroupEdition, isForeigner = true) {
  await goOn(page);
  if (edition === 'global') {
    // The form suggests the first member's telephone number.
    const phone = page.getByLabel('Personal Contact');
    if ((await phone.inputValue()) === '') await phone.fill('612345678');
  }
  await fillPeriod(page, isForeigner);
  await goOn(page);
  await fillTravel(page, isForeigner);
  await goOn(page);
  if (isForeigner) {
    await page.getByLabel('Hotel name').fill('Riverside');
    await page.getByLabel('Hotel telephone').fill('023456789');
    await choose(page, /^Province/, 'Phnom Penh');
  } else await page.getByLabel('Residential telephone').fill('012345678');
  await goOn(page);
  await choose(page, edition === 'global' ? /^Last country/ : /^Last city/, edition === 'global' ? 'Thailand' : 'Bangkok');
  if (isForeigner) await page.getByRole('checkbox', { name: /^Same as last/ }).click();
}
