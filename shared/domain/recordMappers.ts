import { readDay, toDateKey } from '@/shared/utilities/dates';
import { pickFields, pickPresent } from '@/shared/utilities/fields';
import { toNationalNumber } from '@/shared/utilities/phoneNumbers';
import type { AnswerObj, CountryObj, PassportTypeObj, PhoneCountryCode } from './records/references';
import type { GroupLeader, TravellerDetail } from './records/traveller';
import type { KeyAndName, Stored } from './records/values';

/** Copies of records with the fields that other records keep of them, and no others. */

type Nothing = null | undefined;

export const toCountryObj = (country: CountryObj | Nothing): CountryObj | null =>
  country
    ? pickFields(country, 'en_short_name', 'en_nationality', 'kh_short_name', 'kh_nationality', 'num_code', 'alpha_3_code', 'alpha_2_code', 'id', 'key')
    : null;

/** A row of the list of countries. */
type Country = CountryObj & Stored<{ nationality: string; visa_exception_ordinary_passport_period: unknown }>;

const COUNTRY_FIELDS = [
  'alpha_3_code',
  'en_nationality',
  'en_short_name',
  'id',
  'key',
  'kh_nationality',
  'kh_short_name',
  'nationality',
] as const satisfies readonly (keyof Country)[];

/** The country of birth as a profile keeps it. */
export const mapCountryFieldOut = (country: Country | Nothing) => (country ? pickFields(country, ...COUNTRY_FIELDS) : null);

/** The nationality as a profile keeps it. */
export const toNationalityObj = (country: Country | Nothing) =>
  country ? pickFields(country, ...COUNTRY_FIELDS, 'visa_exception_ordinary_passport_period') : null;

export type NationalityObj = NonNullable<ReturnType<typeof toNationalityObj>>;

/** A country with those of the usual fields that it has. */
export const pickCountryObj = (country: Country): Partial<Country> =>
  pickPresent(country, 'alpha_2_code', 'alpha_3_code', 'id', 'en_short_name', 'key', 'nationality', 'num_code');

/** The same of a row of the local table of countries, whose own id may be another one than the server's. */
export const pickCountryWBObj = (country: (Country & Stored<{ geo_id: string | number }>) | Nothing) =>
  country
    ? {
        ...pickFields(country, 'alpha_2_code', 'alpha_3_code', 'en_short_name', 'key', 'nationality', 'num_code'),
        id: country.geo_id || country.id || null,
      }
    : null;

/** A record even for nothing, its fields then null. */
export const toPassportType = (passportType: PassportTypeObj | Nothing): PassportTypeObj =>
  pickFields(passportType, 'key', 'is_default', 'is_included', 'is_special', 'name', 'name_en', 'visa_types');

/** A record even for nothing, its fields then null. */
export const toAnswerObj = (answer: AnswerObj | Nothing): AnswerObj =>
  pickFields(answer, 'key', 'answer', 'question', 'questionKey', 'question_kh', 'question_type', 'yes', 'no');

/** The phone country without its flag; a record even for nothing. */
export const toCountryCode = (country: PhoneCountryCode | Nothing): PhoneCountryCode => pickFields(country, 'name', 'abbreviation', 'callingCode');

/** As a form takes it from the list. */
export const toPhoneCountry = toCountryCode;

/** The same, null for nothing. */
export const mapFlagOutOfCountry = (country: PhoneCountryCode | Nothing): PhoneCountryCode | null => (country ? toCountryCode(country) : null);

/** Old records hold numbers as they were typed, some with the calling code. */
export const phoneNumberOf = ({ phoneNumber, phoneCountryCode }: TravellerDetail): string | null =>
  toNationalNumber(phoneNumber ?? '', phoneCountryCode?.callingCode) || null;

export const toKeyAndName = (option: Stored<KeyAndName> | Nothing): KeyAndName | null => (option?.key ? { key: option.key, name: option.name ?? '' } : null);

/** The kind of something, as records name it. */
export const pickTypeObj = (kind: Stored<{ key: string | number; name: string; order: number }>) => pickPresent(kind, 'key', 'name', 'order');

/** The author of a chat record. */
export const toCreateBy = (user: Stored<{ key: string; displayName: string; file: Stored<{ downloadUrl: string }> }> | Nothing) => ({
  key: user?.key || '',
  displayName: user?.displayName || null,
  photoURL: user?.file?.downloadUrl || null,
});

export type CreateByObj = ReturnType<typeof toCreateBy>;

type SmallFields = Stored<
  { id: string | number; code: string; text: string; order: number; key: string; name: string } & Record<`${string}_name` | `name_${string}`, string>
>;

/** An option of a list without a shape of its own, with its name in one more language. */
export function toSmallObj(option: SmallFields | Nothing, language = 'en') {
  if (!option?.key && !option?.id) return null;
  return pickFields(option, 'key', 'code', 'text', 'order', 'name', 'en_name', 'name_en', 'name_kh', `name_${language}`);
}

export type SmallObj = NonNullable<ReturnType<typeof toSmallObj>>;

type Traveller = TravellerDetail & Stored<{ key: string }>;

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
    ...pickFields(source, 'photo', 'passport', 'passportType', 'passportNumber', 'gender'),
    ...pickFields(source, 'occupation', 'occupationOption', 'socialOption'),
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
