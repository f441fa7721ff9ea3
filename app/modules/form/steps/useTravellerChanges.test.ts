/*
 * Puts one open form through five calls of `fillTraveller` and checks what comes over from the
 * profile. Values set in the form outlast each call, and the chosen visa is dropped only when the
 * nationality really becomes another. The calls build on each other: each compares the profile
 * with what the previous one left in the form, so their order matters.
 */
import { expect, test } from 'vitest';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { createStepForm } from './stepForm';
import { fillTraveller } from './useTravellerChanges';

const FRANCE = { key: 'FRA', alpha_3_code: 'FRA' };
const anna = { key: 'anna', nationality: FRANCE, passportNumber: 'X1', phoneNumber: '612', email: 'anna@example.com' };

test('an open form follows the profile, except for what was typed in the form', () => {
  const { form } = createStepForm<FormValues, string>({ steps: [], initial: anna, save: async () => '', onFinish: () => {}, onLeave: () => {} });
  form.set('email', 'typed@example.com');
  form.set('visaOption', VISA_OPTIONS.VISA_EXEMPTION);
  const renewed = { ...anna, passportNumber: 'X2', phoneNumber: '699', email: 'new@example.com' };
  fillTraveller(form, renewed, 'global');
  const now = { passportNumber: 'X2', phoneNumber: '699', email: 'typed@example.com' };
  expect(form.store.getState().values).toMatchObject({ ...now, visaOption: { key: 'VISA_EXEMPTION' } });

  // Old profiles name a nationality without its key. That is no other one.
  const old = { ...renewed, nationality: { alpha_3_code: 'FRA' } };
  // Each pass hands over a newly made nationality object, so a comparison by identity would see a
  // change where there is none.
  for (const _ of ['first', 'again']) fillTraveller(form, { ...old, nationality: { ...old.nationality } }, 'global');
  expect(form.store.getState().values.visaOption).toMatchObject({ key: 'VISA_EXEMPTION' });
  fillTraveller(form, renewed, 'global');

  // Another nationality may need another visa.
  fillTraveller(form, { ...renewed, nationality: { key: 'DEU', alpha_3_code: 'DEU' } }, 'global');
  // `now` still holds here: the typed email has outlasted five profiles that all carry another
  // one.
  expect(form.store.getState().values).toMatchObject({ ...now, nationality: { key: 'DEU' }, visaOption: null });
});
