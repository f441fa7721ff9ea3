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

/** A lamp's reflection that hides a character takes strokes of those beside it. */
const doubtNeighbours = (text: string) => text.replaceAll(/[^ ](?= )|(?<= )[^ ]/g, UNCLEAR).replaceAll(HIDDEN, UNCLEAR);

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
  return rows.map((row, index) => {
    const text = classify(network, cutCells(image, row)).map((fits, cell) => readCell(fits, layout[index][cell]));
    return blockOf(doubtNeighbours(text.join('')), top, row);
  });
}
