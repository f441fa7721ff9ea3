const KHMER_ZERO = 0x17e0;

/** The text with its digits in Khmer; everything else stays. */
export const toKhmerDigits = (text: string): string => text.replace(/\d/g, (digit) => String.fromCharCode(KHMER_ZERO + Number(digit)));

/** A count in Khmer digits; null for 0 and for nothing. */
export const convertToKhmerNumber = (value: number | string | null | undefined): string | null => (value ? toKhmerDigits(String(value)) : null);

/** A number in Khmer digits, with a zero before it when it is shorter than the width. */
export const toLocaleNumber = (value: unknown, width = 0): string | null =>
  typeof value === 'number' && Number.isFinite(value) ? toKhmerDigits(String(value).length < width ? `0${value}` : String(value)) : null;
