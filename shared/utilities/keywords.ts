/** Every stored list starts with it, the list of a record without a name too. */
const MARKER = '~N/A~';

/** What a text is found by: its words, its words joined, and all its beginnings, in capitals. */
function createKeywords(text: string): string[] {
  const keywords: string[] = [];
  let joined = '';
  for (const word of text.trim().split(/[ .\-_]/)) {
    joined += word;
    keywords.push(word, joined);
  }
  let beginning = '';
  for (const character of text) {
    beginning += character;
    keywords.push(beginning);
  }
  return keywords.map((keyword) => keyword.toUpperCase().trim());
}

type Text = string | null | undefined;

/** The search keywords that a record stores, each once. */
export const generateKeywords = (texts: readonly Text[] | Readonly<Record<string, Text>>): string[] => [
  ...new Set([
    MARKER,
    ...Object.values(texts)
      .flatMap((text) => createKeywords(text ?? ''))
      .filter(Boolean),
  ]),
];
