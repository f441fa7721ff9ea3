import { toPlainLetters } from './latinLetters';

/**
 * Converts a typed number to the form in which it is stored: only digits, without the calling code, which has
 * its own field. The calling code of another country stays, which makes the number invalid.
 */
export function toNationalNumber(text: string, callingCode: string | null | undefined): string {
  const number = toPlainLetters(text)
    // In "+33 (0)6", the zero is dialled only inside the country.
    .replace(/^(\s*(?:\+|00)[\d\s]+)\(0\)/, '$1')
    .replace(/[\s().\-/]/g, '');
  const code = callingCode && ['+', '00'].map((sign) => sign + callingCode).find((beginning) => number.startsWith(beginning));
  return code ? number.slice(code.length) : number;
}

/** Whether the text can be a telephone number: it has only digits, and not only zeros. */
export const isNationalNumber = (text: string): boolean => /^0*[1-9]\d*$/.test(text);

/** Finds records by a telephone number, with and without the zero for calls inside the country, because travellers type both. */
export async function findByPhone<Row>(text: string | null | undefined, callingCode: string | null | undefined, find: (phoneNumber: string) => Promise<Row[]>) {
  const number = toNationalNumber(text ?? '', callingCode).replace(/^0+/, '');
  return (await Promise.all([number, `0${number}`].map(find))).flat();
}
