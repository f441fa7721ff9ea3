import { OTHER_ORDER } from '@/shared/domain/forms/formChoices';
import { choseEarlier, exist_visa_options, isVisaOptionIn, lettersFor, no_visa_type_options } from '@/shared/domain/visas/visaOptionSets';
import { isExemption } from '@/shared/domain/visas/visaTypeOffers';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { customsFields, otherPurpose, phoneFields, supportingDocuments, travelModeFields, when } from './commonFields';
import { takesFiles } from './profileFields';
import { type Field, type RuleFacts, ruleFacts } from './ruleFacts';

/** The fields that must be filled in before somebody can leave a step of a declaration. */

/** In the global edition the steps from "period" to "places" are one page, "trip", which also asks for the traveller's contact. */
export type ArrivalStep = 'visa' | 'trip' | 'period' | 'travel' | 'accommodation' | 'places' | 'health' | 'customs' | 'review' | 'payment';

const EXISTING_VISA = ['exist_visa_no', 'exist_visa_issue_date', 'exist_visa_expire_date'] as const;

/** Whether somebody who holds a visa has to tell its number and its days. */
export function asksForExistingVisa({ visaOption }: FormValues, { config }: RuleFacts): boolean {
  const isWaived = visaOption?.key === 'E_VISA' ? config?.disable_e_visa_requirement : config?.disable_stay_permit_requirement;
  return isVisaOptionIn(visaOption, exist_visa_options) && !isWaived;
}

function visaFields(values: FormValues, facts: RuleFacts): Field[] {
  const { visaOption, visaType } = values;
  const isMainland = facts.edition === 'mainland';
  const pictures: Field[] = ['passport', 'photo'];
  // The option stands for an application that the traveller made earlier.
  if (choseEarlier({ visaOption })) return ['visaOption', ...when(isMainland, ...pictures)];
  return [
    'visaOption',
    ...when(!isVisaOptionIn(visaOption, no_visa_type_options), 'visaType'),
    ...when(isMainland || (!facts.isCounter && visaType && !isExemption(visaType)), ...pictures),
    ...when(takesFiles(facts) && lettersFor(visaOption, facts.edition) === 'required', 'refOtherDocumentsFiles'),
    ...when(isMainland && asksForExistingVisa(values, facts), ...EXISTING_VISA),
  ];
}

const periodFields = ({ isKhmerCitizen }: FormValues): Field[] => ['dateOfArrival', ...when(!isKhmerCitizen, 'dateDoreduruDeparture')];

const travelFields = (values: FormValues): Field[] => [
  'portOfEntry',
  ...when(!values.isKhmerCitizen, 'travelPurposeOption', ...otherPurpose(values)),
  ...travelModeFields(values),
];

function accommodationFields({ accommodationType, isKhmerCitizen }: FormValues): Field[] {
  if (accommodationType?.key === 'HOTEL') return ['hotelName'];
  return when(accommodationType?.key === 'PRIVATE_RESIDENTIAL', 'hotelNumber', ...when(!isKhmerCitizen, 'province'));
}

const placeFields = ({ isKhmerCitizen }: FormValues): Field[] => ['lastCity', ...when(!isKhmerCitizen, 'nextCity')];

const contactFields = ({ occupationOption }: FormValues): Field[] => [
  'phoneCountryCode',
  'phoneNumber',
  'socialOption',
  'occupationOption',
  ...when(occupationOption?.order === OTHER_ORDER, 'occupation'),
];

const ARRIVAL: Record<ArrivalStep, (values: FormValues, facts: RuleFacts) => Field[]> = {
  visa: visaFields,
  trip: (values) => [contactFields, periodFields, travelFields, accommodationFields, placeFields].flatMap((fields) => fields(values)),
  period: periodFields,
  travel: travelFields,
  accommodation: accommodationFields,
  places: placeFields,
  health: () => ['declarationAnswers'],
  customs: customsFields,
  review: () => ['isConfirmed'],
  payment: () => ['payment_option'],
};

/** The required fields in one traveller's declaration. */
export const validateArrivalForm = (values: FormValues, step: ArrivalStep, facts = ruleFacts()): Field[] => ARRIVAL[step](values, facts);

export type GroupArrivalStep = 'group' | 'period' | 'travel' | 'accommodation' | 'places' | 'payment';

/** The required fields that a group fills in once. A group also has to give the address of its hotel. */
export function validateGroupArrivalForm(values: FormValues, step: GroupArrivalStep, facts = ruleFacts()): Field[] {
  if (step === 'group') return ['groupName'];
  if (step === 'period') return [...phoneFields(facts), ...periodFields(values)];
  const isAddress = step === 'accommodation' && values.accommodationType?.key === 'HOTEL';
  return [...validateArrivalForm(values, step, facts), ...when(isAddress, 'hotelNumber', ...when(!values.isKhmerCitizen, 'province'))];
}

export type MemberArrivalStep = 'visa' | 'health' | 'customs' | 'review';

/** The required fields that a member of a group fills in for themselves. */
export function validateMemberArrivalForm(values: FormValues, step: MemberArrivalStep, facts = ruleFacts()): Field[] {
  if (step !== 'visa') return validateArrivalForm(values, step, facts);
  if (choseEarlier(values)) return ['visaOption'];
  // Members who have an e-Visa are always asked for it.
  const isAsked = values.visaOption?.key === 'E_VISA' || asksForExistingVisa(values, facts);
  return [
    'visaOption',
    ...when(!isVisaOptionIn(values.visaOption, no_visa_type_options), 'visaType'),
    ...(takesFiles(facts) ? supportingDocuments(values) : []),
    ...when(isAsked, ...EXISTING_VISA, 'exist_visa_file'),
  ];
}
