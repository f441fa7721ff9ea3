/** Letters and signs of other keyboards as the plain ones that passports and records are written with. */

/** Letters that aren't a plain one with a mark. */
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

/** Signs come before letters: taken apart, a lone accent would be a blank with a mark. */
const split = (text: string) =>
  text
    .replace(/[‘’‚‛′´`ʹʻʼʽ＇‹›]/g, "'")
    .replace(/[“”„‟″«»]/g, '"')
    .replace(/[\u2010-\u2015\u2212\uFF0D]/g, '-')
    .normalize('NFKD');

const join = (text: string) =>
  text
    // Marks over letters, and what is invisible in copied texts.
    .replace(/[\u0300-\u036F\u00AD\u200B-\u200F\u202A-\u202E\u2060-\u2069\uFEFF]/g, '')
    .replace(/[\u00C0-\u0259\u1E9E]/g, (letter) => ALL_LETTERS.get(letter) ?? letter);

/** "King’s Hôtel" as "King's Hotel". Other scripts stay as they are. */
export const toPlainLetters = (text: string): string => join(split(text));

/**
 * A name as the machine-readable zone of a passport has it, by the rules of ICAO 9303:
 * MUELLER, OCONNOR, SMITH JONES. What no name holds stays, so that it can be pointed out.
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
    .replace(/[\s,-]+/g, ' ')
    .trimStart();

/** The words that somebody looks for, each in the spellings that records may have: as it was typed, and as passports do. */
export const searchedWords = (typed: string): string[][] =>
  typed
    .split(/[\s,-]+/)
    .filter(Boolean)
    .map((word) => [...new Set([word, toZoneName(word)])].filter(Boolean));
