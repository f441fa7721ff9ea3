/** Ink on a line of text, place by place, and where text of a fixed width repeats itself. */
const CLEAR = 0.3;

/** How far apart the characters of a row stand; undefined when they don't keep a distance. */
export function pitchOf(columns: Float32Array, shortest: number, longest: number): number | undefined {
  const mean = columns.reduce((sum, ink) => sum + ink, 0) / columns.length;
  const even = columns.map((ink) => ink - mean);
  const likeness = (lag: number) => {
    let sum = 0;
    for (let x = lag; x < even.length; x += 1) sum += even[x] * even[x - lag];
    return sum;
  };
  const whole = likeness(0);
  let [pitch, most]: [number | undefined, number] = [undefined, whole * CLEAR];
  let [before, present] = [likeness(shortest - 1), likeness(shortest)];
  for (let lag = shortest; lag <= longest; lag += 1) {
    const next = likeness(lag + 1);
    if (present > before && present >= next && present > most) {
      // The top of the curve through three points lies between two lags.
      pitch = lag + (before - next) / (2 * (before - 2 * present + next));
      most = present;
    }
    [before, present] = [present, next];
  }
  return pitch;
}

/** Half pixels: a row of 44 characters must not drift. */
const STEPS = 2;
const FREEDOM = 0.1;
const GAP_WEIGHT = 1.5;
const GAP_REACH = 0.2;

/** The borders of `count` cells that hold as much ink as can be, and as little on their borders. */
export function findBorders(columns: Float32Array, pitch: number, count: number): number[] | undefined {
  const length = columns.length * STEPS;
  const ink = Float32Array.from({ length }, (_, at) => {
    const x = at / STEPS;
    const left = Math.floor(x);
    return columns[left] + (columns[Math.min(left + 1, columns.length - 1)] - columns[left]) * (x - left);
  });
  const sums = new Float32Array(length + 1);
  for (let at = 0; at < length; at += 1) sums[at + 1] = sums[at] + ink[at];

  // Between two characters the middle of the white is the border, so the ink around it counts too.
  const reach = Math.round(pitch * STEPS * GAP_REACH);
  const gaps = ink.map((_, at) => {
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
    // The cells before this one need their room, and so do those behind it.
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
