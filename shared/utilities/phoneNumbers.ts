import { toPlainLetters } from './latinLetters';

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

/**
 * A typed number as it is stored: its digits, without the calling code that stands
 * beside it. The code of another country stays, and the number is then no valid one.
 */
export function toNationalNumber(text: string, callingCode: string | null | undefined): string {
  const number = toPlainLetters(text)
    // "+33 (0)6": the zero is for calls inside the country.
    .replace(/^(\s*(?:\+|00)[\d\s]+)\(0\)/, '$1')
    .replace(/[\s().\-/]/g, '');
  const code = callingCode && ['+', '00'].map((sign) => sign + callingCode).find((beginning) => number.startsWith(beginning));
  return code ? number.slice(code.length) : number;
}

/** Whether it is one: digits, and not zeros alone. */
export const isNationalNumber = (text: string): boolean => /^0*[1-9]\d*$/.test(text);

/** Records hold a number with the zero for calls inside the country or without it, as their travellers typed it. Finds those of both. */
export async function findByPhone<Row>(text: string | null | undefined, callingCode: string | null | undefined, find: (phoneNumber: string) => Promise<Row[]>) {
  const number = toNationalNumber(text ?? '', callingCode).replace(/^0+/, '');
  return (await Promise.all([number, `0${number}`].map(find))).flat();
}
