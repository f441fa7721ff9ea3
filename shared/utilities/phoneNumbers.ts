import { toPlainLetters } from './latinLetters';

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
