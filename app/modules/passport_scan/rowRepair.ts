import type { RecognisedText } from '@/platform/recognisingCamera.types';

const PASSPORT_ROW = 44;
const CARD_ROW = 30;

/** The fillers as they are printed, and no blanks. */
const fixLabel = (text: string) => text.replaceAll(/[€«]/g, '<').replaceAll(/\s/g, '').toUpperCase();

/** The end of the names is sometimes recognised twice, and a filler after them as something else. */
const fixNames = (row: string) =>
  row
    .replace(/(<<[A-Z<]*[A-Z])\1<*$/, '$1')
    .replace(/(<<.*<<)[^<]$/, '$1')
    .replace(/\d+$/, (digits) => '<'.repeat(digits.length));

/** What follows the numbers comes from the row of names; and fillers are easily miscounted before the last digits. */
const fixNumbers = (row: string, length: number) =>
  (/\d$/.test(row) ? row.replace(/<<[A-Z]{2}.*$/, '<') : row).replace(/<+(?=\d{1,2}$)/, ({ length: fillers }) =>
    '<'.repeat(Math.max(1, fillers + length - row.length)),
  );

/** The rows of one zone in their full length: two of 44 characters, or three of 30. */
export function fixLine(rows: Pick<RecognisedText, 'text'>[]): string[] {
  const [length, names] = rows.length === 3 ? [CARD_ROW, 2] : [PASSPORT_ROW, 0];
  return rows.map(({ text }, index) => {
    const row = fixLabel(text);
    return (index === names ? fixNames(row) : fixNumbers(row, length)).slice(0, length).padEnd(length, '<');
  });
}
