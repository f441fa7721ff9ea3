import type { RecognisedBlock } from '../recognisingCamera.types';
import { cutCells, type RowPlace } from './cells';
import { findRows } from './findRows';
import type { GrayImage } from './image';
import { layoutOf } from './layouts';
import { CHARACTERS, classify, type Network, NOTHING } from './network';

/** How likely a character must be; a place without one is a question mark. */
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
  // A check digit tells these two apart, and nearly all numbers hold the zero.
  return shares[ZERO] + shares[LETTER_O] >= enough ? '0' : UNCLEAR;
}

/** How many characters around a hidden one may have lost strokes to the same reflection, in its row and in those beside it. */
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
  // A row that lies aslant stands where its middle does.
  const frame = {
    origin: { x: xs[0] - pitches[0] / 2, y: top + (ys[0] + ys[last] - height) / 2 },
    size: { width: xs[last] - xs[0] + pitches[last], height },
  };
  const line = { text, frame, elements: [{ text, frame }] };
  return { text, frame, lines: [line] };
}

/** The rows of the machine-readable zone in an image, each as a block; none when there is no zone. `top` is where the image begins in a larger one. */
export function readRows(network: Network, image: GrayImage, top = 0): RecognisedBlock[] {
  const rows = findRows(image);
  const layout = layoutOf(rows.length);
  const texts = rows.map((row, index) =>
    classify(network, cutCells(image, row))
      .map((fits, cell) => readCell(fits, layout[index][cell]))
      .join(''),
  );
  return doubtAround(texts).map((text, index) => blockOf(text, top, rows[index]));
}
