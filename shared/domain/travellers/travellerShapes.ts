import { numberToDate, readDay, toDateKey } from '@/shared/utilities/dates';
import { keysOf, pickAnswers, pickTruthy } from '@/shared/utilities/fields';
import { toNationalNumber } from '@/shared/utilities/phoneNumbers';
import { occupationText } from '../forms/choiceTexts';
import { mapFlagOutOfCountry, toCountryObj } from './countryShapes';
import type { Edition } from '../edition';
import { OCCUPATION_OTHER } from '../forms/formChoices';
import { toPassportType, toTravelPurposeAndOccupation } from '../forms/optionShapes';
import { DOREDURU_PHONE, findPhoneCountry } from './phoneCountries';
import type { NamedOptionObj, PhoneCountryCode } from '../records/references';
import { type GroupLeader, TRAVELLER, type TravellerDetail } from '../records/traveller';
import type { Nothing, Stored } from '../records/values';

/**
 * Shapes a traveller's data for profiles, forms and stored rows. A result always has every field, with null where the source has no value. So no data
 * of another traveller stay when a result is laid over a form's values or over a row.
 */

type Traveller = TravellerDetail & Stored<{ key: string }>;

const FIELDS = keysOf(TRAVELLER);

/** Old records hold numbers as people typed them, some with the calling code. */
export const phoneNumberOf = ({ phoneNumber, phoneCountryCode }: TravellerDetail): string | null =>
  toNationalNumber(phoneNumber ?? '', phoneCountryCode?.callingCode) || null;

/** What a header row keeps of the group's first traveller. */
export const mapProfileToGroupLeader = (traveller: Traveller): GroupLeader => ({
  key: traveller.profile_key,
  ...pickTruthy(traveller, 'photo', 'passportNumber', 'surname', 'givenName', 'gender', 'dateOfBirth', 'dob_key', 'nationality'),
});

export type ProfileParams = Omit<TravellerDetail, 'passportExpiry' | 'dateOfBirth'> & {
  key?: string | null;
  passportExpiry?: Date;
  dateOfBirth?: Date;
};

/** The traveller's part of a profile, of form values or of a stored row, as other records copy it and screens hand it on. */
export function toProfileParams(source: Traveller | Nothing): ProfileParams {
  if (!source) return {};
  const passportExpiry = readDay(source.passportExpiryKey, source.passportExpiry);
  const dateOfBirth = readDay(source.dob_key, source.dateOfBirth);
  return {
    ...pickAnswers(source, ...FIELDS),
    key: source.key,
    profile_key: source.profile_key || source.key || null,
    passportExpiry: passportExpiry ?? undefined,
    passportExpiryKey: toDateKey(passportExpiry),
    dateOfBirth: dateOfBirth ?? undefined,
    dob_key: toDateKey(dateOfBirth),
    surname: source.surname?.trim(),
    givenName: source.givenName?.trim(),
    email: source.email?.trim(),
    socialText: source.socialText?.trim() || null,
    birthCountry: toCountryObj(source.birthCountry),
    nationality: toCountryObj(source.nationality),
    phoneCountryCode: mapFlagOutOfCountry(source.phoneCountryCode),
    phoneNumber: phoneNumberOf(source),
  };
}

/** An occupation that the traveller typed shows as "Other", with the typed text beside it. */
export const occupationOption = (source: Traveller | Nothing): NamedOptionObj | null =>
  source?.occupation && !source.occupationOption ? OCCUPATION_OTHER : toTravelPurposeAndOccupation(source?.occupationOption);

/** The day key decides, as the stored moment is midnight in the place where the day was typed. */
export const dateOfBirth = (source: Traveller | Nothing): Date | null => numberToDate(source?.dob_key);

function phoneCountry(profile: Traveller | Nothing, edition: Edition): PhoneCountryCode | null {
  if (profile?.phoneCountryCode) return profile.phoneCountryCode;
  return edition === 'global' ? (findPhoneCountry(profile?.nationality?.alpha_2_code) ?? DOREDURU_PHONE) : null;
}

/** The traveller's part of a form that is opened for a profile. */
export const initialVisaForm = (profile: Traveller | Nothing, edition: Edition): TravellerDetail => ({
  ...pickAnswers(profile, ...FIELDS),
  profile_key: profile?.key || profile?.profile_key || null,
  passportExpiry: readDay(profile?.passportExpiryKey, profile?.passportExpiry),
  dateOfBirth: dateOfBirth(profile),
  phoneCountryCode: phoneCountry(profile, edition),
  occupationOption: occupationOption(profile),
});

/** The traveller's part of a row, made from a form's values or a profile. */
export const mapFormToDetail = (form: Traveller | Nothing): TravellerDetail => ({
  ...pickAnswers(form, ...FIELDS),
  profile_key: form?.profile_key || form?.key || null,
  passportType: toPassportType(form?.passportType),
  dateOfBirth: dateOfBirth(form),
  birthCountry: toCountryObj(form?.birthCountry),
  nationality: toCountryObj(form?.nationality),
  phoneCountryCode: mapFlagOutOfCountry(form?.phoneCountryCode),
  phoneNumber: phoneNumberOf(form ?? {}),
  occupation: occupationText(form ?? {}),
  occupationOption: occupationOption(form),
});

/** The country code in the passports of citizens. */
export const HOME_COUNTRY = 'KHM';

/** Citizens need no visa. */
export const isCitizen = ({ nationality }: Pick<TravellerDetail, 'nationality'>): boolean => nationality?.alpha_3_code === HOME_COUNTRY;
