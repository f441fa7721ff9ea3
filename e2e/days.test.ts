/*
 * Checks that days are counted as in Doreduru, wherever the phone's clock is set, and that
 * passports, visas and declarations end on the right day. Days are compared as numbers in the form
 * YYYYMMDD, which keyOf works out in the time zone Asia/Phnom_Penh. The first tests fix the hour
 * at which two time zones disagree with that date. The others run once for each edition and place
 * records just before or after a limit.
 */
import {
  accountOf,
  beginMainlandDeclaration,
  button,
  DOREDURU,
  expectStep,
  goOn,
  inDays,
  profile,
  recordsOf,
  signInAsGuest,
  storeProfile,
} from './arrivalRoad';
import { handIn } from './declarations';
import { expect, test } from './fixtures';
import { closeScreens, openScreen } from './openScreen';
import { chooseVisa } from './visaRoad';
import { applyFor, GRANTED, REVIEW } from './visas';

/** The key of a day in Doreduru, counted from today. */
const keyOf = (count: number) =>
  Number(new Date(Date.now() + count * 86_400_000).toLocaleDateString('sv', { timeZone: 'Asia/Phnom_Penh' }).replaceAll('-', ''));

/** The hours, in universal time, at which a phone that still has the time of home shows another date than Doreduru has. */
const HOMES = [
  { timezoneId: 'Pacific/Auckland', hour: 12 },
  { timezoneId: 'Pacific/Honolulu', hour: 5 },
];

// At 12:30 universal time it is 19:30 in Doreduru but already past midnight in Auckland. At 5:30
// it is 12:30 in Doreduru and still 19:30 of the day before in Honolulu.
for (const { timezoneId, hour } of HOMES) {
  test.describe(timezoneId, () => {
    test.use({ timezoneId });

    test('whoever lands with the phone still on the time of home declares the day that it is in Doreduru', async ({ page, operator }) => {
      const now = new Date().setUTCHours(hour, 30);
      await operator.call('/local/clock', { now: new Date(now) });
      await signInAsGuest(page, operator, 'CN');
      await storeProfile(page, operator, { nationality: DOREDURU });
      await beginMainlandDeclaration(page, 'Doredurun Citizen');
      const days = page.getByRole('radiogroup', { name: /arrival/i }).getByRole('radio');
      await expect(days.first()).toHaveText(inDays(0, now));
      await days.first().click();
      await goOn(page);
      await expectStep(page, '2 / 6');
      // Doreduru is seven hours ahead, so its date equals the universal one until 17:00. Both
      // hours lie before that, and the ISO date can serve as the expected day.
      const day = Number(new Date(now).toISOString().slice(0, 10).replaceAll('-', ''));
      expect(await recordsOf(operator, 'cam_arrival_movement')).toMatchObject([{ dateArrivalKey: day }, { dateArrivalKey: day }]);
    });
  });
}

for (const [edition, place] of [
  ['global', 'KH'],
  ['mainland', 'CN'],
] as const) {
  test(`nobody declares an arrival for a day on which their passport has ended, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    // The passport ends tomorrow. Arriving tomorrow is refused, so its last day no longer counts,
    // while arriving today is accepted.
    await storeProfile(page, operator, { passportExpiryKey: keyOf(1) });
    await openScreen(page, 'APPLY_ARRIVAL_FORM', { selectedProfileKey: profile.key });
    if (edition === 'mainland') await button(page, 'Apply for new visa').click();
    await chooseVisa(page, edition);
    await goOn(page);
    await page.getByRole('radio', { name: inDays(1) }).click();
    await goOn(page);
    await button(page, 'OK').click();
    const refusal = page.getByText(/^The passport is no longer valid on this day/);
    await expect(refusal).toBeVisible();
    // Choosing another day takes the refusal away at once, without another attempt to go on.
    await page.getByRole('radio', { name: inDays(0) }).click();
    await expect(refusal).toHaveCount(0);
  });

  test(`home shows what is still good, and the list what has ended, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    const account = await accountOf(page);
    // An arrival nine days ago counts as expired, although its stored status is still REVIEW.
    const late = { dateArrivalKey: keyOf(-9), status: REVIEW };
    await handIn(operator, account, 'late', [{ key: 'late-row', ...late }], late);
    const grant = { status: GRANTED, givenName: 'ENDED', exp_visa_date_key: keyOf(-1) };
    // What follows the spread overrides it, so one visa ends today and the other ended yesterday.
    // Unlike a passport, a visa is still good on its last day.
    await applyFor(operator, account, { key: 'good', ...grant, givenName: 'GOOD', exp_visa_date_key: keyOf(0) }, { key: 'ended', ...grant });
    await openScreen(page, 'ARRIVAL_TAB', edition === 'global' ? { is_home: true } : { type: 'INDIVIDUAL' });
    await page.getByRole('tab', { name: 'Expired' }).click();
    // The s flag lets the dot match line breaks between the name and the status.
    await expect(button(page, /MARTIN CAMILLE.*Expired/s).filter({ visible: true })).toBeVisible();
    await closeScreens(page);
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect(page.getByRole('button', { name: /^MARTIN CAMILLE/ })).toHaveCount(0);
    // The home screen is expected to show the granted visa in the mainland edition only.
    if (edition === 'mainland') await expect(button(page, /MARTIN GOOD.*Granted/s)).toBeVisible();
    await expect(page.getByText('MARTIN ENDED')).toHaveCount(0);
    await openScreen(page, 'LIST_VISA_ONLINE');
    // The record still says GRANTED, so the list has to derive 'Expired' from the day.
    await expect(button(page, /MARTIN ENDED.*Expired/s)).toBeVisible();
  });
}
