const KHMER_ZERO = 0x17e0;

/** The text with its digits in Khmer; everything else stays. */
export const toKhmerDigits = (text: string): string => text.replace(/\d/g, (digit) => String.fromCharCode(KHMER_ZERO + Number(digit)));
