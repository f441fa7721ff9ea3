/** How similar a row must be to itself after it was moved by one character; 1 means equal. */
const CLEAR = 0.3;

/** The distance between the characters of a row; undefined when the distance isn't the same everywhere. */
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
      // The best distance lies between whole pixels: at the top of the parabola through three neighbouring values.
      pitch = lag + (before - next) / (2 * (before - 2 * present + next));
      most = present;
    }
    [before, present] = [present, next];
  }
  return pitch;
}
