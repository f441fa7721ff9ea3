import { OTHER_ORDER } from '@/shared/domain/forms/formChoices';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { when } from './commonFields';
import { type Field, ruleFacts } from './ruleFacts';

/** How else a traveller can be reached, where the operator wants to know. */
const fullContactField = ['email', 'socialText'] as const;

/** A counter of the global edition takes neither pictures nor letters. */
export const takesFiles = ({ edition, isCounter } = ruleFacts()): boolean => edition === 'mainland' || !isCounter;

/** The fields without which a traveller's profile can't be saved. */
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
