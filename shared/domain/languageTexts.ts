import { langT, type LanguageCode } from '@/shared/i18n/languages';

type Fields = Partial<Record<string, unknown>>;

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** An option's name in the language. Without a name in that language, the English or the Khmer name. */
export const generateLanguageName = (language: LanguageCode, option: object | null | undefined): string => {
  const names = (option ?? {}) as Fields;
  return textOf(names[`name_${language}`]) || textOf(names.name_en) || textOf(names.name_kh);
};

/** A text of a record that has Khmer in the field itself, and each other language in `<field>_<language>`. */
export const switchLangText = (language: LanguageCode, record: object | null | undefined, field: string): string => {
  const texts = (record ?? {}) as Fields;
  return (language !== langT.kh && textOf(texts[`${field}_${language}`])) || textOf(texts[field]);
};

/** The Khmer name for Khmer, the English name for all other languages. Where one name is missing, the other. */
export const khmerOrEnglish = (language: LanguageCode, khmer: string | null | undefined, english: string | null | undefined): string =>
  (language === langT.kh ? khmer || english : english || khmer) || '';
