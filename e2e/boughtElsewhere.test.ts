import { accountOf, expectStep, profile, signInAsGuest, storeProfile } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, test } from './fixtures';
import { openScreen } from './openScreen';
import { applyFor, DRAFT, TOURIST } from './visas';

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
    const choice = { status: DRAFT, type, visaOption, visaType, visa_header_key: `${visa.key}-header` };
    await applyFor(operator, account, { ...visa, status: DRAFT, isPaid: null });
    await handIn(operator, account, name, [{ key: `${name}-row`, profile_key: profile.key, visa_key: visa.key }], choice);
    await openScreen(page, form, { formKey: name });
    await expectStep(page, before);
    await applyFor(operator, account, visa);
    await expectStep(page, after);
  }

  await applyFor(operator, account, { key: 'visa', status: DRAFT, isPaid: null });
  await openScreen(page, 'APPLY_VISA_FORM', { visaHeaderKey: 'visa-header' });
  await expectStep(page, '1 / 5');
  await applyFor(operator, account, { key: 'visa' });
  await expect(page).toHaveURL(/DETAIL_E_VISA_INFO$/);
});
