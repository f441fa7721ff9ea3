import { pickFields } from '@/shared/utilities/fields';
import type { CountryObj, PhoneCountryCode } from '../records/references';
import type { Nothing, Stored } from '../records/values';

/** Countries, nationalities and phone countries with the fields that other records keep of them, and no others. */

export const toCountryObj = (country: CountryObj | Nothing): CountryObj | null =>
  country
    ? pickFields(country, 'en_short_name', 'en_nationality', 'kh_short_name', 'kh_nationality', 'num_code', 'alpha_3_code', 'alpha_2_code', 'id', 'key')
    : null;

/** A row of the list of countries. */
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

/** The country of birth as a profile keeps it. */
export const mapCountryFieldOut = (country: Country | Nothing) => (country ? pickFields(country, ...COUNTRY_FIELDS) : null);

/** The nationality as a profile keeps it. */
export const toNationalityObj = (country: Country | Nothing) =>
  country ? pickFields(country, ...COUNTRY_FIELDS, 'visa_exception_ordinary_passport_period') : null;

/** The phone country without its flag; a record even for nothing. */
export const toPhoneCountry = (country: PhoneCountryCode | Nothing): PhoneCountryCode => pickFields(country, 'name', 'abbreviation', 'callingCode');

/** The same, null for nothing. */
export const mapFlagOutOfCountry = (country: PhoneCountryCode | Nothing): PhoneCountryCode | null => (country ? toPhoneCountry(country) : null);
