import type { RowPlace } from './cells';
import type { GrayImage } from './image';
import { inkOf } from './ink';
import { placeCells } from './placeCells';

/** The light around a pixel is measured as far as the image's width divided by this number. */
const SURROUNDINGS = 40;
/** A line of pixels belongs to a text if it has at least this part of the ink of the darkest line. */
const MUCH = 0.45;
/** Slopes are tried out from -STEEPEST to STEEPEST, first in coarse steps and then in fine ones. */
const STEEPEST = 0.18;
const COARSE = 0.01;
const FINE = 0.0025;

/** So many neighbouring columns are added up to one, because a slope hardly moves them against each other. */
const TOGETHER = 4;

/** The ink in broad columns: first the whole left column from top to bottom, then the next. */
function broadColumns(ink: Float32Array, width: number, height: number): Float32Array {
  const columns = new Float32Array(Math.floor(width / TOGETHER) * height);
  for (let y = 0; y < height; y += 1) {
    for (let column = 0, at = y * width; column < Math.floor(width / TOGETHER); column += 1) {
      for (let part = 0; part < TOGETHER; part += 1, at += 1) columns[column * height + y] += ink[at];
    }
  }
  return columns;
}

/** The ink on each line of this slope. A line's index is its height in the middle of the image. */
function profileOf(columns: Float32Array, height: number, slope: number): Float32Array {
  const profile = new Float32Array(height);
  const count = columns.length / height;
  for (let column = 0; column < count; column += 1) {
    const shift = Math.round(slope * (column - (count - 1) / 2) * TOGETHER);
    const start = column * height + shift;
    const last = Math.min(height, height - shift);
    for (let y = Math.max(0, -shift); y < last; y += 1) profile[y] += columns[start + y];
  }
  return profile;
}

/** How much neighbouring lines differ. With the right slope, text and the white between the rows differ most. */
function sharpness(profile: Float32Array): number {
  let sum = 0;
  for (let y = 2; y < profile.length; y += 1) sum += (profile[y] - profile[y - 2]) ** 2;
  return sum;
}

function findSlope(columns: Float32Array, height: number): number {
  let [best, most] = [0, 0];
  const tryOut = (from: number, to: number, step: number) => {
    for (let slope = from; slope <= to; slope += step) {
      const value = sharpness(profileOf(columns, height, slope));
      if (value > most) [best, most] = [slope, value];
    }
  };
  tryOut(-STEEPEST, STEEPEST, COARSE);
  tryOut(best - COARSE, best + COARSE, FINE);
  return best;
}

/** The parts of the profile that have much ink. */
function findBands(profile: Float32Array): { top: number; bottom: number }[] {
  const smooth = profile.map((_, y) => (profile[Math.max(0, y - 1)] + profile[y] + profile[Math.min(profile.length - 1, y + 1)]) / 3);
  const limit = Math.max(...smooth) * MUCH;
  const bands: { top: number; bottom: number }[] = [];
  for (let y = 0; y < smooth.length; y += 1) {
    if (smooth[y] < limit) continue;
    const top = y;
    while (y < smooth.length && smooth[y] >= limit) y += 1;
    bands.push({ top, bottom: y });
  }
  return bands;
}

/** The two or three rows of a machine-readable zone, from top to bottom; empty when the image has no zone. */
export function findRows(image: GrayImage): RowPlace[] {
  const { width, height } = image;
  const ink = inkOf(image, Math.round(width / SURROUNDINGS));
  const columns = broadColumns(ink, width, height);
  const slope = findSlope(columns, height);
  const bands = findBands(profileOf(columns, height, slope));
  return placeCells({ ink, width, height, slope, bands });
}
