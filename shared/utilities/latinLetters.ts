// Replaces letters and signs of other keyboards by the plain ones in passports and records.

/** Letters that can't be split into a plain letter and an accent. */
const LETTERS: Record<string, string> = {
  ß: 'ss',
  ẞ: 'ss',
  æ: 'ae',
  œ: 'oe',
  ø: 'oe',
  đ: 'd',
  ð: 'd',
  þ: 'th',
  ł: 'l',
  ħ: 'h',
  ŧ: 't',
  ŋ: 'n',
  ı: 'i',
  ə: 'e',
};

const capitalised = ([first = '', ...rest]: string) => first.toUpperCase() + rest.join('');
const ALL_LETTERS = new Map(
  Object.entries(LETTERS).flatMap(([letter, plain]) => [[letter, plain] as const, [letter.toUpperCase(), capitalised(plain)] as const]),
);

/** Replaces signs, and splits letters from their accents. Signs must come first, because a single accent would be split into a space and a mark. */
const split = (text: string) =>
  text
    .replace(/[‘’‚‛′´`ʹʻʼʽ＇‹›]/g, "'")
    .replace(/[“”„‟″«»]/g, '"')
    .replace(/[\u2010-\u2015\u2212\uFF0D]/g, '-')
    .normalize('NFKD');

const join = (text: string) =>
  text
    // Removes accents, and invisible characters of copied texts.
    .replace(/[\u0300-\u036F\u00AD\u200B-\u200F\u202A-\u202E\u2060-\u2069\uFEFF]/g, '')
    .replace(/[\u00C0-\u0259\u1E9E]/g, (letter) => ALL_LETTERS.get(letter) ?? letter);

/** "King’s Hôtel" becomes "King's Hotel". Letters of other scripts stay as they are. */
export const toPlainLetters = (text: string): string => join(split(text));

/**
 * Writes a name as in the machine-readable zone of a passport, by the rules of ICAO 9303: MUELLER,
 * OCONNOR, SMITH JONES, RAMESH A L KRISHNAN for "Ramesh a/l Krishnan". Characters that aren't
 * allowed in names stay, so that the form can point them out.
 */
export const toZoneName = (name: string): string =>
  join(
    split(name)
      .toUpperCase()
      .replace(/([AOU])\u0308/g, '$1E')
      .replace(/A\u030A/g, 'AA'),
  )
    .toUpperCase()
    .replace(/['.]/g, '')
    .replace(/[\s,/@-]+/g, ' ')
    .trimStart();

/** Splits a search into its words. Each word comes in the spellings that records may have: as it was typed, and as in passports. */
export const searchedWords = (typed: string): string[][] =>
  typed
    .split(/[\s,-]+/)
    .filter(Boolean)
    .map((word) => [...new Set([word, toZoneName(word)])].filter(Boolean));
