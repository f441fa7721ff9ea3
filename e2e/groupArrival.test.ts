/*
 * Drives the e-Arrival form for groups in a browser, from signing in as a guest to the codes a
 * scanner reads, and compares what the page shows with the records on the operator's server. The
 * first block of tests runs once for each edition; the later tests cover interrupted saving, a
 * second device, a withdrawn visa, visas applied for separately and a lost network. Shared helpers
 * press through the pages, while `operator` gives access to records, decides on applications and
 * causes faults. Each test signs in and builds its own group before it checks anything.
 */
import type { Page } from '@playwright/test';
import { COST, totalFor } from '../shared/domain/testing/touristVisa';
import { writeRecords } from '../storage/testing/writeRecords';
import { accountOf, button, choose, DOREDURU, expectStep, goOn, recordsOf, signInAsGuest, storeProfile } from './arrivalRoad';
import { pay } from './checkout';
import { handIn } from './declarations';
import { expect, type Operator, test } from './fixtures';
import { addMember, answerForAll, beginGroup, confirmMember, confirmNextMember, fillJourney, scanMember, selectMember } from './groupRoad';
import { bringPassports } from './heldPassports';
import { openScreen } from './openScreen';
import { readScreen } from './readCode';
import { applyFor, GRANTED } from './visas';
import { chooseVisa } from './visaRoad';

/**
 * More than one button can match, and Playwright refuses to click an ambiguous locator, so the
 * last one in the page is taken.
 */
const confirm = (page: Page) => button(page, 'Confirm').last();
/**
 * Fields not named here stay those of `DOREDURU`. The tests give this nationality to members who
 * take the `free` visa.
 */
const THAILAND = { ...DOREDURU, key: 'THA', id: 'THA', alpha_3_code: 'THA', alpha_2_code: 'TH', en_short_name: 'Thailand', en_nationality: 'Thai' };

/** The records of the present members, without the header and without deleted records. */
const membersOf = async (operator: Operator, collection = 'cam_arrival_movement') =>
  (await recordsOf(operator, collection)).filter(({ isHeader, isDeleted }) => !isHeader && !isDeleted);

/** Answers the first page of a member who needs a new visa. */
async function applyForVisa(page: Page, edition: 'global' | 'mainland') {
  // The mainland edition puts one more button before the choice of visas.
  if (edition === 'mainland') await button(page, 'Apply for new visa').click();
  await chooseVisa(page, edition);
  await button(page, 'Next').last().click();
}

/** Goes through the codes of a group, and gives what a scanner reads from each code. */
async function readCodes(page: Page, count: number) {
  const codes: string[] = [];
  // The first code is already on the screen, so four codes take three presses. Waiting for the
  // counter, such as `2 / 4`, keeps the previous code from being read twice.
  for (let place = 1; place <= count; place += 1) {
    if (place > 1) await button(page, 'Next').click();
    await expectStep(page, `${place} / ${count}`);
    codes.push(await readScreen(page));
  }
  return codes;
}

/**
 * The number of codes comes from the stored records, and each code has to be the key of one of
 * them. Sets are compared because the pages may follow another order than the records.
 */
const expectCodeOfEach = async (page: Page, operator: Operator) => {
  const keys = (await membersOf(operator)).map(({ key }) => key);
  expect(new Set(await readCodes(page, keys.length))).toEqual(new Set(keys));
};

// Each test in this block runs twice, with the edition and the place of sign-in changing together.
for (const [edition, place] of [
  ['global', 'KH'],
  ['mainland', 'CN'],
] as const) {
  test.describe(`${edition} edition`, () => {
    test('four passports before the camera, one bill for those who pay, and a code for each', async ({ page, operator }) => {
      await bringPassports(page);
      await signInAsGuest(page, operator, place);
      await beginGroup(page, edition, 'Friends');
      await scanMember(page, edition, 'CC263871');
      // The last argument is given for the first member of a group alone; those who follow are
      // added without it.
      await addMember(page, edition, 'new', true);
      for (const [passport, visa] of [
        ['N7453128', 'new'],
        ['AA5068168', 'free'],
        ['X1234567', 'own'],
      ] as const) {
        await scanMember(page, edition, passport);
        await addMember(page, edition, visa);
      }
      await fillJourney(page, edition);
      await goOn(page);
      // The sixth page is the one for payment. A group in which nobody owes anything for a visa
      // has five.
      await expectStep(page, '6 / 6');
      await expect(page.getByText(`${totalFor(2)} USD`, { exact: true })).toBeVisible();
      await page.getByRole('radio', { name: 'Card' }).click();
      await confirm(page).click();
      await pay(page, edition, 2);

      // Of the four members, the two with a `new` visa pay: 2 × 30 is the price of 60, 2 × 6 the
      // fee of 12, together 72. Matching against a list of one also proves that there is a single
      // invoice.
      expect(await recordsOf(operator, 'invoice')).toMatchObject([{ total_amount: 72, price: 60, fee: 12, isPaid: { key: 1 } }]);
      const applications = await membersOf(operator, 'cam_visa_online_movement');
      // The applications have to share out the same 72 between them, so that the bill and the
      // single amounts agree.
      expect(applications.reduce((sum, { total_amount }) => sum + Number(total_amount), 0)).toBe(72);
      const [{ visaHeaderKey }] = (await recordsOf(operator, 'invoice')) as [{ visaHeaderKey: string }];
      // The header key from the invoice stands for the whole application, so one decision reaches
      // both payers.
      await operator.call('/local/operator', { application: visaHeaderKey, status: 20 });
      await button(page, 'Detail').click();
      await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
      // The decision reaches the arrival records some time after the call, so they are read again
      // until the four members have status 1. The codes are compared after that.
      await expect.poll(async () => (await membersOf(operator)).map(({ status }) => (status as { key: number }).key)).toEqual([1, 1, 1, 1]);
      await expectCodeOfEach(page, operator);
    });

    test('whoever joins a group that has paid pays for themselves alone, and so does whoever was refused', async ({ page, operator }) => {
      await signInAsGuest(page, operator, place);
      await storeProfile(page, operator);
      await storeProfile(page, operator, { key: 'louis', givenName: 'LOUIS', passportNumber: '19FV83747' });
      // The amount on the page has to be that for one person. If somebody who paid earlier were
      // billed again, the test would stop here, before the payment.
      const payForOne = async () => {
        await expect(page.getByText(`${COST.total_amount} USD`, { exact: true })).toHaveCount(1);
        await page.getByRole('radio', { name: 'Card' }).click();
        await confirm(page).click();
        await pay(page, edition);
      };
      const statusOf = async (name: string) => (await membersOf(operator)).find(({ givenName }) => givenName === name)?.status;
      // After a refusal Louis has two applications under the same name. Looking for status 3 picks
      // the one still waiting for a decision and leaves the refused one alone.
      const decide = async (name: string, status: number) => {
        const theirs = (await membersOf(operator, 'cam_visa_online_movement')).filter(({ givenName }) => givenName === name);
        const inReview = theirs.find((row) => (row.status as { key: number }).key === 3);
        await operator.call('/local/operator', { application: inReview?.key, status });
      };
      // The members carry the key of their group, so any of them leads back to the form. The name
      // is counted among visible elements, because other screens may hold it too.
      const reopen = async () => {
        const [{ headerKey }] = (await membersOf(operator)) as [{ headerKey: string }];
        await openScreen(page, 'APPLY_GROUP_ARRIVAL', { formKey: headerKey });
        await expect(page.getByText('MARTIN CAMILLE').filter({ visible: true })).toHaveCount(1);
      };
      // Starts on the first page, so five presses lead to `6 / 6`. Each press waits for the page
      // before it, or two of them could land on the same page.
      const turnToPayment = async () => {
        for (let step = 2; step <= 6; step += 1) {
          await goOn(page);
          await expectStep(page, `${step} / 6`);
        }
      };

      await beginGroup(page, edition, 'Family');
      await selectMember(page, 'MARTIN CAMILLE');
      await applyForVisa(page, edition);
      await answerForAll(page);
      await confirmMember(page);
      await fillJourney(page, edition);
      await goOn(page);
      await payForOne();
      await decide('CAMILLE', 20);

      await reopen();
      await selectMember(page, 'MARTIN LOUIS');
      // The form suggests the same kind of visa for Louis.
      await confirmNextMember(page);
      await turnToPayment();
      await payForOne();
      // Camille keeps status 1 from her own decision while Louis, who has just paid, waits with 3.
      // Paying for a new member must not send the others back.
      expect([await statusOf('CAMILLE'), await statusOf('LOUIS')]).toMatchObject([{ key: 1 }, { key: 3 }]);
      await decide('LOUIS', 10);
      expect(await statusOf('LOUIS')).toMatchObject({ key: 10 });

      // Louis has a new passport by now, so his next visa has to be for the new one.
      await reopen();
      await storeProfile(page, operator, { key: 'louis', givenName: 'LOUIS', passportNumber: 'RENEWED' });
      // The profile was stored under the same key, `louis`, while the form was open. The form has
      // to show the new number without a reload.
      await expect(page.getByText(/RENEWED/)).toBeVisible();
      await expect(page.getByText('This visa was refused.')).toBeVisible();
      await button(page, 'Edit').click();
      await applyForVisa(page, edition);
      await confirm(page).click();
      await expect(page).toHaveURL(/APPLY_GROUP_ARRIVAL$/);
      await turnToPayment();
      await payForOne();
      await decide('LOUIS', 20);
      expect([await statusOf('CAMILLE'), await statusOf('LOUIS')]).toMatchObject([{ key: 1 }, { key: 1 }]);
      // Three payments were made: one for Camille and two for Louis, before and after the refusal.
      // Each has its own paid invoice with the amount for one person.
      expect((await recordsOf(operator, 'invoice')).map(({ total_amount, isPaid }) => [total_amount, isPaid])).toEqual(
        Array.from({ length: 3 }, () => [COST.total_amount, expect.objectContaining({ key: 1 })]),
      );
    });

    test('whoever leaves the checkout takes no code from the others, is named, and pays later', async ({ page, operator }) => {
      await signInAsGuest(page, operator, place);
      await storeProfile(page, operator);
      await storeProfile(page, operator, { key: 'malee', givenName: 'MALEE', passportNumber: 'AA5068168', nationality: THAILAND });
      await beginGroup(page, edition, 'Friends');
      await selectMember(page, 'MARTIN CAMILLE');
      await applyForVisa(page, edition);
      await answerForAll(page);
      await confirmMember(page);
      await selectMember(page, 'MARTIN MALEE');
      await addMember(page, edition, 'free');
      await fillJourney(page, edition);
      // Waits for the pay button inside the frame, so the checkout is really open before the test
      // goes on. Leaving earlier would test a payment that had not begun.
      const goToCheckout = async () => {
        await goOn(page);
        await expectStep(page, '6 / 6');
        await page.getByRole('radio', { name: 'Card' }).click();
        await confirm(page).click();
        await expect(page.frameLocator('iframe[title="Check Out"]').getByRole('button', { name: /^Pay/ })).toBeVisible();
      };
      await goToCheckout();

      // The reload abandons the checkout without paying. Camille then shows as drafted, while the
      // group's page opens and Malee's code can be read.
      await page.reload();
      await page.getByRole('tab', { name: 'Home' }).click();
      const card = page.getByRole('button', { name: /^Friends/ });
      await expect(card.getByText('MARTIN CAMILLE: Drafted')).toBeVisible();
      await card.first().click();
      await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
      await page.getByRole('tab', { name: /MALEE/ }).click();
      expect(await readScreen(page)).toBe((await membersOf(operator)).find(({ givenName }) => givenName === 'MALEE')?.key);

      await page.getByRole('tab', { name: /CAMILLE/ }).click();
      await expect(page.getByText('It goes to the officers as soon as you have paid.')).toBeVisible();
      await button(page, 'Edit').click();
      // Editing starts again on the first page. Four presses reach `5 / 6`, and `goToCheckout`
      // makes the fifth.
      for (let step = 2; step <= 5; step += 1) {
        await goOn(page);
        await expectStep(page, `${step} / 6`);
      }
      await goToCheckout();
      await pay(page, edition);
      // The checkout was opened twice, yet one invoice may exist, and it has to be paid.
      expect(await recordsOf(operator, 'invoice')).toMatchObject([{ total_amount: COST.total_amount, isPaid: { key: 1 } }]);
      // Nobody decides on Camille's application here, so she stays at 3 after paying, while Malee,
      // who owed nothing, is at 1.
      expect(new Set((await membersOf(operator)).map(({ status }) => (status as { key: number }).key))).toEqual(new Set([1, 3]));
    });

    test('a group of citizens is asked neither for visas nor for the way out', async ({ page, operator }) => {
      await signInAsGuest(page, operator, place);
      await storeProfile(page, operator, { nationality: DOREDURU });
      await storeProfile(page, operator, { key: 'louis', givenName: 'LOUIS', passportNumber: '19FV83747', nationality: DOREDURU });
      await beginGroup(page, edition, 'Family', 'Doredurun Citizen');
      await selectMember(page, 'MARTIN CAMILLE');
      // The form of a single member has its own counter, three pages for a citizen, apart from the
      // five of the group.
      await expectStep(page, '1 / 3');
      await answerForAll(page);
      await confirmMember(page);
      await expectStep(page, '1 / 5');
      // Louis only has to confirm the answers of the first member.
      await selectMember(page, 'MARTIN LOUIS');
      await expectStep(page, '2 / 3');
      await confirmNextMember(page);
      // Anna is stored without the nationality given to the other two, so she counts as a foreign
      // visitor and the list has to say why she cannot join.
      await storeProfile(page, operator, { key: 'anna', givenName: 'ANNA' });
      await button(page, 'Select group members').click();
      await expect(page.getByText('citizens and foreign visitors need separate groups')).toBeVisible();
      await button(page, 'Go Back').last().click();
      // The last argument is false in this test alone, for a group that is not asked for the way
      // out.
      await fillJourney(page, edition, false);
      await confirm(page).click();
      await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
      // Two entries are expected, so Anna must not have been stored. The first member has three
      // answers with key 0, and Louis, who just confirmed, must have a stored answer as well.
      expect(await membersOf(operator)).toMatchObject([
        { isKhmerCitizen: true, status: { key: 1 }, declarationAnswers: [{ answer: { key: 0 } }, { answer: { key: 0 } }, { answer: { key: 0 } }] },
        { isKhmerCitizen: true, status: { key: 1 }, haveGoodToDeclare: { key: 0 } },
      ]);
      await expectCodeOfEach(page, operator);
    });
  });
}

test('whoever was taken out has no code, whatever is cut off, pressed twice or killed', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  for (const givenName of ['ANNA', 'BO', 'CARL'])
    await storeProfile(page, operator, { key: givenName, givenName, passportNumber: `T${givenName}`, nationality: THAILAND });
  // Hides the imported `choose` inside this test. The XPath climbs from the name to the nearest
  // ancestor that also holds a "More options" button, which is the row of this member, so the menu
  // of another member is not opened.
  const choose = async (action: string, name: string) => {
    const row = page.getByText(`MARTIN ${name}`, { exact: true }).locator('xpath=ancestor::*[.//*[starts-with(@aria-label, "More options")]][1]');
    await row.getByRole('button', { name: 'More options' }).click();
    await page.getByRole('menuitem', { name: action }).click();
  };
  const count = (members: number) => expect(page.getByRole('button', { name: `Group Submission Total members ${members}` }).first()).toBeVisible();

  await beginGroup(page, 'global', 'Family');
  // A group without members must not get past the first page, so this press has to end in the
  // dialog.
  await goOn(page);
  await expect(page.getByRole('alertdialog')).toContainText('at least one member');
  await button(page, 'OK').click();
  await selectMember(page, 'MARTIN ANNA');
  await addMember(page, 'global', 'free', true);
  await selectMember(page, 'MARTIN BO');
  await confirmNextMember(page);

  // The page starts again in the middle of the third member, before anything was saved, as after an empty battery.
  await selectMember(page, 'MARTIN CARL');
  await page.getByRole('checkbox', { name: /^I hereby confirm/ }).click();
  await button(page, 'Next').last().click();
  await button(page, 'Edit: Visa info').click();
  await page.getByRole('radio', { name: /^Tourist visa \(Visa T\)/ }).click();
  await page.reload();
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, 'Submit group e-Arrival').click();
  // Anna and Bo were confirmed before the reload and have to survive it. Carl was not, so he must
  // not be counted.
  await count(2);
  // Copying starts from Bo's answers; the next press picks Carl as the person who gets them.
  await choose('Copy', 'BO');
  await page.getByRole('button', { name: /^MARTIN CARL/ }).click();
  await confirmMember(page);
  // Carl's visa has to be paid for, so the form has one more page.
  await expectStep(page, '1 / 6');
  await choose('Delete', 'ANNA');

  // The server stores the group, but its answer comes too late.
  await operator.faults([{ match: 'documents:commit', delayMs: 12_000, times: 1 }]);
  await button(page, 'Save & Next').dblclick();
  await expect(page.getByRole('alertdialog', { name: 'Failed to save data' })).toBeVisible();
  await button(page, 'OK').click();
  // Carl may already be on the server when he is deleted here, so the next save has to take him
  // out there too. Without him nobody owes anything, and the form is back to five pages.
  await choose('Delete', 'CARL');
  await selectMember(page, 'MARTIN ANNA');
  await confirmNextMember(page);
  await goOn(page);
  await expectStep(page, '2 / 5');
  expect(new Set((await membersOf(operator)).map(({ givenName }) => givenName))).toEqual(new Set(['ANNA', 'BO']));

  // The saved group stands on the home tab. One member gets a photo whose upload fails at first.
  await page.reload();
  await page.getByRole('tab', { name: 'Home' }).click();
  await page
    .getByRole('button', { name: /Family/ })
    .first()
    .click();
  await count(2);
  await choose('Edit', 'BO');
  await button(page, 'Camera').first().click();
  // Listening starts before the click and is awaited after it. Otherwise the chooser could open
  // before anyone waits for it, and the test would hang.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Photos').click();
  await (await chooser).setFiles('assets/icon.png');
  await button(page, 'Next').last().click();
  await expectStep(page, '4 / 4');
  await confirm(page).click();
  // Without `times` the refusal lasts until `endFaults`, so a repeated upload within the page
  // fails as well. The photo has to go up with a later save.
  await operator.faults([{ match: '/v0/b/', method: 'POST', status: 403 }]);
  await goOn(page);
  await expect(page.getByRole('alertdialog', { name: 'Failed to save data' })).toBeVisible();
  await button(page, 'OK').click();
  await operator.endFaults();

  await fillJourney(page, 'global');
  await confirm(page).dblclick();
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
  // After the late answer, the failed upload and two double presses there is still one header for
  // the group.
  expect((await recordsOf(operator, 'cam_arrival_movement')).filter(({ isHeader }) => isHeader)).toHaveLength(1);
  // One application each for Anna and Bo. Deleted records are filtered out, so one left behind for
  // Carl would make three.
  expect(await membersOf(operator, 'cam_visa_online_movement')).toHaveLength(2);
  await expectCodeOfEach(page, operator);
});

test('who was added on another device stays, also where the group was changed and not saved', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  for (const givenName of ['ANNA', 'BO', 'CARL'])
    await storeProfile(page, operator, { key: givenName, givenName, passportNumber: `T${givenName}`, nationality: THAILAND });
  await beginGroup(page, 'global', 'Family');
  await selectMember(page, 'MARTIN ANNA');
  await addMember(page, 'global', 'free', true);
  await selectMember(page, 'MARTIN BO');
  await confirmNextMember(page);
  await goOn(page);
  await expectStep(page, '2 / 5');
  // Bo is deleted on this device after the group was saved, and nothing is saved afterwards, so
  // the server still has him.
  await button(page, 'Previous').click();
  await button(page, /^More options/)
    .last()
    .click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await expect(page.getByText('MARTIN BO')).toBeHidden();

  const bo = (await membersOf(operator)).find(({ givenName }) => givenName === 'BO')!;
  // Bo's stored record serves as the pattern, which puts Carl into the same group. The passport
  // number is copied as well and is still Bo's at this point.
  await writeRecords(operator.url, 'cam_arrival_movement', [{ ...bo, key: 'carl', givenName: 'CARL', profile_key: 'CARL', visa_key: null }]);
  await page.reload();
  await page.getByRole('tab', { name: 'Home' }).click();
  await page
    .getByRole('button', { name: /Family/ })
    .first()
    .click();
  // The reload has to join both sides: Carl comes from the server, and the unsaved removal of Bo
  // still holds.
  await expect(page.getByText('MARTIN CARL')).toBeVisible();
  await expect(page.getByText('MARTIN BO')).toBeHidden();
  // Somebody corrects a passport meanwhile.
  await storeProfile(page, operator, { key: 'ANNA', givenName: 'ANNA', passportNumber: 'RENEWED', nationality: THAILAND });
  await expect(page.getByText(/RENEWED/)).toBeVisible();
  await goOn(page);
  await expectStep(page, '2 / 5');
  // Neither number is the one the records had before this save: Anna's comes from the corrected
  // profile, and Carl's `TCARL` from his own profile in place of the copied one. Bo is gone from
  // the server now.
  expect(new Set((await membersOf(operator)).map(({ passportNumber }) => passportNumber))).toEqual(new Set(['RENEWED', 'TCARL']));
});

test('whoever chose a visa that is no longer offered chooses another one before the group is billed', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await beginGroup(page, 'global', 'Family');
  await selectMember(page, 'MARTIN CAMILLE');
  await addMember(page, 'global', 'new', true);
  await fillJourney(page, 'global');
  await goOn(page);
  await page.getByRole('radio', { name: 'Card' }).click();
  // The visa is withdrawn while the payment page is already open, so the check has to happen when
  // payment is confirmed.
  await operator.set('visa/T', { isDelete: true });
  await confirm(page).click();
  await expect(page.getByRole('alertdialog', { name: 'Visa type: T' })).toContainText('no longer offered');
  await button(page, 'OK').click();
  // The form returns to the page with the members, where the visa can be changed, and no invoice
  // may have been written.
  await expectStep(page, '1 / 6');
  expect(await recordsOf(operator, 'invoice')).toHaveLength(0);

  await button(page, 'Edit').click();
  await chooseVisa(page, 'global', 'E');
  await button(page, 'Next').last().click();
  await confirm(page).click();
  await expect(page).toHaveURL(/APPLY_GROUP_ARRIVAL$/);
  for (let step = 2; step <= 6; step += 1) {
    await goOn(page);
    await expectStep(page, `${step} / 6`);
  }
  await confirm(page).click();
  await expect(page).toHaveURL(/WEB_VIEW$/);
  // The invoice is there as soon as the checkout opens, before any payment. It holds the new visa
  // for one person and nothing of the withdrawn one.
  expect(await recordsOf(operator, 'invoice')).toMatchObject([{ price: 35, qty: 1 }]);
});

test('visas that are paid for before the group is declared hand in nothing, and are paid for once', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await storeProfile(page, operator, { key: 'louis', givenName: 'LOUIS', passportNumber: '19FV83747' });
  await beginGroup(page, 'global', 'Family');
  // Louis holds a visa, so the application asks nothing of him.
  await selectMember(page, 'MARTIN LOUIS');
  await addMember(page, 'global', 'own', true);
  await selectMember(page, 'MARTIN CAMILLE');
  await addMember(page, 'global', 'new');
  // Going on saves the group, which is what puts the draft of the application on the server.
  await goOn(page);
  await expectStep(page, '2 / 6');
  // The draft of the visa application stands in the list of visas.
  await openScreen(page, 'VISA_TAB');
  await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
  await expect(page).toHaveURL(/APPLY_GROUP_VISA_FORM$/);
  await goOn(page);
  await button(page, /^Intended Date Of Entry/).click();
  await confirm(page).click();
  await choose(page, /^Travel purpose/, 'Holiday');
  await goOn(page);
  await choose(page, /^Port of Entry/, 'Phnom Penh International Airport');
  await goOn(page);
  await goOn(page);
  await page.getByRole('radio', { name: 'Card' }).click();
  await button(page, 'Pay now').last().click();
  await pay(page);
  // Both members stay at 2 after the payment: paying for a visa must not declare the group.
  expect((await membersOf(operator)).map(({ status }) => (status as { key: number }).key)).toEqual([2, 2]);

  await openScreen(page, 'ARRIVAL_TAB');
  await page.getByRole('button', { name: /^Family/ }).click();
  // The form had six pages before. With the visa paid for, the payment page is gone.
  await expectStep(page, '1 / 5');
  await fillJourney(page, 'global');
  await confirm(page).click();
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
  // Handing in moves Louis, who holds a visa, to 1 and Camille, whose visa is undecided, to 3. The
  // single invoice below shows that she was not billed again.
  expect(new Set((await membersOf(operator)).map(({ status }) => (status as { key: number }).key))).toEqual(new Set([1, 3]));
  expect(await recordsOf(operator, 'invoice')).toHaveLength(1);
});

test('whoever joins the visa application of a group is in its declaration too, and asked for the rest', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await storeProfile(page, operator, { key: 'louis', givenName: 'LOUIS', passportNumber: '19FV83747' });
  await beginGroup(page, 'global', 'Family');
  await selectMember(page, 'MARTIN CAMILLE');
  await addMember(page, 'global', 'new', true);
  await goOn(page);
  await expectStep(page, '2 / 6');
  await openScreen(page, 'VISA_TAB');
  await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
  await button(page, 'Select group members').click();
  await page.getByRole('button', { name: /MARTIN LOUIS/ }).click();
  await page.getByRole('checkbox', { name: /^I acknowledge/ }).click();
  await confirm(page).click();
  await goOn(page);
  // The visa application counts its own pages, five here, while the arrival form of the same group
  // has six.
  await expectStep(page, '2 / 5');

  await openScreen(page, 'ARRIVAL_TAB');
  await page.getByRole('button', { name: /^Family/ }).click();
  await expect(page.getByText('MARTIN LOUIS').last()).toBeVisible();
  // Louis joined through the visa application, which did not ask for everything the arrival needs.
  // The press is therefore stopped by a dialog, and his missing answers are filled in through
  // Edit.
  await goOn(page);
  await button(page, 'OK').click();
  await button(page, 'Edit').click();
  await button(page, 'Next').last().click();
  await answerForAll(page);
  await confirmMember(page);
  await fillJourney(page, 'global');
  await goOn(page);
  await expect(page.getByText(`${totalFor(2)} USD`, { exact: true })).toBeVisible();
});

test('whoever has a visa chooses it, and is billed for none', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  const louis = { givenName: 'LOUIS', passportNumber: '19FV83747' };
  await storeProfile(page, operator, { ...louis, key: 'louis' });
  // The reference contains the given name and passport number from `louis`, so a change there has
  // to be made here too.
  const unique_ref_id = 'MARTIN_LOUIS_14_2_1990_19FV83747_FRA';
  // `profile_key` ties the granted visa to Louis's profile, so that his first page can offer it.
  await applyFor(operator, await accountOf(page), { ...louis, key: 'own', profile_key: 'louis', status: GRANTED, unique_ref_id });
  await beginGroup(page, 'global', 'Family');
  await selectMember(page, 'MARTIN CAMILLE');
  await addMember(page, 'global', 'new', true);
  await selectMember(page, 'MARTIN LOUIS');
  await expectStep(page, '1 / 4');
  await page.getByRole('radio', { name: /Granted/ }).click();
  await button(page, 'Next').last().click();
  await confirmNextMember(page);
  await fillJourney(page, 'global');
  await goOn(page);
  await expectStep(page, '6 / 6');
  await expect(page.getByText(`${COST.total_amount} USD`, { exact: true })).toBeVisible();

  // Until the group is handed in, Louis can still choose a new visa instead, and then pays for it.
  const [{ headerKey }] = (await membersOf(operator)) as [{ headerKey: string }];
  await openScreen(page, 'APPLY_GROUP_ARRIVAL', { formKey: headerKey });
  // Louis was added last, so the last menu is his.
  await button(page, /^More options/)
    .last()
    .click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  // The saved choice has to come back before it is replaced. Afterwards two people pay, not one.
  await expect(page.getByRole('radio', { name: /Granted/ })).toBeChecked();
  await chooseVisa(page, 'global');
  await expectStep(page, '1 / 4');
  await button(page, 'Next').last().click();
  await confirm(page).click();
  await expect(page).toHaveURL(/APPLY_GROUP_ARRIVAL$/);
  for (let step = 2; step <= 6; step += 1) {
    await goOn(page);
    await expectStep(page, `${step} / 6`);
  }
  await expect(page.getByText(`${totalFor(2)} USD`, { exact: true })).toBeVisible();
});

test('a whole bus shows its codes without a network', async ({ page, operator, context }) => {
  await signInAsGuest(page, operator);
  // The 60 people differ in key, profile and passport number, so that no two of them can be taken
  // for the same person.
  const people = Array.from({ length: 60 }, (_, place) => ({
    key: `row-${place}`,
    profile_key: `person-${place}`,
    passportNumber: `T${place}`,
    givenName: `P${place}`,
  }));
  await handIn(operator, await accountOf(page), 'bus', people, { groupName: 'Bus', status: { key: 1, text: 'Active' } });
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('button', { name: /Bus/ }).first().click();
  // The first code has to be on the screen before the network is cut. From then on, turning the
  // pages has to work with what the page already holds.
  await expectStep(page, '1 / 60');
  await context.setOffline(true);
  // A set drops repeated codes, so a size of 60 proves that no two members show the same one.
  expect(new Set(await readCodes(page, 60)).size).toBe(60);
});
