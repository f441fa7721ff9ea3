/*
 * Checks which answers change by themselves when one field of a group's form is edited. Each case
 * calls `followGroup` with the new and the former values and looks at the returned changes alone,
 * so a property that is absent there means that the form keeps its value.
 */
import { expect, test } from 'vitest';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { useAuthStore } from '@/services/session/store';
import { today } from '@/services/today';
import { setEdition } from '@/shared/edition';
import { addMonth } from '@/shared/utilities/dates';
import { dayjs } from '@/shared/utilities/dayjs';
import { followGroup } from './followGroup';

const anna = { profile_key: 'anna', phoneNumber: '612' };
const bo = { profile_key: 'bo', phoneNumber: '777' };
/**
 * The departure is filled in here, so that a later null shows that it was cleared.
 */
const group: FormValues = { members: [anna, bo], phoneNumber: '612', dateDoreduruDeparture: new Date() };
/**
 * The first key counts as the edited field, so a call should change one field at a time.
 */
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
  // Anna leaves, Bo moves up to first place, and his number 777 replaces 612 in the group's form.
  expect(change({ members: [bo] })).toMatchObject({ phoneNumber: '777' });
  expect(change({ members: [anna] })).toEqual({});
  // With another day of arrival, the day of departure has to be chosen again.
  expect(change({ dateOfArrival: new Date() })).toMatchObject({ dateDoreduruDeparture: null });
});

test('at an airport, nobody in a group is declared for longer than their visa allows', () => {
  setEdition('global');
  useAuthStore.setState({ isCounter: true });
  const exempt = { ...bo, visaType: { limit_duration_of_stay: 14, limit_duration_of_stay_type: { key: 1, name: 'Day' } } };
  const departure = (members: GroupMember[]) => change({ members }).dateDoreduruDeparture;
  // Bo's 14 days end before the month that Anna gets alone, so the shorter stay counts for the
  // whole group.
  expect(departure([anna, exempt])).toEqual(dayjs(today()).add(14, 'day').toDate());
  expect(departure([anna])).toEqual(addMonth(today(), 1));
  useAuthStore.setState({ isCounter: false });
  expect(departure([anna, exempt])).toBeUndefined();
});
