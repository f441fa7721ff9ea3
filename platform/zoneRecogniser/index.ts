// Reads the machine-readable zone of travel documents in browsers, where the device offers no text recognition.
import type { RecognisedFrame } from '../recognisingCamera.types';
import { type ColourImage, grayOf } from './image';
import { LEARNED } from './learned';
import { unpackNetwork } from './network';
import { readRows } from './readRows';

const network = unpackNetwork(LEARNED);

/** A part of a larger image. `width` and `height` are the size of the larger one. */
interface ImagePart {
  pixels: ColourImage;
  /** Where the part begins in the larger image. */
  top: number;
  width: number;
  height: number;
}

/** Reads the rows of the zone, each as one block; there are no blocks when the image has no zone. */
export const scanOCR = ({ pixels, top, width, height }: ImagePart): RecognisedFrame => ({
  blocks: readRows(network, grayOf(pixels), top),
  size: { width, height },
});
