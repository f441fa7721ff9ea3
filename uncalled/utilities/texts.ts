import { readAmount } from '@/shared/utilities/numbers';
import { validateString } from '@/shared/utilities/texts';

/** The address that opens a map app with the way to a place. */
export const googleMapOpenUrl = (latitude: number, longitude: number): string => `google.navigation:q=${latitude},${longitude}`;

/** Whether the value is the address of a file on this device. */
export const validFile = (value: unknown): boolean => typeof value === 'string' && /files?:\/\//i.test(value);

/** Removes the dots from a file's name, except the dot before its extension. */
export const removeDotFromFilePath = (path: string): string => path.replace(/\.(?=[^/]*\.[^/]*$)/g, '');

/** Removes "file://" from the address of a local file. */
export const removeStrFile = (address: string): string => address.replace('file://', '');

const FIRST_LETTERS = { JVBERi0: 'application/pdf', R0lGODdh: 'image/gif', R0lGODlh: 'image/gif', iVBORw0KGgo: 'image/png', '/9j/': 'image/jpeg' };

/** Finds the MIME type of a file from the first letters of its base64 text; null when the type is unknown. */
export const detectMimeType = (base64: string): string | null => Object.entries(FIRST_LETTERS).find(([letters]) => base64.startsWith(letters))?.[1] ?? null;

/** Whether the text is an amount or can become one: the empty text and a single point or comma are valid too. */
export const validateDecimalNumber = (text: string | null | undefined): boolean => text != null && (/^[.,]?$/.test(text) || readAmount(text) !== null);

export const regNumber = (text: string): boolean => validateString(text, 'number');

/** Writes a value in capitals, without spaces around it. */
export const toNameKey = (value: string | number | null | undefined): string =>
  String(value ?? '')
    .trim()
    .toUpperCase();

/** Like `toNameKey`, but null for an empty text. */
export const toCapitalize = (text: string | null | undefined): string | null => toNameKey(text) || null;

/** Removes the tags from HTML. The result isn't safe as HTML: show it only as text. */
export const formatHTMLToJson = (markup: string): string =>
  markup
    .replace(/<\/?h2[^>]*>/gi, '\n')
    .replace(/<[^>]*>/g, '')
    .replaceAll('&nbsp;', ' ');

/** Joins the names of the records to one line. */
export const getTitle = (records: readonly { name: string }[] | null | undefined): string => (records ?? []).map(({ name }) => name).join(' ');

interface DatePart {
  name?: string | null;
}

/** "05-March-2024", from the parts that have a name. Without a date it is a space for HTML, so that the line keeps its height. */
export function reportDate(date: Partial<Record<'day' | 'month' | 'year', DatePart | null>> | null | undefined): string {
  if (!date) return '&nbsp';
  const withDash = (part: DatePart | null | undefined) => (part?.name ? `${part.name}-` : '');
  return `${withDash(date.day)}${withDash(date.month)}${date.year?.name ?? ''}`;
}

/** Whether the text has 8 to 10 digits. All other characters are ignored. */
export const validatePhone = (text: string | null | undefined): boolean => /^\d{8,10}$/.test((text ?? '').replace(/\D/g, ''));

/** Splits a telephone number into three groups, and finds out whether it begins with Doreduru's country code. */
function readGroups(text: string) {
  const digits = text.replace(/\D/g, '');
  const groups = /^(855)?(\d{2})(\d{3})(\d{3,4})$/.exec(digits) ?? /()(\d{3})(\d{3})(\d{3,4})$/.exec(digits);
  return groups && { hasCode: Boolean(groups[1]), groups: groups.slice(2) };
}

/** "+855(12) 345-678", "(012) 345-678"; empty when the text isn't a telephone number. */
export function formatPhoneNumber(text: string): string {
  const number = readGroups(text);
  if (!number) return '';
  const [first, second, third] = number.groups;
  return `${number.hasCode ? '+855' : ''}(${first}) ${second}-${third}`;
}

/** The digits of a telephone number, with the prefix in place of the country code. */
export function toPhoneNumber(text: string, prefix: string): string {
  const number = readGroups(text);
  return number ? (number.hasCode ? prefix : '') + number.groups.join('') : '';
}

export const invalidPrefixPhoneNumber = (text: string): boolean => /^(0|\(0\))/.test(text);
