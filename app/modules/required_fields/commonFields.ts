import { isYes, OTHER_ORDER, TYPE_OF_AIR_TRANSPORT_OBJECT } from '@/shared/domain/forms/formChoices';
import { todayKey } from '@/services/today';
import { phoneNumberOf } from '@/shared/domain/travellers/travellerShapes';
import type { DayKey } from '@/shared/domain/records/values';
import { isApplication, needsLetters } from '@/shared/domain/visas/visaOptionSets';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { toDateKey } from '@/shared/utilities/dates';
import { isNationalNumber } from '@/shared/utilities/phoneNumbers';
import { type FormErrors, type FormValues, REQUIRED } from '@/shared/domain/forms/formValues';
import type { Field, RuleFacts } from './ruleFacts';

/** Rules for fields that several forms share. */

export const when = (condition: unknown, ...fields: Field[]): Field[] => (condition ? fields : []);

/** The phone number is needed to find a visa or a declaration again. In the mainland edition every profile already has one. */
export const phoneFields = ({ edition }: Pick<RuleFacts, 'edition'>): Field[] => when(edition === 'global', 'phoneCountryCode', 'phoneNumber');

/** The mode of travel, and the fields that each mode requires. */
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

/** The entry "Other" requires the traveller's own words. */
export const otherPurpose = ({ travelPurposeOption }: FormValues): Field[] => when(travelPurposeOption?.order === OTHER_ORDER, 'travelPurpose');

/**
 * Applications and members of groups can continue without letters, unless the officers decide by them. The exemption of a special passport has the code of
 * the visa that it replaces, but needs no letters.
 */
export const supportingDocuments = (values: FormValues): Field[] => when(needsLetters(values.visaType) && isApplication(values), 'refOtherDocumentsFiles');

export const customsFields = ({ haveGoodToDeclare }: FormValues): Field[] => [
  'confirmDeclaration',
  'overLimitMoney',
  'haveGoodToDeclare',
  ...when(isYes(haveGoodToDeclare), 'goodDeclarations'),
];

/** Checks that every question of the health declaration has an answer. */
export const checkAnswers = ({ declarationAnswers }: FormValues): FormErrors =>
  declarationAnswers?.some(({ answer }) => !answer) ? { declarationAnswers: REQUIRED } : {};

/** Refuses phone numbers with letters, and numbers with another calling code than that of the chosen country. */
export function checkPhone(values: FormValues): FormErrors {
  const number = phoneNumberOf(values);
  return number && !isNationalNumber(number) ? { phoneNumber: strings('Invalidphonenumber') } : {};
}

/** An e-mail address isn't required here, but a given address must have the right form. */
export const checkEmail = ({ email }: FormValues): FormErrors =>
  email?.trim() && !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email.trim()) ? { email: strings('Invalidemail') } : {};

/** Nobody can arrive before today. A draft may be older than the day of arrival that it names. */
const notBefore =
  (field: 'dateOfArrival' | 'intendedDateOfEntry', reason: TextKey) =>
  (values: FormValues, today: DayKey = todayKey()): FormErrors =>
    (toDateKey(values[field]) ?? today) < today ? { [field]: strings(reason) } : {};

export const checkArrivalDay = notBefore('dateOfArrival', 'periodTravelMode');
export const checkEntryDay = notBefore('intendedDateOfEntry', 'Invaliddate');
