import { generateLanguageName } from '@/shared/domain/languageTexts';
import type { ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { cityName } from '@/shared/domain/travellers/travellerNames';
import { entryName } from '@/shared/i18n/entryNames';
import type { LanguageCode } from '@/shared/i18n/languages';

/**
 * The text that a form shows for a chosen record of any list. One edition has cities where the other has countries, so the same field can hold
 * records of different lists.
 */
export function recordName(record: object | null | undefined, language: LanguageCode): string {
  const fields = (record ?? {}) as ReferenceOption & Partial<Record<string, string | null>>;
  const { en_short_name, kh_short_name, en_name, name_en, name_kh, name } = fields;
  const isKhmer = language === 'kh';
  if (fields.city) return cityName(fields, language);
  // An entry of a list has its names in all languages, but a stored record has only some of them.
  const own = fields[`${language}_short_name`] || fields[`name_${language}`] || entryName(fields, language);
  if (own) return own;
  if (en_short_name || kh_short_name) return en_short_name || kh_short_name || '';
  // Provinces and passport types have the Khmer name in the field `name`.
  if (en_name) return (isKhmer && name) || en_name;
  if (isKhmer && name_en && !name_kh && name) return name;
  return generateLanguageName(language, record) || name || '';
}
