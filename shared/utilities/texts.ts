import { toPlainLetters, toZoneName } from './latinLetters';

// Checks texts that are typed into forms, and reads texts from servers.

const LATIN = /^[\w\s!@#$%^&*()+\-=[\]{};':"\\|,.<>/?]*$/;

/** The characters that text fields accept. "symbol" and "no-symbol" both accept the symbols on a keyboard. */
const CHARACTER_SETS = {
  symbol: LATIN,
  'no-symbol': LATIN,
  number: /^\d*$/,
  decimal: /^[\d.,]*$/,
  /** The number of a passport or visa. */
  document: LATIN,
  /** Accepts more than letters: the form refuses other characters only when it is saved, and then says why. */
  name: LATIN,
  phone: /^\+?\d*$/,
};

export type CharacterSet = keyof typeof CHARACTER_SETS;

/** Whether a field accepts the text. Without a set, the characters of names and addresses are accepted, but no empty text. */
export const validateString = (text: string, set?: CharacterSet | null): boolean => (set ? CHARACTER_SETS[set] : /^[\w\s\-,.&#/\\()]+$/).test(text);

/** Changes what is typed into fields with these sets. In all other fields, letters become plain ones. */
const SPELLINGS: Partial<Record<CharacterSet, (text: string) => string>> = {
  name: toZoneName,
  // As in the machine-readable zone of a passport, which has no spaces here.
  document: (text) => toPlainLetters(text).toUpperCase().replace(/[\s-]/g, ''),
  decimal: (text) => toPlainLetters(text).replace(/[\s']/g, ''),
};

/** Converts a typed text to the form that a field accepts; null when the text contains other characters. */
export function toFieldText(typed: string, set?: CharacterSet | null, spell = (set && SPELLINGS[set]) ?? toPlainLetters): string | null {
  const text = spell(typed);
  return text === '' || validateString(text, set) ? text : null;
}

/** Finds the id of a video in its address; null when there is none. */
export function getYoutubeId(address: string | null | undefined): string | null {
  return /v=([^&]+)/.exec(address ?? '')?.[1] ?? /\/embed\/([^?]+)/.exec(address ?? '')?.[1] ?? null;
}

/** Whether the text has only Latin letters and digits and, with `allowsSpace`, spaces. */
export const validateEngNumSpace = (text: string, allowsSpace = false): boolean => (allowsSpace ? /^[a-z\d\s]*$/i : /^[a-z\d]*$/i).test(text);

/** Replaces spaces, several together by one sign. */
export const removeSpace = (text: string | null | undefined, replacement = '-'): string => (text ?? '').replace(/\s+/g, () => replacement);
