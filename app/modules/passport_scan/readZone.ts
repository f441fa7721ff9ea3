import { type FieldRecords, parse } from 'mrz';
import { UNCLEAR } from './evidence';

/** The fields that a check digit stands for; the last one stands for all of them together. */
const CHECKED = {
  documentNumberCheckDigit: 'documentNumber',
  birthDateCheckDigit: 'birthDate',
  expirationDateCheckDigit: 'expirationDate',
  personalNumberCheckDigit: 'personalNumber',
  compositeCheckDigit: 'compositeCheckDigit',
} as const;

/** The longest word: what stands beside a code or a number is noise. */
const findText = (value: string | null | undefined) => (value ?? '').split(' ').reduce((longest, word) => (word.length > longest.length ? word : longest), '');

/** Behind a single letter, a C is a filler that was misread. */
const formatDocumentType = (code: string) => code.replace(/(?<=.)C$/, '');

/** Names end before two blanks. */
const removeSpaceAtTheEnd = (names: string) => names.trim().replace(/\s{2}.*$/, '');

/** The fields as the profile form takes them; nothing without those that make a document. */
export function validateMrz(fields: FieldRecords | null | undefined): FieldRecords | null {
  const [documentCode, documentNumber, nationality] = [fields?.documentCode, fields?.documentNumber, fields?.nationality].map(findText);
  const { lastName, firstName, issuingState, sex } = fields ?? {};
  if (!documentCode || !documentNumber || !nationality || !lastName || firstName == null) return null;
  const givenNames = removeSpaceAtTheEnd(firstName);
  return {
    ...fields,
    documentCode: formatDocumentType(documentCode),
    documentNumber,
    issuingState: findText(issuingState),
    nationality,
    // Some people have only one name: it counts as given name.
    firstName: givenNames || lastName,
    lastName: givenNames && lastName,
    sex: /^[MF]/i.exec(sex ?? '')?.[0].toUpperCase() ?? '',
  };
}

/** Numbers hold a zero where the recogniser saw the letter; a check digit that stands for the letter wins. */
function withZeros(rows: string[]): string[] {
  const [row, start] = rows.length === 3 ? [0, 5] : [1, 0];
  const end = start + 9;
  return rows.map((text, index) => (index === row ? text.slice(0, start) + text.slice(start, end).replaceAll('O', '0') + text.slice(end) : text));
}

/** The fields of the zone; null where a character is unclear or a check digit speaks against them. */
function parseClear(rows: string[]): FieldRecords | undefined {
  try {
    const { fields, details } = parse(rows, { autocorrect: true });
    const unclear = details.filter(({ ranges }) => ranges.some(({ line, start, end }) => rows[line].slice(start, end).includes(UNCLEAR)));
    for (const { field } of unclear) if (field) fields[field] = null;
    for (const [digit, field] of Object.entries(CHECKED)) if (fields[digit as keyof typeof CHECKED] === null) fields[field] = null;
    return fields;
  } catch {
    // Not the rows of a known document.
    return undefined;
  }
}

/** What the rows of a zone say; nothing while a check digit speaks against it, unless what is certain will do. */
export function readZone(rows: string[], takesPart = false): FieldRecords | null {
  const readings = [parseClear(rows), parseClear(withZeros(rows))].filter((fields) => fields?.documentNumber);
  const isWhole = !rows.some((row) => row.includes(UNCLEAR));
  const whole = readings.find((fields) => isWhole && Object.keys(CHECKED).every((digit) => fields?.[digit as keyof typeof CHECKED] !== null));
  const fields = whole ?? (takesPart ? readings[0] : undefined);
  return validateMrz(fields);
}
