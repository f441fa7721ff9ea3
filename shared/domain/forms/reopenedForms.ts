import { readDay } from '@/shared/utilities/dates';
import { isAnswered, keysOf, pickAnswers, pickFields } from '@/shared/utilities/fields';
import { withTypedTexts } from './choiceTexts';
import type { Edition } from '../edition';
import { ENUM_MODE_OF_TRAVEL, TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT } from './formChoices';
import type { FormValues } from './formValues';
import type { FormRows } from '../saves/formSave';
import type { ArrivalMovement } from '../records/arrival';
import { CONTACT, IDENTITY, type TravellerDetail } from '../records/traveller';
import { initialVisaForm } from '../travellers/travellerShapes';

/** Brings stored answers back into a form. The traveller may have a new passport by now. */

type Profile = TravellerDetail & { key?: string | null };

/** Most people travel like this, so new forms begin with these answers. */
export const USUAL_JOURNEY: FormValues = {
  modeOfTravel: ENUM_MODE_OF_TRAVEL.AIR,
  typeOfAirTransport: TYPE_OF_TRANSPORT.COMMERCIAL,
  accommodationType: TYPE_OF_ACCOMMODATION.HOTEL,
};

/** The fields that have a value. */
export const filledFields = (values: object, except: readonly string[] = []): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([field, value]) => value != null && !except.includes(field)));

/** A stored row as form values, with the days as the traveller chose them. */
export const storedValues = (stored: Partial<ArrivalMovement>, except: readonly string[] = []): FormValues =>
  filledFields(
    {
      ...withTypedTexts(stored),
      dateOfArrival: readDay(stored.dateArrivalKey, stored.dateOfArrival),
      intendedDateOfEntry: readDay(stored.intendedDateOfEntryKey, stored.intendedDateOfEntry),
      passportExpiry: readDay(stored.passportExpiryKey, stored.passportExpiry),
      dateOfBirth: readDay(stored.dob_key, stored.dateOfBirth),
    },
    ['key', ...except],
  );

/** How a declaration's visas were paid for, which can happen in the visa application's form. */
export const paymentValues = (rows: FormRows | null | undefined): FormValues =>
  filledFields(pickFields(rows?.visaDetail ?? rows?.visaHeader, 'payment_option'));

/** The traveller's identity, without the answers that they can change in each form. */
export function identityValues(traveller: Profile, edition: Edition): FormValues {
  return filledFields(pickAnswers(initialVisaForm(traveller, edition), ...keysOf(IDENTITY)));
}

/** Answers that belong to another answer: a form that keeps its main answer keeps the other one too. */
const PART_OF: { [Field in keyof typeof CONTACT]?: keyof typeof CONTACT } = {
  phoneCountryCode: 'phoneNumber',
  occupation: 'occupationOption',
  socialText: 'socialOption',
};

const differs = (former: { key?: string | null } | null | undefined, present: { key?: string | null } | null | undefined) =>
  Boolean(former?.key && present?.key && former.key !== present.key);

/**
 * Earlier answers, with the traveller's present data over them. Whoever has another kind of passport or another nationality now has to choose the
 * visa again.
 */
export function withProfile(answers: FormValues, profile: TravellerDetail | null): FormValues {
  // The picture of an earlier passport doesn't show the new one.
  const isRenewed = Boolean(profile?.passport && answers.passportNumber) && answers.passportNumber !== profile?.passportNumber;
  const own = keysOf(CONTACT).filter((field) => isAnswered(answers[PART_OF[field] ?? field]) && !(field === 'passport' && isRenewed));
  const person = filledFields(profile ?? {}, own);
  const needsOtherVisa = differs(answers.passportType, person.passportType) || differs(answers.nationality, person.nationality);
  return { ...answers, ...person, ...(needsOtherVisa && { visaOption: null, visaType: null }) };
}
