/*
 * Browser tests of the visa step in an arrival declaration: which earlier visas it offers, what it
 * says about them, and how the choice changes the steps that follow. Each test signs in as a guest
 * and stores a profile before anything else, because the records it uses are tied to that account
 * or profile. Records, settings and faults are put in place before the form opens, and a test that
 * changes records later opens the form again. The results are read from the page and, in two
 * tests, from the arrival records on the server.
 */
import type { Page } from '@playwright/test';
import { getUniqueRefId } from '../shared/domain/travellers/travellerReference';
import { toDateKey } from '../shared/utilities/dates';
import { toFormDate } from '../shared/utilities/dateTexts';
import { writeRecords } from '../storage/testing/writeRecords';
import { accountOf, beginDeclaration, button, expectStep, goOn, profile, recordsOf, signInAsGuest, storeProfile } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, FOREVER, test } from './fixtures';
import { openScreen } from './openScreen';
import { applyFor, GRANTED, REVIEW, TOURIST } from './visas';

/**
 * Days are counted as 24 hours from this moment, and a negative count lies in the past:
 * `inDays(-1)` is this time yesterday.
 */
const inDays = (count: number) => new Date(Date.now() + count * 86_400_000);

/** Whether somebody who taps on while the sheet opens, ten times a second, reaches a visa in it. */
const isReachedByTaps = (page: Page) =>
  page.evaluate(async () => {
    // Defined in here because the function runs inside the browser page, where nothing from the
    // test module can be reached.
    const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
    // Closed sheets are in the page, too, but have no size.
    const findRow = () => [...document.querySelectorAll('[role="dialog"] [role="radio"]')].find(({ clientWidth }) => clientWidth > 0);
    // Looks again at each frame until a sheet shows a row with a width. The caller starts this
    // before the tap that opens the sheet, so at first there is usually nothing to find.
    while (!findRow()) await new Promise(requestAnimationFrame);
    // The 800 ms run from the first visible row, not from the call. With 100 ms between taps that
    // makes about eight probes, spread over the opening of the sheet.
    const start = performance.now();
    while (performance.now() - start < 800) {
      // The row is looked up and measured again in each round, since it can move or be replaced
      // while the sheet opens.
      const row = findRow()!;
      const { x, y, width, height } = row.getBoundingClientRect();
      // This is the topmost element at the middle of the row. If something lies over the row, that
      // element is found instead, and the tap counts as not having reached the visa.
      const touched = document.elementFromPoint(x + width / 2, y + height / 2)!;
      if (row.contains(touched)) return true;
      // The covering element gets the end of a tap, which bubbles, so that handlers further up
      // take part as they would with a real finger.
      touched.dispatchEvent(new MouseEvent('pointerup', { bubbles: true }));
      await wait(100);
    }
    return false;
  });

test('a visitor enters with a visa that was granted before, as long as it lasts', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  // Shared by the three records below. The visa ends in 3 days although the planned entry is in
  // 20, so a later arrival day can be chosen that the visa no longer covers.
  const granted = {
    ...profile,
    headerKey: 'application',
    isDeleted: false,
    unique_ref_id: getUniqueRefId(profile),
    arrival_movement_key: 'missed',
    status: { key: 20, text: 'Granted' },
    visaType: { key: 'T1', code: 'T1', name_en: 'Tourist visa, 1 year', fee_usd: 100 },
    intendedDateOfEntryKey: toDateKey(inDays(20)),
    exp_visa_date: inDays(3),
    exp_visa_date_key: toDateKey(inDays(3)),
    updated_at: new Date(),
  };
  // A header, a usable row, and a row that differs only in having ended yesterday. The click on
  // `T1.*Granted` further down needs exactly one match, so it would fail if the ended visa were
  // offered as well.
  await writeRecords(operator.url, 'cam_visa_online_movement', [
    { ...granted, key: 'application', isHeader: true },
    { ...granted, key: 'traveller', isHeader: false },
    { ...granted, key: 'ended', isHeader: false, exp_visa_date: inDays(-1), exp_visa_date_key: toDateKey(inDays(-1)) },
  ]);
  // The visitor had declared an arrival with this visa, but didn't come.
  const missed = { key: 'missed', created_by: await accountOf(page), dateArrivalKey: toDateKey(inDays(-5)), status: { key: 1, text: 'Active' } };
  await writeRecords(operator.url, 'cam_arrival_movement', [missed]);
  await beginDeclaration(page);
  await page.getByRole('radio', { name: /^Tourist visa \(Visa T\)/ }).click();
  await expectStep(page, '1 / 6');
  await page.getByRole('radio', { name: /T1.*Granted/ }).click();
  // Choosing the earlier visa has to replace the new Visa T that was picked just before; the two
  // must not both stay checked.
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(1);
  await goOn(page);
  // The visa is paid already, so the form has one page less.
  await expectStep(page, '2 / 5');
  // The missed arrival is left out because it was written without a visa and would not match.
  for (const row of (await recordsOf(operator, 'cam_arrival_movement')).filter(({ key }) => key !== 'missed'))
    expect(row).toMatchObject({ visaOption: { key: 'VISA_T', visaHeaderKey: 'application' }, visaType: { code: 'T1' } });

  // The day of entry in the visa application is still too far away to be declared.
  await expect(page.getByText(`Submit e-Arrival from: ${toFormDate(inDays(14))}`)).toBeVisible();
  // `nth` counts from zero, so this is the sixth choice. The message expected below depends on a
  // day after the visa's last one, which is three days from now.
  await page
    .getByRole('radiogroup', { name: /arrival/i })
    .getByRole('radio')
    .nth(5)
    .click();
  await goOn(page);
  await button(page, 'OK').click();
  await expect(page.getByText('This visa ends before you arrive.')).toBeVisible();
  await button(page, 'Previous').click();
  await expect(page.getByRole('radio', { name: /^Tourist visa \(Visa T\)/ })).toBeVisible();
  await expect(page.getByText(/^You already have a visa/)).toHaveCount(0);
});

test('whoever declares a journey again learns that they have a visa for it', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  const created_by = await accountOf(page);
  const entry = toDateKey(inDays(3));
  // The visa and the arrival name each other, through `arrival_movement_key` and `visa_key`, and
  // share the day of entry. That makes the visa one in use, so the form mentions it but doesn't
  // offer it.
  await applyFor(operator, created_by, { key: 'holiday', status: GRANTED, intendedDateOfEntryKey: entry, arrival_movement_key: 'coming' });
  const coming = { key: 'coming', created_by, visa_key: 'holiday', dateArrivalKey: entry, status: { key: 1, text: 'Active' } };
  await writeRecords(operator.url, 'cam_arrival_movement', [coming]);
  await beginDeclaration(page);
  await expect(page.getByText(/^You already have a visa/)).toBeVisible();
  await expect(page.getByRole('radio', { name: /Granted/ })).toHaveCount(0);

  // After the journey a visa with several entries can be used again.
  const past = toDateKey(inDays(-40));
  await writeRecords(operator.url, 'cam_arrival_movement', [{ ...coming, dateArrivalKey: past, status: { key: 5, text: 'Arrived' } }]);
  // One entry was used up by the past journey, so 0 granted visas are expected for `entries` = 1,
  // and 1 for `entries` = 2.
  for (const entries of [1, 2]) {
    const visaType = { ...TOURIST.visaType, entry_type: { key: entries } };
    const used = { status: GRANTED, visaType, intendedDateOfEntryKey: past, exp_visa_date_key: toDateKey(inDays(300)), arrival_movement_key: 'coming' };
    await applyFor(operator, created_by, { key: 'holiday', ...used });
    await openScreen(page, 'APPLY_ARRIVAL_FORM', { selectedProfileKey: profile.key });
    // Waiting for this choice shows that the form is there. Without it, a count of zero below
    // could pass on a page that is still empty.
    await expect(page.getByRole('radio', { name: /already have a valid visa/ })).toBeVisible();
    await expect(page.getByRole('radio', { name: /Granted/ })).toHaveCount(entries - 1);
    await expect(page.getByText(/^You already have a visa/)).toHaveCount(0);
  }
});

test('a search for earlier visas that gets no answer isn’t taken for "none"', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await applyFor(operator, await accountOf(page), { key: 'holiday', status: GRANTED });
  // Only queries that match `unique_ref_id` are held back, and this has to happen before the form
  // opens and sends its search.
  await operator.faults([{ match: 'unique_ref_id', method: 'QUERY', delayMs: FOREVER }]);
  await beginDeclaration(page);
  const notice = page.getByText(/^Your earlier applications can’t be checked/);
  await expect(notice).toBeVisible();
  await expect(page.getByRole('radio', { name: /already have a valid visa/ })).toBeVisible();
  // The app repeats the search by itself.
  await operator.endFaults();
  await expect(page.getByRole('radio', { name: /Granted/ })).toBeVisible();
  await expect(notice).toHaveCount(0);
});

test('the mainland edition asks which visa a visitor wants, and asks for the details of a visa that they hold', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await storeProfile(page, operator);
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, 'Foreign Visitor').click();
  await button(page, 'Add').click();
  await page.getByRole('menuitem', { name: 'New Individual Submission' }).click();
  await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();

  // Going on without a visa number has to end in a message on this page instead of the next step.
  await button(page, 'Already has a Visa').click();
  await page.getByRole('radio', { name: /^Valid e-Visa/ }).click();
  await goOn(page);
  await button(page, 'OK').click();
  await expect(page.getByText('Please enter visa no')).toBeVisible();

  // Looking at other visas without choosing one doesn't change the choice.
  await button(page, 'Apply for new visa').click();
  // Not awaited here: the probe waits for a sheet that only the next click opens, so awaiting it
  // now would never get that far. Its result is collected after the click.
  const isReached = isReachedByTaps(page);
  await page.getByRole('radio', { name: /^Apply visa T/ }).click();
  // Further taps on the same place choose nothing in the sheet.
  expect(await isReached).toBe(false);
  await page
    .getByRole('dialog')
    .getByRole('radio', { name: /^Tourist visa, 2 years/ })
    .click();
  // The sheet for visa E is opened and left by its first button. Visa T must still be checked
  // afterwards, with the 150 USD of the two-year visa chosen before.
  await page.getByRole('radio', { name: /^Apply visa E/ }).click();
  await page.getByRole('dialog').getByRole('button').first().click();
  await expect(page.getByRole('radio', { name: /^Apply visa T 150 USD/ })).toBeChecked();
  await goOn(page);
  await expectStep(page, '2 / 9');
});

test('while nobody can apply online, visitors can say that they get their visa at the counter, and read that again afterwards', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await operator.set('settings/eform', { disable_visa_online: true });
  // The setting reaches the app with a delay. Opening the form before it is in the app's stored
  // state could still show the choices for applying online.
  await page.waitForFunction(() => localStorage.getItem('middleware\\zustand-auth-storage')?.includes('disable_visa_online'));
  await beginDeclaration(page);
  await page.getByRole('radio', { name: /^Apply for visa at Visa on Arrival counter/ }).click();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(1);
  await goOn(page);
  await expectStep(page, '2 / 5');
  // The empty default turns a missing record into a failed expectation on the next line instead of
  // an error while unpacking.
  const [{ visaOption } = {}] = await recordsOf(operator, 'cam_arrival_movement');
  expect(visaOption).toMatchObject({ key: 'VOA' });

  // The choice that the form saved is handed in again unchanged, so the detail page is tested with
  // what the app itself wrote. There is no application behind it, hence the null `visa_key`.
  await handIn(operator, await accountOf(page), 'trip', [{ key: 'trip-row', visa_key: null }], { status: REVIEW, visaOption });
  await openScreen(page, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey: 'trip' });
  await expect(page.getByText('go to the Visa on Arrival counter first').filter({ visible: true })).toBeVisible();
});
