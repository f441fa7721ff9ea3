import { pickFields, pickPresent } from '@/shared/utilities/fields';
import type { CountryObj, PhoneCountryCode } from './records/references';
import type { Nothing, Stored } from './records/values';

/** Countries, nationalities and phone countries with the fields that other records keep of them, and no others. */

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

/** The phone country without its flag; a record even for nothing. */
export const toCountryCode = (country: PhoneCountryCode | Nothing): PhoneCountryCode => pickFields(country, 'name', 'abbreviation', 'callingCode');

/** As a form takes it from the list. */
export const toPhoneCountry = toCountryCode;

/** The same, null for nothing. */
export const mapFlagOutOfCountry = (country: PhoneCountryCode | Nothing): PhoneCountryCode | null => (country ? toCountryCode(country) : null);
