/*
 * Disturbs the arrival form with quick taps, a held key, changes from another device, a lost
 * answer and a refused upload, and checks that the stored records stay right. Three of the tests
 * begin with `storeDraft`, which writes an almost finished declaration to the server, so that they
 * needn't fill in the pages. They then open it from the Home tab. The account has to be signed in
 * before that, because the draft is stored under its key.
 */
import type { Page } from '@playwright/test';
import { writeRecords } from '../storage/testing/writeRecords';
import { accountOf, beginDeclaration, button, expectStep, goOn, profile, recordsOf, signInAsGuest, storeProfile } from './arrivalRoad';
import { expect, type Operator, test } from './fixtures';

/**
 * Serves both as the stored answer and as the expected one, so the two can't drift apart.
 */
const NO = { key: 0, text: 'No', text_kh: 'ទេ', textTrans: 'No' };
const DRAFT = { key: 2, text: 'Draft' };
const THAILAND = { key: 'THA', en_short_name: 'Thailand', alpha_3_code: 'THA' };

/** Puts a draft on the server in which only the last button is left to press. */
async function storeDraft(page: Page, operator: Operator, declared: Record<string, unknown> = {}) {
  // 86,400,000 milliseconds are one day. Arriving tomorrow keeps the draft from being over,
  // whenever the test runs.
  const arrival = new Date(Date.now() + 86_400_000);
  // What the header and the traveller's row share. Both need the same `headerKey` to belong
  // together.
  const common = {
    headerKey: 'draft',
    created_by: await accountOf(page),
    created_at: new Date(),
    isDeleted: false,
    isKhmerCitizen: false,
    type: { key: 2, name: 'individual' },
    status: DRAFT,
    visaOption: { key: 'VISA_EXTENSION', code: 'EXTENSION' },
    dateOfArrival: arrival,
    dateDoreduruDeparture: arrival,
    portOfEntry: { key: 'PNH', name_en: 'Phnom Penh International Airport' },
    travelPurposeOption: { key: 'holiday', name_en: 'Holiday', order: 1 },
    modeOfTravel: 'LAND',
    vehicleType: { key: 'BUS', text: 'Bus' },
    vehicleCompanyName: 'Giant Ibis',
    accommodationType: { key: 'HOTEL', text: 'Hotel' },
    hotelName: 'Riverside',
    lastCity: THAILAND,
    nextCity: THAILAND,
    isConfirmed: true,
  };
  const answers = ['symptoms', 'contact', 'yellow-fever'].map((key) => ({ key, questionKey: key, answer: NO }));
  // The profile's key is taken out under another name. Otherwise spreading the profile would bring
  // a second `key` into the row, which needs its own.
  const { key: profile_key, ...traveller } = profile;
  // The keys are fixed, so a second call addresses the same two records and stands for a change
  // from another phone. `declared` comes last in the row and wins over the finished answers.
  await writeRecords(operator.url, 'cam_arrival_movement', [
    { ...common, key: 'draft', isHeader: true, groupLeader: { ...traveller, key: profile_key } },
    {
      ...common,
      ...traveller,
      profile_key,
      key: 'row',
      isHeader: false,
      status: DRAFT,
      declarationAnswers: answers,
      haveGoodToDeclare: NO,
      overLimitMoney: NO,
      confirmDeclaration: true,
      ...declared,
    },
  ]);
}

/**
 * Also closes the message, so that the button behind it can be pressed again.
 */
const expectFailure = async (page: Page) => {
  // A save gives up after ten seconds.
  await expect(page.getByRole('alertdialog', { name: 'Failed to save data' })).toBeVisible();
  await button(page, 'OK').click();
};
const confirm = (page: Page) => button(page, 'Confirm').last();

test('two quick taps, or a key that is held, turn one page and hand in nothing', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await storeDraft(page, operator);
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
  const slowPhone = await page.context().newCDPSession(page);
  // A processor four times slower leaves more time between a tap and the new page, in which
  // further taps can do harm.
  await slowPhone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  // Measured once for all pages, so the button must keep its place. The taps go to this point
  // directly, without Playwright's waiting for the button.
  const { x, y, width, height } = (await button(page, 'Save & Next').boundingBox())!;
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  await expectStep(page, '1 / 5');
  for (const next of ['2 / 5', '3 / 5', '4 / 5']) {
    // With `trial` nothing is pressed; it only waits until the button could be. Then three taps
    // arrive together, and the step number may rise by one.
    await button(page, 'Save & Next').click({ trial: true });
    await Promise.all([tap(), tap(), tap()]);
    await expectStep(page, next);
  }
  await button(page, 'Save & Next').focus();
  await button(page, 'Save & Next').click({ trial: true });
  // Sixty presses without a release are what a held key sends. They may lead from page 4 to page
  // 5, but must not press "Confirm" there.
  for (let count = 0; count < 60; count += 1) await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  await expectStep(page, '5 / 5');
  // Had one tap or key press been too many, the status would no longer be that of a draft.
  expect(await recordsOf(operator, 'cam_arrival_movement')).toMatchObject([{ status: DRAFT }, { status: DRAFT }]);
});

test('what was answered on another phone stays, also where the questions are drawn already', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  // Starts without answers, so the questions about health are first drawn empty.
  await storeDraft(page, operator, { declarationAnswers: [] });
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
  await expectStep(page, '1 / 5');
  await goOn(page);
  await expectStep(page, '2 / 5');
  // The next page is drawn in advance.
  await page.getByText('Do you have a fever').waitFor({ state: 'attached' });
  // Now the other phone's answers arrive, while this phone has already drawn the page without
  // them.
  await storeDraft(page, operator);
  await page.getByLabel('Hotel name').fill('Lotus');
  // Saving the hotel must not write the empty answers back over the new ones.
  await goOn(page);
  await expectStep(page, '3 / 5');
  const rows = await recordsOf(operator, 'cam_arrival_movement');
  // Both changes have to survive: the hotel from this phone and the three answers from the other.
  expect(rows.find(({ isHeader }) => !isHeader)).toMatchObject({ hotelName: 'Lotus', declarationAnswers: [{ answer: NO }, { answer: NO }, { answer: NO }] });
});

test('an answer that is lost in the middle of the confirmation makes no second declaration', async ({ page, operator, context }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await storeDraft(page, operator);
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
  for (const step of ['1 / 5', '2 / 5', '3 / 5', '4 / 5']) {
    await expectStep(page, step);
    await goOn(page);
  }
  await expectStep(page, '5 / 5');

  // First a plain cut, before anything is sent: the dialog appears and goes away by itself with
  // the connection.
  await context.setOffline(true);
  await expect(page.getByRole('dialog', { name: 'Internet Connection Required' })).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // The server stores the declaration, but its answer comes too late.
  await operator.faults([{ match: 'documents:commit', delayMs: 12_000, times: 1 }]);
  await confirm(page).dblclick();
  await expectFailure(page);
  // The declaration may be on the server already, so this attempt has to end with the same two
  // records.
  await confirm(page).click();
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
  // The same keys as in the draft and no others, with the journey unchanged.
  expect(await recordsOf(operator, 'cam_arrival_movement')).toMatchObject([
    { key: 'draft', status: { key: 1 }, modeOfTravel: 'LAND', hotelName: 'Riverside' },
    { key: 'row', status: { key: 1 }, vehicleCompanyName: 'Giant Ibis' },
  ]);
});

test('nothing is stored while a document is missing, and the button goes on once it is there', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await beginDeclaration(page);
  await page.getByRole('radio', { name: /^Ordinary visa \(Visa E\)/ }).click();
  // The wait begins before the click and isn't awaited yet, because the event could otherwise pass
  // before anybody listens.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: /^Official letters/ }).click();
  await button(page, 'Files').click();
  await (await chooser).setFiles({ name: 'letter.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4 A letter') });
  await expect(page.getByText('letter.pdf')).toBeVisible();

  // Refuses just the upload of the file; other requests still get through.
  await operator.faults([{ match: '/v0/b/', method: 'POST', status: 403 }]);
  await goOn(page);
  await expectFailure(page);
  // Not even a draft may exist, since it would refer to a letter that never arrived.
  expect(await recordsOf(operator, 'cam_arrival_movement')).toHaveLength(0);

  await operator.endFaults();
  // The letter isn't chosen again: the form still has it and uploads it now.
  await goOn(page);
  await expectStep(page, '2 / 6');
  // Both records of the application name the uploaded letter.
  expect(await recordsOf(operator, 'cam_visa_online_movement')).toMatchObject([
    { refOtherDocumentsFiles: [{ name: 'letter.pdf' }] },
    { refOtherDocumentsFiles: [{ name: 'letter.pdf' }] },
  ]);
});
