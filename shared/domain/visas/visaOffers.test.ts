/*
 * Checks the rules that decide which visa options, visa types and payment methods a traveller is
 * offered, and what follows from a choice. Most cases pass a small applicant and a remote
 * configuration to one function and compare the resulting keys or codes, order included, because
 * the forms show the lists in the order they are returned. The options come from the real table,
 * so a changed row, code or sort number there can change the results here.
 */
import { describe, expect, it } from 'vitest';
import { offeredPaymentOptions, PAYMENT_OPTIONS_ARRAY } from './paymentOptions';
import type { VisaType } from '../records/references';
import { offeredNewVisas, offeredVisaOptions } from './visaOffers';
import { findVisaOption, VISA_OPTIONS, visaOptionText } from './visaOptions';
import { isPaidInForm } from './visaOptionSets';
import { findVisaType, offeredVisaTypes } from './visaTypeOffers';

const keys = (list: readonly { key?: string | null }[]) => list.map(({ key }) => key);
const ordinary = { is_default: true };
/**
 * The list holds what is allowed, as `is_included` is true. The letter A admits both visa A and
 * its exemption, whose `code_ref` is A.
 */
const diplomatic = { is_default: null, is_included: true, visa_types: ['A'] };

describe('the visa step of a declaration', () => {
  // Visa D comes last because its sort number is 8, after 7 for the counter. Visa C is absent
  // because an ordinary passport gets none of the special passport options.
  const usual = ['VISA_T', 'VISA_E', 'VISA_K', 'VISA_EXTENSION', 'E_VISA', 'VOA', 'VISA_D'];
  // Without a list no visa counts as listed, and a falsy `is_included` then allows all five
  // special options. Equal sort numbers keep the order of the input, which puts K after C here.
  const allSpecial = ['VISA_EXEMPTION_A', 'VISA_EXEMPTION_B', 'VISA_A', 'VISA_B', 'VISA_C', 'VISA_K', 'VISA_EXTENSION', 'E_VISA'];
  // The diplomat row shows that `disable_visa_online` changes nothing for a special passport: only
  // the branch for the default passport type reads it.
  it.each([
    ['ordinary passport', { passportType: ordinary }, {}, usual],
    ['exempt', { passportType: ordinary, isExempt: true }, {}, ['VISA_EXEMPTION', ...usual]],
    ['no visas online', { passportType: ordinary, isExempt: true }, { disable_visa_online: true }, ['VISA_EXEMPTION', 'VISA_EXTENSION', 'E_VISA', 'VOA']],
    ['some hidden', { passportType: ordinary }, { hide_voa: true, hide_visa_k: true }, ['VISA_T', 'VISA_E', 'VISA_EXTENSION', 'E_VISA', 'VISA_D']],
    [
      'diplomat',
      { passportType: diplomatic, isExempt: true },
      { disable_visa_online: true },
      ['VISA_EXEMPTION_A', 'VISA_A', 'VISA_K', 'VISA_EXTENSION', 'E_VISA'],
    ],
    ['no list of visas', { passportType: { is_included: null } }, {}, allSpecial],
    [
      'nationality without A and B',
      { passportType: {}, nationality: { key: 'fr' } },
      { disable_visa_ab_countries: ['fr'] },
      allSpecial.filter((key) => key !== 'VISA_A' && key !== 'VISA_B'),
    ],
  ])('offers by passport and configuration: %s', (_, applicant, config, expected) => {
    expect(keys(offeredVisaOptions(applicant, config, []))).toEqual(expected);
  });

  it('takes stay and fee from the visa type of the same code', () => {
    // The fee of 0 comes out as null, so a free visa and a missing price can't be told apart by
    // this field.
    const [first] = offeredVisaOptions({ passportType: ordinary }, null, [{ code: 'T', duration: 30, fee: 0 }]);
    expect(first).toMatchObject({ key: 'VISA_T', duration: 30, fee: null });
  });
});

it('offers new visas by passport in the mainland application form', () => {
  expect(keys(offeredNewVisas({ passportType: ordinary }, { hide_visa_k: true }, []))).toEqual(['VISA_T', 'VISA_E', 'VISA_C', 'VISA_D']);
  // The passport's own list plays no part in this form: it names only A, yet A, B and C are all
  // offered.
  expect(keys(offeredNewVisas({ passportType: diplomatic }, null, []))).toEqual(['VISA_A', 'VISA_B', 'VISA_C']);
});

it('finds the visa type of an option and the option of a visa type', () => {
  // Both types have the code A, so the code alone can't decide. The exemption has to find the one
  // whose `type` key is 5.
  const types: VisaType[] = [
    { key: 'exempt', code: 'A', type: { key: 5 } },
    { key: 'visa', code: 'A', type: { key: 1 } },
  ];
  const { VISA_EXEMPTION_A, VISA_A, E_VISA } = VISA_OPTIONS;
  expect([VISA_EXEMPTION_A, VISA_A, E_VISA].map((option) => findVisaType(option, types)?.key)).toEqual(['exempt', 'visa', undefined]);
  // The first matching row wins: "TE" gives T because that row precedes E, and "EXEMPTION" also
  // contains T and E but meets its own row first.
  expect(['T1', 'E2', 'TE', 'EXEMPTION', 'X', null].map((code) => findVisaOption(code)?.key)).toEqual([
    'VISA_T',
    'VISA_E',
    'VISA_T',
    'VISA_EXEMPTION',
    'VISA_X',
    undefined,
  ]);
});

it('asks for a payment in the form by the price, and never for a visa that is granted on letters', () => {
  const { VISA_T, VISA_K, VOA, VISA_EXTENSION, VISA_EXEMPTION_A } = VISA_OPTIONS;
  const added = findVisaOption('X');
  // An absent price and a null price differ: undefined means unknown, so the answer is yes, while
  // null stands for free.
  const cases: [Parameters<typeof isPaidInForm>[0], boolean][] = [
    [{ visaOption: VISA_T, visaType: { code: 'T', fee_usd: 30 } }, true],
    [{ visaOption: VISA_T, visaType: { code: 'T', fee_usd: null } }, false],
    [{ visaOption: VISA_T, visaType: { code: 'T' } }, true],
    [{ visaOption: VISA_K, visaType: { code: 'K', fee_usd: 30 } }, false],
    [{ visaOption: VISA_K }, false],
    [{ visaOption: added, visaType: { code: 'X', fee_usd: '12.5' } }, true],
    [{ visaOption: added, visaType: { code: 'X', fee_usd: 0 } }, false],
    [{ visaOption: VISA_EXEMPTION_A, visaType: { code: 'A', fee_usd: 30 } }, false],
    [{ visaOption: VISA_EXTENSION }, false],
    [{ visaOption: VOA }, false],
    [{}, true],
  ];
  // The choice stands on both sides of the comparison so that a failure shows which case broke.
  for (const [choice, expected] of cases) expect([choice, isPaidInForm(choice)]).toEqual([choice, expected]);
});

describe('visas to apply for', () => {
  const type = (codeKey: string, order?: number) => ({ codeKey, order, code: codeKey });
  const types = [type('E', 2), type('T', 2), type('T1', 3), type('A', 4), type('B', 5), type('K', 6), type('D'), { ...type('X', 0), is_private: true }];
  // Here the list names what is not allowed. K is on it, and the expected results still offer K.
  const ordinary = { is_default: true, is_included: false, visa_types: ['A', 'B', 'K'] };
  const french = { key: 'fr' };
  it.each([
    ['ordinary passport', { passportType: ordinary }, {}, 'T E K D'],
    ['several entries', { passportType: ordinary, nationality: french }, { visa_multi_entries: ['fr'] }, 'T E T1 K D'],
    ['diplomat', { passportType: { is_included: true, visa_types: ['A', 'B'] } }, {}, 'A B'],
    [
      'nationality without A and B',
      { passportType: { is_included: true, visa_types: ['A', 'E'] }, nationality: french },
      { disable_visa_ab_countries: ['fr'] },
      'E',
    ],
    ['passport that limits nothing', { passportType: { visa_types: [] } }, { hide_visa_k: true, hide_visa_abc: true }, 'T E D'],
  ])('%s', (_, applicant, config, expected) => {
    expect(
      offeredVisaTypes(applicant, config, types)
        .map(({ code }) => code)
        .join(' '),
    ).toBe(expected);
  });
});

it('names a stored option in the language, and one that only the server knows as it is stored', () => {
  const stored = { key: 'VISA_T', text: 'Apply visa T' };
  expect([visaOptionText(stored, 'fr'), visaOptionText(stored, 'es')]).toEqual(['Demander le visa T', 'Solicitar visa T']);
  expect([visaOptionText({ key: 'X', text: 'Own' }, 'kh'), visaOptionText({}, 'kh', 'note')]).toEqual(['Own', '']);
});

it('offers payment methods by place and nationality', () => {
  const all = PAYMENT_OPTIONS_ARRAY.map(({ key }) => key);
  const situation = { edition: 'global' as const, portOfEntry: { key: 'PNH' }, nationality: { alpha_3_code: 'FRA' } };
  // Hiding every method leaves cash as the only possible result, so the cases below show just when
  // place and nationality bring it back.
  const config = { hide_payment_options: all, port_allow_payment_cash: ['PNH'], country_allow_payment_cash: ['FRA'] };
  expect(keys(offeredPaymentOptions(situation, null))).toEqual(all);
  expect(keys(offeredPaymentOptions(situation, config))).toEqual(['CASH']);
  // The nationality alone isn't enough: port and country both have to be on their lists.
  expect(offeredPaymentOptions({ ...situation, portOfEntry: null }, config)).toEqual([]);
  expect(offeredPaymentOptions({ ...situation, edition: 'mainland' }, config)).toEqual([]);
  expect(keys(offeredPaymentOptions({ ...situation, edition: 'mainland', isCounter: true }, config))).toEqual(['CASH']);
  expect(keys(offeredPaymentOptions({ ...situation, isCounter: true }, null))).toEqual(['CASH']);
});
