/*
 * Converts a route to a compact text and back. Both directions keep a running position that begins
 * at 0, and take latitude before longitude, so a point can only be read after those before it.
 */
import type { Point } from './distance';

/** Map services write a route as one text, which contains the steps from point to point. Their unit is a degree divided by this number. */
const PRECISION = 1e5;

function writeNumber(value: number): string {
  // Moves the sign into the lowest bit: 3 becomes 6, and -3 becomes 5.
  let rest = value < 0 ? ~(value << 1) : value << 1;
  let text = '';
  while (rest >= 0x20) {
    // Writes five bits at a time, the lowest first. The bit 0x20 tells the reader that more
    // follow.
    text += String.fromCharCode((0x20 | (rest & 0x1f)) + 63);
    rest >>= 5;
  }
  return text + String.fromCharCode(rest + 63);
}

export function encodePolyline(points: readonly Point[]): string {
  let [north, east] = [0, 0];
  return points
    .map(({ latitude, longitude }) => {
      const [y, x] = [Math.round(latitude * PRECISION), Math.round(longitude * PRECISION)];
      const step = writeNumber(y - north) + writeNumber(x - east);
      // Keeps the rounded values, so that rounding errors don't add up along the route.
      [north, east] = [y, x];
      return step;
    })
    .join('');
}

export function decodePolyline(text: string): Point[] {
  const steps: number[] = [];
  let [value, shift] = [0, 0];
  for (let index = 0; index < text.length; index++) {
    const part = text.charCodeAt(index) - 63;
    value |= (part & 0x1f) << shift;
    shift += 5;
    if (part >= 0x20) continue;
    steps.push(value & 1 ? ~(value >> 1) : value >> 1);
    [value, shift] = [0, 0];
  }
  const points: Point[] = [];
  let [north, east] = [0, 0];
  // A last latitude without its longitude is left out.
  for (let index = 0; index + 1 < steps.length; index += 2) {
    north += steps[index]!;
    east += steps[index + 1]!;
    points.push({ latitude: north / PRECISION, longitude: east / PRECISION });
  }
  return points;
}
