/*
 * Checks the rules behind the page of a declaration: when the code expires or is withheld, which
 * visa block stands below it, how the card names the visa, how records from two sources are
 * joined, and which rows are read back. The small builders make valid records, and each case
 * overrides just the fields it is about. Nothing is drawn, and the day is passed in rather than
 * read from the clock, so the results don't depend on when the tests run.
 */
import { expect, it } from 'vitest';
import type { Edition } from '@/shared/domain/edition';
import { E_FORM_TYPE, OTHER_ORDER, TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT, YES_NO_DECLARATION_DATA_OBJ } from '@/shared/domain/forms/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { strings } from '@/shared/i18n/catalogue';
import { visaLine } from './arrivalCard';
import { declarationSections } from './declarationSections';
import { hasCode, isCodeExpired, type Viewing, visaBlock } from './declarationState';
import { isGroup, mergeTravellers } from './travellers';

const { ACTIVE, ARRIVED, IN_REVIEW, PENDING, REJECTED, SUBMITTED } = STATUS_OBJ_V2;
/**
 * An active traveller who arrives on 31 January 2024. The days in the tests are counted from
 * there.
 */
const row = (fields: Partial<ArrivalMovement> = {}): ArrivalMovement => ({ key: 'a', status: ACTIVE, dateArrivalKey: 20240131, ...fields });
/**
 * The type's key of 1 matters: in the global edition visaBlock shows an application for that key
 * alone.
 */
const visa = (fields: Partial<VisaMovement> = {}): VisaMovement => ({
  key: 'v',
  status: VISA_STATUS_OBJ.REVIEW,
  visaOption: VISA_OPTIONS.VISA_T,
  visaType: { code: 'T', type: { key: 1 } },
  ...fields,
});
/**
 * Months count from 0, so the 1 stands for February and the default day is the day after the
 * arrival.
 */
const viewing = (edition: Edition, day = 1, more: Partial<Viewing> = {}): Viewing => ({
  edition,
  config: null,
  isCounter: false,
  today: new Date(2024, 1, day),
  ...more,
});

// Two days after the arrival the code still counts, on the third it is over. A minimum of 4 in the
// configuration keeps it alive on that third day, while a minimum of 0 doesn't.
it('counts a declaration as over some calendar days after the arrival', () => {
  for (const [day, config, expired] of [
    [2, null, false],
    [3, null, true],
    [3, { expiration_minimum: 0 }, true],
    [3, { expiration_minimum: 4 }, false],
  ] as const) {
    expect(isCodeExpired(row(), viewing('global', day, { config })), `${day} ${JSON.stringify(config)}`).toBe(expired);
  }
  // Without a day of arrival the code counts as expired.
  expect(isCodeExpired(row({ dateArrivalKey: null }), viewing('global'))).toBe(true);
  // Even 20 days later the mainland edition lets nothing expire, unless its configuration turns
  // the check on.
  expect(isCodeExpired(row(), viewing('mainland', 20))).toBe(false);
  expect(isCodeExpired(row(), viewing('mainland', 20, { config: { expiration_validation: true } }))).toBe(true);
});

// Each case holds the declaration, the application if there is one, and whether either edition
// gives the code. The two editions differ in a single case, the review by officers.
it.each<[string, ArrivalMovement, VisaMovement | null, { global: boolean; mainland: boolean }]>([
  ['who needs no visa', row(), null, { global: true, mainland: true }],
  ['who was taken over by the server', row({ status: SUBMITTED }), null, { global: true, mainland: true }],
  ['who has arrived', row({ status: ARRIVED }), null, { global: true, mainland: true }],
  ['whose visa is granted', row(), visa({ status: VISA_STATUS_OBJ.GRANTED }), { global: true, mainland: true }],
  ['who gets the visa at the border', row({ status: IN_REVIEW }), visa({ payment_option: PAYMENT_OPTIONS.CASH }), { global: true, mainland: true }],
  ['who applies at the border, without an application', row({ status: IN_REVIEW, visaOption: VISA_OPTIONS.VOA }), null, { global: true, mainland: true }],
  // The mainland's page says above the code that it isn't valid yet.
  ['whose visa the officers check', row({ status: IN_REVIEW }), visa({ payment_option: PAYMENT_OPTIONS.CARD }), { global: false, mainland: true }],
  ['who was refused', row({ status: REJECTED }), visa({ status: VISA_STATUS_OBJ.REJECTED }), { global: false, mainland: false }],
  ['who still has to pay', row({ status: PENDING }), visa({ status: VISA_STATUS_OBJ.DRAFT }), { global: false, mainland: false }],
])('shows or withholds the code of a traveller %s, in whatever network', (_who, declaration, application, expected) => {
  // Being at the counter must not change the answer, so both values are held against the same
  // expectation.
  for (const isCounter of [false, true]) {
    const shown = (edition: Edition) => hasCode(declaration, application, viewing(edition, 1, { isCounter }));
    expect({ global: shown('global'), mainland: shown('mainland') }).toEqual(expected);
    // On 20 February the global edition withholds the code from everyone, even with a granted
    // visa. The mainland isn't tested here, since its hasCode doesn't look at the expiry.
    expect(hasCode(declaration, application, viewing('global', 20, { isCounter }))).toBe(false);
  }
});

it('tells of the visa that is under way, else of the one that the traveller has', () => {
  // Two travellers who already hold a visa: one has told of it with a file, the other with a date
  // of issue.
  const eVisa = row({ visaOption: VISA_OPTIONS.E_VISA, exist_visa_file: { key: 'visa', downloadUrl: 'https://visa' } });
  const extension = row({ visaOption: VISA_OPTIONS.VISA_EXTENSION, exist_visa_issue_date: new Date() });
  expect(visaBlock(row(), visa(), viewing('global'))).toBe('application');
  // The application is hidden at the counter and after the expiry. This declaration names no visa
  // option, so there is no existing visa to show instead and the result is null.
  expect(visaBlock(row(), visa(), viewing('global', 1, { isCounter: true }))).toBe(null);
  expect(visaBlock(row(), visa(), viewing('global', 20))).toBe(null);
  // The mainland edition waits for a decision: the same application gives nothing in review and is
  // shown once granted.
  expect(visaBlock(row(), visa(), viewing('mainland'))).toBe(null);
  expect(visaBlock(row(), visa({ status: VISA_STATUS_OBJ.GRANTED }), viewing('mainland'))).toBe('application');
  // The expiry of the code hides an application, but not a visa that the traveller already holds.
  expect(visaBlock(eVisa, null, viewing('global', 20))).toBe('existing');
  expect(visaBlock(extension, null, viewing('global'))).toBe('existing');
  // An option for an existing visa isn't enough. Without a date or a photo there is nothing to
  // show.
  expect(visaBlock({ ...extension, exist_visa_issue_date: null }, null, viewing('global'))).toBe(null);
  // The configuration can waive the stay permit, and then even a known date of issue isn't shown.
  expect(visaBlock(extension, null, viewing('global', 1, { config: { disable_stay_permit_requirement: true } }))).toBe(null);
});

it('names the visa on the card in a few words', () => {
  const { VISA_T, VISA_EXEMPTION, VISA_EXEMPTION_B } = VISA_OPTIONS;
  const line = (option: ArrivalMovement['visaOption'], application?: VisaMovement, edition: Edition = 'global') =>
    visaLine(row({ visaOption: option }), application, edition, 'en');
  // The application has an option here, but the global edition needs one in the declaration.
  expect(line(null, visa())).toBe(null);
  // A yes to voa_option silences the line, whatever else is known.
  expect(visaLine(row({ visaOption: VISA_T, voa_option: YES_NO_DECLARATION_DATA_OBJ.YES }), visa(), 'global', 'en')).toBe(null);
  expect(line(VISA_T)).toBe(VISA_T.text);
  // With an application, its type's code comes before the option's own text.
  expect(line(VISA_T, visa())).toBe('Visa type: T');
  // The application still carries the code T from the builder. It must not show, because an
  // exemption takes no application.
  expect(line(VISA_EXEMPTION, visa({ visaOption: VISA_EXEMPTION }))).toBe(VISA_EXEMPTION.text);
  expect(line(VISA_EXEMPTION_B, visa({ visaOption: VISA_EXEMPTION_B, visaType: { name: 'Official visa' } }))).toBe('Official visa');
  // For a member of a group only the declaration is read.
  for (const edition of ['global', 'mainland'] as const) {
    expect(visaLine(row({ visaOption: VISA_T, visaType: { code: 'T' } }), undefined, edition, 'en')).toBe('Visa type: T');
  }
});

it('knows the travellers of a declaration by their newest records', () => {
  const at = (key: string, day: number, fields: Partial<ArrivalMovement> = {}) =>
    row({ key, updated_at: new Date(2024, 0, day), type: E_FORM_TYPE.GROUP, ...fields });
  // Traveller a is newer on the server and gets the surname from there. The deletion of b on day 5
  // beats the server's record of day 4, so b is gone. For c the device is newer, and the header is
  // dropped although it is the newest of all.
  const device = [at('a', 1), at('b', 5, { isDeleted: true }), at('c', 2)];
  const server = [at('header', 9, { isHeader: true }), at('a', 3, { surname: 'SOK' }), at('b', 4), at('c', 1)];
  const travellers = mergeTravellers(device, server);
  expect(travellers.map(({ key, surname }) => [key, surname])).toEqual([
    ['a', 'SOK'],
    ['c', undefined],
  ]);
  // One remaining member no longer counts as a group, even though its type still says so.
  expect([isGroup(travellers), isGroup(travellers.slice(1))]).toEqual([true, false]);
});

it('lists what was declared, and says where something is unknown', () => {
  const { NO } = YES_NO_DECLARATION_DATA_OBJ;
  const country = { en_short_name: 'Thailand' };
  // A day trip by private aircraft with no next country, chosen because several rows then have to
  // drop out or read "Unknown".
  const declared = row({
    occupationOption: { name_en: 'Other', order: OTHER_ORDER },
    occupation: 'Beekeeper',
    modeOfTravel: 'AIR',
    typeOfAirTransport: TYPE_OF_TRANSPORT.PRIVATE,
    accommodationType: TYPE_OF_ACCOMMODATION.DAY_TRIP,
    lastCity: country,
    haveGoodToDeclare: NO,
  });
  // Turns the sections into objects by title and label, so that a case can name a single row. A
  // section without rows gives undefined.
  const rows = (record: ArrivalMovement, edition: Edition, language: 'en' | 'kh' = 'en') =>
    Object.fromEntries(declarationSections(record, edition, language).map(({ title, rows: found }) => [title, found && Object.fromEntries(found)]));

  const shown = rows(declared, 'global');
  expect(shown.PassportDetail).toMatchObject({ Surname: 'Unknown', Occupation: 'Other', 'Occupation (Others)': 'Beekeeper' });
  expect(shown.modeTravel).toEqual({ 'Mode of travel': 'AIR', 'Type of air transport': 'Private', 'Carrier name': 'Unknown' });
  // Somebody on a day trip has no address, so the section stays but is empty.
  expect(shown.AddressInDoreduru).toEqual({});
  expect(shown.EnteringDepartingDoreduru).toEqual({ 'Last country': 'Thailand' });
  const [money, goods] = [strings('customsDeclaration2'), strings('haveGoodToDeclare')];
  expect(shown.CustomDeclaration).toMatchObject({ [money]: 'No', [goods]: 'No' });
  // With nothing answered, the two questions differ: missing money reads "No", missing goods read
  // "Unknown".
  expect(rows(row(), 'global').CustomDeclaration).toMatchObject({ [money]: 'No', [goods]: 'Unknown' });

  // The country has just an English name here, and a reader of Khmer must not get that in its
  // place.
  expect(Object.values(rows(declared, 'global', 'kh').EnteringDepartingDoreduru ?? {})).not.toContain('Thailand');
  expect(Object.values(rows({ ...declared, lastCity: { city: 'Hat Yai', country } }, 'mainland').EnteringDepartingDoreduru ?? {})).toEqual([
    'Hat Yai - Thailand',
  ]);
  const order = (edition: Edition) => declarationSections({ ...declared, countriesIn14Days: [country] }, edition, 'en').map(({ title }) => title);
  expect(order('global').indexOf('Visitedcountries')).toBeLessThan(order('global').indexOf('HealthDeclaration'));
  expect(order('mainland').indexOf('Visitedcountries')).toBeGreaterThan(order('mainland').indexOf('HealthDeclaration'));
});
