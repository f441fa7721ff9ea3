import { CELL_SIZE } from './cells';

export const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789<';
/** Stands behind the characters: the cell shows none. */
export const NOTHING = CHARACTERS.length;

/** What was learned: a hidden layer and the characters, each with a bias and a weight for every input. */
export interface Network {
  hidden: Float32Array;
  output: Float32Array;
}

/** One layer for one input: the biases stand behind the weights. */
function apply(weights: Float32Array, input: Float32Array, size: number): Float32Array {
  const count = weights.length / (size + 1);
  const output = new Float32Array(count);
  for (let unit = 0; unit < count; unit += 1) {
    let sum = weights[count * size + unit];
    const start = unit * size;
    for (let index = 0; index < size; index += 1) sum += weights[start + index] * input[index];
    output[unit] = sum;
  }
  return output;
}

/** Weights as they are kept: bytes in the letters of base64, and what one step of a byte is worth. */
const unpack = ({ bytes, step }: { bytes: string; step: number }) => Float32Array.from(atob(bytes), (letter) => ((letter.charCodeAt(0) << 24) >> 24) * step);

export const readNetwork = ({ hidden, output }: Record<keyof Network, { bytes: string; step: number }>): Network => ({
  hidden: unpack(hidden),
  output: unpack(output),
});

/** How well each character fits each cell, as logarithms of probabilities. */
export function classify({ hidden, output }: Network, cells: Float32Array): Float32Array[] {
  const units = hidden.length / (CELL_SIZE + 1);
  return Array.from({ length: cells.length / CELL_SIZE }, (_, cell) => {
    const active = apply(hidden, cells.subarray(cell * CELL_SIZE, (cell + 1) * CELL_SIZE), CELL_SIZE).map((value) => Math.max(0, value));
    const fits = apply(output, active, units);
    const most = Math.max(...fits);
    const whole = most + Math.log(fits.reduce((sum, fit) => sum + Math.exp(fit - most), 0));
    return fits.map((fit) => fit - whole);
  });
}
