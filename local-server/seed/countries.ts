import worldCountries from 'world-countries';
import { exemptedDays } from './exemptions';
import { published, searchTerms, type LanguageCode, type Texts } from './records';

/** Countries for which passports and forms use other English names than the package `world-countries`. */
const ENGLISH_NAMES: Record<string, string> = { ALA: 'Aland Islands', KHM: 'Doreduru', TUR: 'Turkey' };

const ENGLISH_NATIONALITIES: Record<string, string> = {
  ALA: 'Alandish',
  ATG: 'Antiguan or Barbudan',
  BIH: 'Bosnian',
  BVT: 'Norwegian',
  CPV: 'Cape Verdean',
  DJI: 'Djiboutian',
  ECU: 'Ecuadorian',
  GIB: 'Gibraltarian',
  ISL: 'Icelandic',
  KGZ: 'Kyrgyz',
  KHM: 'Doredurun',
  KNA: 'Kittitian or Nevisian',
  LAO: 'Lao',
  MDV: 'Maldivian',
  SPM: 'Saint-Pierrais or Miquelonnais',
  SUR: 'Surinamese',
  SVN: 'Slovenian',
  TJK: 'Tajik',
  UZB: 'Uzbek',
};

const FRENCH_NATIONALITIES: Record<string, string> = {
  ATG: 'Antiguais et Barbudien',
  KHM: 'Doredurun',
  MNP: 'Américain',
  NZL: 'Néo-Zélandais',
};

const LOCALES: Record<Exclude<LanguageCode, 'en'>, string> = {
  kh: 'km',
  ch: 'zh',
  japan: 'ja',
  korea: 'ko',
  thai: 'th',
  viet: 'vi',
  fr: 'fr',
  es: 'es',
};

const localNames = Object.entries(LOCALES).map(([language, locale]) => ({
  language,
  long: new Intl.DisplayNames([locale], { type: 'region' }),
  short: new Intl.DisplayNames([locale], { type: 'region', style: 'short' }),
}));

/** The short name of these places is the one in everyday use. The short names of other countries are abbreviations. */
const SHORT_IN_USE = ['HK', 'MO', 'PS'];

function namesOf(alpha2: string, english: string): Texts {
  const form = SHORT_IN_USE.includes(alpha2) ? 'short' : 'long';
  const names = localNames.map((names) => [names.language, names[form].of(alpha2) ?? english]);
  const texts = { en: english, ...Object.fromEntries(names) } as Texts;
  return alpha2 === 'KH' ? { ...texts, fr: english, es: english } : texts;
}

/** Countries for which the package lists several codes, or area codes after the country's own code. */
const CALLING_CODES: Record<string, string> = { ALA: '358', ESH: '212', SHN: '290', SJM: '47', VAT: '39' };

function callingCode(key: string, root: string, suffixes: string[]): string {
  const suffix = root === '+1' || suffixes.length !== 1 ? '' : suffixes[0];
  return CALLING_CODES[key] ?? `${root}${suffix}`.replace('+', '');
}

/** Every country and territory of ISO 3166, and Kosovo by the code that its passports carry. */
export const countries = published(
  worldCountries
    .map((country) => {
      const key = country.cca2 === 'XK' ? 'RKS' : country.cca3;
      const names = namesOf(country.cca2, ENGLISH_NAMES[key] ?? country.name.common);
      const nationality = ENGLISH_NATIONALITIES[key] || country.demonyms.eng.m;
      const ordinaryDays = exemptedDays.ordinary(key);
      const missionDays = exemptedDays.onMission(key);
      return {
        key,
        id: Number(country.ccn3 || 983),
        num_code: country.ccn3 || '983',
        alpha_2_code: country.cca2,
        alpha_3_code: key,
        cioc: country.cioc,
        calling_code: callingCode(key, country.idd.root, country.idd.suffixes),
        ...Object.fromEntries(Object.entries(names).map(([language, name]) => [`${language}_short_name`, name])),
        en_short_name: names.en,
        kh_short_name: names.kh,
        nationality,
        en_nationality: nationality,
        // In Khmer, the name of the country also stands for the nationality.
        kh_nationality: names.kh,
        fr_nationality: FRENCH_NATIONALITIES[key] ?? (country.demonyms.fra?.m || names.fr),
        is_moh_alert_country: false,
        isImport: false,
        visa_exception: ordinaryDays > 0,
        visa_exception_ordinary_passport_period: ordinaryDays,
        visa_exception_official_passport_period: missionDays,
        visa_exception_diplomatic_passport_period: missionDays,
        keywords: searchTerms(names.en, names.kh, nationality, key, country.cca2),
      };
    })
    .sort((one, other) => one.en_short_name.localeCompare(other.en_short_name, 'en')),
);
