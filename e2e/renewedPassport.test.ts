/*
 * Checks what a traveller is told when the passport, name or nationality in their profile differs
 * from that in a visa or an e-Arrival. The tests store profiles, visas and declarations directly,
 * open the screens by name, and then look for one of two notes: that the papers are valid only for
 * the passport they show, or that the officers should be asked to correct them. The records refer
 * to each other by keys, so a profile, its visa and its declaration must be stored with matching
 * ones. Where the editions differ in their steps, the tests branch on the edition.
 */
import { getUniqueRefId } from '../shared/domain/travellers/travellerReference';
import { accountOf, button, expectStep, FRANCE, goOn, profile, recordsOf, signInAsGuest, storeProfile } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, test } from './fixtures';
import { closeScreens, openScreen } from './openScreen';
import { readScreen } from './readCode';
import { chooseVisa } from './visaRoad';
import { applyFor, GRANTED, REVIEW, TOURIST } from './visas';

/**
 * Three days from the start of the run, as a day has 86,400,000 milliseconds. A fixed date would
 * one day lie in the past.
 */
const soon = new Date(Date.now() + 3 * 86_400_000);
/**
 * Writes the day as one number that sorts like the date: 9 March 2031 gives 20310000 + 300 + 9 =
 * 20310309. Months count from 0 in JavaScript, hence the 1.
 */
const soonKey = soon.getFullYear() * 10_000 + (soon.getMonth() + 1) * 100 + soon.getDate();
const entry = { intendedDateOfEntry: soon, intendedDateOfEntryKey: soonKey };
/**
 * Takes over all other fields from France, so only what is listed here tells the two countries
 * apart.
 */
const BELGIUM = { ...FRANCE, key: 'BEL', id: 'BEL', alpha_3_code: 'BEL', alpha_2_code: 'BE', en_short_name: 'Belgium', en_nationality: 'Belgian' };
const ONLY_FOR_PASSPORT = /valid only for the passport and the name that they show/;
const ASK_OFFICERS = /ask the officers in the chat of your visa application/;

for (const [edition, place] of [
  ['global', 'KH'],
  ['mainland', 'CN'],
] as const) {
  test(`whoever renews a passport learns that a visa is for the old one, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    await storeProfile(page, operator);
    await applyFor(operator, await accountOf(page), { key: 'visa', status: GRANTED, ...entry });
    await openScreen(page, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: 'visa' });
    // The starting point: with the old passport the visa can still be used for an e-Arrival.
    // Without this check, the missing button later on would prove nothing.
    await expect(button(page, 'Submit e-Arrival')).toBeVisible();

    await openScreen(page, 'NEW_PROFILE', { selectedProfileKey: profile.key });
    await page.getByLabel('Passport No').fill('NEW777');
    await button(page, 'Save').last().click();
    // Only the global edition asks whether the data are correct before it saves.
    if (edition === 'global') await button(page, 'Correct').click();
    // The warning is named after the old passport number, the one in the visa, and not after
    // NEW777.
    const warning = page.getByRole('alertdialog', { name: `Passport No: ${profile.passportNumber}` });
    await expect(warning).toContainText(ONLY_FOR_PASSPORT);
    await button(page, 'OK').click();

    await openScreen(page, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: 'visa' });
    await expect(page.getByText(ONLY_FOR_PASSPORT)).toBeVisible();
    await expect(button(page, 'Submit e-Arrival')).toHaveCount(0);
    // The page tells so at once: a note that came later would push other visas under the finger.
    const firstChoices = page.waitForFunction(() => {
      // This runs in the page again and again until the new passport number and the visa choices
      // are both there, and then returns the whole text of that moment. Whatever is added later
      // isn't in it.
      const text = document.body.textContent;
      return text.includes('NEW777') && /I already have a valid visa|Already has a Visa/.test(text) && text;
    });
    // The wait above is already running when the screen opens, so it catches the first moment at
    // which the choices can be seen.
    await openScreen(page, 'APPLY_ARRIVAL_FORM', { selectedProfileKey: profile.key });
    expect(await (await firstChoices).jsonValue()).toMatch(ONLY_FOR_PASSPORT);
    await expect(page.getByText(ONLY_FOR_PASSPORT)).toBeVisible();
    await expect(page.getByText(`Passport No: ${profile.passportNumber}`)).toBeVisible();
  });

  test(`a mistake that the officers correct in a visa costs no other visa, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    await storeProfile(page, operator);
    const account = await accountOf(page);
    const { givenName, dob_key, dateOfBirth, nationality, passportNumber } = profile;
    // The same five fields as in the mistaken data below, so that writing these over a record
    // leaves none of the mistakes behind.
    const correct = { givenName, dob_key, dateOfBirth, nationality, passportNumber };
    // Both forms of the birthday have to agree: month 1 is February, so the date is the 15th of
    // February, as in 19900215.
    const mistaken = { givenName: 'CAMILE', dob_key: 19900215, dateOfBirth: new Date(1990, 1, 15), nationality: BELGIUM, passportNumber: '19FV8374G' };
    await applyFor(operator, account, { key: 'visa', ...entry, ...mistaken });
    const { visaOption, visaType } = TOURIST;
    // The declaration carries the same mistakes as the visa and points to it by its key, so both
    // pages have to show the advice.
    await handIn(operator, account, 'arrival', [{ key: 'row', profile_key: profile.key, visa_key: 'visa', ...mistaken }], {
      status: REVIEW,
      visaOption,
      visaType,
    });

    const saveProfile = async () => {
      await openScreen(page, 'NEW_PROFILE', { selectedProfileKey: profile.key });
      await button(page, 'Save').last().click();
      if (edition === 'global') await button(page, 'Correct').click();
    };
    // Nothing is changed in the profile here. Saving it is enough to have it compared with the
    // visa, and the message names the visa by its misspelt name.
    await saveProfile();
    await expect(page.getByRole('alertdialog', { name: 'Name: MARTIN CAMILE' })).toContainText(ASK_OFFICERS);
    await button(page, 'OK').click();
    const pages = [
      ['DETAIL_SUMMIT_INFO', { selectedSubmissionKey: 'arrival' }],
      ['DETAIL_E_VISA_INFO', { selectedEVisaKey: 'visa' }],
    ] as const;
    for (const [name, parameters] of pages) {
      await openScreen(page, name, parameters);
      await expect(page.getByText(ASK_OFFICERS)).toBeVisible();
    }

    // What OPERATING.md tells the officers to change, besides the profile.
    const groupLeader = { ...profile, key: profile.key };
    const updated_at = new Date();
    // A visa and a declaration each consist of a row and a header. The rows get the corrected
    // fields and the headers the group leader, so all four records have to be written. The
    // reference is worked out again from the profile, because it has to fit the corrected data.
    await operator.set('cam_visa_online_movement/visa', { ...correct, unique_ref_id: getUniqueRefId(profile), updated_at });
    await operator.set('cam_visa_online_movement/visa-header', { groupLeader, updated_at });
    await operator.set('cam_arrival_movement/row', { ...correct, updated_at });
    await operator.set('cam_arrival_movement/arrival', { groupLeader, updated_at });
    await expect(page.getByText(ONLY_FOR_PASSPORT)).toHaveCount(0);
    await saveProfile();
    // This time no message is answered. The form can only close if saving no longer finds a visa
    // that differs.
    await expect(page).not.toHaveURL(/NEW_PROFILE$/);
    for (const [name, parameters] of pages) {
      await openScreen(page, name, parameters);
      // The name may also stand in a part of the page that is hidden, so only what can be seen
      // counts.
      await expect(page.getByText('CAMILLE').filter({ visible: true }).first()).toBeVisible();
      await expect(page.getByText(ONLY_FOR_PASSPORT)).toHaveCount(0);
      await expect(button(page, 'Submit new e-Arrival')).toHaveCount(0);
    }
    await openScreen(page, 'APPLY_ARRIVAL_FORM', { selectedProfileKey: profile.key });
    // The global edition shows the declaration first, which it finds by the passport.
    if (edition === 'global') await button(page, 'Submit new e-Arrival').click();
    // The choice of a visa type is still offered, and without the note: the corrected visa doesn't
    // get in the way of another application.
    await expect(page.getByRole('radio', { name: /^Visa type: T/i })).toBeVisible();
    await expect(page.getByText(ONLY_FOR_PASSPORT)).toHaveCount(0);
  });

  test(`whoever is selected for a group again after a correction finds their visa under the former name, in the ${edition} edition`, async ({
    page,
    operator,
  }) => {
    await signInAsGuest(page, operator, place);
    const louis = { givenName: 'LOUIS', passportNumber: '19FV83747' };
    await storeProfile(page, operator);
    await storeProfile(page, operator, { ...louis, key: 'louis' });
    const account = await accountOf(page);
    const type = { key: 1, name: 'group' };
    const mistaken = { profile_key: profile.key, givenName: 'CAMILE' };
    // Visa and declaration point at each other: this names the declaration's header "family", and
    // the declaration below names the visa's header. The keys on both sides have to match.
    const visa = { ...entry, type, headerKey: 'louis-visa-header', arrival_header_key: 'family' };
    // The visa of LOUIS fits his profile. The other one has the name CAMILE while the profile says
    // CAMILLE, so only that member has something to correct.
    await applyFor(operator, account, { ...visa, ...louis, key: 'louis-visa', profile_key: 'louis' }, { ...visa, ...mistaken, key: 'camille-visa' });
    const members = [
      { ...louis, key: 'louis-row', profile_key: 'louis', visa_key: 'louis-visa' },
      { ...mistaken, key: 'camille-row', visa_key: 'camille-visa' },
    ];
    const { visaOption, visaType } = TOURIST;
    await handIn(operator, account, 'family', members, { type, status: REVIEW, visaOption, visaType, visa_header_key: 'louis-visa-header' });

    await openScreen(page, 'APPLY_GROUP_ARRIVAL', { formKey: 'family' });
    // The text is looked up once and has to hold both the cost of a new visa and the way to the
    // officers.
    const way = page.getByText('The passport or name has changed.');
    await expect(way).toContainText('has to be paid for');
    await expect(way).toContainText(ASK_OFFICERS);

    await openScreen(page, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey: 'family' });
    await page.getByRole('tab', { name: /CAMILE/ }).click();
    await expect(page.getByText(ASK_OFFICERS)).toBeVisible();

    await openScreen(page, 'APPLY_GROUP_ARRIVAL', { formKey: 'family' });
    // Takes out the member with the former name, so that the person can be selected again from
    // their profile, where the name is already right.
    await button(page, 'More options: MARTIN CAMILE').click();
    await page.getByRole('menuitem', { name: 'Delete' }).click();
    await button(page, 'Select group members').click();
    // The double L matters: this matches the profile, while the former name CAMILE would not fit.
    await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
    await expect(page).toHaveURL(/APPLY_MEMBER_ARRIVAL$/);
    // The new member has the corrected name, yet the visa under the former name must still be
    // found and shown.
    await expect(page.getByText('Name: MARTIN CAMILE').filter({ visible: true })).toBeVisible();
    // The old visa is only pointed out. No choice is ticked for the person, who has to make it
    // themselves.
    await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
  });
}

for (const place of ['KH', 'CN'] as const) {
  test(`whoever corrects their nationality needs a new e-Arrival, and finds it first, in ${place}`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    // The profile is Belgian from the start, and the first declaration below is stored without
    // that nationality. This stands for a correction made after handing in.
    await storeProfile(page, operator, { nationality: BELGIUM });
    // In the mainland edition the profiles come to the device with the first screen that shows them.
    await openScreen(page, 'SELECT_PROFILE', { cardType: 'FOREIGN' });
    await expect(page.getByRole('button', { name: /^MARTIN CAMILLE/ })).toBeVisible();
    const account = await accountOf(page);
    const traveller = { key: 'old', profile_key: profile.key };
    const common = { status: { key: 1, text: 'Active' } };
    await handIn(operator, account, 'old-header', [traveller], common);
    await openScreen(page, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey: 'old-header' });
    await expect(page.getByText(ONLY_FOR_PASSPORT)).toBeVisible();
    // The old declaration can't be edited any more. The way on is a new one.
    await expect(button(page, 'Edit')).toHaveCount(0);
    await button(page, 'Submit new e-Arrival').click();
    await expect(page).toHaveURL(/APPLY_ARRIVAL_FORM$/);
    // The new form takes the nationality from the profile. The pattern fits both Belgium and
    // Belgian.
    await expect(page.getByText(/Belgi/).first()).toBeVisible();

    // Until there is a new one, the old one still comes before those for later days.
    const later = { ...common, dateArrivalKey: soonKey };
    // With the old one there are now four declarations for the three places on the home page.
    for (const givenName of ['ANNE', 'BERT', 'CLEO']) await handIn(operator, account, givenName, [{ key: `${givenName}-row`, givenName }], later);
    await closeScreens(page);
    await page.getByRole('tab', { name: 'Home' }).click();
    // The list demands exactly three cards with the old declaration first. The other two may be
    // any, as the pattern of one dot fits every text that isn't empty.
    await expect(page.getByRole('button', { name: /^MARTIN / })).toHaveText([/^MARTIN CAMILLE/, /./, /./]);

    // Belongs to the same profile as the old one, but carries the corrected nationality, so it has
    // to come first and open without the note.
    await handIn(operator, account, 'new-header', [{ ...traveller, key: 'new', nationality: BELGIUM }], common);
    const cards = page.getByRole('button', { name: /^MARTIN CAMILLE/ });
    await expect(cards).toHaveCount(2);
    await cards.first().click();
    await expect(page.getByText(ONLY_FOR_PASSPORT)).toHaveCount(0);
    // The code on the screen holds the key of the traveller's row, which tells the new declaration
    // from the old one although both cards show the same name.
    await expect.poll(() => readScreen(page)).toBe('new');
  });
}

test('a group that is being filled in follows what another phone changes in a profile', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await openScreen(page, 'APPLY_GROUP_VISA_FORM');
  await page.getByLabel('Group name').fill('Martin family');
  await button(page, 'Select group members').click();
  await page.getByRole('button', { name: /^MARTIN CAMILLE/ }).click();
  await chooseVisa(page, 'global');
  await button(page, 'Next').last().click();
  await page.getByRole('checkbox', { name: /^I acknowledge/ }).click();
  await button(page, 'Confirm').last().click();

  const changed = { passportNumber: 'NEW777', phoneNumber: '699111222' };
  // Stores the profile again while the form stays open, as another phone would do. The form isn't
  // reopened, so it has to pick up the new values itself.
  await storeProfile(page, operator, changed);
  await expect(page.getByText('NEW777').first()).toBeVisible();
  await goOn(page);
  await expectStep(page, '2 / 5');
  // The phone number is asked for only in this step, after the change, and must already be the new
  // one.
  await expect(page.getByLabel('Personal Contact')).toHaveValue('699111222');
  // An array of one also checks the number: the profile was changed in place and not stored a
  // second time.
  expect(await recordsOf(operator, 'profiles')).toMatchObject([changed]);
  const rows = await recordsOf(operator, 'cam_visa_online_movement');
  // The header stands for the group, so the passport and phone number are looked up in the
  // member's row. What is stored has to follow the change as well as what is shown.
  expect(rows.find(({ isHeader }) => !isHeader)).toMatchObject(changed);
});

test('whoever was handed in with a group keeps the passport of their declaration, also when their answers are corrected', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  // Only the profile gets the new number. The declaration below is handed in without one of its
  // own, so it keeps the usual passport of the test traveller.
  await storeProfile(page, operator, { passportNumber: 'NEW777' });
  const group = { type: { key: 1, name: 'group' }, status: { key: 1, text: 'Active' } };
  await handIn(operator, await accountOf(page), 'family', [{ key: 'camille-row', profile_key: profile.key }], group);
  await openScreen(page, 'APPLY_GROUP_ARRIVAL', { formKey: 'family' });
  // The group page tells how to bring in the new passport. Editing the answers, as the next steps
  // do, is not that way.
  await expect(page.getByText('Delete this member from the group, then select them again.')).toBeVisible();
  await button(page, /^More options/).click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await expect(page).toHaveURL(/APPLY_MEMBER_ARRIVAL$/);
  // The form for corrections must show the passport that was handed in, although the profile
  // already has NEW777.
  await expect(page.getByText(profile.passportNumber).filter({ visible: true }).first()).toBeVisible();
});
