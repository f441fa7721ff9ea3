import { expect, test, vi } from 'vitest';
import type { FormValues } from '@/shared/domain/formValues';
import { followGroup } from './followGroup';

// The doors of these features lead to screens, which need a browser or a phone.
vi.mock('@/app/modules/declaration_form', () => import('../../declaration_form/state/followArrival'));
vi.mock('@/app/modules/travel_sections', () => import('../../travel_sections/followTrip'));

const anna = { profile_key: 'anna', phoneNumber: '612' };
const bo = { profile_key: 'bo', phoneNumber: '777' };
const group: FormValues = { members: [anna, bo], phoneNumber: '612', dateDoreduruDeparture: new Date() };
const change = (changes: FormValues) => followGroup(Object.keys(changes)[0] as keyof FormValues, { ...group, ...changes }, group);

test('a group is reached through its first member', () => {
  expect(change({ phoneNumber: '613' })).toMatchObject({ members: [{ profile_key: 'anna', phoneNumber: '613' }, bo] });
  expect(change({ members: [bo] })).toMatchObject({ phoneNumber: '777' });
  expect(change({ members: [anna] })).toEqual({});
  // Another day of arrival asks for the departure again.
  expect(change({ dateOfArrival: new Date() })).toMatchObject({ dateDoreduruDeparture: null });
});
