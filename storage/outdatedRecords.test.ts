import { expect, it } from 'vitest';
import { today } from '@/services/today';
import { TOURIST_VISA } from '@/shared/domain/testing/touristVisa';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { toDateKey } from '@/shared/utilities/dates';
import { VisaOnlineMovementDAO } from './DBLocal';
import { outdatedRecords } from './outdatedRecords';

it('finds a visa for an earlier passport until the traveller has one for the new passport', async () => {
  const day = toDateKey(today());
  const anna = { profile_key: 'anna', surname: null, givenName: 'ANNA', dob_key: 19900305, passportNumber: 'X2' };
  const visa = { visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA, status: { key: 20, text: 'Granted' }, isHeader: false, isDeleted: false };
  const apply = (key: string, passportNumber: string) =>
    VisaOnlineMovementDAO.batch([{ ...anna, ...visa, key, passportNumber, intendedDateOfEntryKey: day, updated_at: new Date() }]);
  const found = async () => (await outdatedRecords({ ...anna, profile_key: 'scanned', surname: '' })).visas.map(({ key }) => key);

  await apply('former', 'X1');
  expect(await found()).toEqual(['former']);
  await apply('new', 'X2');
  expect(await found()).toEqual([]);

  // Whoever has a visa with several entries comes back with it.
  const entered = { intendedDateOfEntryKey: 20250101, visaType: { ...TOURIST_VISA, entry_type: { key: 2 } }, updated_at: new Date() };
  await VisaOnlineMovementDAO.batch([{ ...anna, ...visa, ...entered, key: 'several', passportNumber: 'X1', profile_key: 'bo', givenName: 'BO' }]);
  expect(await outdatedRecords({ ...anna, profile_key: 'bo', givenName: 'BO' })).toMatchObject({ visas: [{ key: 'several' }] });
});
