import type { Gender, SocialOption } from '../forms/formChoices';
import type { Status } from '../statuses/statuses';
import { date, file, jsonOf, number, type RecordOf, text } from './fields';
import type { AttachmentFile } from './files';
import type { CountryObj, NamedOptionObj, PassportTypeObj, PhoneCountryCode } from './references';
import type { DayKey, Stored, TimeValue } from './values';

/** The traveller's identity, which is the same in every form. */
export const IDENTITY = {
  passportNumber: text,
  passportExpiry: date,
  passportExpiryKey: number,
  surname: text,
  givenName: text,
  gender: jsonOf<Gender>(),
  dateOfBirth: date,
  dob_key: number,
  birthCountry: jsonOf<CountryObj>(),
};

/** The answers that a traveller can change in each form. */
export const CONTACT = {
  passport: file,
  photo: file,
  phoneCountryCode: jsonOf<PhoneCountryCode>(),
  phoneNumber: text,
  email: text,
  occupation: text,
  occupationOption: jsonOf<NamedOptionObj>(),
  socialOption: jsonOf<SocialOption>(),
  socialText: text,
};

/** Answers in one inner list belong together. The first of them says whether there is an answer. */
export const CONTACT_ANSWERS: readonly (readonly [keyof typeof CONTACT, ...(keyof typeof CONTACT)[]])[] = [
  ['passport'],
  ['photo'],
  ['phoneNumber', 'phoneCountryCode'],
  ['email'],
  ['occupationOption', 'occupation'],
  ['socialOption', 'socialText'],
];

/** The traveller's part of a profile, and of every row that belongs to one traveller. */
export const TRAVELLER = { ...IDENTITY, ...CONTACT, nationality: jsonOf<CountryObj>(), passportType: jsonOf<PassportTypeObj>() };

export type TravellerDetail = RecordOf<typeof TRAVELLER> &
  Stored<{
    /** The profile from which the row was made. */
    profile_key: string;
  }>;

/** A traveller's profile, `e_form_users/<uid>/profiles/<key>`. */
export type Profile = TravellerDetail &
  Stored<{
    pageKey: number;
    created_by: string;
    created_at: TimeValue;
    updated_at: TimeValue;
    createdDateKey: DayKey;
    status: Status;
    isDeleted: boolean;
    keywords: string[];
    /** The calling code and the number together. */
    phone: string;
    isKhmerCitizen: boolean;
  }> & { key: string };

/** The summary of a traveller that a header row keeps. */
export type GroupLeader = Stored<{
  key: string;
  photo: AttachmentFile;
  passportNumber: string;
  surname: string;
  givenName: string;
  gender: Gender;
  dateOfBirth: TimeValue;
  dob_key: DayKey;
  nationality: CountryObj;
}>;
