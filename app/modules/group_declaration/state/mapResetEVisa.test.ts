/*
 * Checks which visa a member's form starts with, and when the former visa's details are dropped.
 */
import { expect, test } from 'vitest';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { mapResetEVisa } from './mapResetEVisa';

test('who has chosen another visa has none of the papers of the former', () => {
  const { E_VISA, VISA_E, VISA_T } = VISA_OPTIONS;
  const former: GroupMember = { visaOption: E_VISA, visaType: { key: 'e', code: 'E' }, eVisaNo: 'V1' };
  // An existing application outweighs the chosen option: VISA_E is passed in, but VISA_T comes
  // out, with the application's type.
  expect(mapResetEVisa(former, VISA_E, { key: 'row', visaType: { key: 't', code: 'T' } })).toMatchObject({
    visaOption: VISA_T,
    visaType: { code: 'T' },
    eVisaNo: null,
  });
  expect(mapResetEVisa(former, VISA_E, null)).toMatchObject({ visaOption: VISA_E, visaType: null, eVisaNo: null });
  // Choosing the same option again keeps the type and number.
  expect(mapResetEVisa(former, E_VISA, null)).toMatchObject(former);
  expect(mapResetEVisa(null, null, null)).toMatchObject({ visaOption: null, visaType: null });
});
