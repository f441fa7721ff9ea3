import { findBorders } from './borders';
import type { RowPlace } from './cells';
import { fitCurve } from './curve';
import { pitchOf } from './pitch';

interface Band {
  top: number;
  bottom: number;
}

/** The ink of an image whose rows of text have one slope; the bands are counted where they cross the middle. */
interface InkedPage {
  ink: Float32Array;
  width: number;
  height: number;
  slope: number;
  bands: Band[];
}

/** Characters of a passport and of a card in a row. */
const LENGTHS = { 2: 44, 3: 30 };

/** Characters stand about as far apart as they are high. */
const CLOSEST = 0.7;
const FARTHEST = 1.5;
const LOWEST = 6;
/** So many stretches of a row tell how it bends. */
const PARTS = 8;

interface Line extends Band {
  columns: Float32Array;
  pitch: number;
}

/** How much ink stands over each other along a band, leaning as the text does. */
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

/** Where along the row its ink lies higher or lower than the slope says. */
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

/** The rows of a machine-readable zone with the place of every character; none when the page shows no such rows. */
export function placeCells(page: InkedPage): RowPlace[] {
  const lines = findLines(page);
  if (lines.length !== 2 && lines.length !== 3) return [];
  const count = LENGTHS[lines.length];
  return lines.flatMap((line) => {
    const borders = findBorders(line.columns, line.pitch, count);
    if (!borders) return [];
    // The outermost have white beyond them, and could stand anywhere in it.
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
