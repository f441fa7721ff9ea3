import { OTHER_ORDER } from '@/shared/domain/formChoices';
import type { FormValues } from '@/shared/domain/formValues';
import { when } from './commonFields';
import { type Field, ruleFacts } from './ruleFacts';

/** How else a traveller can be reached, where the operator wants to know. */
export const fullContactField = ['email', 'socialText'] as const;

/** The fields without which a traveller's profile can't be saved. A counter takes no pictures. */
export const modifyValidateProfileField = ({ occupationOption }: FormValues, { edition, isCounter, config } = ruleFacts()): Field[] => [
  'passportNumber',
  'passportExpiry',
  'passportType',
  'givenName',
  'gender',
  'dateOfBirth',
  'nationality',
  ...when(!isCounter, 'photo', 'passport'),
  ...when(edition === 'mainland', 'phoneNumber', 'occupationOption'),
  ...when(config?.required_full_contact, ...fullContactField),
  ...when(occupationOption?.order === OTHER_ORDER, 'occupation'),
];
