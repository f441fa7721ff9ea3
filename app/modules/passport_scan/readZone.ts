import { type FieldRecords, parse } from 'mrz';
import { UNCLEAR } from './evidence';
import { PASSPORT_NAMES } from './rowRepair';

/** The field that each check digit protects. The last check digit protects all of them together. */
const CHECKED = {
  documentNumberCheckDigit: 'documentNumber',
  birthDateCheckDigit: 'birthDate',
  expirationDateCheckDigit: 'expirationDate',
  personalNumberCheckDigit: 'personalNumber',
  compositeCheckDigit: 'compositeCheckDigit',
} as const;

/** The longest word. Other pieces beside a code or a number are recognition errors. */
const findText = (value: string | null | undefined) => (value ?? '').split(' ').reduce((longest, word) => (word.length > longest.length ? word : longest), '');

/** A C after a single letter is a filler that was misread. */
const formatDocumentType = (code: string) => code.replace(/(?<=.)C$/, '');

/** Two spaces end the names. */
const removeSpaceAtTheEnd = (names: string) => names.trim().replace(/\s{2}.*$/, '');

/** The fields in the shape that the profile form accepts; null if a necessary field is missing. */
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
    // Some people have only one name, which then counts as the given name.
    firstName: givenNames || lastName,
    lastName: givenNames && lastName,
    sex: /^[MF]/i.exec(sex ?? '')?.[0].toUpperCase() ?? '',
  };
}

/** Replaces the letter O in numbers with a zero. If the check digit fits the letter, the original text is used instead. */
function withZeros(rows: string[]): string[] {
  const [row, start] = rows.length === 3 ? [0, 5] : [1, 0];
  const end = start + 9;
  return rows.map((text, index) => (index === row ? text.slice(0, start) + text.slice(start, end).replaceAll('O', '0') + text.slice(end) : text));
}

/** The part of the zone with the names. A passport has the kind of document and the country before them. */
const namesOf = (rows: string[]) => (rows.length === 3 ? rows[2] : rows[0].slice(PASSPORT_NAMES));

/** Whether the zone certainly has no given name: two fillers would separate it from the surname. */
const hasOneName = (rows: string[]) => !/<<[^<]/.test(namesOf(rows)) && !namesOf(rows).includes(UNCLEAR);

/** The fields of the zone. A field is null if one of its characters is unclear or its check digit doesn't fit. */
function parseClear(rows: string[]): FieldRecords | undefined {
  try {
    const { fields, details } = parse(rows, { autocorrect: true });
    const unclear = details.filter(({ ranges }) => ranges.some(({ line, start, end }) => rows[line].slice(start, end).includes(UNCLEAR)));
    for (const { field } of unclear) if (field) fields[field] = null;
    for (const [digit, field] of Object.entries(CHECKED)) if (fields[digit as keyof typeof CHECKED] === null) fields[field] = null;
    // The parser finds no given name only when a name is so short that three fillers follow it.
    if (hasOneName(rows)) fields.firstName = '';
    return fields;
  } catch {
    // These aren't the rows of a known kind of document.
    return undefined;
  }
}

/** The fields in the rows of a zone; null if a check digit doesn't fit. With `takesPart`, the fields that are certain are enough. */
export function readZone(rows: string[], takesPart = false): FieldRecords | null {
  const readings = [parseClear(rows), parseClear(withZeros(rows))].filter((fields) => fields?.documentNumber);
  const isWhole = !rows.some((row) => row.includes(UNCLEAR));
  const whole = readings.find((fields) => isWhole && Object.keys(CHECKED).every((digit) => fields?.[digit as keyof typeof CHECKED] !== null));
  const fields = whole ?? (takesPart ? readings[0] : undefined);
  return validateMrz(fields);
}
