import type { RecognisedText } from '@/platform/recognisingCamera.types';

const PASSPORT_ROW = 44;
const CARD_ROW = 30;
/** The names of a passport stand behind its kind and country. */
const PASSPORT_NAMES = 5;

/** The fillers as they are printed, and no blanks. */
const fixLabel = (text: string) => text.replaceAll(/[€«]/g, '<').replaceAll(/\s/g, '').toUpperCase();

/** Two fillers part surname and given names, and the next two end them: what was recognised behind is no name. */
function fixNames(row: string, start: number): string {
  const [surname, givenNames] = row.slice(start).split('<<');
  if (givenNames === undefined) return row;
  return `${row.slice(0, start)}${surname}<<${givenNames.startsWith('<') ? '' : givenNames}`;
}

/** Letters behind the numbers come from the row of names; and fillers are easily miscounted before the last digits. */
const fixNumbers = (row: string, length: number) =>
  (/\d$/.test(row) ? row.replace(/<<[A-Z]{2}.*$/, '<') : row).replace(/<+(?=\d{1,2}$)/, ({ length: fillers }) =>
    '<'.repeat(Math.max(1, fillers + length - row.length)),
  );

/** The rows of one zone in their full length: two of 44 characters, or three of 30. */
export function fixLine(rows: Pick<RecognisedText, 'text'>[]): string[] {
  const isCard = rows.length === 3;
  const length = isCard ? CARD_ROW : PASSPORT_ROW;
  return rows.map(({ text }, index) => {
    const row = fixLabel(text);
    const fixed = index === (isCard ? 2 : 0) ? fixNames(row, isCard ? 0 : PASSPORT_NAMES) : fixNumbers(row, length);
    return fixed.slice(0, length).padEnd(length, '<');
  });
}
