import { readAmount } from '@/shared/utilities/numbers';
import { validateString } from '@/shared/utilities/texts';

/** The address that leads a map application to the place. */
export const googleMapOpenUrl = (latitude: number, longitude: number): string => `google.navigation:q=${latitude},${longitude}`;

/** Whether the value is the address of a file on this device. */
export const validFile = (value: unknown): boolean => typeof value === 'string' && /files?:\/\//i.test(value);

/** The path without the dots in the file's name; the one before its extension stays. */
export const removeDotFromFilePath = (path: string): string => path.replace(/\.(?=[^/]*\.[^/]*$)/g, '');

/** The path of a local file without its scheme. */
export const removeStrFile = (address: string): string => address.replace('file://', '');

const FIRST_LETTERS = { JVBERi0: 'application/pdf', R0lGODdh: 'image/gif', R0lGODlh: 'image/gif', iVBORw0KGgo: 'image/png', '/9j/': 'image/jpeg' };

/** The kind of a file by the first letters of its base64 text; null for one that is not known. */
export const detectMimeType = (base64: string): string | null => Object.entries(FIRST_LETTERS).find(([letters]) => base64.startsWith(letters))?.[1] ?? null;

/** An amount, or the beginning of one: the empty text and a lone mark pass too. */
export const validateDecimalNumber = (text: string | null | undefined): boolean => text != null && (/^[.,]?$/.test(text) || readAmount(text) !== null);

export const regNumber = (text: string): boolean => validateString(text, 'number');

/** In capitals and without blanks around it. */
export const toNameKey = (value: string | number | null | undefined): string =>
  String(value ?? '')
    .trim()
    .toUpperCase();

/** The same; null for nothing. */
export const toCapitalize = (text: string | null | undefined): string | null => toNameKey(text) || null;

/** The text of a piece of markup. It is for reading only: never put it back into a page. */
export const formatHTMLToJson = (markup: string): string =>
  markup
    .replace(/<\/?h2[^>]*>/gi, '\n')
    .replace(/<[^>]*>/g, '')
    .replaceAll('&nbsp;', ' ');

/** The names of the records in one line. */
export const getTitle = (records: readonly { name: string }[] | null | undefined): string => (records ?? []).map(({ name }) => name).join(' ');

interface DatePart {
  name?: string | null;
}

/** "05-March-2024" of the parts that have a name, for markup: it keeps its place when there is no date. */
export function reportDate(date: Partial<Record<'day' | 'month' | 'year', DatePart | null>> | null | undefined): string {
  if (!date) return '&nbsp';
  const withDash = (part: DatePart | null | undefined) => (part?.name ? `${part.name}-` : '');
  return `${withDash(date.day)}${withDash(date.month)}${date.year?.name ?? ''}`;
}

/** 8 to 10 digits, however they are grouped. */
export const validatePhone = (text: string | null | undefined): boolean => /^\d{8,10}$/.test((text ?? '').replace(/\D/g, ''));

/** The country code, if it is there, and the three groups of a number of Doreduru, or of a longer one. */
function readGroups(text: string) {
  const digits = text.replace(/\D/g, '');
  const groups = /^(855)?(\d{2})(\d{3})(\d{3,4})$/.exec(digits) ?? /()(\d{3})(\d{3})(\d{3,4})$/.exec(digits);
  return groups && { hasCode: Boolean(groups[1]), groups: groups.slice(2) };
}

/** "+855(12) 345-678", "(012) 345-678"; empty for any other text. */
export function formatPhoneNumber(text: string): string {
  const number = readGroups(text);
  if (!number) return '';
  const [first, second, third] = number.groups;
  return `${number.hasCode ? '+855' : ''}(${first}) ${second}-${third}`;
}

/** Its digits, with the prefix in place of the country code. */
export function toPhoneNumber(text: string, prefix: string): string {
  const number = readGroups(text);
  return number ? (number.hasCode ? prefix : '') + number.groups.join('') : '';
}

export const invalidPrefixPhoneNumber = (text: string): boolean => /^(0|\(0\))/.test(text);
