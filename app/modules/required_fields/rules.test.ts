/*
 * Runs the rules for required fields and for days against tables of form values, and compares the
 * names of the fields that they return or refuse. The tables of field rules pass their facts as an
 * argument instead of reading them from the store. The limit on a stay also depends on the edition
 * and the session store, so the counter's test sets both and changes them again at its end.
 * Journeys are counted in days from now, and therefore don't go out of date.
 */
import { expect, test } from 'vitest';
import { OTHER_ORDER, TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT, YES_NO_DECLARATION_DATA_OBJ } from '@/shared/domain/forms/formChoices';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { toDateKey } from '@/shared/utilities/dates';
import {
  type ArrivalStep,
  type GroupArrivalStep,
  type MemberArrivalStep,
  validateArrivalForm,
  validateGroupArrivalForm,
  validateMemberArrivalForm,
} from './arrivalFields';
import { checkAnswers, checkArrivalDay } from './commonFields';
import { checkPassportOnArrival, checkPassportOnEntry } from './passport';
import { modifyValidateProfileField } from './profileFields';
import type { RuleFacts } from './ruleFacts';
import { validateGroupVisaForm, validateMemberVisaForm, validateVisaForm, type VisaStep } from './visaFields';
import { checkStay, checkVisaEnd } from './visaTime';
import { useAuthStore } from '@/services/session/store';
import { setEdition } from '@/shared/edition';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';

/**
 * A null config waives nothing and demands no further contact, because the rules read it with `?.`
 * and get undefined.
 */
const global: RuleFacts = { edition: 'global', isCounter: false, config: null };
const counter: RuleFacts = { ...global, isCounter: true };
const mainland: RuleFacts = { ...global, edition: 'mainland' };
/**
 * Two separate switches: the first covers visas that a traveller holds other than an e-Visa, the
 * second covers `E_VISA`.
 */
const waived: RuleFacts = { ...mainland, config: { disable_stay_permit_requirement: true, disable_e_visa_requirement: true } };

/**
 * With a `visaHeaderKey` the option stands for an earlier application, and the rules stop before
 * the visa type, the letters and the existing visa.
 */
const option = (key: string, visaHeaderKey?: string): FormValues => ({ visaOption: { key, visaHeaderKey } });
const visaA: FormValues = { ...option('VISA_A'), visaType: { code: 'A', type: { key: 1 } } };
/**
 * In the global edition `visaA` brings the two pictures with it, but this type counts as an
 * exemption and doesn't.
 */
const exempt: FormValues = { ...option('VISA_EXEMPTION'), visaType: { code: 'T', type: { key: 5 } } };
/**
 * The rules compare nothing but `order`. The row with order 998 shows that another entry asks for
 * no words of the traveller's own.
 */
const other = { order: OTHER_ORDER };
const citizen: FormValues = { isKhmerCitizen: true };
const hotel: FormValues = { accommodationType: TYPE_OF_ACCOMMODATION.HOTEL };
const home: FormValues = { accommodationType: TYPE_OF_ACCOMMODATION.PRIVATE_RESIDENTIAL };
/**
 * A private plane needs `carrierName` in place of `flightNumber`, which is also what the rules ask
 * for while the type of transport is still unknown.
 */
const byPrivatePlane: FormValues = { modeOfTravel: 'AIR', typeOfAirTransport: TYPE_OF_TRANSPORT.PRIVATE };

/**
 * Copies the list first, since `sort` works in place. Duplicates stay in the text, so a field that
 * a rule returns twice fails the comparison.
 */
const words = (fields: readonly string[]) => [...fields].sort().join(' ');
const sorted = (text: string) => words(text.split(' ').filter(Boolean));

// For example, `E_VISA` in the mainland edition gives `visaOption`, the two pictures and three
// fields of the existing visa, but no `visaType`, as that option has none to choose. In "trip",
// being a citizen removes the departure, the purpose of travel, the province and the next city,
// even though the purpose here is "Other".
test.each<[ArrivalStep, RuleFacts, FormValues, string]>([
  ['visa', global, option('VOA'), 'visaOption'],
  ['visa', global, visaA, 'visaOption visaType passport photo refOtherDocumentsFiles'],
  ['visa', counter, visaA, 'visaOption visaType'],
  ['visa', global, exempt, 'visaOption visaType'],
  ['visa', global, { ...visaA, ...option('VISA_A', 'header') }, 'visaOption'],
  ['visa', mainland, option('VISA_T', 'header'), 'visaOption passport photo'],
  ['visa', mainland, option('E_VISA'), 'visaOption passport photo exist_visa_no exist_visa_issue_date exist_visa_expire_date'],
  ['visa', waived, option('E_VISA'), 'visaOption passport photo'],
  ['visa', waived, option('VISA_EXTENSION'), 'visaOption passport photo'],
  ['visa', mainland, option('VISA_D'), 'visaOption visaType passport photo'],
  ['visa', global, option('VISA_D'), 'visaOption visaType refOtherDocumentsFiles'],
  ['visa', global, option('VISA_E'), 'visaOption visaType'],
  [
    'trip',
    global,
    { ...citizen, ...byPrivatePlane, ...home, travelPurposeOption: other, occupationOption: other },
    'dateOfArrival phoneCountryCode phoneNumber socialOption occupationOption occupation portOfEntry lastCity typeOfAirTransport carrierName hotelNumber',
  ],
  ['travel', mainland, { modeOfTravel: 'AIR' }, 'portOfEntry travelPurposeOption typeOfAirTransport flightNumber'],
  ['travel', mainland, { modeOfTravel: 'SEA', travelPurposeOption: { order: 998 } }, 'portOfEntry travelPurposeOption vesselType vesselCompanyName'],
  ['accommodation', mainland, hotel, 'hotelName'],
  ['accommodation', mainland, home, 'hotelNumber province'],
  ['accommodation', mainland, { accommodationType: TYPE_OF_ACCOMMODATION.TRANSIT }, ''],
  ['places', mainland, {}, 'lastCity nextCity'],
])('a declaration asks on "%s" (%j, %j) for: %s', (step, facts, values, fields) => {
  expect(words(validateArrivalForm(values, step, facts))).toBe(sorted(fields));
});

test('customs asks everybody the same questions, and for a list of goods only those who have some', () => {
  const asked = (values: FormValues) => validateArrivalForm(values, 'customs', global);
  expect(asked({})).toEqual(expect.arrayContaining(['confirmDeclaration', 'overLimitMoney', 'haveGoodToDeclare']));
  // Measured against the answer for an empty form, so this holds whatever else customs asks, as
  // long as "yes" adds exactly one field.
  expect(words(asked({ haveGoodToDeclare: YES_NO_DECLARATION_DATA_OBJ.YES }))).toBe(words([...asked({}), 'goodDeclarations']));
});

// A hotel gains `hotelNumber` and, for those who aren't citizens, `province`. A private home
// already has both from the declaration's own rule, and must not get them twice.
test.each<[GroupArrivalStep, FormValues, string]>([
  ['travel', { ...citizen, modeOfTravel: 'LAND' }, 'portOfEntry vehicleType vehicleCompanyName'],
  ['travel', { ...citizen, ...byPrivatePlane }, 'portOfEntry typeOfAirTransport carrierName'],
  ['accommodation', hotel, 'hotelName hotelNumber province'],
  ['accommodation', { ...citizen, ...hotel }, 'hotelName hotelNumber'],
  ['accommodation', home, 'hotelNumber province'],
  ['accommodation', { accommodationType: TYPE_OF_ACCOMMODATION.DAY_TRIP }, ''],
  ['group', {}, 'groupName'],
  ['period', {}, 'phoneCountryCode phoneNumber dateOfArrival dateDoreduruDeparture'],
])('a group asks on "%s" (%j) for: %s', (step, values, fields) => {
  expect(words(validateGroupArrivalForm(values, step, global))).toBe(sorted(fields));
});

/**
 * Members also hand in a file of the visa, which the form of a single traveller doesn't require.
 */
const existing = 'exist_visa_no exist_visa_issue_date exist_visa_expire_date exist_visa_file';

// The waiver frees a member with `VISA_EXTENSION` from these fields, but not one with `E_VISA`.
// `VISA_EXEMPTION_A` shares its code with `visaA` and still needs no letters.
test.each<[MemberArrivalStep, RuleFacts, FormValues, string]>([
  ['visa', global, option('E_VISA'), `visaOption ${existing}`],
  ['visa', waived, option('E_VISA'), `visaOption ${existing}`],
  ['visa', global, option('VISA_EXTENSION'), `visaOption ${existing}`],
  ['visa', waived, option('VISA_EXTENSION'), 'visaOption'],
  ['visa', global, visaA, 'visaOption visaType refOtherDocumentsFiles'],
  ['visa', global, { ...option('VISA_EXEMPTION_A'), visaType: { code: 'A' } }, 'visaOption visaType'],
  ['visa', counter, visaA, 'visaOption visaType'],
  ['visa', global, option('VISA_T', 'header'), 'visaOption'],
  ['review', global, {}, 'isConfirmed'],
])('a member is asked on "%s" (%j, %j) for: %s', (step, facts, values, fields) => {
  expect(words(validateMemberArrivalForm(values, step, facts))).toBe(sorted(fields));
});

// An application asks less about the journey than a declaration: no flight number for `AIR`, and
// nothing for a hotel. The group's name is required where `type` names a group.
test.each<[VisaStep, RuleFacts, FormValues, string]>([
  [
    'visa',
    global,
    { visaType: { code: 'K' } },
    'passport photo phoneCountryCode phoneNumber travelPurposeOption intendedDateOfEntry visaType refOtherDocumentsFiles',
  ],
  ['visa', mainland, { type: { key: 1, name: 'group' }, travelPurposeOption: other }, 'travelPurposeOption intendedDateOfEntry travelPurpose groupName'],
  ['travel', global, { modeOfTravel: 'AIR' }, 'portOfEntry typeOfAirTransport'],
  ['travel', global, { modeOfTravel: 'LAND' }, 'portOfEntry vehicleType vehicleCompanyName'],
  ['accommodation', global, hotel, ''],
])('a visa application asks on "%s" (%j, %j) for: %s', (step, facts, values, fields) => {
  expect(words(validateVisaForm(values, step, facts))).toBe(sorted(fields));
});

// These comparisons use plain arrays, so here the order of the fields counts too.
test('groups and members apply in shorter forms', () => {
  expect(validateGroupVisaForm({}, 'stay')).toEqual(['travelPurposeOption', 'intendedDateOfEntry']);
  expect(validateMemberVisaForm({ visaType: { code: 'B' } }, 'visa')).toEqual(['visaType', 'refOtherDocumentsFiles']);
});

/**
 * The part that each profile needs. The picture field, itself called `passport`, isn't in it,
 * because a counter of the global edition doesn't ask for pictures.
 */
const passport = 'passportNumber passportExpiry passportType givenName gender dateOfBirth nationality';

test.each<[RuleFacts, FormValues, string]>([
  [global, {}, `${passport} photo passport`],
  [counter, { occupationOption: other }, `${passport} occupation`],
  [mainland, {}, `${passport} photo passport phoneNumber occupationOption`],
  [{ ...counter, config: { required_full_contact: true } }, {}, `${passport} email socialText`],
])('a profile (%j, %j) needs: %s', (facts, values, fields) => {
  expect(words(modifyValidateProfileField(values, facts))).toBe(sorted(fields));
});

test('questions without an answer count as missing, and a day that has passed is refused with the days that can be declared', () => {
  expect(checkAnswers({ declarationAnswers: [{ answer: 'none' }, {}] })).toEqual({ declarationAnswers: 'Required' });
  expect(checkAnswers({ declarationAnswers: [{ answer: YES_NO_DECLARATION_DATA_OBJ.NO }] })).toEqual({});
  // Months count from 0, so this is 23 December at 23:00. The late hour shows that whole days are
  // compared: key 20261223 isn't before today's 20261223, but it is before 20261224.
  const dateOfArrival = new Date(2026, 11, 23, 23);
  expect(checkArrivalDay({ dateOfArrival }, 20261223)).toEqual({});
  expect(checkArrivalDay({ dateOfArrival }, 20261224)).toEqual({ dateOfArrival: expect.stringContaining('within 7 days') });
});

const inDays = (count: number) => new Date(Date.now() + count * 86_400_000);
const keyIn = (count: number) => toDateKey(inDays(count));
/**
 * The journey below arrives on day 5. Leaving on day 20 keeps within 30, while day 36 is 31 days
 * after the arrival and exceeds it.
 */
const month = { limit_duration_of_stay: 30, limit_duration_of_stay_type: { key: 1 } };
/**
 * The end of a visa chosen from earlier applications lies in the option itself, as a day key. A
 * visa that the traveller holds has it in a form field, as a date.
 */
const ending = (count: number) => ({ visaOption: { key: 'VISA_T', visaHeaderKey: 'header', exp_visa_date_key: keyIn(count) } });
const held = (count: number) => ({ visaOption: VISA_OPTIONS.VISA_EXTENSION, exist_visa_expire_date: inDays(count) });
const journey = { dateOfArrival: inDays(5), dateDoreduruDeparture: inDays(20) };

// The last day of a visa still counts: arriving on day 5 is fine with an end on day 5, and refused
// with day 4. One member with too short a visa or stay is enough to refuse the day for the group.
test.each<[string, FormValues, string]>([
  ['in good time', { ...journey, ...ending(5), visaType: month }, ''],
  ['after the visa has ended', { ...journey, ...ending(4) }, 'dateOfArrival visaOption'],
  ['after the visa that the traveller holds has ended', { ...journey, ...held(4) }, 'dateOfArrival exist_visa_expire_date'],
  ['while that visa is good', { ...journey, ...held(5) }, ''],
  ['after that of a member has', { ...journey, members: [ending(9), ending(4)] }, 'dateOfArrival'],
  ['for too long', { ...journey, dateDoreduruDeparture: inDays(36), visaType: month }, 'dateDoreduruDeparture'],
  ['for too long for a member', { ...journey, dateDoreduruDeparture: inDays(36), members: [{}, { visaType: month }] }, 'dateDoreduruDeparture'],
  ['without a limit', { ...journey, dateDoreduruDeparture: inDays(300), visaType: {} }, ''],
])('a journey %s is refused for: %s', (_name, values, fields) => {
  // Both checks may refuse the same field. Merging their results by key names it once.
  expect(words(Object.keys({ ...checkStay(values), ...checkVisaEnd(values) }))).toBe(fields);
});

test('a counter, which sets the days itself, still refuses a visa that has ended', () => {
  setEdition('global');
  useAuthStore.setState({ isCounter: true });
  const tooLong = { ...journey, dateDoreduruDeparture: inDays(36), visaType: month };
  // The same stay of 31 days is refused in the table above but passes here. A visa that ends on
  // day 4 still stops the arrival on day 5.
  expect([checkStay(tooLong), Object.keys(checkStay({ ...tooLong, ...ending(4) }))]).toEqual([{}, ['dateOfArrival']]);
  useAuthStore.setState({ isCounter: false });
  setEdition('mainland');
});

/**
 * The rule looks at `passportExpiryKey` before `passportExpiry`, so the key alone decides.
 */
const withPassport = (count: number) => ({ passportExpiryKey: keyIn(count)! });
const { GRANTED } = VISA_STATUS_OBJ;

// A passport is refused from its last day on: an end on day 5 fails for a journey on day 5, and
// day 6 passes. Once there are members, their passports are checked and not the one in the form
// itself.
test.each<[string, FormValues, string]>([
  ['the day after', withPassport(6), ''],
  ['on that day', withPassport(5), 'dateOfArrival intendedDateOfEntry'],
  ['on that day, of a member', { ...withPassport(6), members: [withPassport(6), withPassport(5)] }, 'dateOfArrival intendedDateOfEntry'],
  // Nobody can change a visa that was handed in, but the arrival can still be on another day.
  ['on that day, of a member who has a visa', { members: [{ ...withPassport(5), visaStatus: GRANTED }] }, 'dateOfArrival'],
  ['on that day, of a member who has arrived', { members: [{ ...withPassport(5), visaStatus: GRANTED, arrivalStatus: STATUS_OBJ_V2.ARRIVED }] }, ''],
])('a passport that ends %s is refused for the day of the journey in: %s', (_name, travellers, fields) => {
  // Both fields name the same day, so a difference between them can come only from which members
  // each check concerns.
  const values = { ...travellers, dateOfArrival: inDays(5), intendedDateOfEntry: inDays(5) };
  expect(words(Object.keys({ ...checkPassportOnArrival(values), ...checkPassportOnEntry(values) }))).toBe(fields);
});
