import type { RecognisedText } from '@/platform/recognisingCamera.types';

const PASSPORT_ROW = 44;
const CARD_ROW = 30;
/** In a passport the names begin at this place, after the kind of document and the country. */
export const PASSPORT_NAMES = 5;

/** Writes fillers as they are printed, and removes spaces. */
const fixLabel = (text: string) => text.replaceAll(/[€«]/g, '<').replaceAll(/\s/g, '').toUpperCase();

/** Two fillers separate the surname from the given names, and the next two end the names. Everything after them is a recognition error. */
function fixNames(row: string, start: number): string {
  const [surname, givenNames] = row.slice(start).split('<<');
  if (givenNames === undefined) return row;
  return `${row.slice(0, start)}${surname}<<${givenNames.startsWith('<') ? '' : givenNames}`;
}

/** Letters after the numbers belong to the row of names. Also corrects the number of fillers before the last digits, which are easily miscounted. */
const fixNumbers = (row: string, length: number) =>
  (/\d$/.test(row) ? row.replace(/<<[A-Z]{2}.*$/, '<') : row).replace(/<+(?=\d{1,2}$)/, ({ length: fillers }) =>
    '<'.repeat(Math.max(1, fillers + length - row.length)),
  );

/** The rows of one zone in their full length: two rows of 44 characters, or three rows of 30. */
export function fixLine(rows: Pick<RecognisedText, 'text'>[]): string[] {
  const isCard = rows.length === 3;
  const length = isCard ? CARD_ROW : PASSPORT_ROW;
  return rows.map(({ text }, index) => {
    const row = fixLabel(text);
    const fixed = index === (isCard ? 2 : 0) ? fixNames(row, isCard ? 0 : PASSPORT_NAMES) : fixNumbers(row, length);
    return fixed.slice(0, length).padEnd(length, '<');
  });
}
