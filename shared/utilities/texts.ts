import { toPlainLetters, toZoneName } from './latinLetters';

/** Tests of what is typed into forms, and readings of texts that come from outside. */

const LATIN = /^[\w\s!@#$%^&*()+\-=[\]{};':"\\|,.<>/?]*$/;

/** The sets that text fields name. Both "symbol" and "no-symbol" let the symbols of a keyboard through. */
const CHARACTER_SETS = {
  symbol: LATIN,
  'no-symbol': LATIN,
  number: /^\d*$/,
  decimal: /^[\d.,]*$/,
  /** The number of a passport or visa. */
  document: LATIN,
  /** What is no letter of a name is refused when the form is saved, with a reason. */
  name: LATIN,
  phone: /^\+?\d*$/,
};

export type CharacterSet = keyof typeof CHARACTER_SETS;

/** Whether the whole text is of the field's set. A field without one takes names and addresses, but no empty text. */
export const validateString = (text: string, set?: CharacterSet | null): boolean => (set ? CHARACTER_SETS[set] : /^[\w\s\-,.&#/\\()]+$/).test(text);

/** How some sets write what is typed; the others take its plain letters. */
const SPELLINGS: Partial<Record<CharacterSet, (text: string) => string>> = {
  name: toZoneName,
  // As the zone of a passport has it, where no blanks are.
  document: (text) => toPlainLetters(text).toUpperCase().replace(/[\s-]/g, ''),
  decimal: (text) => toPlainLetters(text).replace(/[\s']/g, ''),
};

/** A typed text as a field of the set takes it; null when it holds other characters. */
export function toFieldText(typed: string, set?: CharacterSet | null, spell = (set && SPELLINGS[set]) ?? toPlainLetters): string | null {
  const text = spell(typed);
  return text === '' || validateString(text, set) ? text : null;
}

/** The id of a video from its address, null when it holds none. */
export function getYoutubeId(address: string | null | undefined): string | null {
  return /v=([^&]+)/.exec(address ?? '')?.[1] ?? /\/embed\/([^?]+)/.exec(address ?? '')?.[1] ?? null;
}

/** Latin letters and digits, with the flag blanks too. */
export const validateEngNumSpace = (text: string, allowsSpace = false): boolean => (allowsSpace ? /^[a-z\d\s]*$/i : /^[a-z\d]*$/i).test(text);

/** Every run of white space becomes one sign. */
export const removeSpace = (text: string | null | undefined, replacement = '-'): string => (text ?? '').replace(/\s+/g, () => replacement);
