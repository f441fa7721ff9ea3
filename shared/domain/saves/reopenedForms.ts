import { readDay } from '@/shared/utilities/dates';
import { isAnswered, pickTruthy, withoutNulls } from '@/shared/utilities/fields';
import { withTypedTexts } from '../forms/choiceTexts';
import type { Edition } from '../edition';
import { ENUM_MODE_OF_TRAVEL, TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT } from '../forms/formChoices';
import type { FormValues, GroupMember } from '../forms/formValues';
import type { FormRows } from './formSave';
import type { ArrivalMovement } from '../records/arrival';
import { CONTACT_ANSWERS, type TravellerDetail } from '../records/traveller';
import { isForOtherPassport } from '../travellers/travellerReference';
import { initialVisaForm } from '../travellers/travellerShapes';
import { choseEarlier } from '../visas/visaOptionSets';

/** Brings stored answers back into a form. The traveller may have a new passport by now. */

type Profile = TravellerDetail & { key?: string | null };

/** Most people travel like this, so new forms begin with these answers. */
export const USUAL_JOURNEY: FormValues = {
  modeOfTravel: ENUM_MODE_OF_TRAVEL.AIR,
  typeOfAirTransport: TYPE_OF_TRANSPORT.COMMERCIAL,
  accommodationType: TYPE_OF_ACCOMMODATION.HOTEL,
};

/** A stored row as form values, with the days as the traveller chose them. */
export const storedValues = (stored: Partial<ArrivalMovement>, except: readonly string[] = []): FormValues =>
  withoutNulls(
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
  withoutNulls(pickTruthy(rows?.visaDetail ?? rows?.visaHeader, 'payment_option'));

const differs = (former: { key?: string | null } | null | undefined, present: { key?: string | null } | null | undefined) =>
  Boolean(former?.key && present?.key && former.key !== present.key);

/**
 * The visas on offer depend on the kind of passport and on the nationality: whoever has another one now has to choose the visa again. A visa that the
 * traveller had before is only for the passport that it names.
 */
export const needsOtherVisa = (former: FormValues, present: FormValues): boolean =>
  differs(former.passportType, present.passportType) ||
  differs(former.nationality, present.nationality) ||
  (choseEarlier(former) && isForOtherPassport(former, present));

/** Mainland profiles don't get these answers from the forms, so there the form's own answers count. */
const OF_MAINLAND_FORMS: readonly string[] = ['email', 'photo', 'passport'];

/**
 * The traveller's present data for a form. What was typed in a form goes back to the profile with the next save. So the profile's answers are the
 * newest, except for those that were typed since.
 */
export function presentTraveller(answers: FormValues & Pick<GroupMember, 'typed'>, profile: Profile, edition: Edition): FormValues {
  const present = initialVisaForm(profile, edition);
  // The picture of an earlier passport doesn't show the new one.
  const isRenewed = Boolean(answers.passportNumber) && answers.passportNumber !== present.passportNumber;
  const isOwn = (answer: (typeof CONTACT_ANSWERS)[number]) => {
    const [main] = answer;
    if (answer.some((field) => answers.typed?.includes(field))) return true;
    const isKept = edition === 'mainland' && OF_MAINLAND_FORMS.includes(main) && !(main === 'passport' && isRenewed);
    return isAnswered(answers[main]) && (isKept || !isAnswered(present[main]));
  };
  const person = withoutNulls(present, CONTACT_ANSWERS.filter(isOwn).flat());
  return { ...person, ...(needsOtherVisa(answers, person) && { visaOption: null, visaType: null }) };
}

/** Earlier answers, with the traveller's present data over them. */
export const withProfile = (answers: FormValues & Pick<GroupMember, 'typed'>, profile: Profile | null, edition: Edition): FormValues => ({
  ...answers,
  ...(profile && presentTraveller(answers, profile, edition)),
});
