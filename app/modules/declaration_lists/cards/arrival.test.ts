/*
 * Checks what a declaration's card leads to and what it says: the route that a tap or a menu row
 * opens, the menu rows that a status allows, and the texts for name, country and visa. The
 * handlers run without a screen, against a navigation that merely records what is dispatched.
 * Settings come from the real session store, so they are reset before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { useAuthStore } from '@/services/session/store';
import { arrivalMenu } from '@/shared/domain/menus';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { setEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import { cardFacts, isExpired, menuLocks } from './cardFacts';
import { onArrivalCard } from './onArrivalCard';
import { onArrivalMenu } from './onArrivalMenu';

// Vitest hoists these calls above the imports, so the empty modules are in place before the menu's
// actions load.
vi.mock('@/platform/capture', () => ({}));
vi.mock('@/platform/share', () => ({}));

/**
 * Day keys are compared as numbers, so `TODAY + 1` is enough to make a declaration expire.
 */
const TODAY = 20261223;
const GROUP = { type: { key: 1, name: 'group' } } as const;

/**
 * By default this is the header row of a single traveller, whose own key and header key are the
 * same. `more` is spread last and so can replace any field, even `type`.
 */
const row = (status: number, more: Partial<ArrivalMovement> = {}): ArrivalMovement => ({
  key: 'header',
  headerKey: 'header',
  isHeader: true,
  visa_key: 'visa',
  type: { key: 2, name: 'individual' },
  status: { key: status, text: '' },
  dateArrivalKey: TODAY,
  ...more,
});

/** The route that an action opens, with its parameters. */
function opened(act: (navigation: Parameters<typeof onArrivalCard>[1]) => void): unknown {
  // Only the first recorded route is returned. If nothing was dispatched the result is
  // `undefined`, which the tests read as "opens nothing".
  const routes: unknown[] = [];
  act({ dispatch: (action) => void routes.push((action as { payload: { name: string; params: object } }).payload) });
  const [route] = routes as { name: string; params: object }[];
  return route && [route.name, route.params];
}

beforeEach(() => useAuthStore.setState({ config: null, isCounter: false }));

it('opens the detail of what is handed in, and anything else in its form', () => {
  const open = (item: ArrivalMovement) => opened((navigation) => onArrivalCard(item, navigation));
  const form = { formKey: 'header', visaKey: 'visa' };
  for (const status of [1, 3, 4, 5]) {
    // A header row passes `travellerKey: undefined`. `toEqual` ignores undefined properties, so it
    // isn't named here.
    const detail = { title: 'Submission (Khmer Citizen)', selectedSubmissionKey: 'header' };
    expect(open(row(status, { isKhmerCitizen: true }))).toEqual(['DETAIL_SUMMIT_INFO', detail]);
  }
  expect(open(row(2, { profile_key: 'anna' }))).toEqual(['APPLY_ARRIVAL_FORM', { ...form, selectedProfileKey: 'anna' }]);
  // Without a header key the form falls back on the row's own key, and without a profile key the
  // leader's key selects the profile.
  expect(open(row(10, { headerKey: null, groupLeader: { key: 'leader' } }))).toEqual(['APPLY_ARRIVAL_FORM', { ...form, selectedProfileKey: 'leader' }]);
  expect(open(row(2, GROUP))).toEqual(['APPLY_GROUP_ARRIVAL', form]);

  // With group submission disabled, the draft of a group opens nothing. One that was handed in
  // still opens its page, since that path never reaches the form.
  useAuthStore.setState({ config: { disable_group_submission: true } });
  expect(open(row(2, GROUP))).toBeUndefined();
  const group = { title: 'Submission (Foreigner Citizen)', selectedSubmissionKey: 'header' };
  expect(open(row(3, GROUP))).toEqual(['DETAIL_SUMMIT_INFO', group]);
  // A search finds the row of one traveller.
  expect(open(row(3, { ...GROUP, key: 'anna', isHeader: false }))).toEqual(['DETAIL_SUMMIT_INFO', { ...group, travellerKey: 'anna' }]);
});

it('leads on from the menu, and copies no group over itself', () => {
  // No `card` is passed to the menu's handler, which is why SHARE has nothing to open below.
  const choose = (key: 'COPY' | 'EDIT' | 'COPY_FOR_NEW_PROFILE' | 'SHARE', more = {}) =>
    opened((navigation) => onArrivalMenu({ key }, row(1, more), navigation));
  const form = { formKey: 'header', visaKey: 'visa' };
  expect(choose('COPY', { profile_key: 'anna' })).toEqual(['APPLY_ARRIVAL_FORM', { ...form, is_copy: true, selectedProfileKey: 'anna', isFurther: true }]);
  expect(choose('EDIT')).toEqual(['APPLY_ARRIVAL_FORM', { ...form, is_copy: false }]);
  expect(choose('EDIT', GROUP)).toEqual(['APPLY_GROUP_ARRIVAL', form]);
  expect(choose('COPY', GROUP)).toBeUndefined();
  expect(choose('SHARE')).toBeUndefined();
  expect(choose('COPY_FOR_NEW_PROFILE')).toEqual(['SELECT_PROFILE', { is_copy: true, formKey: 'header' }]);
  // At a counter of the global edition the new profile starts from the route "MRZ" instead of the
  // list of profiles, and `toRoute` names where to go on.
  setEdition('global');
  useAuthStore.setState({ isCounter: true });
  expect(choose('COPY_FOR_NEW_PROFILE')).toEqual(['MRZ', { is_copy: true, formKey: 'header', toRoute: 'NEW_PROFILE' }]);
});

it('offers on a card what its status allows', () => {
  // `slice(1)` leaves out the first row of the menu. Without `today`, nothing expires.
  const menu = (item: ArrivalMovement, today?: number) =>
    arrivalMenu('global', null, menuLocks(item, { expired: isExpired(item, today) }))
      .map(({ key }) => key)
      .slice(1)
      .join();
  expect(menu(row(2))).toBe('COPY,EDIT,DELETE');
  // On the day of arrival itself the declaration is still valid: it can be edited, but not
  // deleted, as it is no draft. One day later the two are swapped.
  expect(menu(row(1), TODAY)).toBe('COPY,EDIT');
  expect(menu(row(1), TODAY + 1)).toBe('COPY,DELETE');
  // All four are checked a day late. Status 5 has arrived, which locks both editing and deleting.
  // Status 10 doesn't count as handed in, so it can't expire and stays editable.
  expect([3, 4, 5, 10].map((status) => menu(row(status), TODAY + 1))).toEqual(['COPY,DELETE', 'COPY,DELETE', 'COPY', 'COPY,EDIT']);
  expect(menu(row(2, GROUP))).toBe('EDIT,DELETE');
});

it('names the traveller or the group, and the visa', () => {
  const leader = { surname: 'SOK', givenName: 'DARA', nationality: { en_short_name: 'France', kh_short_name: 'បារាំង', alpha_3_code: 'FRA' } };
  // The leader's name is used for a single traveller too, when the row has a leader. Details that
  // are missing give empty texts, not `undefined`.
  expect(cardFacts(row(1, { groupLeader: leader }), 'kh')).toMatchObject({ name: 'SOK DARA', country: 'បារាំង · FRA', passportType: '', visa: '' });
  expect(cardFacts(row(1, { ...GROUP, groupName: 'Family', groupLeader: leader }), 'en')).toMatchObject({ name: 'Family', country: 'France · FRA' });

  const visa = (more: Partial<ArrivalMovement>) => cardFacts(row(1, more), 'en').visa;
  // The type of visa wins over the option's text, so the first check expects "T". Without a type
  // the option's own text is used. VOA is among the options that override the type, and its text
  // is found by its key.
  const tourist = { visaType: { code: 'T' }, visaOption: { key: 'VISA_T', text: 'Apply visa T' } };
  expect(visa(tourist)).toBe(`${strings('VisaType')}: T`);
  expect(visa({ ...tourist, visaType: null })).toBe('Apply visa T');
  expect(visa({ ...tourist, visaOption: { key: 'VOA' } })).toBe('Apply for visa at Visa on Arrival counter');
});
