import { otherPurpose } from '@/app/modules/required_fields/commonFields';
import { type FormValues, REQUIRED } from '@/shared/domain/forms/formValues';

// The required fields of declarations, for callers that name a step by its number or check a whole form at once.

type Rule<Name extends string = string> = (values: FormValues) => readonly Name[];
type Step<Name extends string = string> = readonly Name[] | Rule<Name>;

export const validateIndividualFieldS1 = ['visaOption'] as const;
export const validateIndividualFieldS2 = ['dateOfArrival', 'dateDoreduruDeparture'] as const;
export const validateIndividualFieldS3 = validateIndividualFieldS2;
export const validateIndividualFieldS6 = ['hasSymptoms', 'countriesIn14Days'] as const;
export const validateIndividualFieldS7 = ['confirmDeclaration', 'overLimitMoney'] as const;
export const validateGroupFieldS1 = validateIndividualFieldS2;
export const validateGroupFieldS4 = ['lastCity', 'nextCity'] as const;
export const validateGroupFieldS6 = ['isConfirmed'] as const;

const answers = ['declarationAnswers'] as const;
const memberCustoms = ['confirmDeclaration', 'overLimitMoney', 'haveGoodToDeclare'] as const;
const customs = [...memberCustoms, 'goodDeclarations'] as const;
const none = [] as const;

/** The journey of citizens, who are asked only how they travel. */
const case1Cam: Rule = ({ modeOfTravel, typeOfAirTransport }) => {
  if (modeOfTravel === 'LAND') return ['vehicleType', 'vehicleCompanyName'];
  if (modeOfTravel === 'SEA') return ['vesselType', 'vesselCompanyName'];
  if (modeOfTravel !== 'AIR') return none;
  return ['typeOfAirTransport', ...(typeOfAirTransport?.key === 'COMMERCIAL' ? ['carrierCode', 'flightNumber'] : ['carrierName'])];
};

/** The required fields for the journey. */
export const case1: Rule = (values) => ['portOfEntry', 'travelPurposeOption', ...otherPurpose(values), ...case1Cam(values)];

/** The required fields for the stay. */
export const case2: Rule = ({ accommodationType }) => {
  const address = { HOTEL: ['hotelName', 'hotelNumber', 'province'], PRIVATE_RESIDENTIAL: ['hotelNumber', 'province'] };
  return ['accommodationType', ...(address[accommodationType?.key as keyof typeof address] ?? none)];
};

const case2Cam = case2;

const fieldsOf = <Name extends string>(step: Step<Name> | undefined, values: FormValues) => (typeof step === 'function' ? step(values) : step);

/** Makes a function that gives the required fields of the step with this index. Without form values, no field is required. */
const byIndex =
  <Name extends string>(...steps: Step<Name>[]) =>
  (values: FormValues | null | undefined, index: number): readonly Name[] =>
    (values && fieldsOf(steps[index], values)) ?? none;

export const modifyIndividualValidateFieldByIndex = byIndex<string>(
  validateIndividualFieldS1,
  validateIndividualFieldS2,
  case1,
  case2,
  validateGroupFieldS4,
  answers,
  customs,
  validateGroupFieldS6,
);
export const modifyIndividualValidateCamFieldByIndex = byIndex<string>(
  ['dateOfArrival'],
  case1Cam,
  case2Cam,
  ['lastCity'],
  answers,
  customs,
  validateGroupFieldS6,
);
export const modifyGroupValidateFieldByIndex = byIndex<string>(none, validateGroupFieldS1, case1, case2, validateGroupFieldS4, validateGroupFieldS6);
export const modifyGroupValidateCamFieldByIndex = byIndex<string>(none, ['dateOfArrival'], case1Cam, case2Cam, ['lastCity'], validateGroupFieldS6);

/** The short form of a group's member, who doesn't list single goods. */
export const modifyValidateGroupMemberDeclarationFormField = byIndex(validateIndividualFieldS1, answers, memberCustoms);
export const modifyValidateGroupMemberCamDeclarationFormField = byIndex(answers, memberCustoms);

/** All fields of the short form together. */
export const modifyValidateGroupMemberCamDeclarationFormFieldOld = () => [...answers, ...memberCustoms];
export const modifyValidateGroupMemberDeclarationFormFieldOld = () => [...validateIndividualFieldS1, ...answers, ...memberCustoms];

const groupSteps = [validateGroupFieldS1, case1, case2, validateGroupFieldS4, none, validateGroupFieldS6];

const traveller = ['passportNumber', 'passportExpiry', 'givenName', 'gender', 'dateOfBirth', 'birthCountry', 'nationality', 'phoneNumber'];
const wholeGroupForm = [
  ...traveller,
  'visaOption',
  'countriesIn14Days',
  ...memberCustoms,
  'dateOfDeparture',
  ...validateGroupFieldS1,
  'selectedSymptoms',
  'accommodationType',
  ...validateGroupFieldS4,
];

/** The required fields of a group's step; with any other index, those of the whole form. */
export const validateGroupFormByIndex = (values: FormValues, index: number): readonly string[] => fieldsOf(groupSteps[index], values) ?? wholeGroupForm;

/** Makes a function that finds the empty required fields of a step. An empty list counts as filled. */
const check =
  (...steps: Step[]) =>
  (values: FormValues, index: number) => {
    const isEmpty = (value: unknown) => !(typeof value === 'string' ? value.trim() : value);
    const missing = (fieldsOf(steps[index], values) ?? none).filter((field) => isEmpty(values[field as keyof FormValues]));
    return { errors: Object.fromEntries(missing.map((field) => [field, REQUIRED])), isNoError: missing.length === 0 };
  };

export const validateIndividualForm = check(
  validateIndividualFieldS1,
  validateIndividualFieldS2,
  case1,
  case2,
  validateGroupFieldS4,
  validateIndividualFieldS6,
  validateIndividualFieldS7,
);
export const validateGroupForm = check(...groupSteps);

const journeyAndStay: Rule = (values) => {
  const place = { HOTEL: ['accommodationHotel'], PRIVATE_RESIDENTIAL: ['province'] };
  return [...case1Cam(values), ...(place[values.accommodationType?.key as keyof typeof place] ?? none)];
};

const dates = [...validateGroupFieldS1, ...validateGroupFieldS4];

/** All required fields of a whole form. */
export const modifyGroupValidateField: Rule = (values) => [...dates, 'isConfirmed', ...journeyAndStay(values)];
export const modifyValidateField: Rule = (values) => [
  ...dates,
  'selectedSymptoms',
  'countriesIn14Days',
  ...validateIndividualFieldS7,
  'isConfirmed',
  ...journeyAndStay(values),
];
