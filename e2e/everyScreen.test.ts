/*
 * Walks a guest through the app's screens and runs axe on each stop, in one test per edition. The
 * test first stores a profile, a group, a complete draft, a visa application and officers'
 * messages, because several entries of PARAMETERS name such records by key. Then it checks the
 * menu, some dialogs, the screens that screenNames returns, the messages about missing answers and
 * the later steps of the arrival form. Findings gather in one array that is compared only at the
 * end, so a single run reports the faults of many screens.
 */
import type { Page } from '@playwright/test';
import { accountOf, button, goOn, profile, signInAsGuest, storeProfile } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, type Operator, test } from './fixtures';
import { applyForVisa, writeAsOfficer } from './officers';
import { openScreen, screenNames } from './openScreen';
import { GRANTED, TOURIST } from './visas';

const LIST = { listType: 'GEO_COUNTRIES', title: 'Country', orderByField: 'en_short_name' };
const PAGE = { link: '/portal', name: 'Portal' };

/** The parameters without which some screens show nothing. All other screens open without a line here. */
const PARAMETERS: Partial<Record<string, unknown>> = {
  DETAIL_SUMMIT_INFO: { selectedSubmissionKey: 'family' },
  DETAIL_PROFILE_INFO: { selectedProfileKey: 'camille' },
  DETAIL_E_VISA_INFO: { selectedEVisaKey: 'visa' },
  VISA_FOUND_MODAL: { data: { ...profile, ...TOURIST, key: 'visa', status: GRANTED } },
  LIST_DECLARATION: { title: 'Declarations', isNotTopTab: true },
  LIST_EXIST_ARRIVAL: { exist_movements: [{ ...profile, status: { key: 1, text: 'Active' } }] },
  GROUP_MEMBER: { group_members: [{ profile_key: 'camille', visaType: { code: 'T' } }] },
  CAMORFOREIGN: { cardType: 'FOREIGN' },
  DATA_SELECTOR: { ...LIST, field: 'nationality' },
  DATA_SELECTOR_LOCAL: { ...LIST, field: 'nationality' },
  MULTI_DATA_SELECTOR: LIST,
  EMPTY: { title: 'Nothing' },
  WEB_VIEW: PAGE,
  WEB_DISPLAY: PAGE,
  DETAIL_TEMPLE: {
    data: { key: 'sight', title: 'Sight', short_title: 'Sight', geo_point: { latitude: 13.4, longitude: 103.9 }, urlMap: '/maps?q=13.4,103.9' },
  },
  TRANSACTION: { invoiceKey: 'none', headerKey: 'none', profile },
  CHECK_PAYMENT: { visa_header_key: 'none' },
  APPLY_ARRIVAL_FORM: { formKey: 'draft' },
  APPLY_GROUP_ARRIVAL: { formKey: 'family' },
  APPLY_MEMBER_ARRIVAL: { selectedProfileKey: 'camille' },
  SEARCH_VISA_TYPE: { nationality: { key: 'THA', en_short_name: 'Thailand' }, passportType: profile.passportType, day: '10' },
  APPLY_VISA_FORM: { selectedProfileKey: 'camille' },
  APPLY_MEMBER_VISA: { selectedProfileKey: 'camille' },
  MESSAGE: { selectedRoomKey: 'visa' },
};

const NO = { key: 0, text: 'No' };

/** Stores a draft in which no answer is missing, so that the test can go through its form to the last step. */
const storeDraft = (operator: Operator, account: string) => {
  // The one picture serves as portrait, passport and visa file. Its address lies on the test's own
  // server, the only one that pages can reach.
  const picture = { key: 'picture', type: 'image', downloadUrl: `${operator.url}/pictures/portrait.jpg` };
  const answers = ['symptoms', 'contact', 'yellow-fever'].map((key) => ({ key, questionKey: key, answer: NO }));
  // 86,400,000 ms are 24 hours, so the visa issued now is still valid while the test runs.
  const tomorrow = new Date(Date.now() + 86_400_000);
  return handIn(operator, account, 'draft', [{ key: 'row', declarationAnswers: answers, photo: picture, passport: picture }], {
    profile_key: profile.key,
    status: { key: 2, text: 'Draft' },
    visaOption: { key: 'VISA_EXTENSION', code: 'EXTENSION' },
    exist_visa_no: 'V1234567',
    exist_visa_issue_date: new Date(),
    exist_visa_expire_date: tomorrow,
    exist_visa_file: picture,
    portOfEntry: { key: 'PNH', name_en: 'Phnom Penh International Airport' },
  });
};

/**
 * Declares only the part of axe's result that obstacles reads.
 */
interface Axe {
  run(): Promise<{ violations: { id: string; nodes: { html: string }[] }[] }>;
}

/** The faults of a page that would stop people who can't see the page, or see it badly. */
async function obstacles(page: Page, place: string) {
  // A full page load gives a new window without axe, so the script is added again only then. The
  // path is relative to the folder in which the tests are started.
  if (!(await page.evaluate(() => 'axe' in window))) await page.addScriptTag({ path: 'node_modules/axe-core/axe.min.js' });
  const { violations } = await page.evaluate(() => (window as unknown as { axe: Axe }).axe.run());
  // Gives one line for each element, not for each rule: a rule broken by three elements yields
  // three lines. Classes and styles go before the cut to 200 characters, which leaves room for the
  // attributes that identify the element.
  return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${place}: ${id} ${html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200)}`));
}

// "CN" leads the server to the mainland edition, so the place must fit the edition's name.
for (const [edition, place] of [
  ['global', 'KH'],
  ['mainland', 'CN'],
] as const) {
  test(`every screen of the ${edition} edition can be used without seeing it`, async ({ page, operator }) => {
    const found: string[] = [];
    const check = async (name: string) => void found.push(...(await obstacles(page, name)));

    await signInAsGuest(page, operator, place);
    const account = await accountOf(page);
    await storeProfile(page, operator);
    await handIn(operator, account, 'family', [{ key: 'leader' }, { key: 'louis', givenName: 'LOUIS' }]);
    await storeDraft(operator, account);
    await applyForVisa(operator, account, 'visa');
    await writeAsOfficer(operator, 'visa', { message: 'Good morning' });
    // The three messages cover text alone, text with a file, and a file alone.
    await writeAsOfficer(operator, 'visa', { message: 'Please send us a photo like this one.', file: 'picture', answers: true });
    await writeAsOfficer(operator, 'visa', { file: 'document' });

    await check('menu');
    await button(page, /^Choose languages/).click();
    await expect(page.getByRole('dialog')).toBeVisible();
    await check('languages');
    await page.keyboard.press('Escape');
    // Focus must return to the button that opened the dialog, or people who use the keys lose
    // their place.
    await expect(button(page, /^Choose languages/)).toBeFocused();
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect(page.getByRole('button', { name: /^MARTIN CAMILLE/ }).first()).toBeVisible();
    await check('home');
    await button(page, /^More options/)
      .last()
      .click();
    await check('menu of a card');
    await page.keyboard.press('Escape');
    // Without this wait, the card's menu could still be open when the first screen is checked.
    await expect(page.getByRole('dialog')).toHaveCount(0);

    for (const name of await screenNames(page)) {
      await openScreen(page, name, PARAMETERS[name]);
      await check(name);
    }

    // The messages about missing answers are checked as well.
    await openScreen(page, 'NEW_PROFILE');
    await button(page, 'Save').last().click();
    await check('alert');
    await button(page, 'OK').click();
    await check('errors');

    await openScreen(page, 'APPLY_ARRIVAL_FORM', PARAMETERS.APPLY_ARRIVAL_FORM);
    // The number of steps depends on the stored answers, so the test waits until the draft has come.
    await expect(page.getByRole('heading', { name: 'MARTIN CAMILLE' }).first()).toBeVisible();
    const step = page.getByRole('progressbar', { name: 'Step' });
    // The maximum is read again before each round, so the loop follows a form whose number of
    // steps changes. With a maximum of 4 it goes on three times and checks steps 2, 3 and 4.
    for (let next = 2; next <= Number(await step.getAttribute('aria-valuemax')); next += 1) {
      await goOn(page);
      // Waits for the new step, as the check could otherwise look at the former one again.
      await expect(step).toHaveAttribute('aria-valuenow', String(next));
      await check(`step ${next}`);
    }
    expect(found).toEqual([]);
  });
}
