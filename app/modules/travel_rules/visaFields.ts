/*
 * Lists the required fields for each step of a single, group or member application. The validators
 * share the same small lists, and the group one hands its later steps to the single one.
 */
import { E_FORM_TYPE } from '@/shared/domain/formChoices';
import type { FormValues } from '@/shared/domain/formValues';
import { otherPurpose, supportingDocuments, travelModeFields, when } from './commonFields';
import { type Field, ruleFacts } from './ruleFacts';

/** The fields without which a step of a visa application can't be left. */

export type VisaStep = 'visa' | 'travel' | 'accommodation' | 'review' | 'payment';

/** Of a flight only its kind must be known long before it. */
const travelFields = (values: FormValues): Field[] => [
  'portOfEntry',
  ...(values.modeOfTravel === 'AIR' ? (['typeOfAirTransport'] as const) : travelModeFields(values)),
];

const STAY: readonly Field[] = ['travelPurposeOption', 'intendedDateOfEntry'];

/** One traveller's application. */
export function validateVisaForm(values: FormValues, step: VisaStep, { edition } = ruleFacts()): Field[] {
  // Has no default, so a new VisaStep without a case is reported by the type checker.
  switch (step) {
    case 'visa':
      return [
        ...when(edition === 'global', 'passport', 'photo'),
        ...STAY,
        values.type?.key === E_FORM_TYPE.GROUP.key ? 'groupName' : 'visaType',
        ...supportingDocuments(values),
        ...otherPurpose(values),
      ];
    case 'travel':
      return travelFields(values);
    case 'accommodation':
      return [];
    case 'review':
      return ['isConfirmed'];
    case 'payment':
      return ['payment_option'];
  }
}

export type GroupVisaStep = 'group' | 'stay' | 'travel' | 'accommodation' | 'payment';

/**
 * After 'group' and 'stay', the remaining steps carry the same names in VisaStep and can be passed
 * on: 'payment' gives payment_option in both.
 */
export function validateGroupVisaForm(values: FormValues, step: GroupVisaStep): Field[] {
  if (step === 'group') return ['groupName'];
  return step === 'stay' ? [...STAY, ...otherPurpose(values)] : validateVisaForm(values, step);
}

/**
 * Leaves out the fields of STAY, which the group's own 'stay' step asks for.
 */
export const validateMemberVisaForm = (values: FormValues, step: 'visa' | 'review'): Field[] =>
  step === 'visa' ? ['visaType', ...supportingDocuments(values)] : ['isConfirmed'];
