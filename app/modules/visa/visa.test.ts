/*
 * Tests how applications are shown and opened: the approval card, the name of a visa, the route
 * that a tapped row leads to and the sections of the detail page. The cases start from one granted
 * application made by row() and change only the fields that matter to them. Card lines are read
 * through linesOf, which turns the label and value pairs into an object.
 */
import { expect, it } from 'vitest';
import type { Edition } from '@/shared/domain/edition';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { LanguageCode } from '@/shared/i18n/catalogue';
import { visaName } from '@/shared/domain/visas/visaTexts';
import { approvalCard } from './approvalCard';
import { visaSections } from './detail/visaSections';
import { onVisaCard } from './onVisaCard';

const GRANTED = { key: 20, text: 'Granted' };
const REFUSED = { key: 10, text: 'Rejected' };
const DRAFT = { key: 2, text: 'Draft' };
const DAYS = { limit_duration_of_stay: 30, limit_duration_of_stay_type: { key: 1, name: 'Day' } };

/**
 * The changes are spread last, so a case can also blank a default, as with `headerKey: null`. The
 * key and headerKey differ, so a test can tell which one was used.
 */
const row = (more: Partial<VisaMovement> = {}): VisaMovement => ({
  key: 'detail',
  headerKey: 'header',
  profile_key: 'anna',
  status: GRANTED,
  surname: 'BERG',
  givenName: 'ANNA',
  nationality: { en_nationality: 'French', kh_nationality: 'បារាំង', alpha_3_code: 'FRA' },
  visaType: { code: 'T', ...DAYS },
  application_no: '26120000042',
  ...more,
});

/** The lines of the card below the QR code. */
const linesOf = (more: Partial<VisaMovement>, edition: Edition = 'global', language: LanguageCode = 'en') =>
  Object.fromEntries(approvalCard(row(more), edition, language)?.visa ?? []);

it('tells how an application went', () => {
  expect(approvalCard(row(), 'global', 'kh')).toMatchObject({
    title: 'VisaApprovalConfirmation',
    name: 'BERG ANNA',
    person: [{}, ['nationality', 'បារាំង · FRA']],
  });
  // The leader's name replaces the traveller's, even if only the surname is known: SOK, not BERG
  // ANNA.
  expect(approvalCard(row({ groupLeader: { surname: 'SOK' } }), 'global', 'en')?.name).toBe('SOK');
  expect(approvalCard(row({ status: DRAFT }), 'global', 'en')?.title).toBe('dravelin');
  // An application with the option E_VISA has a card in the mainland edition only.
  expect(approvalCard(row({ visaOption: { key: 'E_VISA' } }), 'global', 'en')).toBeNull();
  expect(approvalCard(row({ visaOption: { key: 'E_VISA' } }), 'mainland', 'en')).not.toBeNull();
  // Arrays are compared in order, so this fixes the sequence of the labels too. A refused
  // application lists no length of stay, although the row holds 30 days.
  expect(Object.keys(linesOf({ status: REFUSED }))).toEqual(['applicationNo', 'VisaType', 'IntendedDateOfEntry', 'PortofEntry']);
});

it('shows the length of the stay and only dates that are stored', () => {
  // Months count from 0 in a Date: 11 is December and 0 is January, so the expiry reads
  // 19/01/2027.
  const issued = { issue_date: new Date(2026, 11, 20), exp_visa_date: new Date(2027, 0, 19) };
  const applied = { application_date: new Date(2026, 11, 1) };
  // Where both are stored, exp_visa_date_key wins over exp_visa_date: 20270201 gives 01/02/2027,
  // not 19/01/2027. An application date alone never stands in for a missing date of issue, in
  // either edition.
  const cases: [Partial<VisaMovement>, object, Edition?][] = [
    [issued, { lengthOfStay: '30 Day (Single Entry)', Remark: 'Employment not permitted', VisaGrantedDate: '20/12/2026', VisaExpiredDate: '19/01/2027' }],
    [{ ...issued, exp_visa_date_key: 20270201 }, { VisaExpiredDate: '01/02/2027' }],
    [
      { ...issued, visaType: { code: 'K', entry_type: { key: 2 } } },
      { lengthOfStay: 'Multiple Entries', VisaExpiredDate: undefined },
    ],
    [{ visaType: { code: 'E1', ...DAYS } }, { Remark: undefined, VisaGrantedDate: undefined, VisaExpiredDate: undefined }],
    [applied, { VisaGrantedDate: undefined, VisaExpiredDate: undefined }],
    [applied, { VisaGrantedDate: undefined, VisaExpiredDate: undefined }, 'mainland'],
    [{ ...applied, ...issued }, { VisaGrantedDate: '20/12/2026', VisaExpiredDate: '19/01/2027' }, 'mainland'],
  ];
  for (const [more, lines, edition] of cases) {
    const shown = linesOf(more, edition);
    // Laying the expected lines over the shown ones compares only the labels that a case names. As
    // toEqual treats undefined like a missing property, `Remark: undefined` demands that the line
    // has no value.
    expect(shown).toEqual({ ...shown, ...lines });
  }
});

it('says once that it is a visa', () => {
  // The word is added only where the name lacks it, and stands alone when there is no visa type.
  expect([{ name_en: 'Tourist visa' }, { name: 'Tourist' }, null].map((visaType) => visaName(visaType, 'en'))).toEqual([
    'Tourist visa',
    'Visa Tourist',
    'Visa',
  ]);
});

it('opens what the officers have as a detail, and anything else in its form', () => {
  const group = { type: { key: 1, name: 'group' } as const };
  // The first row is a granted group: its progress is checked before its type, so it opens the
  // detail and not the group form. The last row has neither headerKey nor profile_key, so its own
  // key and the leader's key take their places.
  const cases: [Partial<VisaMovement>, string, object][] = [
    [group, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: 'detail', title: 'Dravelin' }],
    [{ status: REFUSED }, 'DETAIL_E_VISA_INFO', {}],
    [{ status: DRAFT }, 'APPLY_VISA_FORM', { visaHeaderKey: 'header', selectedProfileKey: 'anna', is_copy: true }],
    [
      { status: DRAFT, ...group, headerKey: null, profile_key: null, groupLeader: { key: 'leader' } },
      'APPLY_GROUP_VISA_FORM',
      { visaHeaderKey: 'detail', selectedProfileKey: 'leader' },
    ],
  ];
  for (const [more, name, params] of cases) {
    const opened: unknown[] = [];
    // The fake navigation only collects actions. Comparing with an array of one also proves that
    // exactly one route was opened.
    onVisaCard(row(more), { dispatch: (action) => void opened.push(action) }, { title: 'Dravelin', is_copy: true });
    expect(opened).toMatchObject([{ payload: { name, params } }]);
  }
});

it.each(['global', 'mainland'] as const)('%s: names the kind of passport only where the record has it', (edition) => {
  // Searches the rows of all sections for either label, so the same check works in both editions.
  const kindIn = (more: Partial<VisaMovement>) =>
    visaSections(row(more), edition, 'en')
      .flatMap(({ rows }) => rows)
      .find(([label]) => ['Document type', 'Passport type'].includes(label))?.[1];
  expect(kindIn({ passportType: { key: 'diplomatic', name_en: 'Diplomatic passport' } })).toBe('Diplomatic passport');
  expect(kindIn({})).toBeUndefined();
});
