// Reads the machine-readable zone of travel documents, where no recogniser of the device does.
import type { RecognisedFrame } from '../recognisingCamera.types';
import { type ColourImage, grayOf } from './image';
import { LEARNED } from './learned';
import { readNetwork } from './network';
import { readRows } from './readRows';

const network = readNetwork(LEARNED);

/** A part of a larger image, whose size is given too. */
interface ImagePart {
  pixels: ColourImage;
  /** Where the part begins. */
  top: number;
  width: number;
  height: number;
}

/** The rows of the zone in an image, each as a block; none when there is no zone. */
export const scanOCR = ({ pixels, top, width, height }: ImagePart): RecognisedFrame => ({
  blocks: readRows(network, grayOf(pixels), top),
  size: { width, height },
});
