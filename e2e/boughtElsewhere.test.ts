/*
 * Checks that a visa paid for or applied for on one phone changes what another phone asks. Calls
 * to applyFor play the other phone: they write visa records for the signed-in account while the
 * page stays where it is. The step counter, which drops from '1 / 6' to '1 / 4' for instance,
 * shows that an open form has taken notice. The records refer to one another by key, so a visa and
 * its declaration are both written with matching keys before the form opens.
 */
import { toDateKey } from '../shared/utilities/dates';
import { accountOf, button, expectStep, profile, signInAsGuest, storeProfile } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, test } from './fixtures';
import { openScreen } from './openScreen';
import { beginApplication, chooseVisa, fillPaidApplication } from './visaRoad';
import { applyFor, DRAFT, REFUSED, TOURIST } from './visas';

test('an open form asks for no payment once its visa was paid for on another phone', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  const account = await accountOf(page);
  const { visaOption, visaType } = TOURIST;
  for (const { name, form, type, before, after } of [
    { name: 'single', form: 'APPLY_ARRIVAL_FORM', type: { key: 2 }, before: '1 / 6', after: '1 / 4' },
    { name: 'family', form: 'APPLY_GROUP_ARRIVAL', type: { key: 1 }, before: '1 / 6', after: '1 / 5' },
  ]) {
    const visa = { key: `${name}-visa`, type, arrival_header_key: name };
    // The choice names the visa's header by its key plus '-header', so 'single-visa' gives
    // 'single-visa-header'.
    const choice = { status: DRAFT, type, visaOption, visaType, visa_header_key: `${visa.key}-header` };
    await applyFor(operator, account, { ...visa, status: DRAFT, isPaid: null });
    await handIn(operator, account, name, [{ key: `${name}-row`, profile_key: profile.key, visa_key: visa.key }], choice);
    await openScreen(page, form, { formKey: name });
    await expectStep(page, before);
    // Here the traveller has just chosen another visa.
    if (name === 'single') await chooseVisa(page, 'global', 'E');
    // This names the same visa, now without the draft status and the empty payment. No screen is
    // opened again, so the form has to grow shorter by itself.
    await applyFor(operator, account, visa);
    await expectStep(page, after);
    // The visa that was paid for wins over type E, which was chosen in this form a moment ago.
    if (name === 'single') await expect(page.getByText('Visa type: T').filter({ visible: true }).first()).toBeVisible();
  }

  // Nor does it ask somebody to apply again who has done so there.
  const family = { type: { key: 1 }, arrival_header_key: 'family', arrival_movement_key: 'family-row' };
  await applyFor(operator, account, { ...family, key: 'family-visa', status: REFUSED });
  await openScreen(page, 'APPLY_GROUP_ARRIVAL', { formKey: 'family' });
  const request = page.getByText('This visa was refused.').filter({ visible: true });
  await expect(request).toBeVisible();
  await applyFor(operator, account, { ...family, key: 'family-visa-2', headerKey: 'family-visa-header' });
  // The locator counts visible matches, so a hidden copy of the request would not matter here.
  await expect(request).toHaveCount(0);

  await applyFor(operator, account, { key: 'visa', status: DRAFT, isPaid: null });
  await openScreen(page, 'APPLY_VISA_FORM', { visaHeaderKey: 'visa-header' });
  await expectStep(page, '1 / 5');
  await applyFor(operator, account, { key: 'visa' });
  await expect(page).toHaveURL(/DETAIL_E_VISA_INFO$/);
});

test('whoever has applied for the same journey on another phone is told so before they pay again', async ({ page, operator }) => {
  await signInAsGuest(page, operator);
  await storeProfile(page, operator);
  await beginApplication(page);
  await fillPaidApplication(page, 'global');
  // A visa can be used on other days than the one that its application names.
  await applyFor(operator, await accountOf(page), { key: 'visa', intendedDateOfEntryKey: toDateKey(new Date(Date.now() + 2 * 86_400_000)) });
  const payNow = button(page, 'Pay now').last();
  // The other application is written after this form was filled in, so only a check at the press
  // itself can find it.
  await payNow.click();
  await expect(page.getByText('You already have a visa, or have applied for one.').filter({ visible: true })).toBeVisible();
  await button(page, 'OK').click();
  // Whoever wants another visa all the same gets it.
  await payNow.click();
  // The warning holds up the first press, and the second one leads on to the payment.
  await expect(page).toHaveURL(/WEB_VIEW$/);
});
