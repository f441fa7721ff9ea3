import { OTHER_ORDER } from '@/shared/domain/forms/formChoices';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { when } from './commonFields';
import { type Field, ruleFacts } from './ruleFacts';

/** Further ways to reach a traveller, which are required only if the operator wants them. */
const fullContactField = ['email', 'socialText'] as const;

/** Whether forms ask for pictures and letters. A counter of the global edition doesn't. */
export const takesFiles = ({ edition, isCounter } = ruleFacts()): boolean => edition === 'mainland' || !isCounter;

/** The fields that must be filled in before a traveller's profile can be saved. */
export const modifyValidateProfileField = ({ occupationOption }: FormValues, facts = ruleFacts()): Field[] => [
  'passportNumber',
  'passportExpiry',
  'passportType',
  'givenName',
  'gender',
  'dateOfBirth',
  'nationality',
  ...when(takesFiles(facts), 'photo', 'passport'),
  ...when(facts.edition === 'mainland', 'phoneNumber', 'occupationOption'),
  ...when(facts.config?.required_full_contact, ...fullContactField),
  ...when(occupationOption?.order === OTHER_ORDER, 'occupation'),
];
