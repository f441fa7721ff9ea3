const KHMER_ZERO = 0x17e0;

/** Replaces the digits of a text by Khmer ones. */
export const toKhmerDigits = (text: string): string => text.replace(/\d/g, (digit) => String.fromCharCode(KHMER_ZERO + Number(digit)));
