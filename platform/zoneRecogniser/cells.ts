import { type GrayImage, sample } from './image';

/** The size of a cell in pixels. A cell is the picture of one character that the network gets, and is as wide as the distance between characters. */
export const CELL_WIDTH = 14;
export const CELL_HEIGHT = 20;
export const CELL_SIZE = CELL_WIDTH * CELL_HEIGHT;

/** Where the characters of a row are in an image: the middle of each, the width of its cell, and the row's slope. */
export interface RowPlace {
  xs: ArrayLike<number>;
  ys: ArrayLike<number>;
  pitches: ArrayLike<number>;
  slope: number;
}

/** The light and contrast of a cell are measured together with so many cells on each side. */
const SURROUNDINGS = 2;

/** Cuts out the cells of a row and evens out their light and contrast. */
export function cutCells(image: GrayImage, { xs, ys, pitches, slope }: RowPlace): Float32Array {
  const cells = new Float32Array(xs.length * CELL_SIZE);
  const length = Math.hypot(1, slope);
  const sums = new Float64Array(xs.length);
  const squares = new Float64Array(xs.length);

  let at = 0;
  for (let cell = 0; cell < xs.length; cell += 1) {
    const across = pitches[cell] / CELL_WIDTH / length;
    const down = across * slope;
    for (let row = 0; row < CELL_HEIGHT; row += 1) {
      const v = row - (CELL_HEIGHT - 1) / 2;
      for (let column = 0; column < CELL_WIDTH; column += 1) {
        const u = column - (CELL_WIDTH - 1) / 2;
        const value = sample(image, xs[cell] + u * across - v * down, ys[cell] + u * down + v * across);
        cells[at++] = value;
        sums[cell] += value;
        squares[cell] += value * value;
      }
    }
  }

  for (let cell = 0; cell < xs.length; cell += 1) {
    let [sum, square, count] = [0, 0, 0];
    for (let other = Math.max(0, cell - SURROUNDINGS); other <= Math.min(xs.length - 1, cell + SURROUNDINGS); other += 1) {
      sum += sums[other];
      square += squares[other];
      count += CELL_SIZE;
    }
    const mean = sum / count;
    const contrast = Math.sqrt(Math.max(square / count - mean * mean, 1));
    for (let pixel = cell * CELL_SIZE; pixel < (cell + 1) * CELL_SIZE; pixel += 1) cells[pixel] = (mean - cells[pixel]) / contrast;
  }
  return cells;
}
