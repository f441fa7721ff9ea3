// Reads the machine-readable zone of travel documents, where no recogniser of the device does.
import type { RecognisedBlock } from '../recognisingCamera.types';
import { type ColourImage, grayOf } from './image';
import { LEARNED } from './learned';
import { readNetwork } from './network';
import { readRows } from './readRows';

const network = readNetwork(LEARNED);

/** The rows of the zone in an image, each as a block; none when there is no zone. `top` is where the image begins in a larger one. */
export const recogniseZone = (image: ColourImage, top: number): RecognisedBlock[] => readRows(network, grayOf(image), top);
