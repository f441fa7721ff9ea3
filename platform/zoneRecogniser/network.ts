import { CELL_SIZE } from './cells';

export const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789<';
/** The network's answer for a cell that shows no character; its index comes after those of the characters. */
export const NOTHING = CHARACTERS.length;

/** The learned weights of both layers. Each unit of a layer has a weight for every input, and a bias. */
export interface Network {
  hidden: Float32Array;
  output: Float32Array;
}

/** Computes one layer. The biases come after all weights. */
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

/** The weights are stored as bytes in base64. `step` is the value of a byte's unit. */
const unpack = ({ bytes, step }: { bytes: string; step: number }) => Float32Array.from(atob(bytes), (letter) => ((letter.charCodeAt(0) << 24) >> 24) * step);

export const unpackNetwork = ({ hidden, output }: Record<keyof Network, { bytes: string; step: number }>): Network => ({
  hidden: unpack(hidden),
  output: unpack(output),
});

/** For each cell, the logarithm of each character's probability. */
export function classifyCells({ hidden, output }: Network, cells: Float32Array): Float32Array[] {
  const units = hidden.length / (CELL_SIZE + 1);
  return Array.from({ length: cells.length / CELL_SIZE }, (_, cell) => {
    const active = apply(hidden, cells.subarray(cell * CELL_SIZE, (cell + 1) * CELL_SIZE), CELL_SIZE).map((value) => Math.max(0, value));
    const fits = apply(output, active, units);
    const most = Math.max(...fits);
    const whole = most + Math.log(fits.reduce((sum, fit) => sum + Math.exp(fit - most), 0));
    return fits.map((fit) => fit - whole);
  });
}
