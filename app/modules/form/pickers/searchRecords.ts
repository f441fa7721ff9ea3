import { LANGUAGES } from '@/shared/i18n/languages';
import { toPlainLetters } from '@/shared/utilities/latinLetters';

/** The fields in which the pickers search. A point in a name leads into a record within the record. */
const SEARCHED = [
  ...LANGUAGES.flatMap(({ code }) => [`name_${code}`, `${code}_name`, `${code}_short_name`, `${code}_nationality`]),
  'displayName',
  'name',
  'num_code',
  'alpha_3_code',
  'iata',
  'city',
  'text',
  'code',
  'country.en_short_name',
  'callingCode',
];

/**
 * People leave out accents, spaces and other signs, or write them differently. In Khmer and Thai, however, vowels are marks on letters, so marks stay
 * there.
 */
const lettersOf = (text: string) =>
  toPlainLetters(text)
    .toUpperCase()
    .replace(/[^\p{L}\p{M}\p{N}]/gu, '');

const textAt = (record: object, path: string) =>
  path.split('.').reduce<unknown>((value, name) => (value as Record<string, unknown> | null | undefined)?.[name], record);

/** The records in which every word of the text occurs, in any language. */
export function searchRecords<Row extends object>(records: readonly Row[], text: string): readonly Row[] {
  const words = text.split(/\s+/).map(lettersOf).filter(Boolean);
  if (words.length === 0) return records;
  return records.filter((record) => {
    const texts = SEARCHED.flatMap((path) => {
      const value = textAt(record, path);
      return typeof value === 'string' ? lettersOf(value) : [];
    });
    return words.every((word) => texts.some((found) => found.includes(word)));
  });
}
