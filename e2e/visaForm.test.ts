/*
 * Goes through the visa form from the first answer to the bill, then compares the records that the
 * operator holds, since a second application or bill needn't show on the page. The usual path is
 * to sign in, store a profile, begin and fill the application, press payNow and pay. An
 * application is stored as a header row and a traveller row, which applications returns in that
 * order. Other tests change the offer with operator.set while a form is open or a draft is
 * waiting, and check that the form follows. What concerns both editions runs once for each entry
 * of EDITIONS.
 */
import type { Page } from '@playwright/test';
import { PAYMENT_OPTIONS_ARRAY } from '../shared/domain/visas/paymentOptions';
import { COST, TOURIST_VISA } from '../shared/domain/testing/touristVisa';
import {
  accountOf,
  beginDeclaration,
  beginMainlandDeclaration,
  button,
  DOREDURU,
  expectStep,
  FRANCE,
  goOn,
  profile,
  recordsOf,
  signInAsGuest,
  storeProfile,
} from './arrivalRoad';
import { pay } from './checkout';
import { handIn } from './declarations';
import { expect, FOREVER, type Operator, test } from './fixtures';
import { openScreen } from './openScreen';
import { beginApplication, chooseVisa, fillJourney, fillPaidApplication, fillVisa } from './visaRoad';
import { applyFor, DRAFT, TOURIST } from './visas';

/**
 * Each name of an edition stands beside the place that leads to it. The literal types kept by "as
 * const" let the names be compared and passed on without a cast.
 */
const EDITIONS = [
  ['global', 'KH'],
  ['mainland', 'CN'],
] as const;

/** The rows of applications, the header first. */
const applications = async (operator: Operator) =>
  (await recordsOf(operator, 'cam_visa_online_movement')).sort((first, second) => Number(second.isHeader) - Number(first.isHeader));

/**
 * Several buttons of this name may be in the page at once, and the last one is meant.
 */
const payNow = (page: Page) => button(page, 'Pay now').last();

for (const [edition, place] of EDITIONS) {
  test(`a visitor applies for a visa and pays for it once, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    // The global edition gets a profile without a number, so that the form has to ask for it. It
    // is typed with spaces there and expected as 612345678 in the record. In the mainland edition
    // the number comes from the profile.
    await storeProfile(page, operator, { phoneNumber: edition === 'global' ? '' : '612345678' });
    await beginApplication(page);
    if (edition === 'global') await page.getByLabel('Personal Contact').fill('612 345 678');
    await fillPaidApplication(page, edition);
    await expect(page.getByText(`${COST.total_amount} USD`, { exact: true })).toBeVisible();
    // The second press must start nothing of its own. The counts of applications and bills below
    // would show it.
    await payNow(page).dblclick();
    await pay(page, edition);

    const rows = await applications(operator);
    // For a header and a traveller the comparison yields 0 - 1 = -1, which puts the header first,
    // so the rows can be told apart by position.
    const [header, traveller] = rows;
    // What both rows have in common. The application number is four digits followed by 0000001, so
    // a row that got any later number fails. Nested objects name just the fields that matter,
    // because toMatchObject ignores the others.
    const shared = {
      headerKey: header?.key,
      isDeleted: false,
      type: { key: 2 },
      status: { key: 3 },
      application_no: expect.stringMatching(/^\d{4}0000001$/),
      visaOption: { key: 'VISA_T' },
      visaType: TOURIST_VISA,
      travelPurposeOption: { key: 'holiday' },
      travelPurpose: 'Holiday',
      portOfEntry: { key: 'PNH' },
      modeOfTravel: 'AIR',
      accommodationType: { key: 'HOTEL' },
      hotelName: 'Riverside',
      payment_option: { key: '233', name: 'Card' },
      isConfirmed: true,
    };
    // These fields are expected in the traveller's row and not asked of the header. The reference
    // joins the names, a date, the passport number and the country with underscores.
    const person = { surname: 'MARTIN', passportNumber: '19FV83746', phoneNumber: '612345678', unique_ref_id: 'MARTIN_CAMILLE_14_2_1990_19FV83746_FRA' };
    // With an array, toMatchObject also demands the same length, so a third row would fail here,
    // as a second bill would below.
    expect(rows).toMatchObject([
      { ...shared, isHeader: true, groupLeader: { key: 'camille' } },
      { ...shared, ...person, isHeader: false, qty: 1, ...COST },
    ]);
    expect(await recordsOf(operator, 'invoice')).toMatchObject([
      { visaHeaderKey: header?.key, isPaid: { key: 1 }, qty: 1, ...COST, payment_option: { key: '233' } },
    ]);
    // Either row may carry the key of the bill, so the check accepts both places.
    expect([header?.invoice_id, traveller?.invoice_id]).toContain((await recordsOf(operator, 'invoice'))[0]?.key);

    // The declaration that follows has the visa already, and asks for no payment.
    await button(page, 'Submit e-Arrival').last().click();
    await expect(page.getByRole('radio', { name: /T.*In review/i })).toBeChecked();
    await goOn(page);
    // One step fewer than the 6 and 9 of a declaration that applies for its visa along the way.
    await expectStep(page, edition === 'global' ? '2 / 5' : '2 / 8');
    expect((await recordsOf(operator, 'cam_arrival_movement'))[0]).toMatchObject({ visaOption: { visaHeaderKey: header?.key } });
    // The declaration refers to the visa that exists and adds no application of its own.
    expect(await applications(operator)).toHaveLength(2);
  });

  test(`a free visa goes to the officers with its letter, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    await storeProfile(page, operator);
    await beginApplication(page);
    await fillVisa(page, edition, 'K');
    // Without a letter the form doesn't go on but shows a message, which is closed before the file
    // is added.
    await goOn(page);
    await button(page, 'OK').click();
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: /^Official letters/ }).click();
    await button(page, 'Files').click();
    await (await chooser).setFiles({ name: 'letter.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4 A letter') });
    await expect(page.getByText('letter.pdf')).toBeVisible();

    // The first save fails, and later the page starts again. The answers come back, and there is only one application.
    await operator.faults([{ match: edition === 'global' ? 'documents:commit' : 'batch-set', status: 403 }]);
    await goOn(page);
    await button(page, 'OK').click();
    await operator.endFaults();
    // The same press is repeated after the failure, with nothing typed again, and has to save this
    // time.
    await goOn(page);
    await expectStep(page, '2 / 4');
    await page.reload();
    await beginApplication(page);
    // Nothing is filled in after the reload, so this step passes only if the visa and its letter
    // have come back from the draft.
    await goOn(page);
    await fillJourney(page, 4);
    await button(page, 'Confirm').last().dblclick();
    await expect(page).toHaveURL(/DETAIL_E_VISA_INFO$/);

    expect(await applications(operator)).toMatchObject([
      { status: { key: 3 }, visaOption: { key: 'VISA_K' } },
      { status: { key: 3 }, total_amount: 0, refOtherDocumentsFiles: [{ name: 'letter.pdf' }] },
    ]);
    // A free visa gets a bill as well, over an amount of 0.
    expect(await recordsOf(operator, 'invoice')).toMatchObject([{ total_amount: 0 }]);
  });
}

for (const [edition, place] of EDITIONS) {
  test(`a draft is continued on another device, and both devices confirm it at once, in the ${edition} edition`, async ({
    page,
    context,
    browser,
    operator,
  }) => {
    await signInAsGuest(page, operator, place);
    await storeProfile(page, operator);
    // A second device of the same person, from before anything was typed.
    const person = await context.storageState({ indexedDB: true });
    const elsewhere = await browser.newContext({ baseURL: operator.url, storageState: person, serviceWorkers: 'block' });
    const other = await elsewhere.newPage();

    await beginApplication(page);
    await fillPaidApplication(page, edition);
    await other.goto('/');
    await openScreen(other, 'VISA_TAB');
    await other.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
    // The second device types nothing on its way, so each step passes only with the answers from
    // the draft. The name of the hotel shows that they are the ones given on the first device.
    for (const step of ['1 / 5', '2 / 5', '3 / 5', '4 / 5']) {
      await expectStep(other, step);
      if (step === '3 / 5') await expect(other.getByLabel('Hotel name')).toHaveValue('Riverside');
      await goOn(other);
    }
    await other.getByRole('radio', { name: 'Card' }).click();

    // Two devices with a double click each make four presses at nearly the same time, and one bill
    // has to come of them. Only the first device then goes on to pay.
    await Promise.all([page, other].map((device) => payNow(device).dblclick()));
    await pay(page, edition);
    const rows = await applications(operator);
    // Two rows with one number between them are a single application: the header and its
    // traveller.
    expect([rows.length, new Set(rows.map(({ application_no }) => application_no)).size]).toEqual([2, 1]);
    expect(await recordsOf(operator, 'invoice')).toMatchObject([{ total_amount: COST.total_amount, isPaid: { key: 1 } }]);
    await elsewhere.close();
  });
}

for (const [edition, place] of EDITIONS) {
  test(`whoever left an e-Arrival and pays for its visa alone is led on to it, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    await storeProfile(page, operator);
    // The mainland edition asks first who is travelling and offers the new visa behind a button,
    // so the two ways into a declaration differ.
    if (edition === 'global') await beginDeclaration(page);
    else {
      await beginMainlandDeclaration(page, 'Foreign Visitor');
      await button(page, 'Apply for new visa').click();
    }
    await chooseVisa(page, edition);
    await goOn(page);
    await expectStep(page, edition === 'global' ? '2 / 6' : '2 / 9');
    // The reload leaves the declaration behind. Its visa is a draft of its own by now, which the
    // visa tab can continue and bring to payment.
    await page.reload();
    await openScreen(page, 'VISA_TAB');
    await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
    await fillPaidApplication(page, edition);
    await payNow(page).click();
    await pay(page, edition);

    // Used from the receipt and again from the detail of the visa, since both have to lead to the
    // same declaration. With the visa paid, its steps have gone down from 6 to 4, or from 9 to 6.
    const expectDraft = async () => {
      await button(page, 'Submit e-Arrival').last().click();
      await expect(page).toHaveURL(/APPLY_ARRIVAL_FORM$/);
      await expectStep(page, edition === 'global' ? '1 / 4' : '1 / 6');
    };
    await expectDraft();
    const visa = (await applications(operator)).find(({ isHeader }) => !isHeader);
    await openScreen(page, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: visa?.key });
    await expectDraft();
    // The number of rows is the same after both ways in, so neither has begun another declaration.
    expect(await recordsOf(operator, 'cam_arrival_movement')).toHaveLength(2);
  });
}

test('a draft costs what the operator asks by now, and is paid once that is possible', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  // The draft was begun at a counter, where people pay in cash and without a processing charge.
  const payment_option = { key: 'CASH', name: 'Cash' };
  // The draft keeps a fee of 20, but the page and the stored row are expected to have the amounts
  // of COST, so the current price has to win over the kept one.
  const visaType = { ...TOURIST.visaType, fee_usd: 20 };
  const draft = { key: 'holiday', status: DRAFT, visaType, isPaid: null, hotelName: 'Riverside', isConfirmed: true, payment_option };
  await applyFor(operator, await accountOf(page), draft);
  // Hides every way to pay by listing all their keys. This comes before the draft is opened, so
  // the form starts without any.
  await operator.set('settings/eform', { hide_payment_options: PAYMENT_OPTIONS_ARRAY.map(({ key }) => key) });
  await openScreen(page, 'VISA_TAB');
  await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
  for (const step of ['1 / 5', '2 / 5', '3 / 5', '4 / 5']) {
    await expectStep(page, step);
    await goOn(page);
  }
  // The bank can't be reached, so the operator has hidden all ways to pay. They come back while the form is open.
  const pause = /^Paying isn’t possible at the moment/;
  await expect(page.getByText(pause)).toBeVisible();
  // The button can still be pressed, but it answers with a message instead of a bill.
  await payNow(page).click();
  await expect(page.getByRole('alertdialog', { name: pause })).toBeVisible();
  await button(page, 'OK').click();
  // Only cash stays hidden, which is what the draft had chosen. The open page has to notice the
  // change by itself, and another way to pay has to be picked.
  await operator.set('settings/eform', { hide_payment_options: ['CASH'] });
  await expect(page.getByText(`${COST.total_amount} USD`, { exact: true })).toBeVisible();
  await page.getByRole('radio', { name: 'Card' }).click();
  await payNow(page).click();
  await pay(page);
  expect((await applications(operator)).find(({ key }) => key === 'holiday')).toMatchObject({ ...COST, paid_amount: COST.total_amount });
});

for (const [edition, place] of EDITIONS) {
  test(`a draft asks for another visa when its own is no longer offered, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    await storeProfile(page, operator);
    await applyFor(operator, await accountOf(page), { key: 'holiday', status: DRAFT, isPaid: null, isConfirmed: true });
    // The visa is withdrawn after the draft was stored and before it is opened, so the form meets
    // a choice that no longer exists.
    await operator.set('visa/T', { isDelete: true });
    await openScreen(page, 'VISA_TAB');
    await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
    await expect(page.getByRole('alertdialog', { name: 'Visa type: T' })).toContainText('no longer offered');
    await button(page, 'OK').click();
    // Trying to go on without another choice brings a message again and leaves the form on its
    // first step.
    await goOn(page);
    await expect(page.getByRole('alertdialog')).toBeVisible();
    await button(page, 'OK').click();
    await expectStep(page, '1 / 5');
    await chooseVisa(page, edition, 'K');
    // Visa K is free, so the step for the payment falls away and 5 steps become 4.
    await expectStep(page, '1 / 4');
  });
}

/** Presses the last button, for which the form has a message instead of a bill. */
async function expectNoBill(page: Page, operator: Operator, title: string, text: string) {
  await payNow(page).click();
  await expect(page.getByRole('alertdialog', { name: title })).toContainText(text);
  await button(page, 'OK').click();
  // All bills of the operator are counted, so this helper fits only before a test has made its
  // first one.
  expect(await recordsOf(operator, 'invoice')).toHaveLength(0);
}

for (const [edition, place] of EDITIONS) {
  test(`a bill is only for a visa that is still offered, at the price on the page, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    await storeProfile(page, operator);
    await beginApplication(page);
    await fillPaidApplication(page, edition);
    // The fee changes while the last page is open with the old total. The first press has to tell
    // about it instead of billing either price, and afterwards the page shows 56: the fee of 50
    // and 6 on top.
    await operator.set('visa/T', { fee_usd: 50 });
    await expectNoBill(page, operator, 'Payment details', 'The price has changed');
    await expect(page.getByText('56 USD', { exact: true })).toBeVisible();

    // A withdrawn visa sends the person back to the first step, where another one has to be chosen
    // before any bill.
    await operator.set('visa/T', { isDelete: true });
    await expectNoBill(page, operator, 'Visa type: T', 'no longer offered');
    await expectStep(page, '1 / 5');
    await chooseVisa(page, edition, 'E');
    // The other answers are still there.
    for (const step of ['2 / 5', '3 / 5', '4 / 5', '5 / 5']) {
      await goOn(page);
      await expectStep(page, step);
    }
    // Nobody waits for long when the server doesn't say what is offered.
    await operator.faults([
      { match: 'fetch-visa-type', delayMs: FOREVER },
      { match: '"collectionId":"visa"', method: 'QUERY', delayMs: FOREVER },
    ]);
    await payNow(page).click();
    // Both requests about the offer are held up, so the form has to stop waiting for them by
    // itself. The limit of 15 seconds leaves room for that.
    await expect(page).toHaveURL(/WEB_VIEW$/, { timeout: 15_000 });
    // A single bill, for the visa chosen last: the two presses that were turned down have left
    // none.
    expect(await recordsOf(operator, 'invoice')).toMatchObject([{ price: 35, visaType: { code: 'E' } }]);
    // The header comes first, so index 1 is the traveller's row.
    expect((await applications(operator))[1]).toMatchObject({ visaOption: { key: 'VISA_E' }, hotelName: 'Riverside' });
  });
}

test('many quick taps on the button turn one page', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await beginApplication(page);
  await fillVisa(page, 'global');
  // The position is taken before the first tap, because the taps go on at the same spot when the
  // button may already be gone.
  const { x, y } = (await button(page, 'Save & Next').boundingBox())!;
  // The browser's own timers keep the pace, however busy the machine is.
  await page.evaluate(
    async (place) => {
      const start = performance.now();
      while (performance.now() - start < 800) {
        // The element is looked up anew in each round, so a tap after the page has turned hits
        // whatever lies there by then, as a finger would. With 100 ms between them, at most eight
        // taps fit into the 800 ms.
        const touched = document.elementFromPoint(place.x, place.y)!;
        // The events bubble, so a handler on an element around the touched one gets them too.
        for (const type of ['pointerup', 'mousedown', 'mouseup', 'click']) touched.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true }));
        await new Promise((resolve) => setTimeout(resolve, 100));
      }
    },
    { x: x + 20, y: y + 20 },
  );
  await expectStep(page, '2 / 5');
  // A second press would have told what is missing here.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('the search leads into the form with the visa that was found', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  // A stay of 45 days is longer than the one month per entry that the page mentions, and the
  // tourist visa must not be among the results.
  await openScreen(page, 'SEARCH_VISA_TYPE', { nationality: FRANCE, passportType: profile.passportType, day: '45' });
  await expect(page.getByText('France (FRA) | 45 days')).toBeVisible();
  await expect(page.getByText(/up to one month per entry/)).toBeVisible();
  await expect(page.getByText('Tourist visa (Visa T)')).toHaveCount(0);
  await button(page, 'Apply visa online').first().click();
  await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
  // The choice made in the search has to survive the question of who is travelling, which comes in
  // between.
  await expect(page.getByRole('radio', { name: /^Ordinary visa \(Visa E\)/ })).toBeChecked();
});

test('a citizen is told that they need no visa', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator, { nationality: DOREDURU });
  await openScreen(page, 'APPLY_VISA_FORM', { selectedProfileKey: 'camille' });
  await expect(page.getByRole('alertdialog')).toContainText('You are not eligible');
  await button(page, 'OK').click();
  // Closing the message leaves the form as well, so there is nothing left to fill in.
  await expect(page).toHaveURL(/APP_TAB$/);
});

test('a receipt leads on to a declaration that was left, but not to one that is complete', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  const account = await accountOf(page);
  // Each case has the key of the declaration, whether it is complete, and the label that the
  // button must then have.
  for (const [formKey, isConfirmed, next] of [
    ['left', false, 'Submit e-Arrival'],
    ['complete', true, 'Done'],
  ] as const) {
    // The two records point at each other: the visa names the declaration in arrival_header_key,
    // and the row of the declaration names the visa in visa_key. For "left" the visa is
    // "left-visa" and its header "left-visa-header".
    const detailKey = `${formKey}-visa`;
    // The operator's server hasn't moved the records yet.
    await applyFor(operator, account, { key: detailKey, status: DRAFT, arrival_header_key: formKey });
    await handIn(operator, account, formKey, [{ key: `${formKey}-row`, visa_key: detailKey }], { status: DRAFT, isConfirmed });
    // No bill with the key "none" is stored here, so the button has to be decided from the other
    // keys. The check after it uses isVisible, which answers at once, where toBeVisible would wait
    // and overlook a wrong label at the start.
    await openScreen(page, 'TRANSACTION', { invoiceKey: 'none', headerKey: `${detailKey}-header`, detailKey, formKey, profile });
    // The button never leads elsewhere first: somebody may press it at once.
    expect(await button(page, next).last().isVisible()).toBe(true);
  }
});
