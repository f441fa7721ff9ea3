/** The first keyword of every record, also of a record without a name. */
const MARKER = '~N/A~';

/** The keywords with which a text is found, in capitals: its words, its words joined, and all beginnings of the text. */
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

/** The search keywords that a record stores, without duplicates. */
export const generateKeywords = (texts: readonly Text[] | Readonly<Record<string, Text>>): string[] => [
  ...new Set([
    MARKER,
    ...Object.values(texts)
      .flatMap((text) => createKeywords(text ?? ''))
      .filter(Boolean),
  ]),
];
