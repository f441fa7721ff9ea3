import { strings } from '@/shared/i18n/catalogue';
import { entryName } from '@/shared/i18n/entryNames';
import type { LanguageCode } from '@/shared/i18n/languages';
import { GENDER_DATA_ARRAY, type Gender } from '../forms/formChoices';
import { khmerOrEnglish } from '../languageTexts';
import type { CityObj, CountryObj, PassportTypeObj, PortObj } from '../records/references';
import type { TravellerDetail } from '../records/traveller';
import type { Nothing } from '../records/values';

/** The surname comes first, as in passports. */
export const fullName = ({ surname, givenName }: Pick<TravellerDetail, 'surname' | 'givenName'>): string => [surname, givenName].filter(Boolean).join(' ');

export function genderName(gender: Gender | Nothing, language: LanguageCode): string {
  const known = GENDER_DATA_ARRAY.find(({ key }) => key === gender?.key);
  return khmerOrEnglish(language, gender?.text, known ? strings(known.en_name) : gender?.en_name);
}

export const countryName = (country: CountryObj | Nothing, language: LanguageCode) =>
  entryName(country, language) ?? khmerOrEnglish(language, country?.kh_short_name, country?.en_short_name);

/** "Lyon - France". Cities have only an English name. */
export const cityName = ({ city, country }: CityObj, language: LanguageCode): string =>
  [city, typeof country === 'string' ? country : countryName(country, language)].filter(Boolean).join(' - ');

/** Records keep the nationality in English and Khmer. In the other languages the country's name stands for it, as in the list from which it is chosen. */
export const nationalityName = (country: CountryObj | Nothing, language: LanguageCode) =>
  entryName(country, language) ?? khmerOrEnglish(language, country?.kh_nationality, country?.en_nationality);

const withCode = (name: string, country: CountryObj | Nothing) => [name, country?.alpha_3_code].filter(Boolean).join(' · ');

/** "France · FRA" */
export const countryWithCode = (country: CountryObj | Nothing, language: LanguageCode) => withCode(countryName(country, language), country);

/** "French · FRA" */
export const nationalityWithCode = (country: CountryObj | Nothing, language: LanguageCode) => withCode(nationalityName(country, language), country);

/** Passport types and ports have the Khmer name in the field `name`. */
export const plainName = (record: PassportTypeObj | PortObj | Nothing, language: LanguageCode) =>
  entryName(record, language) ?? khmerOrEnglish(language, record?.name, record?.name_en);
