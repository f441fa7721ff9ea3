/*
 * Pins down the rules of the visa, payment and review pages by calling their functions directly,
 * without rendering. One list of visa types, TYPES, feeds the visa cases and lends the payment
 * cases their tourist visa. Expected offers are written as keys or codes joined by blanks, so
 * their order is checked as well. Several tests pick types by position or slice, so inserting into
 * TYPES changes what they test.
 */
import { describe, expect, it } from 'vitest';
import { TYPE_OF_TRANSPORT, VEHICLE_TYPE } from '@/shared/domain/forms/formChoices';
import type { FormValues } from '@/shared/domain/forms/formValues';
import type { VisaExemption, VisaType } from '@/shared/domain/records/references';
import type { VisaApplicant, VisaConfig } from '@/shared/domain/visas/visaTypeOffers';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { paymentAmounts } from './paymentAmounts';
import { reviewSections } from './reviewSections';
import {
  chooseApplication,
  chooseOption,
  chooseVisaType,
  groupOptions,
  holdsVisa,
  isChosen,
  isStillOffered,
  type OfferSituation,
  offersCounter,
  visaOffers,
  visaTypesOf,
  worthwhileVisas,
} from './visaChoices';

const DAY = { key: 1, name: 'Day' };
/**
 * The second argument, when given, serves as key, code and codeKey alike: visa('T', 'T1', 100) is
 * T1 throughout. A transaction fee of 6 comes only with a fee, so T costs 30 + 6 and K nothing.
 */
const visa = (code: string, codeKey = code, fee_usd = 0): VisaType => ({
  key: codeKey,
  code: codeKey,
  codeKey,
  type: { key: 1 },
  fee_usd,
  transaction_fee: fee_usd ? 6 : 0,
  duration: 30,
  duration_type: DAY,
  limit_duration_of_stay: 30,
  limit_duration_of_stay_type: DAY,
});
/**
 * Shares its code with a paid type but not its key: 'freeA' and 'A' both have the code A, so a
 * lookup by code alone can't tell them apart.
 */
const free = (key: string, code: string): VisaType => ({ ...visa(code), key, code, type: { key: 5 }, is_private: true });

const TYPES = [
  visa('T', 'T', 30),
  visa('E', 'E', 35),
  visa('T', 'T1', 100),
  visa('K'),
  visa('D', 'D', 20),
  visa('A'),
  visa('B'),
  visa('C'),
  free('free', 'EXEMPTION'),
  free('freeA', 'A'),
  free('freeB', 'B'),
];

/**
 * The same list works in two directions. With is_included false, A, B and C are withheld and T E K
 * D remain; with it true, the listed A and C are all that is offered.
 */
const ordinary = { is_default: true, is_included: false, visa_types: ['A', 'B', 'C'] };
const diplomatic = { is_included: true, visa_types: ['A', 'C'] };
const french = { key: 'FRA' };

describe('the visa page of a declaration', () => {
  // The last two columns are the keys of the free options and the codes to apply for; an empty
  // string expects none. T1 appears only when the traveller's own nationality is listed for
  // several entries.
  const cases: [string, VisaApplicant, VisaConfig, free: string, toApplyFor: string][] = [
    ['ordinary passport', { passportType: ordinary }, {}, '', 'T E K D'],
    ['exempted', { passportType: ordinary, isExempt: true }, {}, 'VISA_EXEMPTION', 'T E K D'],
    ['diplomat', { passportType: diplomatic }, {}, '', 'A C'],
    ['exempted diplomat', { passportType: diplomatic, isExempt: true }, {}, 'VISA_EXEMPTION_A', 'A C'],
    ['several entries', { passportType: ordinary, nationality: french }, { visa_multi_entries: ['FRA'] }, '', 'T E T1 K D'],
    ['several entries for others', { passportType: ordinary, nationality: french }, { visa_multi_entries: ['DEU'] }, '', 'T E K D'],
    ['without visas online', { passportType: ordinary, isExempt: true }, { disable_visa_online: true }, 'VISA_EXEMPTION', ''],
    ['diplomat without visas online', { passportType: diplomatic }, { disable_visa_online: true }, '', 'A C'],
    ['K withdrawn', { passportType: ordinary }, { hide_visa_k: true, hide_voa: true }, '', 'T E D'],
    ['A, B and C withdrawn', { passportType: diplomatic, isExempt: true }, { hide_visa_abc: true }, 'VISA_EXEMPTION_A', ''],
    ['A and B withdrawn for a nationality', { passportType: diplomatic, nationality: french }, { disable_visa_ab_countries: ['FRA'] }, '', 'C'],
  ];
  it.each(cases)('offers: %s', (_, applicant, config, expectedFree, expected) => {
    const { exemptions, visaTypes, isOnline } = visaOffers(applicant, config, TYPES);
    expect(exemptions.map(({ option }) => option.key).join(' ')).toBe(expectedFree);
    // Visa types count only while isOnline holds. Switching off online visas empties the list for
    // an ordinary passport, yet a diplomat keeps A and C.
    expect((isOnline ? visaTypes : []).map(({ code }) => code).join(' ')).toBe(expected);
  });

  it('stores an option with each choice, and the visa type that belongs to it', () => {
    const exemption: VisaExemption = { key: 'x', limit_duration_of_stay: 14, limit_duration_of_stay_type: DAY };
    const stored = (option: (typeof VISA_OPTIONS)[keyof typeof VISA_OPTIONS]) => chooseOption(option, TYPES, exemption, 'global');
    // T1 is stored under the option VISA_T, so only the visa type tells it from T.
    expect(chooseVisaType(TYPES[2]!, 'global')).toMatchObject({ visaOption: { key: 'VISA_T' }, visaType: { code: 'T1', fee_usd: 100 } });
    // The 14 days of the exemption replace the 30 that freeB has in the list.
    expect(stored(VISA_OPTIONS.VISA_EXEMPTION_B)).toMatchObject({
      visaOption: { key: 'VISA_EXEMPTION_B' },
      visaType: { key: 'freeB', duration: 14, limit_duration_of_stay: 14 },
    });
    // The paid A must be found here, not freeA with the same code, and it keeps its own 30 days.
    expect(stored(VISA_OPTIONS.VISA_A).visaType).toMatchObject({ key: 'A', duration: 30 });
    expect(stored(VISA_OPTIONS.VOA)).toMatchObject({ visaOption: { key: 'VOA' }, visaType: null });
  });

  it('knows whether a visa that was chosen before can still be applied for', () => {
    const { VISA_T, VISA_K, VISA_C, VISA_EXTENSION } = VISA_OPTIONS;
    const [T, K, C] = ['T', 'K', 'C'].map((key) => TYPES.find((type) => type.key === key)!) as [VisaType, VisaType, VisaType];
    const withoutT = TYPES.filter((type) => type !== T);
    // This config switches online visas off. A declaration then loses T while an application keeps
    // it, and an extension, which has no visa type, stands even with an empty list of types.
    const online = { disable_visa_online: true };
    // The mainland declaration accepts C although visaOffers lists none for an ordinary passport.
    const cases: [OfferSituation['edition'], OfferSituation['form'], Parameters<typeof isStillOffered>[0], readonly VisaType[], VisaConfig, boolean][] = [
      ['global', 'application', { visaOption: VISA_T, visaType: T }, TYPES, {}, true],
      ['global', 'application', { visaOption: VISA_T, visaType: T }, withoutT, {}, false],
      ['global', 'application', { visaOption: VISA_K, visaType: K }, TYPES, { hide_visa_k: true }, false],
      ['global', 'declaration', { visaOption: VISA_T, visaType: T }, TYPES, online, false],
      ['global', 'application', { visaOption: VISA_T, visaType: T }, TYPES, online, true],
      ['global', 'declaration', { visaOption: VISA_EXTENSION, visaType: null }, [], online, true],
      ['mainland', 'declaration', { visaOption: VISA_C, visaType: C }, TYPES, {}, true],
      ['mainland', 'declaration', { visaOption: VISA_T, visaType: T }, withoutT, {}, false],
      ['mainland', 'application', { visaOption: VISA_K, visaType: K }, TYPES, { hide_visa_k: true }, false],
    ];
    for (const [edition, form, choice, types, config, expected] of cases) {
      const isOffered = isStillOffered({ ...choice, passportType: ordinary }, types, { edition, form, config });
      // The inputs stand on both sides so that a failure shows which case it was.
      expect([edition, form, choice.visaOption?.key, config, isOffered]).toEqual([edition, form, choice.visaOption?.key, config, expected]);
    }
  });

  it('marks an application of the traveller as chosen, and not the option that it has', () => {
    const choice = chooseApplication({ key: 'row', headerKey: 'header', visaType: { code: 'T1' } }, 'global');
    expect(choice).toMatchObject({ visaOption: { key: 'VISA_T', visaHeaderKey: 'header', visaDetailKey: 'row' }, visaType: { code: 'T1' } });
    // The stored option has the key VISA_T too, but also the keys of an application; comparing
    // option keys alone would mark both on the page.
    expect(isChosen(choice, VISA_OPTIONS.VISA_T)).toBe(false);
  });

  it('names the counter to whoever can only apply there, or wants to, and takes that for no visa', () => {
    const { VISA_T, VISA_EXTENSION, E_VISA, VOA } = VISA_OPTIONS;
    const offered = (config: VisaConfig, visaOption?: FormValues['visaOption']) =>
      offersCounter({ visaOption }, visaOffers({ passportType: ordinary }, config, TYPES));
    const isOff = { disable_visa_online: true };
    // With nothing chosen, the counter is named only if online visas are off and VOA isn't hidden.
    expect([offered({}), offered(isOff), offered({ ...isOff, hide_voa: true })]).toEqual([false, true, false]);
    expect([offered({}, VOA), offered({}, VISA_T)]).toEqual([true, false]);
    // An extension or an e-visa is already in hand; VOA and VISA_T are still to be obtained.
    expect([VISA_EXTENSION, E_VISA, VOA, VISA_T].map((visaOption) => holdsVisa({ visaOption }))).toEqual([true, true, false, false]);
  });

  it('groups the options so that whoever has no visa finds a way to one', () => {
    const groups = (config: VisaConfig) =>
      groupOptions(visaOffers({ passportType: ordinary, isExempt: true }, config, TYPES).options).map(({ options }) => options.map(({ key }) => key).join(' '));
    // VOA stands last, beside the visas already held, while others can be applied for online.
    // Without those it moves up to be the second group, and if it is hidden too, that group stays
    // but is empty.
    expect(groups({})).toEqual(['VISA_EXEMPTION', 'VISA_T VISA_E VISA_K VISA_D', 'VISA_EXTENSION E_VISA VOA']);
    expect(groups({ disable_visa_online: true })).toEqual(['VISA_EXEMPTION', 'VOA', 'VISA_EXTENSION E_VISA']);
    expect(groups({ disable_visa_online: true, hide_voa: true })).toEqual(['VISA_EXEMPTION', '', 'VISA_EXTENSION E_VISA']);
  });

  it('leaves a choice among the visas of a kind to those who may enter several times', () => {
    const codes = (types: readonly VisaType[]) => types.map(({ code }) => code);
    expect(codes(visaTypesOf(VISA_OPTIONS.VISA_T, true, TYPES.slice(0, 5)))).toEqual(['T', 'T1']);
    expect(visaTypesOf(VISA_OPTIONS.VISA_T, false, TYPES)).toEqual([]);
    // K has a single type, so there is nothing to choose even with several entries.
    expect(visaTypesOf(VISA_OPTIONS.VISA_K, true, TYPES)).toEqual([]);
    // Thirty days without a visa make T pointless, as it allows no more; E and T1 are kept despite
    // their equal 30 days.
    expect(codes(worthwhileVisas(TYPES.slice(0, 3), { key: 'x', limit_duration_of_stay: 30, limit_duration_of_stay_type: DAY }))).toEqual(['E', 'T1']);
    // When 14 days rule nothing out, the very same array comes back, which toBe checks by
    // identity.
    expect(worthwhileVisas(TYPES, { key: 'x', limit_duration_of_stay: 14, limit_duration_of_stay_type: DAY })).toBe(TYPES);
  });
});

describe('the payment page', () => {
  const tourist = TYPES[0];
  const cash = { key: 'CASH' };
  // The bill is 30 plus a transaction fee of 6. Cash and the counter drop the 6 in the global
  // edition, cash doesn't on the mainland, and the waiver works in both.
  it.each([
    ['card', { edition: 'global' }, 36],
    ['cash', { edition: 'global', payment_option: cash }, 30],
    ['counter', { edition: 'global', isCounter: true }, 30],
    ['fee waived', { edition: 'global', config: { disable_transaction_fee: true } }, 30],
    ['mainland cash', { edition: 'mainland', payment_option: cash }, 36],
    ['mainland, fee waived', { edition: 'mainland', config: { disable_transaction_fee: true } }, 30],
  ] as const)('asks for the sum of the bill: %s', (_, situation, total) => {
    expect(paymentAmounts({ visaType: tourist }, situation).total).toBe(total);
    const ownApplication = { visaType: tourist, visaOption: { ...VISA_OPTIONS.VISA_T, visaHeaderKey: 'before' } };
    // Only the first two members are billed, 2 × 36 = 72 by card: the third already has an
    // application and the fourth no visa.
    expect(paymentAmounts({ members: [{ visaType: tourist }, { visaType: tourist }, ownApplication, {}] }, situation).total).toBe(2 * total);
  });
});

describe('the review', () => {
  // Sections and rows become objects keyed by title and label, so of two rows with one label only
  // the last would be seen.
  const read = (values: Parameters<typeof reviewSections>[0], isMember = false, language: 'en' | 'kh' = 'en') =>
    Object.fromEntries(reviewSections(values, { isMember, edition: 'global', language }).map(({ title, rows }) => [title, Object.fromEntries(rows)]));

  it('shows the journey by its mode, and none of it to a member of a group', () => {
    const flight = {
      modeOfTravel: 'AIR',
      typeOfAirTransport: TYPE_OF_TRANSPORT.COMMERCIAL,
      flightNumber: 'k6 721',
      carrierCode: { name: 'Air', iata: 'K6' },
    } as const;
    expect(read(flight).modeTravel).toMatchObject({ 'Flight Code': 'Air', 'Flight number': 'K6721' });
    // A bare number gets the carrier's code in front, while 'k6 721' above has it already and must
    // not get it twice.
    expect(read({ ...flight, flightNumber: '721' }).modeTravel).toMatchObject({ 'Flight number': 'K6721' });
    expect(read({ ...flight, flightNumber: null }).modeTravel).toMatchObject({ 'Flight number': null });
    const bus = { modeOfTravel: 'LAND', vehicleType: VEHICLE_TYPE.BUS, vehicleCompanyName: 'Giant' } as const;
    // The flight's answers are still among the values, yet no row shows them once the mode is
    // LAND.
    expect(read({ ...flight, ...bus }).modeTravel).toEqual({ 'Travel purpose': undefined, 'Type of vehicle': 'Bus', 'Company name': 'Giant' });
    expect(Object.keys(read(flight, true))).toEqual(['PassportDetail', 'ContactDetail']);
  });

  it('names what was chosen in the language, and what was typed where nothing was chosen', () => {
    const holiday = { name_en: 'Holiday', name_kh: 'វិស្សមកាល' };
    expect(Object.values(read({ travelPurposeOption: holiday, travelPurpose: 'Rest' }, false, 'kh').modeTravel ?? {})).toEqual([holiday.name_kh]);
    expect(read({ travelPurpose: 'Rest' }).modeTravel).toEqual({ 'Travel purpose': 'Rest' });
    expect(read({ socialText: '@a' }).ContactDetail).toHaveProperty('Social media', undefined);
    // Month 4 is May. The date is local midnight, so formatting it in UTC would give the 6th in
    // time zones ahead of UTC.
    expect(read({ dateOfBirth: new Date(1988, 4, 7) }).PassportDetail).toMatchObject({ 'Date of birth': '1988-05-07' });
  });
});
