import type { Page } from '@playwright/test';
import {
  answerCustoms, answerHealth, beginDeclaration, button, choose, expectStep, fillPeriod, fillTravel, goOn, recordsOf, signInAsGuest, storeProfile,
} from './arrivalRoad';
import { letPaymentFail, pay } from './checkout';
import { expect, type Operator, test } from './fixtures';

const arrivals = (operator: Operator) => recordsOf(operator, 'cam_arrival_movement');

async function fillTrip(page: Page) {
  await fillPeriod(page);
  await fillTravel(page);
  await page.getByLabel('Hotel name').fill('Riverside');
  await choose(page, 'Last country', 'Thailand');
  await page.getByRole('checkbox', { name: /^Same as last/ }).click();
}

test.setTimeout(180_000);
const confirm = (page: Page) => button(page, 'Confirm').last();
const acknowledge = (page: Page) => page.getByRole('checkbox', { name: /^I acknowledge/ }).click();

test('a visitor with a visa comes back to what was left, and hands in one declaration', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await beginDeclaration(page);
  await page.getByRole('radio', { name: /already have a valid visa/ }).click();
  await goOn(page);
  await expectStep(page, '2 / 5');
  await page.getByLabel('Hotel name').fill('Riverside');

  // The battery is empty.
  await page.reload();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await beginDeclaration(page);
  await expect(page.getByRole('radio', { name: /already have a valid visa/ })).toBeChecked();
  await goOn(page);
  await expect(page.getByLabel('Hotel name')).toHaveValue('Riverside');
  await fillTrip(page);
  await goOn(page);
  await expectStep(page, '3 / 5');
  await answerHealth(page);
  await goOn(page);
  await expectStep(page, '4 / 5');
  await answerCustoms(page);
  await goOn(page);
  await expectStep(page, '5 / 5');
  await acknowledge(page);
  await confirm(page).dblclick();
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
  await expect(page.getByRole('heading', { name: 'Submission Detail' })).toBeVisible();

  const rows = await arrivals(operator);
  expect(rows).toHaveLength(2);
  for (const row of rows) {
    expect(row).toMatchObject({
      status: { key: 1 },
      isDeleted: false,
      isKhmerCitizen: false,
      isConfirmed: true,
      visaOption: { key: 'VISA_EXTENSION' },
      portOfEntry: { name_en: 'Phnom Penh International Airport' },
      travelPurposeOption: { key: 'holiday' },
      modeOfTravel: 'AIR',
      flightNumber: 'AF172',
      carrierCode: { iata: 'AF' },
      accommodationType: { key: 'HOTEL' },
      hotelName: 'Riverside',
      lastCity: { alpha_3_code: 'THA' },
      nextCity: { alpha_3_code: 'THA' },
      stay_duration: 0,
    });
  }
  expect(rows.find(({ isHeader }) => !isHeader)).toMatchObject({
    surname: 'MARTIN',
    passportNumber: '19FV83746',
    phoneNumber: '612345678',
    declarationAnswers: [{ answer: { key: 0 } }, { answer: { key: 0 } }, { answer: { key: 0 } }],
    confirmDeclaration: true,
    overLimitMoney: { key: 0 },
    haveGoodToDeclare: { key: 0 },
  });
});

test('a visitor pays for a new visa once, at the second try', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await beginDeclaration(page);
  await page.getByRole('radio', { name: /^Tourist visa \(Visa T\)/ }).click();
  await goOn(page);
  await expectStep(page, '2 / 6');
  await fillTrip(page);
  await goOn(page);
  await expectStep(page, '3 / 6');
  await answerHealth(page);
  await goOn(page);
  await expectStep(page, '4 / 6');
  await answerCustoms(page);
  await goOn(page);
  await expectStep(page, '5 / 6');
  await acknowledge(page);
  await goOn(page);
  await expectStep(page, '6 / 6');
  await page.getByRole('radio', { name: 'Card' }).click();
  await confirm(page).click();
  await letPaymentFail(page);
  await button(page, 'Go Back').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Go Back' }).click();
  await expect(page).toHaveURL(/APPLY_ARRIVAL_FORM$/);
  expect((await arrivals(operator)).map(({ status }) => status)).toMatchObject([{ key: 2 }, { key: 2 }]);

  await confirm(page).click();
  await pay(page, '36.00');
  await button(page, 'Detail').click();
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
  expect(await recordsOf(operator, 'invoice')).toMatchObject([{ isPaid: { key: 1 }, total_amount: 36, price: 30, fee: 6 }]);
  expect((await arrivals(operator)).map(({ status }) => status)).toMatchObject([{ key: 3 }, { key: 3 }]);
  expect(await recordsOf(operator, 'cam_visa_online_movement')).toHaveLength(2);
});
