// Reads the HTML in which the operator writes texts. Only the text is used, and no script, address or picture.

type Look = 'bold' | 'italic' | 'underlined';

interface TextRun {
  text: string;
  looks: readonly Look[];
}

/**
 * These elements go together with their content, before any tag is read. One without its end tag
 * doesn't match, so only its tag is dropped later and its content stays as text.
 */
const WITHOUT_TEXT = /<!--.*?-->|<(script|style|template|title)\b.*?<\/\1\s*>/gis;
/**
 * Quoted values are matched as a whole, so a ">" inside them doesn't end the tag. A letter must
 * follow the "<", which keeps "3 < 4" a text.
 */
const TAG = /<(\/?)([a-z][a-z\d]*)(?:"[^"]*"|'[^']*'|[^"'>])*>/gi;
const NEW_LINE = /^(p|div|br|hr|h[1-6]|ul|ol|li|table|tr|blockquote|section|article)$/;
const LOOKS: Partial<Record<string, Look>> = { b: 'bold', strong: 'bold', i: 'italic', em: 'italic', u: 'underlined' };
const LETTERS: Partial<Record<string, string>> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
  hellip: '…',
  ndash: '–',
  mdash: '—',
  lsquo: '‘',
  rsquo: '’',
  ldquo: '“',
  rdquo: '”',
};

function letterOf(written: string, name: string): string {
  if (!name.startsWith('#')) return LETTERS[name] ?? written;
  // "#x41" becomes "0x41" and "#65" becomes "65", and `Number` reads both as 65.
  const code = Number(name.replace(/^#x/i, '0x').replace('#', ''));
  // `fromCodePoint` would throw for a greater code.
  return code > 0 && code <= 0x10_ff_ff ? String.fromCodePoint(code) : written;
}

/**
 * White space is joined before the letters are decoded, so a space or line break written as a
 * number stays.
 */
const textOf = (source: string) => source.replace(/[ \t\r\n]+/g, ' ').replace(/&(#x[\da-f]+|#\d+|\w+);/gi, letterOf);

/** Splits a text into lines, and each line into parts with the same look. */
export function readMarkup(markup: string): TextRun[][] {
  const source = markup.replace(WITHOUT_TEXT, '');
  const lines: TextRun[][] = [];
  let line: TextRun[] = [];
  let looks: readonly Look[] = [];
  let end = 0;

  const endLine = () => {
    if (line.some(({ text }) => text.trim())) lines.push(line);
    line = [];
  };
  const add = (part: string) => {
    const text = line.length > 0 ? textOf(part) : textOf(part).trimStart();
    if (text) line.push({ text, looks });
  };

  for (const { 0: tag, 1: closing, 2: written = '', index } of source.matchAll(TAG)) {
    add(source.slice(end, index));
    end = index + tag.length;
    const name = written.toLowerCase();
    const look = LOOKS[name];
    // Makes a new list each time, because the parts already added keep the old one.
    if (look) looks = closing ? looks.filter((other) => other !== look) : [...looks, look];
    if (NEW_LINE.test(name)) endLine();
    // Must follow `endLine`, so that the bullet begins the new line.
    if (name === 'li' && !closing) add('• ');
  }
  add(source.slice(end));
  endLine();
  return lines;
}
