/** Borders are searched in steps of half a pixel: over 44 characters, the errors of whole pixels would add up. */
const STEPS = 2;
/** The part by which a cell may be wider or narrower than the pitch. */
const FREEDOM = 0.1;
/** How much ink on a border counts, compared with ink in a cell; and how far around the border ink counts, as a part of the pitch. */
const GAP_WEIGHT = 1.5;
const GAP_REACH = 0.2;

/** The sum of all ink to the left of each half pixel. */
function sumInk(columns: Float32Array): Float32Array {
  const sums = new Float32Array(columns.length * STEPS + 1);
  for (let at = 0; at < sums.length - 1; at += 1) {
    const left = Math.floor(at / STEPS);
    const right = Math.min(left + 1, columns.length - 1);
    sums[at + 1] = sums[at] + columns[left] + (columns[right] - columns[left]) * (at / STEPS - left);
  }
  return sums;
}

/** Divides a row into `count` cells, with as much ink as possible in the cells and as little as possible on their borders. */
export function findBorders(columns: Float32Array, pitch: number, count: number): number[] | undefined {
  const length = columns.length * STEPS;
  const sums = sumInk(columns);
  // The border belongs in the middle of the white between two characters, so the ink around a border counts too.
  const reach = Math.round(pitch * STEPS * GAP_REACH);
  const gaps = Float32Array.from({ length }, (_, at) => {
    const [from, to] = [Math.max(0, at - reach), Math.min(length, at + reach + 1)];
    return (GAP_WEIGHT * (sums[to] - sums[from])) / (to - from);
  });

  const widths: number[] = [];
  for (let width = Math.round(pitch * STEPS * (1 - FREEDOM)); width <= pitch * STEPS * (1 + FREEDOM); width += 1) widths.push(width);
  const drifts = widths.map((width) => (4 * (width / (pitch * STEPS) - 1)) ** 2);
  let best = gaps.map((gap) => -gap);
  const steps: Uint8Array[] = [];
  for (let cell = 0; cell < count; cell += 1) {
    const next = new Float32Array(length).fill(Number.NEGATIVE_INFINITY);
    const step = new Uint8Array(length);
    // Leave room for the cells before and after this one.
    for (let at = widths[0] * (cell + 1); at < length - widths[0] * (count - cell - 1); at += 1) {
      for (let index = 0; index < widths.length; index += 1) {
        const width = widths[index];
        const value = best[at - width] + (sums[at] - sums[at - width]) / (pitch * STEPS) - drifts[index];
        if (value > next[at]) {
          next[at] = value;
          step[at] = width;
        }
      }
      next[at] -= gaps[at];
    }
    steps.push(step);
    best = next;
  }

  let at = best.indexOf(Math.max(...best));
  if (best[at] === Number.NEGATIVE_INFINITY) return undefined;
  const borders = [at / STEPS];
  for (const step of steps.toReversed()) {
    at -= step[at];
    borders.unshift(at / STEPS);
  }
  return borders;
}
