import type { RecognisedBlock } from '../recognisingCamera.types';
import { cutCells, type RowPlace } from './cells';
import { findRows } from './findRows';
import type { GrayImage } from './image';
import { layoutOf } from './layouts';
import { CHARACTERS, classifyCells, type Network, NOTHING } from './network';

/** The least probability of a character. When none is so probable, the result is a question mark. */
const CERTAIN = 0.9;
const UNCLEAR = '?';
const HIDDEN = ' ';

const [ZERO, LETTER_O] = ['0', 'O'].map((character) => CHARACTERS.indexOf(character));

function readCell(fits: Float32Array, allowed: boolean[]): string {
  const shares = fits.map((fit, index) => (allowed[index] ? Math.exp(fit) : 0));
  const enough = CERTAIN * shares.reduce((sum, share) => sum + share, 0);
  const best = shares.indexOf(Math.max(...shares));
  if (best === NOTHING) return HIDDEN;
  if (shares[best] >= enough) return CHARACTERS[best];
  // When it is either 0 or O, take the 0, which is far more frequent in numbers; a check digit later shows which is right.
  return shares[ZERO] + shares[LETTER_O] >= enough ? '0' : UNCLEAR;
}

/** A reflection that hides a character may also have covered strokes of so many characters around it, in its own row and in the neighbouring ones. */
const REACH = 1;

const doubtAround = (rows: string[]): string[] =>
  rows.map((row, index) => {
    const near = rows.slice(Math.max(0, index - 1), index + 2);
    const isDoubtful = (place: number) => near.some((other) => other.slice(Math.max(0, place - REACH), place + REACH + 1).includes(HIDDEN));
    return row
      .split('')
      .map((character, place) => (isDoubtful(place) ? UNCLEAR : character))
      .join('');
  });

function blockOf(text: string, top: number, { xs, ys, pitches }: RowPlace): RecognisedBlock {
  const last = xs.length - 1;
  const height = pitches[0];
  // The block of a sloping row has the height of the row's middle.
  const frame = {
    origin: { x: xs[0] - pitches[0] / 2, y: top + (ys[0] + ys[last] - height) / 2 },
    size: { width: xs[last] - xs[0] + pitches[last], height },
  };
  const line = { text, frame, elements: [{ text, frame }] };
  return { text, frame, lines: [line] };
}

/** Reads the rows of the machine-readable zone, each as one block; empty when the image has no zone. `top` is where the image begins in a larger one. */
export function readRows(network: Network, image: GrayImage, top = 0): RecognisedBlock[] {
  const rows = findRows(image);
  const layout = layoutOf(rows.length);
  const texts = rows.map((row, index) =>
    classifyCells(network, cutCells(image, row))
      .map((fits, cell) => readCell(fits, layout[index][cell]))
      .join(''),
  );
  return doubtAround(texts).map((text, index) => blockOf(text, top, rows[index]));
}
