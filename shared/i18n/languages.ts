/** The languages that a traveller can choose, in the order of the list. */
export const LANGUAGES = [
  { code: 'kh', name: 'Khmer', dateCode: 'km', flag: 'KHMER_FLAG' },
  { code: 'en', name: 'English', dateCode: 'en', flag: 'ENGLISH_FLAG' },
  { code: 'ch', name: '中文', dateCode: 'zh-cn', flag: 'CHINESE_FLAG' },
  { code: 'japan', name: '日本', dateCode: 'ja', flag: 'JAPAN_FLAG' },
  { code: 'thai', name: 'แบบไทย', dateCode: 'th', flag: 'THAI_FLAG' },
  { code: 'viet', name: 'Việt Nam', dateCode: 'vi', flag: 'VIETNAM_FLAG' },
  { code: 'korea', name: '대한민국', dateCode: 'ko', flag: 'KOREA_FLAG' },
  { code: 'fr', name: 'Français', dateCode: 'fr', flag: 'FRENCH_FLAG' },
  { code: 'es', name: 'Español', dateCode: 'es', flag: 'SPAIN_FLAG' },
] as const;

/**
 * The app's own code for a language, which isn't a standard tag. The code is stored on the
 * device, and is a part of the names of record fields ("name_kh").
 */
export type LanguageCode = (typeof LANGUAGES)[number]['code'];

export const langT = {
  en: 'en',
  kh: 'kh',
  ch: 'ch',
  japan: 'japan',
  korea: 'korea',
  thai: 'thai',
  viet: 'viet',
  fr: 'fr',
  es: 'es',
} as const satisfies { [Code in LanguageCode]: Code };

/** The date library's code for a language; English for an unknown language. */
export function dateCodeOf(language: LanguageCode) {
  return LANGUAGES.find(({ code }) => code === language)?.dateCode ?? 'en';
}
