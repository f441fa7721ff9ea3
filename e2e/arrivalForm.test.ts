/*
 * Fills in the arrival form from beginning to end as visitors and citizens do, in both editions
 * and at a counter, and then reads the stored records to see what was handed in. `PAGES` holds the
 * answers for each page, and `walk` goes through a list of them while it checks the step numbers.
 * A test has to store the traveller's profile before it begins a declaration, except at the
 * counter, where the passport is typed in. What `walk` leaves open, the button on the last page,
 * is pressed by the test itself.
 */
import type { Page } from '@playwright/test';
import { COST } from '../shared/domain/testing/touristVisa';
import {
  answerCustoms,
  answerHealth,
  beginDeclaration,
  beginMainlandDeclaration,
  button,
  choose,
  DOREDURU,
  expectStep,
  fillHeldVisa,
  fillPeriod,
  fillTravel,
  goOn,
  recordsOf,
  signInAsGuest,
  storeProfile,
} from './arrivalRoad';
import { letPaymentFail, pay, payWithdrawn } from './checkout';
import { expect, type Operator, test } from './fixtures';
import { fillPassport } from './travellerForm';

/**
 * Returns the header of a declaration as well as the rows of its travellers, so one person's
 * declaration gives two records.
 */
const arrivals = (operator: Operator) => recordsOf(operator, 'cam_arrival_movement');
const confirm = (page: Page) => button(page, 'Confirm').last();
const expectDetail = (page: Page) => expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);

/**
 * Citizens aren't asked where they go next, so for them there is no box to tick.
 */
async function fillPlaces(page: Page, place: RegExp, isForeigner = true) {
  await choose(page, place, 'Bangkok');
  if (isForeigner) await page.getByRole('checkbox', { name: /^Same as last/ }).click();
}

/** Answers each page of the form as a visitor does. */
const PAGES = {
  // Outside the mainland one page asks for all of this. The mainland form spreads it over
  // `period`, `travel`, `accommodation` and `places`, and asks for a city instead of a country.
  trip: async (page: Page) => {
    await fillPeriod(page);
    await fillTravel(page);
    await page.getByLabel('Hotel name').fill('Riverside');
    await choose(page, /^Last country/, 'Thailand');
    await page.getByRole('checkbox', { name: /^Same as last/ }).click();
  },
  period: fillPeriod,
  travel: fillTravel,
  accommodation: (page: Page) => page.getByLabel('Hotel name').fill('Riverside'),
  places: (page: Page) => fillPlaces(page, /^Last city/),
  health: answerHealth,
  customs: answerCustoms,
  review: (page: Page) => page.getByRole('checkbox', { name: /^I acknowledge/ }).click(),
  payment: (page: Page) => page.getByRole('radio', { name: 'Card' }).click(),
};

/** Fills in the given pages, of which the first has the number `from`. Doesn't press the button on the last page. */
async function walk(page: Page, from: number, pages: readonly (keyof typeof PAGES)[], count = from + pages.length - 1) {
  // The default `count` takes the last given page for the last one of the form: four pages from 2
  // give "2 / 5" to "5 / 5". If more pages follow, the caller has to pass the total, as the
  // counter test does with 6.
  for (const [index, name] of pages.entries()) {
    // Turns the page only between two given pages. The form must already stand at page `from` when
    // the walk begins.
    if (index > 0) await goOn(page);
    await expectStep(page, `${from + index} / ${count}`);
    await PAGES[name](page);
  }
}

test('a visitor with a visa comes back to what was left, and hands in one declaration', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await beginDeclaration(page);
  await page.getByRole('radio', { name: /already have a valid visa/ }).click();
  await goOn(page);
  await expectStep(page, '2 / 5');
  // Typed but not confirmed with the button, so the following checks show that even an unfinished
  // page is kept.
  await page.getByLabel('Hotel name').fill('Riverside');

  // The profile is corrected on another device. Then the page starts again, as after an empty battery.
  await storeProfile(page, operator, { surname: 'MARTINEZ' });
  await expect(page.getByRole('heading', { name: 'MARTINEZ CAMILLE' }).first()).toBeVisible();
  await expect(page.getByLabel('Hotel name')).toHaveValue('Riverside');
  await page.reload();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await beginDeclaration(page, 'MARTINEZ CAMILLE');
  // The answer comes from the draft of the first attempt, not from a new form.
  await expect(page.getByRole('radio', { name: /already have a valid visa/ })).toBeChecked();
  await goOn(page);
  await expect(page.getByLabel('Hotel name')).toHaveValue('Riverside');
  await walk(page, 2, ['trip', 'health', 'customs', 'review']);
  // The second tap must not hand in another declaration; the number of rows below would show it.
  await confirm(page).dblclick();
  await expectDetail(page);

  const rows = await arrivals(operator);
  // One header and one traveller. A second declaration would make four.
  expect(rows).toHaveLength(2);
  for (const row of rows) {
    // The facts of the journey stand in both rows.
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
    });
  }
  // The personal details and the answers about health and customs are looked up in the traveller's
  // own row. The surname is the corrected one, although the draft was begun under the old name.
  expect(rows.find(({ isHeader }) => !isHeader)).toMatchObject({
    surname: 'MARTINEZ',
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
  // The form is filled in at a fee of 20, and the fee changes just before the confirmation. The
  // first press therefore ends in a message instead of a payment.
  await operator.set('visa/T', { fee_usd: 20 });
  await beginDeclaration(page);
  await page.getByRole('radio', { name: /^Tourist visa \(Visa T\)/ }).click();
  await goOn(page);
  await walk(page, 2, ['trip', 'health', 'customs', 'review', 'payment']);
  await operator.set('visa/T', { fee_usd: COST.price });
  await confirm(page).click();
  await expect(page.getByRole('alertdialog')).toContainText('The price has changed');
  await button(page, 'OK').click();
  // Nothing has to be filled in again: after the message the same button continues with the new
  // price.
  await confirm(page).click();
  await letPaymentFail(page);
  await button(page, 'Go Back').click();
  // Leaving the payment has to be confirmed, so the first "Go Back" opens an alert and the second
  // one leaves.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Go Back' }).click();
  await expect(page).toHaveURL(/APPLY_ARRIVAL_FORM$/);
  // Status 2 is a draft. A failed payment must leave the declaration open, so that it can be
  // confirmed again.
  expect((await arrivals(operator)).map(({ status }) => status)).toMatchObject([{ key: 2 }, { key: 2 }]);

  await confirm(page).click();
  // Read after the confirmation, because the bill's key is needed to withdraw it while the visitor
  // is at the checkout.
  const [bill] = await recordsOf(operator, 'invoice');
  await payWithdrawn(page, () => operator.set(`invoice/${bill!.key as string}`, { isDelete: true }));
  await button(page, 'Go Back').click();
  await expect(page).toHaveURL(/APPLY_ARRIVAL_FORM$/);

  await confirm(page).click();
  await pay(page);
  await button(page, 'Detail').click();
  await expectDetail(page);
  // `toMatchObject` also compares the length of an array, so there must be exactly one bill, and
  // it is paid, although the payment was opened three times.
  expect(await recordsOf(operator, 'invoice')).toMatchObject([{ isPaid: { key: 1 }, ...COST }]);
  expect((await arrivals(operator)).map(({ status }) => status)).toMatchObject([{ key: 3 }, { key: 3 }]);
  // Two records again, and no further pair from the attempts that came to nothing.
  expect(await recordsOf(operator, 'cam_visa_online_movement')).toHaveLength(2);

  // Whoever begins another declaration is reminded of the first.
  await button(page, 'Go Back').click();
  await beginDeclaration(page);
  await expect(page.getByRole('heading', { name: 'Your valid e-Arrival' })).toBeVisible();
  await button(page, 'Submit new e-Arrival').click();
  // The new declaration starts empty and doesn't take over an answer.
  await expect(page.getByRole('radio', { name: /already have a valid visa/ })).not.toBeChecked();
});

test('a citizen is asked neither for a visa nor for the way out', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator, { nationality: DOREDURU });
  await beginDeclaration(page);
  // Without the choice of a visa the form has four pages instead of five or six.
  await expectStep(page, '1 / 4');
  // Filled in from the stored profile, where the number was given already.
  await expect(page.getByLabel('Residential telephone')).toHaveValue('612345678');
  // `false` leaves out what only foreigners are asked, here and in the next line.
  await fillPeriod(page, false);
  await fillTravel(page, false);
  await choose(page, /^Last country/, 'Thailand');
  await goOn(page);
  await walk(page, 2, ['health', 'customs', 'review']);
  await confirm(page).click();
  await expectDetail(page);
  expect(await arrivals(operator)).toMatchObject([
    { status: { key: 1 }, isKhmerCitizen: true },
    { status: { key: 1 }, isKhmerCitizen: true },
  ]);
  // A citizen's declaration must not create an application for a visa.
  expect(await recordsOf(operator, 'cam_visa_online_movement')).toHaveLength(0);
});

test('at a counter a visitor pays in cash and hears where to go', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await operator.set('settings/eform', { is_counter: true, port_of_entry_key: 'PNH' });
  // The setting travels from the server to the device. The form may only be opened once the port
  // has arrived in the local storage.
  await page.waitForFunction(() => localStorage.getItem('middleware\\zustand-auth-storage')?.includes('PNH'));
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, /^Submit now/)
    .first()
    .click();
  await button(page, 'Fill manually').click();
  await fillPassport(page);
  await button(page, 'Save').last().click();
  await button(page, 'Correct').click();
  await expect(page).toHaveURL(/APPLY_ARRIVAL_FORM$/);
  await page.getByRole('radio', { name: /^Tourist visa \(Visa T\)/ }).click();
  await goOn(page);
  await expectStep(page, '2 / 6');
  await expect(page.getByText('Period of travel')).toHaveCount(0);
  // There is no stored profile in this test, so the occupation and the contact have to be given by
  // hand.
  await choose(page, /^Occupation/, 'Teacher');
  await page.getByLabel('Personal Contact').fill('612345678');
  await choose(page, /^Travel purpose/, 'Holiday');
  await page.getByLabel('Flight number').fill('AF172');
  await page.getByLabel('Hotel name').fill('Riverside');
  await choose(page, /^Last country/, 'Thailand');
  await page.getByRole('checkbox', { name: /^Same as last/ }).click();
  await goOn(page);
  // The total is given because the payment follows as page 6: this walk covers "3 / 6" to "5 / 6".
  await walk(page, 3, ['health', 'customs', 'review'], 6);
  await goOn(page);
  // Cash is chosen in advance at a counter; the test doesn't touch the radio button.
  await expect(page.getByRole('radio', { name: /^Cash/ })).toBeChecked();
  await confirm(page).click();
  await expect(page.getByRole('dialog', { name: 'Next step' })).toContainText('Go to the Visa on Arrival counter!');
  await button(page, 'OK').click();
  await expectDetail(page);
  // Nobody chose a port in the form. It comes from the counter's settings.
  expect(await arrivals(operator)).toMatchObject([{ status: { key: 3 }, portOfEntry: { key: 'PNH' }, is_counter: true }, { status: { key: 3 } }]);
  // The cash bill amounts to the bare price, while the bill paid online in the mainland test is
  // compared with `total_amount`.
  expect(await recordsOf(operator, 'invoice')).toMatchObject([{ total_amount: COST.price, payment_option: { key: 'CASH' } }]);
});

/**
 * Seven pages after the choice of the visa, so a walk from 2 ends at "8 / 8", or at "9 / 9" with
 * the payment. `as const` keeps the names as literals, which `walk` needs for its keys.
 */
const MAINLAND_PAGES = ['period', 'travel', 'accommodation', 'places', 'health', 'customs', 'review'] as const;

test('inside the mainland a visitor pays for a new visa', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await storeProfile(page, operator);
  await beginMainlandDeclaration(page, 'Foreign Visitor');
  await button(page, 'Apply for new visa').click();
  // The first choice opens a dialog in which the type of visa has to be chosen once more.
  await page.getByRole('radio', { name: /^Apply visa T/ }).click();
  await page
    .getByRole('dialog')
    .getByRole('radio', { name: /\(Visa T\)/ })
    .click();
  await goOn(page);
  await walk(page, 2, [...MAINLAND_PAGES, 'payment']);
  await confirm(page).click();
  await pay(page, 'mainland');
  await button(page, 'Detail').click();
  await expectDetail(page);
  expect(await arrivals(operator)).toMatchObject([{ status: { key: 3 }, lastCity: { city: 'Bangkok' } }, { status: { key: 3 } }]);
  expect(await recordsOf(operator, 'invoice')).toMatchObject([{ isPaid: { key: 1 }, total_amount: COST.total_amount }]);
});

test('inside the mainland a visitor shows the visa that they hold', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await storeProfile(page, operator);
  await beginMainlandDeclaration(page, 'Foreign Visitor');
  await button(page, 'Already has a Visa').click();
  await page.getByRole('radio', { name: /^Valid e-Visa/ }).click();
  // The number that this helper types is expected in the traveller's row at the end.
  await fillHeldVisa(page);
  await goOn(page);
  await walk(page, 2, MAINLAND_PAGES);
  await confirm(page).click();
  await expectDetail(page);
  const rows = await arrivals(operator);
  // Status 1 at once, since a visa that is already held leaves nothing to pay.
  expect(rows).toMatchObject([{ status: { key: 1 }, visaOption: { key: 'E_VISA' } }, { status: { key: 1 } }]);
  expect(rows.find(({ isHeader }) => !isHeader)).toMatchObject({ exist_visa_no: 'V1234567' });
});

test('inside the mainland a citizen ends with the customs', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await storeProfile(page, operator, { nationality: DOREDURU });
  await beginMainlandDeclaration(page, 'Doredurun Citizen');
  await expectStep(page, '1 / 6');
  await fillPeriod(page, false);
  await goOn(page);
  await fillTravel(page, false);
  await goOn(page);
  // The third page needs no input, because the telephone number comes from the profile.
  await expect(page.getByLabel('Residential telephone')).toHaveValue('612345678');
  await goOn(page);
  await fillPlaces(page, /^Last city/, false);
  await goOn(page);
  // Pages 5 and 6 of 6: a citizen has no page for a review, so the confirmation stands on the
  // customs page.
  await walk(page, 5, ['health', 'customs']);
  await confirm(page).click();
  await expectDetail(page);
  expect(await arrivals(operator)).toMatchObject([{ status: { key: 1 } }, { status: { key: 1 } }]);
});
