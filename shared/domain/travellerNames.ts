import { type LanguageCode, langT } from '@/shared/i18n/languages';
import type { Gender } from './formChoices';
import type { CountryObj, PassportTypeObj, PortObj, VisaTypeObj } from './records/references';
import type { TravellerDetail } from './records/traveller';

type Nothing = null | undefined;

/** The surname comes first, as in passports. */
export const fullName = ({ surname, givenName }: Pick<TravellerDetail, 'surname' | 'givenName'>): string => [surname, givenName].filter(Boolean).join(' ');

/** Stored copies of a traveller's records have a Khmer and an English name; one stands in for the other. */

const choose = (language: LanguageCode, khmer: string | Nothing, english: string | Nothing): string =>
  (language === langT.kh ? khmer || english : english || khmer) || '';

export const genderName = (gender: Gender | Nothing, language: LanguageCode) => choose(language, gender?.text, gender?.en_name);

export const countryName = (country: CountryObj | Nothing, language: LanguageCode) => choose(language, country?.kh_short_name, country?.en_short_name);

export const nationalityName = (country: CountryObj | Nothing, language: LanguageCode) => choose(language, country?.kh_nationality, country?.en_nationality);

/** Passport types and ports keep Khmer in the plain name. */
export const plainName = (record: PassportTypeObj | PortObj | Nothing, language: LanguageCode) => choose(language, record?.name, record?.name_en);

export const visaTypeName = (visaType: VisaTypeObj | Nothing, language: LanguageCode) => choose(language, visaType?.name_kh, visaType?.name_en);
