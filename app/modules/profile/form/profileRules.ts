/*
 * Works out two things for the passport form from its current values: which filled fields hold a
 * wrong value, and which other fields must change when one field does. checkProfile collects
 * errors under their field names and leaves empty fields to the check for required ones.
 * followProfile returns only the fields to change, so an empty object means that nothing follows.
 * Both depend on the edition, and neither changes the values it is given.
 */
import { checkEmail, checkPhone } from '@/app/modules/required_fields';
import type { FormErrors, FormValues } from '@/shared/domain/forms/formValues';
import type { AppConfig } from '@/services/session/types';
import type { Edition } from '@/shared/domain/edition';
import { OTHER_ORDER } from '@/shared/domain/forms/formChoices';
import { findPhoneCountry } from '@/shared/domain/travellers/phoneCountries';
import { strings } from '@/shared/i18n/catalogue';
import { addMonth, toDateKey } from '@/shared/utilities/dates';
import { toZoneName } from '@/shared/utilities/latinLetters';
import { validateEngNumSpace } from '@/shared/utilities/texts';

/**
 * Tests the result of toZoneName, not the typed text, so a character passes if that function turns
 * it into A to Z or a space. A digit left in the result fails the whole name.
 */
const isName = (text: string) => /^[A-Z\s]+$/.test(toZoneName(text));

/** The errors in fields that have a value. Each text says what to do. */
export function checkProfile(values: FormValues, edition: Edition, config: AppConfig | null, today: Date): FormErrors {
  const { passportNumber, passportExpiry, surname, givenName, dateOfBirth } = values;
  const errors: FormErrors = {};
  // Without a config the margin is 0 months, so the bound is today. With 6 months and today 10
  // March, the passport must be valid until 10 September, and that day itself still passes.
  const earliestExpiry = toDateKey(addMonth(today, config?.passportExpirationMonth ?? 0)) ?? 0;

  if (edition === 'mainland' && !validateEngNumSpace(passportNumber?.trim() ?? '')) errors.passportNumber = strings('Invalidpassportnumber');
  // A missing expiry takes the bound itself as its key, which is not below the bound, so it gives
  // no error here.
  if ((toDateKey(passportExpiry) ?? earliestExpiry) < earliestExpiry) errors.passportExpiry = strings('Yourpassporthasexpired');
  if (givenName && !isName(givenName)) errors.givenName = strings('InvalidGivenNameDes');
  if (surname && !isName(surname)) errors.surname = strings('InvalidSurNameDes');
  if ((toDateKey(dateOfBirth) ?? 0) > (toDateKey(today) ?? 0)) errors.dateOfBirth = strings('Dateofbirthcannotbeinthefuture');
  // Checks only the fields that the form shows, since nobody could correct the others there.
  if (config?.required_full_contact) Object.assign(errors, checkEmail(values));
  return edition === 'mainland' ? { ...errors, ...checkPhone(values) } : errors;
}

/** Other values that change together with a field. */
export function followProfile(edition: Edition, field: keyof FormValues, values: FormValues): FormValues {
  const { nationality, birthCountry, phoneNumber, phoneCountryCode, occupationOption } = values;
  if (field === 'occupationOption') return occupationOption?.order === OTHER_ORDER ? { occupation: '' } : {};
  // Fills the nationality only while it is empty, so a later change of birth country doesn't
  // overwrite it.
  if (field === 'birthCountry')
    return edition === 'mainland' && !nationality ? { nationality: birthCountry, ...phoneCountryOf(birthCountry?.alpha_2_code) } : {};
  if (field !== 'nationality') return {};
  return {
    // A phone number that was typed before keeps its calling code.
    ...(phoneNumber && phoneCountryCode ? {} : phoneCountryOf(nationality?.alpha_2_code)),
    ...(edition === 'mainland' ? { passportType: null } : !birthCountry && { birthCountry: nationality }),
  };
}

/**
 * Returns an empty object when no calling code is found. Spreading that leaves the form's present
 * code alone, while a key with an empty value would replace it.
 */
function phoneCountryOf(alpha2: string | null | undefined): FormValues {
  const phoneCountryCode = findPhoneCountry(alpha2);
  return phoneCountryCode ? { phoneCountryCode } : {};
}
