import { LANGUAGES } from '@/shared/i18n/languages';
import { toPlainLetters } from '@/shared/utilities/latinLetters';
import { everydayNames } from './everydayNames';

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

/** The fields with the code of the country that a record is, or to which it belongs. */
const COUNTRY_CODES = ['alpha_2_code', 'abbreviation', 'country.alpha_2_code'];

/**
 * People leave out accents, spaces and other signs, or write them differently. In Khmer and Thai, however, vowels are marks on letters, so marks stay
 * there.
 */
export const lettersOf = (text: string) =>
  toPlainLetters(text)
    .toUpperCase()
    .replace(/[^\p{L}\p{M}\p{N}]/gu, '');

function textsAt(record: object, paths: readonly string[]): string[] {
  const valueAt = (path: string) => path.split('.').reduce<unknown>((value, name) => (value as Record<string, unknown> | null | undefined)?.[name], record);
  return paths.map(valueAt).filter((value): value is string => typeof value === 'string');
}

/** The records in which every word of the text occurs, in any language. Those that have exactly this name come first: "US" is also in "Australia". */
export function searchRecords<Row extends object>(records: readonly Row[], text: string): readonly Row[] {
  const words = text.split(/\s+/).map(lettersOf).filter(Boolean);
  if (words.length === 0) return records;
  const whole = words.join('');
  const [named, others]: [Row[], Row[]] = [[], []];
  for (const record of records) {
    const texts = [...textsAt(record, SEARCHED), ...textsAt(record, COUNTRY_CODES).flatMap(everydayNames)].map(lettersOf);
    if (texts.includes(whole)) named.push(record);
    else if (words.every((word) => texts.some((found) => found.includes(word)))) others.push(record);
  }
  return [...named, ...others];
}
