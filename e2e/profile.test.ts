/*
 * Goes through the form for a new traveller as a person would, in both editions, and checks that
 * nothing is lost, doubled or shown to the wrong person. The tests sign in first and then share
 * small helpers for attaching pictures, saving and leaving. Through the operator they make
 * requests fail or wait, and count them. Such a fault has to be set before the step that it should
 * hit, and ended before the test can see how the app recovers.
 */
import type { Page } from '@playwright/test';
import { button, signInAsGuest, storeProfile } from './arrivalRoad';
import { expect, FOREVER, test } from './fixtures';
import { closeScreens } from './openScreen';
import { fillPassport, pick } from './travellerForm';

async function attachPictures(page: Page) {
  for (const place of ['Camera', /upload passport photo$/]) {
    await button(page, place).first().click();
    // The wait begins before the click that opens the chooser. Begun after it, it could miss the
    // event and never end.
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Photos').click();
    await (await chooser).setFiles('assets/icon.png');
  }
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

const exit = (page: Page) => page.getByRole('alertdialog', { name: 'Do you want to exit?' }).getByRole('button', { name: 'Exit' }).click();
/**
 * Playwright refuses to click when several buttons match, so this settles on the last one.
 */
const save = (page: Page) => button(page, 'Save').last().click();

test('a newcomer saves a traveller once, and loses nothing on the way', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, /^Submit now/)
    .first()
    .click();
  await button(page, 'Add new profile').click();

  await attachPictures(page);
  await page.getByLabel('Passport No').fill('x1234567');
  // Only the pictures and the passport number are there, so this save has to be turned down. After
  // the message the form must bring the open question about the document type onto the visible
  // part of the screen.
  await save(page);
  await button(page, 'OK').click();
  await expect(page.getByText('Choose document type')).toBeInViewport();

  await fillPassport(page);
  // Turns the phone on its side and back while the form is full. The check for ANNE further down
  // would fail if this emptied the fields.
  await page.setViewportSize({ width: 844, height: 390 });
  await page.setViewportSize({ width: 390, height: 844 });

  // The refused write has to end in a message, with the form still filled in behind it, so that
  // the next save needs no typing.
  await operator.faults([{ match: 'documents:commit', status: 403 }]);
  await save(page);
  await expect(page.getByText('France · FRA').last()).toBeVisible();
  // This answer leads back to the form, from where the person can save again.
  await button(page, 'Incorrect').click();
  await save(page);
  await button(page, 'Correct').click();
  await expect(page.getByRole('alertdialog', { name: 'Failed to save data' })).toBeVisible();
  await button(page, 'OK').click();
  await operator.endFaults();
  await expect(page.getByLabel('Given Name')).toHaveValue('ANNE');

  await save(page);
  // A hasty second press must not store the traveller twice, which is why the name is counted
  // below.
  await button(page, 'Correct').dblclick();
  await expect(page).toHaveURL(/SELECT_PROFILE$/);
  await expect(page.getByText('DUPONT ANNE')).toHaveCount(1);
  await page.getByText('DUPONT ANNE').click();
  await expect(page).toHaveURL(/APPLY_ARRIVAL_FORM$/);
});

test('a half-typed traveller comes back after a reload, and never in the form of the next traveller', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  const add = () => button(page, 'Add new profile').click();
  const begin = async () => {
    await page.getByRole('tab', { name: 'Home' }).click();
    await button(page, /^Submit now/)
      .first()
      .click();
    await add();
  };
  await begin();
  await attachPictures(page);
  await expect(button(page, 'Passport photo')).toBeVisible();
  await page.getByLabel('Surname').fill('Dupont');
  // A reload clears the memory of the page, so the surname and both pictures can only come back
  // from what was stored on the device.
  await page.reload();
  await begin();
  await expect(page.getByLabel('Surname')).toHaveValue('DUPONT');
  for (const picture of ['Photo portrait', 'Passport photo']) {
    await button(page, picture).scrollIntoViewIfNeeded();
    const image = button(page, picture).locator('img').last();
    // An image has a natural width of 0 until it is loaded, and keeps it when it is broken. A
    // width above 100 shows that the picture itself came back, and polling gives it time to load.
    await expect.poll(() => image.evaluate(({ naturalWidth }: HTMLImageElement) => naturalWidth)).toBeGreaterThan(100);
  }

  // Leaving through the question gives up the draft, so the next form has to start empty. From
  // that untouched form, going back leads to the list without a question.
  await button(page, 'Go Back').click();
  await exit(page);
  await add();
  await expect(page.getByLabel('Surname')).toHaveValue('');
  await button(page, 'Go Back').click();
  await expect(page).toHaveURL(/SELECT_PROFILE$/);
});

async function openMainlandTravellers(page: Page) {
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, 'Foreign Visitor').click();
  await button(page, 'Add').click();
  await page.getByText('New Individual Submission').click();
}

async function fillMainlandTraveller(page: Page) {
  await button(page, 'Add new profile').click();
  await attachPictures(page);
  await fillPassport(page);
  await pick(page, 'Occupation', 'Teacher');
  await page.getByLabel('Personal Contact').fill('612345678');
}

test('a new traveller of the mainland edition goes straight on to the declaration', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await openMainlandTravellers(page);
  await fillMainlandTraveller(page);
  await save(page);
  // No "Correct" is pressed here: unlike the global edition in the first test, this one goes on
  // right after saving.
  await expect(page).toHaveURL(/APPLY_ARRIVAL_FORM$/);
});

test('a traveller whose pictures go up slowly never reaches whoever signs in next', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await openMainlandTravellers(page);
  await fillMainlandTraveller(page);
  // Holds back the answer to the first upload until the faults are ended, so that the person can
  // leave and sign out in the meantime.
  await operator.faults([{ match: '/storage/upload', delayMs: FOREVER, times: 1 }]);
  await save(page);
  // The upload must be on its way before the person leaves. Otherwise there would be no late
  // answer to test.
  await expect.poll(() => operator.requests('/storage/upload')).toBe(1);
  await page.goBack();
  await exit(page);
  await closeScreens(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Sign Out').click();
  await button(page, 'Yes').click();
  await button(page, 'Sign In').click();
  await button(page, 'Sign in as Guest').click();
  await expect(button(page, 'Sign Out')).toBeVisible();

  // The upload gets its answer only now. The answer must have no effect any more.
  await operator.endFaults();
  // Nothing signals that an answer had no effect, so the test gives it two seconds to do harm
  // before it counts requests and messages.
  await page.waitForTimeout(2_000);
  expect(await operator.requests('/create-user-profile')).toBe(0);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await openMainlandTravellers(page);
  // Makes sure that the list is on the screen. On a page still loading, the count of zero below
  // would pass without proving anything.
  await expect(button(page, 'Add new profile')).toBeVisible();
  await expect(page.getByText(/DUPONT/)).toHaveCount(0);
});

/** Signs the same person in on a device, and opens the list of their travellers. */
async function openTravellers(page: Page) {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Sign In').click();
  await button(page, 'Sign in with Google').click();
  await page.getByLabel('Name').fill('Ana Silva');
  await page.getByLabel('E-mail').fill('ana@example.com');
  await button(page, 'Continue').last().click();
  await expect(page).toHaveURL(/SYNC_SCREEN$/);
  await button(page, 'Continue').click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, /^Submit now/)
    .first()
    .click();
}

test('what is changed and deleted on one device shows at once on the other', async ({ page: first, operator, browser }) => {
  await operator.place('KH');
  await openTravellers(first);
  // The three share a surname and differ in given name, so the tests can count them by MARTIN and
  // pick one by the rest.
  for (const givenName of ['CAMILLE', 'LOUIS', 'JEANNE']) await storeProfile(first, operator, { key: givenName, givenName });
  await expect(first.getByText(/^MARTIN/)).toHaveCount(3);

  // A new context has its own storage and its own sign-in, so it behaves like a second device of
  // the same person.
  const context = await browser.newContext({ baseURL: operator.url, viewport: first.viewportSize() });
  const second = await context.newPage();
  await openTravellers(second);
  await expect(second.getByText(/^MARTIN/)).toHaveCount(3);

  // With one traveller left in the list there is only one "More options" button, and the click
  // can't hit another person's.
  await second.getByLabel('Search').fill('LOUIS');
  await expect(second.getByText(/^MARTIN/)).toHaveCount(1);
  await button(second, /^More options/).click();
  await second.getByRole('menuitem', { name: 'Edit' }).click();
  await second.getByLabel('Surname').fill('Petit');
  await save(second);
  await button(second, 'Correct').click();
  // The first device isn't touched or reloaded: the new surname has to arrive there by itself.
  await expect(first.getByText('PETIT LOUIS')).toBeVisible();

  // The search for LOUIS has to end first, because JEANNE is to be ticked as well.
  await button(second, 'Cancel').first().click();
  await button(second, 'Edit').click();
  for (const name of [/PETIT LOUIS/, /MARTIN JEANNE/]) await second.getByRole('checkbox', { name }).click();
  await button(second, 'Delete').click();
  await second.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  // A list of texts also fixes the number of matches, so this fails if a deleted traveller stays
  // or if CAMILLE goes too.
  await expect(first.getByText(/^(MARTIN|PETIT)/)).toHaveText(['MARTIN CAMILLE']);
  await expect(second.getByText(/^(MARTIN|PETIT)/)).toHaveText(['MARTIN CAMILLE']);
  await context.close();
});
