import type { RecognisedBlock, RecognisedLine, RecognisedText } from '@/platform/recognisingCamera.types';

const withoutBlanks = (text: string) => text.replaceAll(/\s/g, '');
const startsRow = ({ text }: RecognisedText) => /^[A-Z\dx?]/.test(text);

/** Joins several pieces into one. The result begins where the first piece begins, and is as wide as all of them. */
function join([first, ...others]: RecognisedText[]): RecognisedText {
  if (!others.length) return first;
  const pieces = [first, ...others];
  const { origin, size } = first.frame;
  return {
    text: withoutBlanks(pieces.map(({ text }) => text).join('')),
    frame: { origin, size: { width: pieces.reduce((width, { frame }) => width + frame.size.width, 0), height: size.height } },
  };
}

/** For when the recogniser took all rows for one line: each word of that line begins a row, and the pieces beside the word continue the row. */
function splitWords(line: RecognisedLine, others: RecognisedText[]): RecognisedText[] {
  let pool = others;
  return line.elements.map((word) => {
    const limit = word.frame.origin.y + word.frame.size.height * 0.7;
    const beside = pool.filter(({ frame }) => frame.origin.y <= limit);
    pool = pool.filter((piece) => !beside.includes(piece));
    return join([{ ...word, text: withoutBlanks(word.text) }, ...beside]);
  });
}

/** A line that begins with a filler or another sign continues the previous row. */
function joinLines(lines: RecognisedText[]): RecognisedText[] {
  const rows: RecognisedText[][] = [];
  for (const line of lines) {
    if (startsRow(line)) rows.push([line]);
    else rows.at(-1)?.push(line);
  }
  return rows.map(join);
}

/** The two rows in a passport's machine-readable zone, or the three rows in a card's; empty if the text is neither. */
export function fixMRZ(blocks: RecognisedBlock[]): RecognisedText[] {
  const lines = blocks.flatMap((block) => block.lines);
  const starts = lines.filter(startsRow);
  const rows =
    starts.length === 1
      ? splitWords(
          starts[0],
          lines.filter((line) => line !== starts[0]),
        )
      : joinLines(lines);
  const isPassport = !!rows[0]?.text.startsWith('P');
  return rows.length === (isPassport ? 2 : 3) ? rows : [];
}

/** The zone begins with the kind of the document. Texts above that don't belong to the zone. */
export function findZone(blocks: RecognisedBlock[]): RecognisedText[] {
  const first = blocks.findIndex(({ text }) => /^[PI]/.test(text) && text.includes('<'));
  return first < 0 ? [] : fixMRZ(blocks.slice(first));
}
