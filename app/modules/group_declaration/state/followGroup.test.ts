import { expect, test } from 'vitest';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { followGroup } from './followGroup';

const anna = { profile_key: 'anna', phoneNumber: '612' };
const bo = { profile_key: 'bo', phoneNumber: '777' };
const group: FormValues = { members: [anna, bo], phoneNumber: '612', dateDoreduruDeparture: new Date() };
const change = (changes: FormValues) => followGroup(Object.keys(changes)[0] as keyof FormValues, { ...group, ...changes }, group);

test('the first member says whose group it is', () => {
  const citizen = { profile_key: 'sok', nationality: { key: 'KHM', alpha_3_code: 'KHM' } };
  const begin = (member: GroupMember, isKhmerCitizen: boolean) => followGroup('members', { members: [member], isKhmerCitizen }, { isKhmerCitizen });
  expect(begin(citizen, false)).toMatchObject({ isKhmerCitizen: true, accommodationType: { key: 'PRIVATE_RESIDENTIAL' } });
  expect(begin(anna, true)).toMatchObject({ isKhmerCitizen: false, accommodationType: { key: 'HOTEL' } });
  // A first member of the expected kind doesn't change any earlier choice.
  expect(begin(citizen, true)).not.toHaveProperty('accommodationType');
});

test('a group is reached through its first member', () => {
  expect(change({ phoneNumber: '613' })).toMatchObject({ members: [{ profile_key: 'anna', phoneNumber: '613' }, bo] });
  expect(change({ members: [bo] })).toMatchObject({ phoneNumber: '777' });
  expect(change({ members: [anna] })).toEqual({});
  // With another day of arrival, the day of departure has to be chosen again.
  expect(change({ dateOfArrival: new Date() })).toMatchObject({ dateDoreduruDeparture: null });
});
