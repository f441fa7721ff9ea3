import type { GrayImage } from './image';

/** A weaker contrast is noise of the camera, not print. */
const GRAIN = 10;
const MOST = 2;
/** Light and contrast change slowly, so they are measured only once for a square of so many pixels. */
const COARSE = 4;

/** How much darker each pixel is than its surroundings, measured in such a way that lamps and shade make no difference. */
export function inkOf({ width, height, data }: GrayImage, reach: number): Float32Array {
  // With the sums of all pixels above and to the left of each pixel, the sum over any rectangle is quick to compute.
  const line = width + 1;
  const sums = new Float64Array(line * (height + 1));
  const squares = new Float64Array(line * (height + 1));
  for (let y = 0, at = line + 1, pixel = 0; y < height; y += 1, at += 1) {
    let sum = 0;
    let square = 0;
    for (let x = 0; x < width; x += 1, at += 1, pixel += 1) {
      const value = data[pixel];
      sum += value;
      square += value * value;
      sums[at] = sums[at - line] + sum;
      squares[at] = squares[at - line] + square;
    }
  }

  const ink = new Float32Array(width * height);
  for (let y = 0; y < height; y += COARSE) {
    const from = Math.max(0, y - reach);
    const to = Math.min(height, y + reach + 1);
    for (let x = 0; x < width; x += COARSE) {
      const left = Math.max(0, x - reach);
      const right = Math.min(width, x + reach + 1);
      const count = (to - from) * (right - left);
      const over = (table: Float64Array) =>
        (table[to * line + right] - table[to * line + left] - table[from * line + right] + table[from * line + left]) / count;
      const mean = over(sums);
      const contrast = Math.sqrt(Math.max(0, over(squares) - mean * mean)) + GRAIN;
      for (let row = y; row < Math.min(height, y + COARSE); row += 1) {
        for (let at = row * width + x, last = row * width + Math.min(width, x + COARSE); at < last; at += 1) {
          ink[at] = Math.min(MOST, Math.max(0, (mean - data[at]) / contrast));
        }
      }
    }
  }
  return ink;
}
