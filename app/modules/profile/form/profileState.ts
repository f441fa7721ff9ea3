import type { FormValues } from '@/shared/domain/forms/formValues';
import { DOREDURU_PHONE, findPhoneCountry } from '@/shared/domain/travellers/phoneCountries';
import { GENDER_DATA_ARRAY, OCCUPATION_OTHER, SOCIAL_OPTIONS } from '@/shared/domain/forms/formChoices';
import type { CountryObj, PassportTypeObj } from '@/shared/domain/records/references';
import { type Profile, TRAVELLER } from '@/shared/domain/records/traveller';
import type { Nothing } from '@/shared/domain/records/values';
import type { MrzData } from '@/shared/routeParameters/travellers';
import { formatFormDate, readDay } from '@/shared/utilities/dates';
import { keysOf, pickAnswers } from '@/shared/utilities/fields';

/** The three ways in which a traveller's form can start: empty, with a stored profile, or with a scanned passport. */

/** All fields of the form, with the values of the stored profile if there is one. */
export const initialStateCreateProfile = (profile?: Profile | null): FormValues => ({
  ...pickAnswers(profile, ...keysOf(TRAVELLER)),
  // Some records have a kind of passport without any content.
  passportType: profile?.passportType?.key ? profile.passportType : null,
  passportExpiry: readDay(profile?.passportExpiryKey, profile?.passportExpiry),
  dateOfBirth: readDay(profile?.dob_key, profile?.dateOfBirth),
  // The keys are made anew from the days in the form when the profile is saved.
  passportExpiryKey: null,
  dob_key: null,
  occupationOption: profile?.occupationOption ?? (profile?.occupation ? OCCUPATION_OTHER : null),
  phoneCountryCode: profile?.phoneCountryCode ?? DOREDURU_PHONE,
  socialOption: profile?.socialOption ?? SOCIAL_OPTIONS.WHATSAPP,
});

/** The form's values from a scanned passport. What the camera couldn't read stays empty, and the form asks for it. */
export const mapMrz = (scan: MrzData, country?: CountryObj | null, passportType?: PassportTypeObj | null): FormValues => ({
  passportType: passportType ?? null,
  passportNumber: scan.documentNumber,
  passport: scan.documentPhoto ?? null,
  surname: scan.surname,
  givenName: scan.givenNames,
  dateOfBirth: formatFormDate(scan.dateOfBirthObject),
  passportExpiry: formatFormDate(scan.dateOfExpiryObject),
  nationality: country ?? null,
  birthCountry: country ?? null,
  gender: GENDER_DATA_ARRAY.find(({ en_name }) => en_name[0] === scan.sex[0]?.toUpperCase()) ?? null,
  phoneCountryCode: findPhoneCountry(country?.alpha_2_code) ?? DOREDURU_PHONE,
  socialOption: SOCIAL_OPTIONS.WHATSAPP,
});

/** Whether a scanned passport differs from the traveller's known passport. */
export const isOtherPassport = (known: string | Nothing, scan: MrzData): boolean =>
  Boolean(known) && known?.trim().toUpperCase() !== scan.documentNumber.toUpperCase();
