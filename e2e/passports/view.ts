import { decode } from 'jpeg-js';
import { wantedPart } from '@/app/modules/passport_scan/guideFrame';
import type { RecognisedFrame } from '@/platform/recognisingCamera.types';
import { scanOCR } from '@/platform/zoneRecogniser';

/** The camera's view on a phone, in points. */
export const VIEW = { x: 0, y: 0, width: 390, height: 422 };

/** What the recogniser reads from the part of a picture that a phone's view shows. */
export function recognise(picture: Buffer): RecognisedFrame {
  const { width, height, data } = decode(picture, { useTArray: true });
  const scale = height / VIEW.height;
  const size = { width: Math.floor(VIEW.width * scale), height };
  const { top, bottom } = wantedPart(VIEW);
  const [first, last] = [Math.floor(top * scale), Math.ceil(bottom * scale)];
  const left = Math.floor((width - size.width) / 2);
  const pixels = new Uint8ClampedArray(size.width * (last - first) * 4);
  for (let y = first; y < last; y += 1) {
    const start = (y * width + left) * 4;
    pixels.set(data.subarray(start, start + size.width * 4), (y - first) * size.width * 4);
  }
  return scanOCR({ pixels: { width: size.width, height: last - first, data: pixels }, top: first, ...size });
}
