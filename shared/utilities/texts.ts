/** Tests of what is typed into forms, and readings of texts that come from outside. */

const CHARACTER_SETS = {
  symbol: /^[\w\s!@#$%^&*()+\-=[\]{};':"\\|,.<>/?]*$/,
  number: /^\d*$/,
  standard: /^[\w\s\-,.&#/\\()]+$/,
};

/** The character sets that text fields name; a field that names none takes the standard one. */
export type CharacterSet = 'symbol' | 'no-symbol' | 'number';

/** Whether the whole text is of the field's set. Every set is Latin; the standard one refuses the empty text. */
export function validateString(text: string, set?: CharacterSet | null): boolean {
  // "no-symbol" has always let symbols through, and stored records hold them.
  return CHARACTER_SETS[set === 'no-symbol' ? 'symbol' : (set ?? 'standard')].test(text);
}

/** Digits with at most one decimal point or comma; the empty text passes. */
export const validateDecimalNumber = (text: string | null | undefined): boolean => /^\d*[.,]?\d*$/.test(text ?? '-');

/** 8 to 10 digits, however they are grouped. */
export const validatePhone = (text: string | null | undefined): boolean => /^\d{8,10}$/.test((text ?? '').replace(/\D/g, ''));

/** The id of a video from its address, null when it holds none. */
export function getYoutubeId(address: string | null | undefined): string | null {
  return /v=([^&]+)/.exec(address ?? '')?.[1] ?? /\/embed\/([^?]+)/.exec(address ?? '')?.[1] ?? null;
}
