import { encode } from 'jpeg-js';
import type { RequestHandler } from '../context';

const side = 256;
const ground = [0x1a, 0x73, 0xe8] as const;

/** The share of a pixel that lies inside a shape, by the pixel's distance from the shape's edge. */
const cover = (distance: number) => Math.min(1, Math.max(0, 0.5 - distance));

/** A head and shoulders, white on blue. */
export function drawPortrait(): Buffer {
  const data = new Uint8Array(side * side * 4);
  for (let y = 0; y < side; y += 1) {
    for (let x = 0; x < side; x += 1) {
      const head = cover(Math.hypot(x - 128, y - 100) - 44);
      const shoulders = cover(Math.hypot(x - 128, y - 246) - 84);
      const white = Math.max(head, shoulders);
      ground.forEach((value, channel) => (data[(y * side + x) * 4 + channel] = value + (255 - value) * white));
    }
  }
  return encode({ width: side, height: side, data }, 90).data;
}

let picture: Buffer | undefined;

/** The same photo for everybody, in place of the photos that an outside sign-in provider has. */
export const accountPhoto: RequestHandler = (_request, response) => {
  picture ??= drawPortrait();
  response.writeHead(200, { 'Content-Type': 'image/jpeg', 'Content-Length': picture.length }).end(picture);
  return true;
};
