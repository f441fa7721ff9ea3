/*
 * Checks what travellers are told when they pay for a visa on arrival: who goes to which queue,
 * and the price. The first test fills in the whole form for a family inside an airport's network.
 * The second stores finished declarations directly and reads the home screen and two detail
 * screens, once for each country. Both compare the screen with the costs from the shared test
 * data, so a changed fee needs no change here.
 */
import type { Page } from '@playwright/test';
import { COST } from '../shared/domain/testing/touristVisa';
import { accountOf, button, choose, expectStep, FRANCE, goOn, profile, recordsOf, signInAsGuest, storeProfile } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, type Operator, test } from './fixtures';
import { addMember, beginGroup, selectMember } from './groupRoad';
import { openScreen } from './openScreen';
import { applyFor, REVIEW, TOURIST } from './visas';

/**
 * Takes over each field of `FRANCE` that isn't named here, so the record keeps the same shape.
 */
const THAILAND = { ...FRANCE, key: 'THA', id: 'THA', alpha_3_code: 'THA', alpha_2_code: 'TH', en_short_name: 'Thailand', en_nationality: 'Thai' };

/** Brings a signed-in traveller's phone into an airport's network. */
async function land(page: Page, operator: Operator) {
  // The network is looked up when the page starts, hence the reload after the new trace.
  await operator.call('/local/trace', { loc: 'KH', ip: '203.0.113.10' });
  await page.reload();
  // The stored value is JSON inside a JSON string, so its quotes carry a backslash, which the
  // pattern has to match. The form may only be opened once the counter setting has arrived. Until
  // the store is written, the empty string lets the check simply run again.
  await page.waitForFunction(() => /\\"isCounter\\":true/.test(localStorage.getItem('middleware\\zustand-auth-storage') ?? ''));
}

test('a family that declares at the airport hears whose queue is which, what a visa costs there, and stays no longer than allowed', async ({
  page,
  operator,
}) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await storeProfile(page, operator, { key: 'malee', givenName: 'MALEE', passportNumber: 'AA5068168', nationality: THAILAND });
  await land(page, operator);
  await beginGroup(page, 'global', 'Family');
  await selectMember(page, 'MARTIN CAMILLE');
  await addMember(page, 'global', 'new', true);
  await selectMember(page, 'MARTIN MALEE');
  await addMember(page, 'global', 'free');
  await goOn(page);
  await expectStep(page, '2 / 6');
  // At a counter the form doesn't ask for the period, which is why the durations are checked at
  // the end.
  await expect(page.getByText('Period of travel')).toHaveCount(0);
  await goOn(page);
  await choose(page, /^Port of Entry/, 'Phnom Penh International Airport');
  await choose(page, /^Travel purpose/, 'Holiday');
  await page.getByLabel('Flight number').fill('AF172');
  await goOn(page);
  await page.getByLabel('Hotel name').fill('Riverside');
  await page.getByLabel('Hotel telephone').fill('023456789');
  await choose(page, /^Province/, 'Phnom Penh');
  await goOn(page);
  await choose(page, /^Last country/, 'Thailand');
  await page.getByRole('checkbox', { name: /^Same as last/ }).click();
  await goOn(page);
  await expectStep(page, '6 / 6');
  await expect(page.getByRole('radio', { name: /^Cash/ })).toBeChecked();
  await button(page, 'Confirm').last().click();

  const next = page.getByRole('dialog', { name: 'Next step' });
  // The `s` flag lets the dots run across line breaks. The order matters: each name must be
  // followed by its own queue, the counter for Camille and immigration for Malee, who needs no
  // visa.
  await expect(next).toContainText(/MARTIN CAMILLE.*Visa on Arrival counter!.*MARTIN MALEE.*Go to Immigration Clearance/s);
  await button(page, 'OK').click();
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
  const price = page.getByText(`Price: ${COST.price} USD`);
  await expect(price).toBeVisible();
  await page.getByRole('tab', { name: /MALEE/ }).click();
  // The price belongs to one traveller's tab and has to disappear with Malee's.
  await expect(price).toHaveCount(0);
  const declared = await recordsOf(operator, 'cam_arrival_movement');
  // The set has one element only if every stored row, the header included, holds 15. A row without
  // a duration would add `undefined` and fail, and so would an empty list.
  expect(new Set(declared.map(({ stay_duration }) => stay_duration))).toEqual(new Set([15]));
});

for (const place of ['KH', 'CN'] as const) {
  test(`whoever pays in cash on arrival reads where to go and what it costs, in ${place}`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    const account = await accountOf(page);
    const { visaOption, visaType, total_amount } = TOURIST;
    // The visa names its declaration with these keys, and the row below names the visa with
    // `visa_key`, so the two can be found from either side.
    const declared = { arrival_header_key: 'trip', arrival_movement_key: 'trip-row' };
    await applyFor(operator, account, { key: 'visa', ...declared, payment_option: { key: 'CASH' }, isPaid: null, paid_at: null });
    await handIn(operator, account, 'trip', [{ key: 'trip-row', profile_key: profile.key, visa_key: 'visa' }], { status: REVIEW, visaOption, visaType });
    // This second visa has no cash payment set, unlike the first. It shows that the directions for
    // the counter aren't given for just any visa in review.
    await applyFor(operator, account, { key: 'other', arrival_header_key: 'checked' });
    await handIn(operator, account, 'checked', [{ key: 'checked-row', visa_key: 'other', passportNumber: 'CHECKED' }], {
      status: REVIEW,
      visaOption,
      visaType,
    });
    await page.getByRole('tab', { name: 'Home' }).click();
    // The officers still check the other visa, so nobody can go to the border with that declaration.
    await expect(page.getByText('CHECKED')).toBeVisible();
    // Two declarations are listed, but only the one paid in cash offers its code.
    await expect(page.getByText('Show QR code')).toHaveCount(1);
    for (const [screen, params] of [
      ['DETAIL_SUMMIT_INFO', { selectedSubmissionKey: 'trip' }],
      ['DETAIL_E_VISA_INFO', { selectedEVisaKey: 'visa' }],
    ] as const) {
      await openScreen(page, screen, params);
      // Screens that were opened earlier may stay in the document unseen, so only visible text
      // counts.
      await expect(page.getByText('go to the Visa on Arrival counter first').filter({ visible: true })).toContainText(`Price: ${total_amount} USD`);
      await expect(page.getByText(/once the visa is granted/).filter({ visible: true })).toHaveCount(0);
    }
  });
}
