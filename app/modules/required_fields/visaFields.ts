import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { otherPurpose, phoneFields, supportingDocuments, travelModeFields, when } from './commonFields';
import { type Field, ruleFacts } from './ruleFacts';

/** The fields that must be filled in before somebody can leave a step of a visa application. */

export type VisaStep = 'visa' | 'travel' | 'accommodation' | 'review' | 'payment';

/** Travellers who fly needn't know their flight yet when they apply for the visa, only the kind of flight. */
const travelFields = (values: FormValues): Field[] => [
  'portOfEntry',
  ...(values.modeOfTravel === 'AIR' ? (['typeOfAirTransport'] as const) : travelModeFields(values)),
];

const STAY: readonly Field[] = ['travelPurposeOption', 'intendedDateOfEntry'];

/** The required fields in one traveller's application. */
export function validateVisaForm(values: FormValues, step: VisaStep, { edition } = ruleFacts()): Field[] {
  switch (step) {
    case 'visa':
      return [
        ...when(edition === 'global', 'passport', 'photo'),
        ...phoneFields({ edition }),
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

export function validateGroupVisaForm(values: FormValues, step: GroupVisaStep, facts = ruleFacts()): Field[] {
  if (step === 'group') return ['groupName'];
  return step === 'stay' ? [...phoneFields(facts), ...STAY, ...otherPurpose(values)] : validateVisaForm(values, step, facts);
}

export const validateMemberVisaForm = (values: FormValues, step: 'visa' | 'review'): Field[] =>
  step === 'visa' ? ['visaType', ...supportingDocuments(values)] : ['isConfirmed'];
