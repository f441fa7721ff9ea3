import { button, expectStep, goOn, signInAsGuest, storeProfile } from './arrivalRoad';
import { test } from './fixtures';
import { answerAll, confirmMember, selectMember } from './groupRoad';
import { openScreen } from './openScreen';

test.setTimeout(120_000);

test('walk', async ({ page, operator }) => {
  const shot = (name: string) => page.screenshot({ path: `/tmp/shots/${name}.png` });
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await storeProfile(page, operator, { key: 'louis', givenName: 'LOUIS', passportNumber: '19FV83747' });
  await openScreen(page, 'APPLY_GROUP_ARRIVAL');
  await shot('1-empty');
  await page.getByLabel('Group name').fill('Martins');
  await goOn(page);
  await shot('2-refused');
  await button(page, 'OK').click();
  await button(page, 'Select group members').click();
  await page.waitForTimeout(500);
  await shot('3-picker');
  await page.goBack();
  await selectMember(page, 'MARTIN CAMILLE');
  await page.waitForTimeout(500);
  await shot('4-member');
  await answerAll(page, /^Tourist visa \(Visa T\)/);
  await page.waitForTimeout(500);
  await shot('5-one');
  await selectMember(page, 'MARTIN LOUIS');
  await page.waitForTimeout(500);
  await shot('6-second');
  await confirmMember(page);
  await page.waitForTimeout(500);
  await shot('7-two');
  await goOn(page);
  await expectStep(page, '2 / 6');
  await page.waitForTimeout(500);
  await shot('8-period');
});
