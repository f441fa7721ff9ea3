import { numberToDate, readDay, toDateKey } from '@/shared/utilities/dates';
import { keysOf, pickFields } from '@/shared/utilities/fields';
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
 * A traveller's data on its way between profiles, forms and stored rows. A
 * result holds every field, null where its source has none, so that laying it
 * over a form's values or a row leaves nothing of another traveller there.
 */

type Traveller = TravellerDetail & Stored<{ key: string }>;

const FIELDS = keysOf(TRAVELLER);

/** Old records hold numbers as they were typed, some with the calling code. */
export const phoneNumberOf = ({ phoneNumber, phoneCountryCode }: TravellerDetail): string | null =>
  toNationalNumber(phoneNumber ?? '', phoneCountryCode?.callingCode) || null;

/** What a header row keeps of the traveller who leads the group. */
export const mapProfileToGroupLeader = (traveller: Traveller): GroupLeader => ({
  key: traveller.profile_key,
  ...pickFields(traveller, 'photo', 'passportNumber', 'surname', 'givenName', 'gender', 'dateOfBirth', 'dob_key', 'nationality'),
});

export type ProfileParams = Omit<TravellerDetail, 'passportExpiry' | 'dateOfBirth'> & {
  key?: string | null;
  passportExpiry?: Date;
  dateOfBirth?: Date;
};

/**
 * The traveller's part of a profile, a form state or a stored row, as it is
 * copied into other records and handed from screen to screen.
 */
export function toProfileParams(source: Traveller | Nothing): ProfileParams {
  if (!source) return {};
  const passportExpiry = readDay(source.passportExpiryKey, source.passportExpiry);
  const dateOfBirth = readDay(source.dob_key, source.dateOfBirth);
  return {
    ...pickFields(source, ...FIELDS),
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

/** An occupation that was typed and not chosen shows as "Other", with the text beside it. */
export const occupationOption = (source: Traveller | Nothing): NamedOptionObj | null =>
  source?.occupation && !source.occupationOption ? OCCUPATION_OTHER : toTravelPurposeAndOccupation(source?.occupationOption);

/** The day is what counts: the stored moment is midnight where it was typed. */
export const dateOfBirth = (source: Traveller | Nothing): Date | null => numberToDate(source?.dob_key);

function phoneCountry(profile: Traveller | Nothing, edition: Edition): PhoneCountryCode | null {
  if (profile?.phoneCountryCode) return profile.phoneCountryCode;
  return edition === 'global' ? (findPhoneCountry(profile?.nationality?.alpha_2_code) ?? DOREDURU_PHONE) : null;
}

/** The traveller's part of a form that opens for a profile. */
export const initialVisaForm = (profile: Traveller | Nothing, edition: Edition): TravellerDetail => ({
  ...pickFields(profile, ...FIELDS),
  profile_key: profile?.key || profile?.profile_key || null,
  passportExpiry: readDay(profile?.passportExpiryKey, profile?.passportExpiry),
  dateOfBirth: dateOfBirth(profile),
  phoneCountryCode: phoneCountry(profile, edition),
  occupationOption: occupationOption(profile),
});

/** The traveller's part of a row, from a form's values or a profile. */
export const mapFormToDetail = (form: Traveller | Nothing): TravellerDetail => ({
  ...pickFields(form, ...FIELDS),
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

/** The country in the passports of citizens. */
export const HOME_COUNTRY = 'KHM';

/** Citizens need no visa, and come home. */
export const isCitizen = ({ nationality }: Pick<TravellerDetail, 'nationality'>): boolean => nationality?.alpha_3_code === HOME_COUNTRY;
