import { pickTruthy } from '@/shared/utilities/fields';
import type { CountryObj, PhoneCountryCode } from '../records/references';
import type { Nothing, Stored } from '../records/values';

/** Countries, nationalities and phone countries, reduced to the fields that other records keep. */

export const toCountryObj = (country: CountryObj | Nothing): CountryObj | null =>
  country
    ? pickTruthy(country, 'en_short_name', 'en_nationality', 'kh_short_name', 'kh_nationality', 'num_code', 'alpha_3_code', 'alpha_2_code', 'id', 'key')
    : null;

/** An entry of the list of countries. */
export type Country = CountryObj & Stored<{ nationality: string; visa_exception_ordinary_passport_period: unknown }>;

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

/** The country of birth in the shape that profiles keep. */
export const mapCountryFieldOut = (country: Country | Nothing) => (country ? pickTruthy(country, ...COUNTRY_FIELDS) : null);

/** The nationality in the shape that profiles keep. */
export const toNationalityObj = (country: Country | Nothing) =>
  country ? pickTruthy(country, ...COUNTRY_FIELDS, 'visa_exception_ordinary_passport_period') : null;

/** The phone country without its flag. Without a country the result is a record whose fields are all null. */
export const toPhoneCountry = (country: PhoneCountryCode | Nothing): PhoneCountryCode => pickTruthy(country, 'name', 'abbreviation', 'callingCode');

/** The phone country without its flag. Without a country the result is null. */
export const mapFlagOutOfCountry = (country: PhoneCountryCode | Nothing): PhoneCountryCode | null => (country ? toPhoneCountry(country) : null);
