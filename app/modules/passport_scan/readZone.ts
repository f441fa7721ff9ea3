import { type FieldRecords, parse } from 'mrz';

type ZoneField = keyof FieldRecords;

/** Cards have no check digit of their own for the personal number. */
const CHECK_DIGITS: ZoneField[] = [
  'documentNumberCheckDigit',
  'birthDateCheckDigit',
  'expirationDateCheckDigit',
  'personalNumberCheckDigit',
  'compositeCheckDigit',
];

const SEXES: Partial<Record<string, string>> = { male: 'M', female: 'F' };

/** The longest word: what stands beside a code or a number is noise. */
const findText = (value = '') => value.split(' ').reduce((longest, word) => (word.length > longest.length ? word : longest), '');

/** The fields as the profile form takes them; nothing without those that make a document. */
export function validateMrz(fields: FieldRecords): FieldRecords | null {
  const [documentCode, documentNumber, nationality] = [fields.documentCode, fields.documentNumber, fields.nationality].map((value) => findText(value ?? ''));
  const surname = fields.lastName?.trim();
  if (!documentCode || !documentNumber || !nationality || !surname || fields.firstName == null) return null;
  // Two blanks were fillers: what stands behind them is no name.
  const [givenNames] = fields.firstName.trim().split(/\s{2}/);
  return {
    ...fields,
    documentCode: documentCode.replace(/(?<=.)C$/, ''),
    documentNumber,
    nationality,
    // Somebody with one name has it as given name.
    firstName: givenNames || surname,
    lastName: givenNames ? surname : '',
    sex: SEXES[fields.sex ?? ''] ?? '',
  };
}

/** Numbers hold a zero where the recogniser saw the letter; a check digit that stands for the letter wins. */
function withZeros(rows: string[]): string[] {
  const [row, start] = rows.length === 3 ? [0, 5] : [1, 0];
  const end = start + 9;
  return rows.map((text, index) => (index === row ? text.slice(0, start) + text.slice(start, end).replaceAll('O', '0') + text.slice(end) : text));
}

/** What the rows of a zone say; nothing while a check digit speaks against it. */
export function readZone(rows: string[]): FieldRecords | null {
  for (const candidate of [rows, withZeros(rows)]) {
    try {
      const { fields } = parse(candidate, { autocorrect: true });
      if (CHECK_DIGITS.every((field) => fields[field] !== null)) return validateMrz(fields);
    } catch {
      // Not the rows of a known document.
    }
  }
  return null;
}
