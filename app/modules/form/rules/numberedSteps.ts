/*
 * A rule takes the values of a form and returns the names of the fields that must be filled in; it
 * doesn't look whether they are. `byIndex` joins rules into a list of steps counted from 0, and
 * `check` compares the fields of a step with the values and returns the errors. The rules at the
 * end take no step and cover a whole form.
 */
import { type FormValues, REQUIRED } from '../formValues';
import { otherPurpose } from './commonFields';

/** Requirements of declarations for callers that count steps, or that check a whole form at once. */

type Rule = (values: FormValues) => readonly string[];

const fields =
  (...names: string[]): Rule =>
  () =>
    names;

const travelMode: Rule = ({ modeOfTravel, typeOfAirTransport }) => {
  if (modeOfTravel === 'LAND') return ['vehicleType', 'vehicleCompanyName'];
  if (modeOfTravel === 'SEA') return ['vesselType', 'vesselCompanyName'];
  if (modeOfTravel !== 'AIR') return [];
  // Any type but COMMERCIAL, also none chosen yet, asks for `carrierName` instead of the airline
  // code and flight number.
  return ['typeOfAirTransport', ...(typeOfAirTransport?.key === 'COMMERCIAL' ? ['carrierCode', 'flightNumber'] : ['carrierName'])];
};

/** The journey. */
export const case1: Rule = (values) => ['portOfEntry', 'travelPurposeOption', ...otherPurpose(values), ...travelMode(values)];

/** The stay. */
export const case2: Rule = ({ accommodationType }) => {
  const address = { HOTEL: ['hotelName', 'hotelNumber', 'province'], PRIVATE_RESIDENTIAL: ['hotelNumber', 'province'] };
  // Another type of accommodation, or none, asks for nothing beyond the type itself.
  return ['accommodationType', ...(address[accommodationType?.key as keyof typeof address] ?? [])];
};

const none = fields();
const dates = fields('dateOfArrival', 'dateDoreduruDeparture');
const places = fields('lastCity', 'nextCity');
const answers = fields('declarationAnswers');
const customs = fields('confirmDeclaration', 'overLimitMoney', 'haveGoodToDeclare', 'goodDeclarations');
const confirmation = fields('isConfirmed');

/**
 * A number without a step requires nothing.
 */
const byIndex =
  (...steps: Rule[]) =>
  (values: FormValues, index: number): readonly string[] =>
    steps[index]?.(values) ?? [];

export const modifyIndividualValidateFieldByIndex = byIndex(fields('visaOption'), dates, case1, case2, places, answers, customs, confirmation);
/**
 * The position of a rule is the number of its step, so `none` must stay in front: without it,
 * `dates` would move from step 1 to step 0.
 */
export const modifyGroupValidateFieldByIndex = byIndex(none, dates, case1, case2, places, confirmation);

/** Citizens are asked for less. */
export const modifyIndividualValidateCamFieldByIndex = byIndex(fields('dateOfArrival'), travelMode, case2, fields('lastCity'), answers, customs, confirmation);
export const modifyGroupValidateCamFieldByIndex = byIndex(none, fields('dateOfArrival'), travelMode, case2, fields('lastCity'), confirmation);

const traveller = ['passportNumber', 'passportExpiry', 'givenName', 'gender', 'dateOfBirth', 'birthCountry', 'nationality', 'phoneNumber'];
const declaration = ['visaOption', 'countriesIn14Days', 'confirmDeclaration', 'overLimitMoney', 'haveGoodToDeclare', 'selectedSymptoms'];
const trip = ['dateOfDeparture', 'dateOfArrival', 'dateDoreduruDeparture', 'accommodationType', 'lastCity', 'nextCity'];

/**
 * Here the dates are step 0. Step 4 gives an empty list, which `??` lets through, so it doesn't
 * stand for the whole form.
 */
const groupSteps = [dates, case1, case2, places, none, confirmation];

/** Any other number stands for the whole form. */
export const validateGroupFormByIndex = (values: FormValues, index: number): readonly string[] =>
  groupSteps[index]?.(values) ?? [...traveller, ...declaration, ...trip];

const check =
  (requiredAt: (values: FormValues, index: number) => readonly string[]) =>
  (values: FormValues, index: number) => {
    // Text of only spaces is empty, and so are 0, false and null. An empty list counts as filled
    // in.
    const isEmpty = (value: unknown) => !(typeof value === 'string' ? value.trim() : value);
    const missing = requiredAt(values, index).filter((field) => isEmpty(values[field as keyof FormValues]));
    return { errors: Object.fromEntries(missing.map((field) => [field, REQUIRED])), isNoError: missing.length === 0 };
  };

export const validateIndividualForm = check(
  byIndex(fields('visaOption'), dates, case1, case2, places, fields('hasSymptoms', 'countriesIn14Days'), fields('confirmDeclaration', 'overLimitMoney')),
);
/**
 * Unlike `validateGroupFormByIndex`, this finds no errors for a number outside the steps.
 */
export const validateGroupForm = check(byIndex(...groupSteps));

/**
 * Asks for the hotel itself, where `case2` asks for its name and number, and doesn't require the
 * type.
 */
const stay: Rule = ({ accommodationType }) =>
  ({ HOTEL: ['accommodationHotel'], PRIVATE_RESIDENTIAL: ['province'] })[accommodationType?.key as 'HOTEL' | 'PRIVATE_RESIDENTIAL'] ?? [];

export const modifyGroupValidateField: Rule = (values) => [dates, places, confirmation, travelMode, stay].flatMap((rule) => rule(values));

const ownAnswers = fields('selectedSymptoms', 'countriesIn14Days', 'confirmDeclaration', 'overLimitMoney');

/**
 * A member of a group is asked for the first part only; these answers come on top for a single
 * traveller.
 */
export const modifyValidateField: Rule = (values) => [...modifyGroupValidateField(values), ...ownAnswers(values)];
