import { findBorders } from './borders';
import type { RowPlace } from './cells';
import { fitCurve } from './curve';
import { pitchOf } from './pitch';

interface Band {
  top: number;
  bottom: number;
}

/** The ink of an image whose rows of text all have the same slope. The bands are the heights of the rows in the middle of the image. */
interface InkedPage {
  ink: Float32Array;
  width: number;
  height: number;
  slope: number;
  bands: Band[];
}

/** The number of characters in a row: a passport has 2 rows, a card 3. */
const LENGTHS = { 2: 44, 3: 30 };

/** The distance between characters, as a multiple of their height. */
const CLOSEST = 0.7;
const FARTHEST = 1.5;
const LOWEST = 6;
/** The bend of a row is measured in so many parts of it. */
const PARTS = 8;

interface Line extends Band {
  columns: Float32Array;
  pitch: number;
}

/** The ink in each column of a band. The columns lean as the text does. */
function columnsOf({ ink, width, height, slope }: InkedPage, { top, bottom }: Band): Float32Array {
  const columns = new Float32Array(width);
  const middle = (top + bottom) / 2;
  for (let x = 0; x < width; x += 1) {
    const shift = slope * (x - width / 2);
    for (let y = top; y < bottom; y += 1) {
      const row = Math.round(y + shift);
      const column = Math.round(x - slope * (y - middle));
      if (row >= 0 && row < height && column >= 0 && column < width) columns[x] += ink[row * width + column] / (bottom - top);
    }
  }
  return columns;
}

const belongTogether = (above: Line, below: Line) => {
  const distance = (below.top + below.bottom - above.top - above.bottom) / 2 / above.pitch;
  return Math.abs(below.pitch / above.pitch - 1) < 0.08 && distance > 1.5 && distance < 3.4;
};

function findLines(page: InkedPage): Line[] {
  const lines = page.bands.flatMap((band) => {
    const height = band.bottom - band.top;
    if (height < LOWEST) return [];
    const columns = columnsOf(page, band);
    const pitch = pitchOf(columns, Math.floor(height * CLOSEST), Math.ceil(height * FARTHEST));
    return pitch ? [{ ...band, columns, pitch }] : [];
  });
  let group: Line[] = [];
  let most: Line[] = [];
  for (const line of lines) {
    group = group.length && belongTogether(group.at(-1)!, line) ? [...group, line] : [line];
    if (group.length >= most.length) most = group;
  }
  return most;
}

/** How much higher or lower than its slope says the row's ink lies, for each part of the row. */
function middlesOf({ ink, width, height, slope }: InkedPage, { top, bottom, pitch }: Line, borders: number[]): number[] {
  const reach = Math.round(pitch * 0.9);
  const middle = (top + bottom) / 2;
  return Array.from({ length: PARTS }, (_, part) => {
    const from = borders[Math.floor((part * (borders.length - 1)) / PARTS)];
    const to = borders[Math.floor(((part + 1) * (borders.length - 1)) / PARTS)];
    let [sum, weight] = [0, 0];
    for (let x = Math.ceil(from); x < to; x += 1) {
      const line = middle + slope * (x - width / 2);
      for (let y = Math.round(line) - reach; y <= line + reach; y += 1) {
        if (y < 0 || y >= height) continue;
        sum += ink[y * width + x] * (y - line);
        weight += ink[y * width + x];
      }
    }
    return weight ? sum / weight : 0;
  });
}

/** Finds the rows of a machine-readable zone and the place of every character; empty when the page has no such rows. */
export function placeCells(page: InkedPage): RowPlace[] {
  const lines = findLines(page);
  if (lines.length !== 2 && lines.length !== 3) return [];
  const count = LENGTHS[lines.length];
  return lines.flatMap((line) => {
    const borders = findBorders(line.columns, line.pitch, count);
    if (!borders) return [];
    // The two outermost borders are left out: beyond them is only white, so their place is uncertain.
    const inner = fitCurve(borders.slice(1, -1));
    const border = (index: number) => inner(index - 1);
    const offset = fitCurve(middlesOf(page, line, borders));
    const xs = Array.from({ length: count }, (_, cell) => border(cell + 0.5));
    return [
      {
        xs,
        ys: xs.map((x, cell) => (line.top + line.bottom - 1) / 2 + page.slope * (x - page.width / 2) + offset((cell / count) * PARTS - 0.5)),
        pitches: xs.map((_, cell) => border(cell + 1) - border(cell)),
        slope: page.slope,
      },
    ];
  });
}
