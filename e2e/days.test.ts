import { beginMainlandDeclaration, DOREDURU, expectStep, goOn, inDays, recordsOf, signInAsGuest, storeProfile } from './arrivalRoad';
import { expect, test } from './fixtures';

/** The hours, in universal time, at which a phone that still has the time of home shows another date than Doreduru has. */
const HOMES = [
  { timezoneId: 'Pacific/Auckland', hour: 12 },
  { timezoneId: 'Pacific/Honolulu', hour: 5 },
];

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
      const day = Number(new Date(now).toISOString().slice(0, 10).replaceAll('-', ''));
      expect(await recordsOf(operator, 'cam_arrival_movement')).toMatchObject([{ dateArrivalKey: day }, { dateArrivalKey: day }]);
    });
  });
}
