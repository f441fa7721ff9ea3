/*
 * Takes three travellers of one family through a group visa application in the browser, from their
 * stored profiles to a paid invoice, once for each edition. Selecting a member leads from the
 * group's form to that member's form, and confirming leads back, so the two helpers alternate.
 * Each helper waits for the address it should end on, and the next one starts from there. After
 * the payment the test reads the operator's records to see what the forms have really stored.
 */
import type { Page } from '@playwright/test';
import { COST, totalFor } from '../shared/domain/testing/touristVisa';
import { button, choose, expectStep, goOn, recordsOf, signInAsGuest, storeProfile } from './arrivalRoad';
import { pay } from './checkout';
import { expect, test } from './fixtures';
import { openScreen } from './openScreen';
import { chooseVisa } from './visaRoad';

/**
 * The name becomes a pattern that is tied to the start only, so `MARTIN LOUIS` also finds a button
 * whose label goes on after the name.
 */
async function selectMember(page: Page, name: string) {
  await button(page, 'Select group members').click();
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
  await expect(page).toHaveURL(/APPLY_MEMBER_VISA$/);
}

async function confirmMember(page: Page) {
  await page.getByRole('checkbox', { name: /^I acknowledge/ }).click();
  await button(page, 'Confirm').last().click();
  await expect(page).toHaveURL(/APPLY_GROUP_VISA_FORM$/);
}

for (const [edition, place] of [
  ['global', 'KH'],
  ['mainland', 'CN'],
] as const) {
  test(`a family applies together and pays one bill, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    await storeProfile(page, operator);
    for (const key of ['louis', 'marie']) await storeProfile(page, operator, { key, givenName: key.toUpperCase(), passportNumber: `19${key.toUpperCase()}` });
    await openScreen(page, 'APPLY_GROUP_VISA_FORM');
    await goOn(page);
    await button(page, 'OK').click();
    await page.getByLabel('Group name').fill('Martin family');
    await selectMember(page, 'MARTIN CAMILLE');
    await chooseVisa(page, edition);
    await button(page, 'Next').last().click();
    await confirmMember(page);
    // The form suggests the same visa for the next members.
    for (const name of ['LOUIS', 'MARIE']) {
      await selectMember(page, `MARTIN ${name}`);
      await expect(page.getByText('Tourist visa - (T)')).toBeVisible();
      await expect(button(page, 'Edit: Visa info')).toBeVisible();
      await confirmMember(page);
    }
    await goOn(page);
    await expectStep(page, '2 / 5');
    // One member stays at home.
    await button(page, 'Previous').click();
    // The last entry in the list is Marie, so Camille and Louis remain, and the bill and the
    // records below count two members.
    await button(page, /^More options/)
      .last()
      .click();
    await page.getByRole('menuitem', { name: 'Delete' }).click();
    await goOn(page);
    await expectStep(page, '2 / 5');

    // How to reach the group is asked only here.
    await page.getByLabel('Email').fill('martins@example.com');
    // The number is typed with spaces, but the records checked below must hold it as 699111222.
    // The mainland edition gets no number here.
    if (edition === 'global') await page.getByLabel('Personal Contact').fill('699 111 222');
    await button(page, /^Intended Date Of Entry/).click();
    await button(page, 'Confirm').last().click();
    await choose(page, /^Travel purpose/, 'Holiday');
    await goOn(page);
    await choose(page, /^Port of Entry/, 'Phnom Penh International Airport');
    await goOn(page);
    await goOn(page);
    await expectStep(page, '5 / 5');
    await page.getByRole('radio', { name: 'Card' }).click();
    await expect(page.getByText(`${totalFor(2)} USD`, { exact: true })).toBeVisible();
    await button(page, 'Pay now').last().dblclick();
    await pay(page, edition, 2);

    // Deleted rows can still be among the records, marked with `isDeleted`, so they are left out
    // first.
    const rows = (await recordsOf(operator, 'cam_visa_online_movement')).filter(({ isDeleted }) => !isDeleted);
    expect(rows.find(({ isHeader }) => isHeader)).toMatchObject({ groupName: 'Martin family', type: { key: 1 }, status: { key: 3 } });
    const members = rows.filter(({ isHeader }) => !isHeader);
    expect(new Set(members.map(({ profile_key }) => profile_key))).toEqual(new Set(['camille', 'louis']));
    for (const member of members) expect(member).toMatchObject({ status: { key: 3 }, visaType: { code: 'T' }, total_amount: COST.total_amount });
    // For the mainland edition the condition is false, and spreading false adds nothing, so only
    // the email is compared.
    const contact = { email: 'martins@example.com', ...(edition === 'global' && { phoneNumber: '699111222' }) };
    expect(members.find(({ profile_key }) => profile_key === 'camille')).toMatchObject(contact);
    if (edition === 'global') expect((await recordsOf(operator, 'profiles')).find(({ key }) => key === 'camille')).toMatchObject(contact);
    // The list has to match in length too, so a second invoice from the double click on `Pay now`
    // would fail here.
    expect(await recordsOf(operator, 'invoice')).toMatchObject([{ qty: 2, total_amount: 72, isPaid: { key: 1 } }]);
  });
}
