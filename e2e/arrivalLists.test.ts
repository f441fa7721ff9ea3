/*
 * Drives the app in a browser against a local server and checks that its lists of declarations
 * follow what the server holds. A typical test signs in as a guest, reads the account key from the
 * page, writes records under that key and waits for the cards to appear, change or vanish. Most
 * records are written while the page is open, so the expectations also cover updates that arrive
 * without a reload. Signing in has to come before the key is read, because the key is taken from
 * the page's own storage. Later tests look up a declaration that the traveller's family has made,
 * or hold answers back to see what a list says.
 */
import type { Page } from '@playwright/test';
import { writeRecords } from '../storage/testing/writeRecords';
import { accountOf, beginDeclaration, beginMainlandDeclaration, button, choose, FRANCE, profile, recordsOf, signInAsGuest, storeProfile } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, FOREVER, type Operator, test } from './fixtures';
import { closeScreens, openScreen } from './openScreen';

/**
 * Milliseconds in 24 hours, used to place arrivals and to backdate a change.
 */
const DAY = 86_400_000;
const DRAFT = { key: 2, text: 'Pending' };
/**
 * Pass this very object to mark a record as deleted: declare compares by identity, so an equal
 * copy would leave isDeleted false.
 */
const DELETED = { key: -1, text: 'Deleted' };
const ACTIVE = { key: 1, text: 'Active' };

/**
 * What a test wants to differ from the defaults in declare. The name also becomes the record's key
 * and surname, so declaring the same name again replaces the earlier record.
 */
interface Declaration {
  name: string;
  status?: { key: number; text: string };
  /** Days from today to the arrival. */
  arrivesIn?: number;
  type?: { key: number; name: string };
  visa_key?: string;
  /**
   * Takes the place of the time that declare would set, because the remaining properties are
   * spread last.
   */
  updated_at?: Date;
}

/**
 * Writes a local calendar day as one number that sorts by date. 20 May 2031 gives 20,310,000 + 500
 * + 20 = 20310520; the month needs the + 1 because getMonth counts from 0.
 */
const dayKey = (date: Date) => date.getFullYear() * 10_000 + (date.getMonth() + 1) * 100 + date.getDate();

/** Puts declarations on the server as the application stores their headers; the last one is the newest. */
async function declare(operator: Operator, account: string, ...declarations: Declaration[]) {
  const now = Date.now();
  // Without further details a declaration is active, individual and arrives in two days. Whatever
  // is not named here, such as visa_key, goes into the record unchanged through more.
  const records = declarations.map(({ name, status = ACTIVE, arrivesIn = 2, type = { key: 2, name: 'individual' }, ...more }, index) => {
    const arrival = new Date(now + arrivesIn * DAY);
    // One millisecond per position keeps the records of one call in a strict order. Of 15
    // declarations, the last is 14 ms newer than the first.
    const time = new Date(now + index);
    return {
      key: name,
      headerKey: name,
      isHeader: true,
      isDeleted: status === DELETED,
      isKhmerCitizen: false,
      created_by: account,
      created_at: time,
      updated_at: time,
      status,
      type,
      groupName: `${name} FAMILY`,
      groupLeader: {
        key: name,
        surname: name,
        givenName: 'ANNA',
        passportNumber: '19FV83746',
        nationality: FRANCE,
        gender: { key: 0, text: 'ស្រី', en_name: 'Female' },
      },
      keywords: ['~N/A~', name, 'ANNA'],
      dateOfArrival: arrival,
      dateArrivalKey: dayKey(arrival),
      ...more,
    };
  });
  await writeRecords(operator.url, 'cam_arrival_movement', records);
}

/**
 * The space after the name keeps SOK1 from matching SOK14 as well. The name goes into the pattern
 * unescaped, so it must hold no characters that are special there.
 */
const card = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name} `) });

/** Opens the last menu of the page, and gives what the menu offers. */
async function menuOf(page: Page) {
  await button(page, /^More options/)
    .last()
    .click();
  // This is a locator, which looks the entries up anew at each use. Callers can wait for its texts
  // or click its last entry, which is Delete in the menus checked here.
  return page.getByRole('menuitem');
}

test('a traveller finds their declarations by status and by name', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button(page, /^Submit now/).first()).toBeVisible();
  await expect(page.getByText('View all')).toHaveCount(0);

  const account = await accountOf(page);
  // SILVA arrived nine days ago and so counts as expired, while SOK is still a draft.
  await declare(operator, account, { name: 'SILVA', arrivesIn: -9 }, { name: 'SOK', status: DRAFT });
  await expect(card(page, 'SOK')).toContainText('Drafted');
  // All submitted declarations are for past journeys, so the list opens with the tab of these.
  await button(page, 'My e-Arrival declarations').click();
  await expect(card(page, 'SILVA')).toContainText('Expired');
  await button(page, 'Go Back').click();

  // The default arrival in two days makes this the first submitted journey that lies ahead. It
  // takes SILVA's place on the home screen, and SILVA is then found under Expired.
  await declare(operator, account, { name: 'MARTIN' });
  await expect(card(page, 'MARTIN')).toContainText('Submitted');
  await expect(card(page, 'SILVA')).toHaveCount(0);

  await button(page, 'View all: My e-Arrival declarations').click();
  await page.getByRole('tab', { name: 'Expired' }).click();
  await expect(card(page, 'SILVA')).toContainText('Expired');
  // An array demands exactly these entries in this order, so the menu of an expired declaration
  // must not offer Edit.
  await expect(await menuOf(page)).toHaveText([/^Copy e-Arrival for new profile/, /^Copy/, /^Delete/]);
  await page.keyboard.press('Escape');

  // The Expired tab is still selected, yet the lower-case letters have to find MARTIN, whose
  // arrival lies ahead.
  await page.getByRole('textbox', { name: 'Search' }).fill('mar');
  await card(page, 'MARTIN').last().click();
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
});

for (const place of ['KH', 'CN'] as const) {
  test(`whoever was just let in finds their code among what they have submitted, in ${place}`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    // A status of Arrived has to stay among the submitted declarations and not drop out of the
    // list.
    await declare(operator, await accountOf(page), { name: 'SOK', status: { key: 5, text: 'Arrived' } });
    if (place === 'CN') await openScreen(page, 'CAMORFOREIGN', { cardType: 'FOREIGN' });
    else await page.getByRole('tab', { name: 'Home' }).click();
    // A string must match the whole name of the button, whereas the pattern accepts any text after
    // the first word.
    await button(page, place === 'CN' ? /^Submitted/ : 'My e-Arrival declarations').click();
    await expect(card(page, 'SOK')).toContainText('Arrived');
  });
}

test('a draft learns what has become of it when its visa changes', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await page.getByRole('tab', { name: 'Home' }).click();
  const account = await accountOf(page);
  // Both calls write the same key, so the second one changes the visa instead of adding another.
  const changeVisa = (status: object) =>
    writeRecords(operator.url, 'cam_visa_online_movement', [{ key: 'visa', headerKey: 'visa', isHeader: true, isDeleted: false, created_by: account, status }]);
  await changeVisa(DRAFT);
  // The link through visa_key is what lets news of the visa lead to this declaration.
  await declare(operator, account, { name: 'SOK', status: DRAFT, visa_key: 'visa' });
  await expect(card(page, 'SOK')).toContainText('Drafted');

  // The lists only ask for records that are newer than their last one. The earlier time hides this change from them.
  await declare(operator, account, { name: 'SOK', visa_key: 'visa', updated_at: new Date(Date.now() - DAY) });
  // The visa is now the record with news for the page. The card can turn to Submitted only if that
  // change makes the app look at the declaration again.
  await changeVisa({ key: 3, text: 'In Review' });
  await expect(card(page, 'SOK')).toContainText('Submitted');
});

test('what is deleted on one device leaves the others at once', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await page.getByRole('tab', { name: 'Home' }).click();
  const account = await accountOf(page);
  await declare(operator, account, { name: 'SOK', status: DRAFT }, { name: 'CHAN', status: DRAFT });
  await expect(card(page, 'CHAN')).toBeVisible();
  // Writing straight to the server stands for the other device: the page itself has deleted
  // nothing.
  await declare(operator, account, { name: 'CHAN', status: DELETED });
  await expect(card(page, 'CHAN')).toHaveCount(0);

  // The first click picks Delete in the menu, the next one confirms it.
  await (await menuOf(page)).last().click();
  await button(page, 'Delete').click();
  await expect(card(page, 'SOK')).toHaveCount(0);
  // Deleting in the app keeps the record and marks it, with the flag and the status both set. The
  // array must match in length and order, so a record that was really removed would fail here.
  expect(await recordsOf(operator, 'cam_arrival_movement')).toMatchObject([{ key: 'CHAN' }, { key: 'SOK', isDeleted: true, status: DELETED }]);
});

test('newer declarations come into view at the top of an open list, and move nothing for whoever reads on below', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await page.getByRole('tab', { name: 'Home' }).click();
  const account = await accountOf(page);
  // SOK0 to SOK14 are more than fit on the screen, and SOK14 is the newest and stands at the top.
  await declare(operator, account, ...Array.from({ length: 15 }, (_, index) => ({ name: `SOK${index}` })));
  await button(page, 'View all: My e-Arrival declarations').click();
  // The home screen can hold a card of the same name, so the last match is taken as the one in the
  // open list.
  const inList = (name: string) => card(page, name).last();
  await expect(inList('SOK14')).toBeInViewport();
  const { y: top } = (await inList('SOK14').boundingBox())!;

  // Each newcomer has to end up exactly where SOK14 stood. The position is polled because the list
  // may still be moving when the card first shows.
  for (const name of ['SILVA', 'CHAN']) {
    await declare(operator, account, { name });
    await expect(inList(name)).toBeInViewport();
    await expect.poll(async () => (await inList(name).boundingBox())?.y).toBe(top);
  }

  // Wheel events go to whatever lies under the pointer, so it has to be over the list first.
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 900);
  await expect(inList('SOK11')).toBeInViewport();
  // The scrolling has to settle before the position is measured, or its last movement would look
  // like a shift caused by the new record.
  await page.waitForTimeout(500);
  const place = await inList('SOK11').boundingBox();
  await declare(operator, account, { name: 'MARTIN' });
  // The new card lies above the visible part, so nothing on the screen tells that it has come. A
  // fixed wait gives it time to arrive and to push the others, if it would.
  await page.waitForTimeout(1_500);
  expect(await inList('SOK11').boundingBox()).toEqual(place);
  // Going up 3,000 after 900 down surely reaches the top, where the new card must now be.
  await page.mouse.wheel(0, -3_000);
  await expect(inList('MARTIN')).toBeInViewport();
});

test('inside the mainland a deletion that fails says so, and the declaration stays', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await page.getByRole('tab', { name: 'Home' }).click();
  await declare(operator, await accountOf(page), { name: 'SOK', status: DRAFT });
  await expect(card(page, 'SOK')).toContainText('Drafted');

  const remove = async () => {
    const menu = await menuOf(page);
    await expect(menu).toHaveText([/^Copy/, /^Edit/, /^Delete/]);
    await menu.last().click();
    await button(page, 'Delete').click();
  };
  // The fault is used up after one request, so the first deletion fails and the second one goes
  // through with no further change.
  await operator.faults([{ match: '/eform/batch-set-arrival-movement', status: 500, times: 1 }]);
  await remove();
  await expect(page.getByRole('alertdialog', { name: 'Failed to save data' })).toBeVisible();
  await button(page, 'OK').click();
  await expect(card(page, 'SOK')).toBeVisible();

  await remove();
  await expect(card(page, 'SOK')).toHaveCount(0);
});

/** Puts the declaration of a family on the server, in which Camille comes second. Its header names no passport and no person. */
const declareFamily = (operator: Operator, account: string) => {
  const { passportNumber, surname } = profile;
  const anne = { key: 'anne', surname, givenName: 'ANNE', passportNumber: '17AA00001' };
  // Name and passport number are those of the stored profile, but the key is another one, so equal
  // keys cannot be what brings the two together.
  const camille = { key: 'row', surname, givenName: profile.givenName, passportNumber };
  const header = { surname: null, givenName: null, passportNumber: null };
  return handIn(operator, account, 'holiday', [anne, camille], { ...header, status: { key: 3, text: 'In Review' } });
};

/**
 * Camille comes second, so a selected tab of hers shows that the screen opened at her and not
 * simply at the first traveller.
 */
const expectCamille = (page: Page) => expect(page.getByRole('tab', { name: 'MARTIN CAMILLE', selected: true })).toBeVisible();

test('a declaration that somebody else has made is told of, and opens at its traveller with their telephone number', async ({ page, operator }) => {
  await declareFamily(operator, 'mother');
  await signInAsGuest(page, operator);
  await storeProfile(page, operator, { phoneNumber: '' });
  await beginDeclaration(page);
  await expect(page).toHaveURL(/LIST_EXIST_ARRIVAL$/);
  await page
    .getByRole('button', { name: /^MARTIN CAMILLE/ })
    .last()
    .click();
  // The passport number is already filled in from the profile; the country code and the telephone
  // number are entered before the look-up.
  await expect(page.getByLabel('Passport No')).toHaveValue('19FV83746');
  await choose(page, /^Country code/, 'France');
  await page.getByRole('textbox', { name: 'Personal Contact' }).fill('612345678');
  await button(page, 'Check update').click();
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
  await expectCamille(page);
  await expect(page.getByText('Riverside Hotel')).toBeVisible();
});

test('somebody who has joined a family since it was last looked up is found there, too', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  const { nationality, phoneCountryCode, phoneNumber } = profile;
  const family: { key: string; givenName: string; passportNumber: string }[] = [];
  for (const givenName of ['ANNE', 'BERT']) {
    const passportNumber = `17AA-${givenName}`;
    // The list grows with each round: first ANNE with CAMILLE, then ANNE and BERT with CAMILLE,
    // handed in under the same name.
    family.push({ key: givenName, givenName, passportNumber });
    await handIn(operator, 'mother', 'holiday', [...family, { key: 'CAMILLE' }], { status: { key: 1, text: 'Active' } });
    // In the second round the page has already looked this family up once, without BERT. Finding
    // him shows that the earlier answer is not used again.
    await openScreen(page, 'EDIT_ARRIVAL_FORM', { passportNumber, nationality, phoneCountryCode, phoneNumber });
    await button(page, 'Check update').click();
    await expect(page.getByRole('tab', { name: `MARTIN ${givenName}`, selected: true })).toBeVisible();
  }
});

test('inside the mainland whoever begins another declaration finds themselves in that of their family', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await storeProfile(page, operator);
  const viewExisting = async (madeBy: string) => {
    await declareFamily(operator, madeBy);
    await beginMainlandDeclaration(page, 'Foreign Visitor');
    await button(page, 'View details').click();
  };
  // For a family declared by another account the form comes first.
  await viewExisting('mother');
  await button(page, /^MARTIN CAMILLE/)
    .last()
    .click();
  await expect(page).toHaveURL(/EDIT_ARRIVAL_FORM$/);
  // The next round starts from the Home tab, so the screens on top of it have to go.
  await closeScreens(page);

  // With the guest's own account as the maker, the same family opens directly, with no form in
  // between.
  await viewExisting(await accountOf(page));
  await expect(page).toHaveURL(/DETAIL_SUMMIT_INFO$/);
  await expectCamille(page);
});

test('a list whose records cannot come says so and asks again, and whose session has ended is told at once', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  // The key is read while the session still exists, since it is needed later to end that session.
  const account = await accountOf(page);
  // The answers are held back and not refused, so the list has to give up waiting by itself. The
  // reload makes the page ask anew under this fault.
  await operator.faults([{ match: '/Listen/', delayMs: FOREVER }]);
  await page.reload();
  await openScreen(page, 'SELECT_PROFILE');
  await expect(page.getByText('Something went wrong, please try again')).toBeVisible();
  // The profile is stored while the list is cut off, so its card can appear only after the
  // refresh.
  await storeProfile(page, operator);
  await operator.endFaults();
  await button(page, 'Refresh').click();
  await expect(button(page, /^MARTIN CAMILLE/)).toBeVisible();

  // The session ends on the server alone; the page still believes it is signed in until it loads
  // again.
  await operator.call(`/local/sessions?account=${account}`, undefined, 'DELETE');
  await page.reload();
  await expect(page.getByText('You’ve been signed out.')).toBeVisible();
});

test('inside the mainland an empty list of groups begins a group', async ({ page, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  await openScreen(page, 'CAMORFOREIGN', { cardType: 'CAM' });
  // The list is empty because this test writes no records. The pattern allows a line break between
  // the two words.
  await button(page, /^Group\s+Submission/).click();
  await button(page, 'Submit group e-Arrival').click();
  await expect(page).toHaveURL(/GROUP_DETAIL$/);
});
