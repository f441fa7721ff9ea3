import { isYes, OTHER_ORDER, TYPE_OF_AIR_TRANSPORT_OBJECT } from '@/shared/domain/forms/formChoices';
import { todayKey } from '@/services/today';
import { phoneNumberOf } from '@/shared/domain/travellers/travellerShapes';
import type { DayKey } from '@/shared/domain/records/values';
import { needsLetters } from '@/shared/domain/visas/visaOptionSets';
import { strings } from '@/shared/i18n/catalogue';
import { toDateKey } from '@/shared/utilities/dates';
import { isNationalNumber } from '@/shared/utilities/phoneNumbers';
import { type FormErrors, type FormValues, REQUIRED } from '@/shared/domain/forms/formValues';
import type { Field } from './ruleFacts';

/** Requirements that several forms share. */

export const when = (condition: unknown, ...fields: Field[]): Field[] => (condition ? fields : []);

/** The journey's mode and what it asks for. */
export function travelModeFields({ modeOfTravel, typeOfAirTransport }: FormValues): Field[] {
  switch (modeOfTravel) {
    case 'AIR':
      return ['typeOfAirTransport', typeOfAirTransport?.key === TYPE_OF_AIR_TRANSPORT_OBJECT.PRIVATE ? 'carrierName' : 'flightNumber'];
    case 'LAND':
      return ['vehicleType', 'vehicleCompanyName'];
    case 'SEA':
      return ['vesselType', 'vesselCompanyName'];
    default:
      return [];
  }
}

/** "Other" asks for a word of the traveller's own. */
export const otherPurpose = ({ travelPurposeOption }: FormValues): Field[] => when(travelPurposeOption?.order === OTHER_ORDER, 'travelPurpose');

export const supportingDocuments = ({ visaType }: FormValues): Field[] => when(needsLetters(visaType), 'refOtherDocumentsFiles');

export const customsFields = ({ haveGoodToDeclare }: FormValues): Field[] => [
  'confirmDeclaration',
  'overLimitMoney',
  'haveGoodToDeclare',
  ...when(isYes(haveGoodToDeclare), 'goodDeclarations'),
];

/** Every question of the health declaration has its answer. */
export const checkAnswers = ({ declarationAnswers }: FormValues): FormErrors =>
  declarationAnswers?.some(({ answer }) => !answer) ? { declarationAnswers: REQUIRED } : {};

/** Letters, and the calling code of another country than the chosen one, make no number. */
export function checkPhone(values: FormValues): FormErrors {
  const number = phoneNumberOf(values);
  return number && !isNationalNumber(number) ? { phoneNumber: strings('Invalidphonenumber') } : {};
}

/** Whoever gives an address for the officers' answer gives one that can be written to. */
export const checkEmail = ({ email }: FormValues): FormErrors =>
  email?.trim() && !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email.trim()) ? { email: strings('Invalidemail') } : {};

/** Nobody arrives before today: a draft may have waited for longer than that. */
const notBefore =
  (field: 'dateOfArrival' | 'intendedDateOfEntry') =>
  (values: FormValues, today: DayKey = todayKey()): FormErrors =>
    (toDateKey(values[field]) ?? today) < today ? { [field]: REQUIRED } : {};

export const checkArrivalDay = notBefore('dateOfArrival');
export const checkEntryDay = notBefore('intendedDateOfEntry');
