import type { KeyEntry, Stored } from './values';

/** Entries of the server's reference lists in the fixed shapes that records keep. `countryShapes`, `optionShapes` and `visaShapes` make these shapes. */

export type CountryObj = Stored<{
  en_short_name: string;
  en_nationality: string;
  kh_short_name: string;
  kh_nationality: string;
  num_code: string;
  alpha_3_code: string;
  alpha_2_code: string;
  id: string | number;
  key: string;
}>;

/** The city of the last or the next stay. The mainland edition keeps cities there, the global edition countries. */
export type CityObj = Stored<{
  city: string;
  country: CountryObj | string;
  id: string | number;
  key: string;
  lat: string | number;
  lng: string | number;
}>;

/** A province, district, commune or village. */
export type GeoObj = Stored<{
  key: string;
  name: string;
  en_name: string;
  geo_id: string | number;
  geo_prefix: string;
}>;

export type PortObj = Stored<{ key: string; code: string; name: string; name_en: string }>;

export type AirlineObj = Stored<{
  id: string | number;
  name: string;
  country: CountryObj | string;
  iata: string;
  icao: string;
  alias: string;
}>;

export type HotelObj = Stored<{ id: string | number; key: string; name: string; owner_id: string | number; province: GeoObj | string }>;

/** A travel purpose or an occupation. */
export type NamedOptionObj = Stored<{
  key: string;
  name_kh: string;
  name_en: string;
  name_ch: string;
  name_japan: string;
  name_korea: string;
  name_thai: string;
  name_viet: string;
  name_fr: string;
  name_es: string;
  /** 999 marks the "Other" entry, which asks for a free text. */
  order: number;
}>;

/** The country of a phone number, as profiles and rows keep it: without its flag. */
export type PhoneCountryCode = Stored<{ name: string; abbreviation: string; callingCode: string }>;

export type PassportTypeObj = Stored<{
  key: string;
  /** Whether this is the ordinary passport. */
  is_default: boolean;
  /** Whether `visa_types` lists the visas on offer (true) or those that are not on offer. */
  is_included: boolean;
  is_special: boolean;
  name: string;
  name_en: string;
  visa_types: string[];
}>;

/** How long a traveller may stay: `limit_duration_of_stay_type` has the key 1, 2 or 3 for days, months or years. */
export type StayLimit = Stored<{ limit_duration_of_stay: number; limit_duration_of_stay_type: KeyEntry }>;

export type VisaTypeObj = StayLimit &
  Stored<{
    /** Key 5 marks an exemption, key 1 the standard type of a code. */
    type: KeyEntry;
    borderVisaTypeId: string;
    code: string;
    fee_usd: number | string;
    key: string;
    name: string;
    name_en: string;
    name_kh: string;
    /** Key 2 allows several entries. */
    entry_type: KeyEntry;
    transaction_fee: number | string;
    duration: number;
    duration_type: KeyEntry;
  }>;

/** A visa type of the server's list. Forms make the shorter stored shape above from it. */
export type VisaType = VisaTypeObj &
  Stored<
    {
      /** A finer code than `code`: "T1" lets a tourist enter several times. */
      codeKey: string;
      order: number;
      is_private: boolean;
      fee: number;
    } & Record<`name_${string}` | `description_${string}`, string>
  >;

/** An answer of the health declaration. */
export type AnswerObj = Stored<{
  key: string;
  answer: unknown;
  question: string;
  questionKey: string;
  question_kh: string;
  question_type: unknown;
  yes: unknown;
  no: unknown;
}>;

/** A question of the health declaration. Its texts are HTML. */
export type DeclarationQuestion = Stored<
  {
    /** A question with key 1 is answered with yes or no, a question with key 2 with a text. */
    question_type: KeyEntry;
    order: number;
    question: string;
    /** The questions that follow the answers yes and no. */
    yes: unknown;
    no: unknown;
  } & Record<`question_${string}`, string>
> & { key: string };

/** The nationalities and kinds of passport that need no visa, and the length of stay without one. */
export type VisaExemption = StayLimit & Stored<{ nationality: CountryObj; type: PassportTypeObj }> & { key: string };

/** A paragraph of the terms that a visa applicant accepts. */
export type VisaTerm = Stored<{ order: number } & Record<`description_${string}`, string>> & { key: string };
