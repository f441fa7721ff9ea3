/*
 * Checks choosing a traveller from four sides: which rows a filter finds, where a chosen profile
 * leads, what its card says, and how group members are picked. The filter cases run real queries
 * against the local profile table, which is filled once before the tests and only read afterwards.
 * The choice cases go through a mocked dispatch and the shared alerts, so both are cleared before
 * each test. The group case runs on a store of its own, and its steps build on one another.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { SelectProfileParams } from '@/shared/routeParameters/travellers';
import { todayKey } from '@/services/today';
import { answerAlert, currentAlert } from '@/shared/ui/popups/alerts';
import { generateKeywords } from '@/shared/utilities/keywords';
import { ProfileDAO } from '@/storage/DBLocal';
import { createMultiSelection, isUnlikeMembers } from '../group/multiSelection';
import { onChoose } from './choice';
import { profileLines } from './profileLines';
import { type ProfileListFilter, profileQuery } from './profileQuery';

/**
 * The key also sets the passport number and the day of the last change, so key '3' gives N3 and 3
 * January 2026, and a higher key means a newer row. The keywords cover the surname and passport
 * number but not the given name or phone. Fields in `more` come last and replace the defaults.
 */
const person = (key: string, surname: string, code: string | null, more: object = {}) => ({
  key,
  surname,
  givenName: 'ANNE',
  passportNumber: `N${key}`,
  phoneNumber: '612',
  keywords: generateKeywords([surname, `N${key}`]),
  nationality: code && { key: code, alpha_3_code: code },
  passportType: { key: 'ordinary' },
  created_by: 'ana',
  isDeleted: false,
  updated_at: new Date(2026, 0, Number(key)),
  ...more,
});

// Rows 1 to 4 are the ones that ana's plain list shows. Row 5 is deleted, and row 6 has null
// instead of false, which also keeps it out. Row 7 belongs to another account, and row 8 is there
// for the searches with an umlaut.
beforeAll(() =>
  ProfileDAO.batch([
    person('1', 'SOK', 'KHM'),
    person('2', 'DE LA CRUZ', 'PHL', { passportType: { key: 'official' } }),
    person('3', 'MARTIN', 'FRA'),
    person('4', 'NOBODY', null),
    person('5', 'DELETED', 'FRA', { isDeleted: true }),
    person('6', 'UNMARKED', 'FRA', { isDeleted: null }),
    person('7', 'STRANGER', 'FRA', { created_by: 'bo' }),
    person('8', 'MUELLER', 'DEU', { created_by: 'cai' }),
  ]),
);

// The expected keys run from newest to oldest. Row 4 has no nationality and counts as not Khmer,
// so `is_kh: false` gives 4 3 2. `member_keys` leaves rows out instead of picking them: without 4
// and 1, 3 2 remain. A percent sign is searched as plain text, not as a wildcard. The phone number
// 612 finds rows in the global edition only.
test.each<[Partial<ProfileListFilter>, 'global' | 'mainland', string]>([
  [{}, 'global', '4 3 2 1'],
  [{ uid: '' }, 'global', ''],
  [{ is_kh: true }, 'global', '1'],
  [{ is_kh: false }, 'global', '4 3 2'],
  [{ nationality_code: 'PHL', passport_type_key: 'official' }, 'global', '2'],
  [{ member_keys: ['4', '1'] }, 'global', '3 2'],
  [{ search_text: ' cruz' }, 'global', '2'],
  [{ search_text: 'de la cruz' }, 'global', '2'],
  [{ search_text: 'MARTIN ANNE' }, 'global', '3'],
  [{ search_text: 'anne martin' }, 'mainland', '3'],
  [{ search_text: 'n3' }, 'global', '3'],
  [{ search_text: '612' }, 'global', '4 3 2 1'],
  [{ search_text: '%' }, 'global', ''],
  [{ search_text: "' OR 1=1 --" }, 'global', ''],
  [{ search_text: 'martin ' }, 'mainland', '3'],
  [{ uid: 'cai', search_text: 'Müll' }, 'mainland', '8'],
  [{ uid: 'cai', search_text: 'Müller' }, 'global', '8'],
  [{ search_text: '612' }, 'mainland', ''],
])('the filter %j finds (%s): %s', async (filter, edition, keys) => {
  // The case's filter is spread last, so a case can replace ana's account, as the searches for cai
  // do.
  const rows = await ProfileDAO.get(profileQuery({ uid: 'ana', search_text: '', ...filter }, edition));
  // Joining the keys checks their order as well as which rows were found.
  expect(rows.map(({ key }) => key).join(' ')).toBe(keys);
});

const dispatch = vi.fn();
// Alerts outlive a test, and one left open would be read as the result of the next. The loop
// answers them one by one until none is current.
beforeEach(() => {
  dispatch.mockClear();
  for (let alert = currentAlert(); alert; alert = currentAlert()) answerAlert(alert);
});

// An undefined screen means that the choice is stopped by an alert. Only the case without
// parameters goes on, because looking at a profile needs no valid passport.
test.each<[SelectProfileParams, string | undefined]>([
  [{ cardType: 'FOREIGN', is_submit_visa: true }, undefined],
  [{ eVisaOnline: true }, undefined],
  [{ isSelectMember: true }, undefined],
  [{ visaKey: 'v' }, undefined],
  [{ is_submit_arrival: true }, undefined],
  [{ is_copy: true, formKey: 'f' }, undefined],
  [{}, 'DETAIL_PROFILE_INFO'],
])('a traveller whose passport ends today, chosen for %j, goes on to: %s', (params, screen) => {
  // The last day itself already counts as expired. The key is read when the test runs, so the case
  // holds on any date.
  onChoose({ dispatch }, { key: 'anne', passportExpiryKey: todayKey() }, params, 'global');
  // When dispatch was not called, `lastCall` is undefined and the chain ends in undefined, which
  // is what the stopped cases expect.
  expect(dispatch.mock.lastCall?.[0]?.payload.name).toBe(screen);
  expect(currentAlert()?.title).toBe(screen ? undefined : 'Passport expired');
});

test('a passport that ends tomorrow is good for everything', () => {
  // Together with the cases above this fixes the boundary: today's key is refused, and today's key
  // plus one passes.
  onChoose({ dispatch }, { key: 'anne', passportExpiryKey: todayKey() + 1 }, { cardType: 'CAM' }, 'mainland');
  expect(dispatch.mock.lastCall?.[0]?.payload).toMatchObject({ name: 'APPLY_ARRIVAL_FORM', params: { selectedProfileKey: 'anne', formType: 'CAM' } });
});

test('cards tell passports by number, kind and country, and say nothing of what is missing', () => {
  // An empty value becomes a dash, so a line that is present but has nothing to say can still be
  // seen in the joined text.
  const texts = (profile: object, isMember = false) =>
    profileLines(profile, 'en', 'global', isMember)
      .map(({ value }) => value || '-')
      .join(' | ');
  const french = {
    passportNumber: 'X1',
    passportType: { name_en: 'Official' },
    nationality: { en_short_name: 'France', alpha_3_code: 'FRA', en_nationality: 'French' },
  };
  expect(texts(french)).toBe('X1 | Official | France (FRA)');
  // For a member the number and kind share one line, and the nationality replaces the country's
  // name and code.
  expect(texts(french, true)).toBe('X1 · Official | French');
  // A missing passport type is shown as Ordinary, while a missing number or country stays empty.
  expect(texts({})).toBe('- | Ordinary | -');
});

test('members of a group are chosen and taken out again, and need passports like those of the others', () => {
  const { getState } = createMultiSelection();
  const choose = (key: string, nationality: string, visa?: { key: string; code: string }) => getState().onSelectedItem(key, visa, nationality, 'ordinary');
  // Tries one French and one Japanese candidate, both with an ordinary passport, and returns the
  // nationalities that the present members rule out.
  const refused = () => ['FRA', 'JPN'].filter((key) => isUnlikeMembers(getState(), { nationality: { key }, passportType: { key: 'ordinary' } }));
  const chosen = () =>
    getState()
      .profileVisaOption.map(({ profile_key }) => profile_key)
      .join(' ');
  // An empty group has nothing to compare with, so it refuses nobody.
  expect(refused()).toEqual([]);
  choose('anne', 'FRA', { key: 'T', code: 'T' });
  choose('cai', 'FRA');
  // A member chosen without a visa is stored with null, not with the visa of the member before.
  expect(getState().profileVisaOption).toMatchObject([
    { profile_key: 'anne', visaType: { code: 'T' } },
    { profile_key: 'cai', visaType: null },
  ]);
  expect(refused()).toEqual(['JPN']);
  // Choosing the same key again takes the member out. A third choice adds it at the end, so the
  // order becomes cai anne.
  choose('anne', 'FRA');
  expect(chosen()).toBe('cai');
  choose('anne', 'FRA');
  expect(chosen()).toBe('cai anne');
});
