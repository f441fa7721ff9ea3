/*
 * Checks how the app behaves on a shared device at a counter, where one traveller follows another.
 * The operator's settings turn a page into a counter, and the page then has to hide earlier
 * declarations, go home when idle and forget what was typed, scanned or chosen. Helpers look a
 * declaration up, keep the screen busy and search the browser's storage for leftovers. Two tests
 * start without an account, because there an officer signs in at the counter itself.
 */
import type { Page } from '@playwright/test';
import { getUniqueRefId } from '../shared/domain/travellers/travellerReference';
import { accountOf, answerCustoms, answerHealth, button, choose, goOn, profile, recordsOf, signInAsGuest } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, type Operator, test } from './fixtures';
import { bringPassports, hold } from './heldPassports';
import { openScreen } from './openScreen';
import { applyFor, GRANTED } from './visas';

/**
 * The idle time in milliseconds, short enough to wait for. The other tests use 60,000 so that the
 * counter doesn't go home in their midst.
 */
const PERIOD = 4_000;

/**
 * Returns once the page has stored the setting. Only its name is looked for and not its value, so
 * the wait means something for the first change on a page.
 */
async function becomeCounter(page: Page, operator: Operator, inactiveTimer: number) {
  await operator.set('settings/eform', { is_counter: true, inactiveTimer });
  await page.waitForFunction(() => localStorage.getItem('middleware\\zustand-auth-storage')?.includes('inactiveTimer'));
}

/** Looks for the declaration as its traveller does: by passport and phone. */
async function findCamille(page: Page) {
  await button(page, 'Search').click();
  await page.getByLabel('Passport No').fill('19FV83746');
  await page.getByRole('button', { name: /^Passport issued country/ }).click();
  // The opened list has its own search field, which comes last among the text fields of the page.
  await page.getByRole('textbox').last().fill('France');
  await page.getByRole('button', { name: 'France' }).last().click();
  await page.getByRole('button', { name: /^Country code/ }).click();
  await page.getByRole('textbox').last().fill('France');
  await page.getByRole('button', { name: 'France' }).last().click();
  await page.getByLabel('Personal Contact').fill('612345678');
  await button(page, 'Check update').click();
}

/** Does something again and again, for longer than an idle screen would stay. */
async function keepBusy(page: Page, act: () => Promise<unknown>) {
  const address = page.url();
  // With a period of 4,000 this acts six times, one second apart. That makes six seconds, while an
  // idle screen would be left after four.
  for (let passed = 0; passed < 1.5 * PERIOD; passed += PERIOD / 4) {
    await act();
    await page.waitForTimeout(PERIOD / 4);
  }
  expect(page.url()).toBe(address);
}

test('at a counter nobody meets the traveller before', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille' }]);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByText('MARTIN CAMILLE')).toBeVisible();
  await becomeCounter(page, operator, 60_000);
  // The page isn't reloaded yet: the declaration has to vanish as soon as the setting arrives, and
  // stay away after the reload below.
  await expect(page.getByText('MARTIN CAMILLE')).toHaveCount(0);
  await page.reload();
  await expect(button(page, /^Submit now/).first()).toBeVisible();

  // Travellers find their declaration by their passport and telephone number. The counter forgets it when they leave.
  await findCamille(page);
  await expect(page.getByText('MARTIN CAMILLE').first()).toBeVisible();
  await button(page, 'Done').click();
  await expect(page).toHaveURL(/APP_TAB$/);
  // The browser's own forward button must not bring the last traveller's declaration back, either.
  await page.evaluate(() => window.history.forward());
  // An expectation that something is absent succeeds at once, so the page gets a second in which
  // it could wrongly show up.
  await page.waitForTimeout(1_000);
  await expect(page.getByText('MARTIN CAMILLE')).toHaveCount(0);
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('19FV83746');

  // Nobody has to read the language that the traveller before has chosen.
  await button(page, 'Choose languages').click();
  await page.getByRole('radio', { name: 'Français' }).click();
  // The French label proves that the choice took effect. After 'Retour' the button is called
  // 'Search' again, and the passport field is empty.
  await button(page, 'Rechercher').click();
  await button(page, 'Retour').click();
  await button(page, 'Search').click();
  await expect(page.getByLabel('Passport No')).toHaveValue('');
});

test('a counter waits for people who are busy, wherever they touch or type', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await becomeCounter(page, operator, PERIOD);
  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, 'Search').click();
  // The click puts the cursor into the field, because keyboard.type writes to whatever has the
  // focus.
  await page.getByLabel('Passport No').click();
  await keepBusy(page, () => page.keyboard.type('1'));
  await expect(page).toHaveURL(/APP_TAB$/, { timeout: 3 * PERIOD });

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Terms and Conditions').click();
  // Clicks inside an iframe don't bubble up to the page around it, so the counter has to notice
  // them in some other way.
  await keepBusy(page, () => page.frameLocator('iframe').locator('body').click());
  // Only the address is looked at, because looking into the page would count as a touch.
  await expect.poll(() => page.url(), { timeout: 3 * PERIOD }).toMatch(/APP_TAB$/);
});

test('a counter inside the mainland finds a declaration, too', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await handIn(operator, await accountOf(page), 'holiday', [{ key: 'camille' }]);
  await becomeCounter(page, operator, 60_000);
  // This edition asks for its settings once a minute, and when it starts.
  await page.reload();
  await page.getByRole('tab', { name: 'Home' }).click();
  await findCamille(page);
  await expect(page.getByText('MARTIN CAMILLE').first()).toBeVisible();
});

test('a counter takes the journey over from a visa when it is chosen, and never over what was declared', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  const account = await accountOf(page);
  // The visa carries the reference that is worked out from the same profile, so it belongs to the
  // traveller who makes the declaration.
  const traveller = { ...profile, unique_ref_id: getUniqueRefId(profile) };
  // The visa names another hotel than the declaration does, so the hotel field tells which of the
  // two filled it. The key 20991231 keeps the visa from having ended.
  await applyFor(operator, account, { ...traveller, key: 'visa', status: GRANTED, isDeleted: false, exp_visa_date_key: 20991231, hotelName: 'Raffles' });
  const visaOption = { key: 'VISA_T', visaHeaderKey: 'visa-header', visaDetailKey: 'visa', status: GRANTED };
  await handIn(operator, account, 'holiday', [{ key: 'camille', visaOption }], { visaOption });
  await becomeCounter(page, operator, 60_000);
  await page.reload();
  await findCamille(page);
  await button(page, 'Edit').click();
  // A locator is looked up anew whenever it is used, so this one also serves for the form that is
  // opened further down.
  const hotel = page.getByLabel('Hotel name');
  await expect(hotel).toHaveValue('Riverside Hotel');
  // The visa's answers don't come late, either.
  await page.waitForTimeout(1_000);
  await expect(hotel).toHaveValue('Riverside Hotel');

  // In a new form nothing has been declared yet, so choosing the granted visa may fill in its
  // hotel.
  await openScreen(page, 'APPLY_ARRIVAL_FORM', { profile, isFurther: true });
  await page.getByRole('radio', { name: /Granted/ }).click();
  await expect(hotel).toHaveValue('Raffles');
});

/** Whether a word stands anywhere in what the browser keeps for the page. */
const isKept = (page: Page, word: string) =>
  page.evaluate(async (wanted) => {
    const texts = [JSON.stringify(localStorage)];
    // Walks through all folders of the origin's private file system. Latin-1 turns every byte into
    // one character, so plain letters and digits are found in binary files, too.
    const read = async (folder: FileSystemDirectoryHandle) => {
      for await (const entry of folder.values()) {
        if (entry instanceof FileSystemDirectoryHandle) await read(entry);
        else texts.push(new TextDecoder('latin1').decode(await (await (entry as FileSystemFileHandle).getFile()).arrayBuffer()));
      }
    };
    await read(await navigator.storage.getDirectory());
    return texts.some((text) => text.includes(wanted));
  }, word);

test('a traveller declares before the camera of a fresh counter, and leaves nothing there', async ({ page, operator }) => {
  await bringPassports(page);
  await operator.place('KH');
  // The device is a counter before the page opens for the first time, so it has no settings from
  // an earlier visit.
  await operator.set('settings/eform', { is_counter: true, port_of_entry_key: 'PNH' });
  await page.goto('/');
  const begin = () =>
    button(page, /^Submit now/)
      .first()
      .click();
  await expect(button(page, 'Search')).toBeVisible();
  // Nobody has signed in yet, so the first press asks for the officer's account and password.
  // Later presses lead straight to the camera.
  await begin();
  await page.getByLabel('គណនី', { exact: true }).fill('100117');
  await page.getByLabel('ពាក្យសម្ងាត់', { exact: true }).fill('border-117');
  await page.keyboard.press('Enter');
  await button(page, 'Continue').click();

  // Leaves a scanned and confirmed passport in the form. The last line makes sure that isKept does
  // find its number, without which the later checks for its absence would prove nothing.
  const scan = async () => {
    await begin();
    await expect(page).toHaveURL(/MRZ$/);
    await hold(page, 'CC263871');
    await expect(page.getByLabel('Passport No')).toHaveValue('CC263871');
    await button(page, 'Save').last().click();
    await button(page, 'Correct').click();
    await expect.poll(() => isKept(page, 'CC263871')).toBe(true);
  };
  // A traveller who gives up leaves nothing behind, either.
  await scan();
  await button(page, 'Go Back').last().click();
  await button(page, 'Exit').click();
  await expect(page).toHaveURL(/APP_TAB$/);
  // Clearing the storage may take a moment after the home screen shows, so this polls.
  await expect.poll(() => isKept(page, 'CC263871')).toBe(false);

  await scan();
  await page.getByRole('radio', { name: /^Tourist visa \(Visa T\)/ }).click();
  await goOn(page);
  await choose(page, /^Occupation/, 'Teacher');
  await page.getByLabel('Personal Contact').fill('612345678');
  await choose(page, /^Travel purpose/, 'Holiday');
  await page.getByLabel('Flight number').fill('AF172');
  await page.getByLabel('Hotel name').fill('Riverside');
  await choose(page, /^Last country/, 'Thailand');
  await page.getByRole('checkbox', { name: /^Same as last/ }).click();
  await goOn(page);
  await answerHealth(page);
  await goOn(page);
  await answerCustoms(page);
  await goOn(page);
  await page.getByRole('checkbox', { name: /^I acknowledge/ }).click();
  await goOn(page);
  // Nothing may reach the operator before the traveller confirms.
  expect(await recordsOf(operator, 'cam_arrival_movement')).toEqual([]);
  await button(page, 'Confirm').last().click();
  await button(page, 'OK').click();

  await button(page, 'Done').click();
  await expect(page).toHaveURL(/APP_TAB$/);
  await expect(page.getByText('SILVA')).toHaveCount(0);
  await expect.poll(() => isKept(page, 'CC263871')).toBe(false);
  // The next traveller gets the camera at once: forgetting the traveller has not signed the
  // officer out.
  await begin();
  await expect(page).toHaveURL(/MRZ$/);
});

test('a counter speaks the language in which its officer signed in the last time', async ({ page, operator }) => {
  await operator.place('KH');
  await operator.set('settings/eform', { is_counter: true });
  await page.goto('/');
  const speak = async (language: string) => {
    // The button is named in the language of the moment, so both names are accepted.
    await page
      .getByRole('button', { name: /^(Choose languages|Choisir la langue)/ })
      .first()
      .click();
    await page.getByRole('radio', { name: language }).click();
  };
  // The button's label depends on the language and is passed in, while the fields keep their Khmer
  // labels in both sign-ins.
  const signIn = async (submit: RegExp) => {
    await button(page, submit).first().click();
    await page.getByLabel('គណនី', { exact: true }).fill('100117');
    await page.getByLabel('ពាក្យសម្ងាត់', { exact: true }).fill('border-117');
    await page.keyboard.press('Enter');
  };
  await expect(button(page, 'Search')).toBeVisible();
  await signIn(/^Submit now/);
  await button(page, 'Continue').click();
  // Ends the officer's session on the server. The account is read from the page first, while it is
  // still signed in.
  await operator.call(`/local/sessions?account=${await accountOf(page)}`, undefined, 'DELETE');
  await page.reload();
  await button(page, 'Cancel').click();
  // French is chosen before the second sign-in, which makes it the officer's language from then
  // on.
  await speak('Français');
  await signIn(/^Soumettre/);
  await expect(page).toHaveURL(/APP_TAB$/);

  // The language that a traveller chooses ends with their visit.
  await speak('English');
  // The English label shows that the traveller's choice holds during the visit. Once they go back,
  // the French one returns.
  await button(page, 'Search').click();
  await button(page, 'Go Back').last().click();
  await expect(button(page, 'Rechercher')).toBeVisible();
});
