import type { Gender, SocialOption } from '../formChoices';
import type { Status } from '../statuses';
import type { AttachmentFile } from './files';
import type { CountryObj, NamedOptionObj, PassportTypeObj, PhoneCountryCode } from './references';
import type { DayKey, Stored, TimeValue } from './values';

/** The traveller's part of every row that is made for one traveller. */
export type TravellerDetail = Stored<{
  /** The profile that the row was made from. */
  profile_key: string;
  passport: AttachmentFile;
  photo: AttachmentFile;
  passportType: PassportTypeObj;
  passportNumber: string;
  passportExpiry: TimeValue;
  passportExpiryKey: DayKey;
  surname: string;
  givenName: string;
  gender: Gender;
  dateOfBirth: TimeValue;
  dob_key: DayKey;
  birthCountry: CountryObj;
  nationality: CountryObj;
  phoneCountryCode: PhoneCountryCode;
  phoneNumber: string;
  email: string;
  occupation: string;
  occupationOption: NamedOptionObj;
  socialOption: SocialOption;
  socialText: string;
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
    /** Calling code and number in one. */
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
