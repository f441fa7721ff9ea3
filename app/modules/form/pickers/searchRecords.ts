/** The fields in which the pickers look for a text. A point leads into a record within the record. */
const SEARCHED = [
  'name_en',
  'en_name',
  'displayName',
  'name',
  'en_short_name',
  'en_nationality',
  'kh_short_name',
  'kh_nationality',
  'num_code',
  'alpha_3_code',
  'iata',
  'city',
  'text',
  'code',
  'country.en_short_name',
  'callingCode',
];

/** People leave out the marks of Latin letters; Khmer vowels are marks too, and stay. */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toUpperCase();

const textAt = (record: object, path: string) =>
  path.split('.').reduce<unknown>((value, name) => (value as Record<string, unknown> | null | undefined)?.[name], record);

/** The records in which every word of the text occurs. */
export function searchRecords<Row extends object>(records: readonly Row[], text: string): readonly Row[] {
  // A calling code may be typed with its sign.
  const words = plain(text)
    .split(/[\s+]+/)
    .filter(Boolean);
  if (words.length === 0) return records;
  return records.filter((record) => {
    const texts = SEARCHED.flatMap((path) => {
      const value = textAt(record, path);
      return typeof value === 'string' ? plain(value) : [];
    });
    return words.every((word) => texts.some((found) => found.includes(word)));
  });
}
