import { generateLanguageName } from '@/shared/domain/languageTexts';
import type { ReferenceOption } from '@/shared/domain/forms/referenceLists';
import type { LanguageCode } from '@/shared/i18n/languages';

/**
 * What a form shows of a record that was chosen, whatever list it comes from: one
 * edition names cities where the other names countries.
 */
export function recordName(record: object | null | undefined, language: LanguageCode): string {
  const { city, country, en_short_name, kh_short_name, en_name, name_en, name_kh, name } = (record ?? {}) as ReferenceOption;
  const isKhmer = language === 'kh';
  if (city) return [city, typeof country === 'object' ? country?.en_short_name : country].filter(Boolean).join(' - ');
  if (en_short_name || kh_short_name) return (isKhmer && kh_short_name) || en_short_name || kh_short_name || '';
  // The plain name of provinces and passport types is the Khmer one.
  if (en_name) return (isKhmer && name) || en_name;
  if (isKhmer && name_en && !name_kh && name) return name;
  return generateLanguageName(language, record) || name || '';
}
