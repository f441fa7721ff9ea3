/*
 * Gets pictures from the person and makes each one a JPEG that fits the caller's limits. Choosing
 * a file and using the camera both go through choose, where readEach hands the address of each
 * file to shrink. There the picture is drawn on a canvas, and the canvas is written out as a new
 * blob. The blur hash starts from the same drawing step but reads the pixels back instead of
 * encoding a file.
 */
import { chooseFiles } from './chooseFiles';
import { type ChosenPictures, type PickedPicture, type PictureChoice, type PictureLimits, readEach, scaleToFit } from './pictures.types';

export type { ChosenPictures, PickedPicture, PictureLimits } from './pictures.types';

async function choose(choice: Parameters<typeof chooseFiles>[0], { onChosen, ...limits }: PictureChoice): Promise<ChosenPictures> {
  const files = await chooseFiles(choice);
  // Called before the slow work of decoding and encoding, so the caller can already react while
  // the pictures are being read.
  onChosen?.();
  return readEach(files, ({ address, name }) => shrink(address, name, limits));
}

export const pickPictures = ({ multiple = false, ...choice }: PictureChoice & { multiple?: boolean }): Promise<ChosenPictures> =>
  choose({ accept: 'image/*', multiple }, choice);

/** The browser itself asks for the permission to use the camera. */
export const takePicture = (choice: PictureChoice): Promise<ChosenPictures | 'refused'> => choose({ accept: 'image/*', capture: true }, choice);

/** Finds nothing: in a browser, a photo that was taken while the page closed is lost. */
export const findLostPicture = async (_since: number, _limits: PictureLimits): Promise<PickedPicture | undefined> => undefined;

async function draw(address: string, limits: PictureLimits): Promise<{ canvas: HTMLCanvasElement; context: CanvasRenderingContext2D }> {
  const image = new Image();
  // Must be set before the address. A picture from another origin would otherwise taint the
  // canvas, and both toBlob and getImageData would throw.
  image.crossOrigin = 'anonymous';
  image.src = address;
  await image.decode();
  const scale = scaleToFit(image, limits);
  const canvas = document.createElement('canvas');
  // A very narrow picture could round to nothing: 4000 by 1 at a scale of 0.25 gives a height of
  // 0, which is raised to 1 because an empty canvas can't be encoded.
  canvas.width = Math.max(1, Math.round(image.width * scale));
  canvas.height = Math.max(1, Math.round(image.height * scale));
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The picture cannot be drawn');
  // A JPEG has no transparency: without a white background, transparent parts would become black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return { canvas, context };
}

async function shrink(address: string, name: string, limits: PictureLimits): Promise<PickedPicture> {
  const { canvas } = await draw(address, limits);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', limits.quality));
  // The browser reports a failed encoding with null rather than with an error.
  if (!blob) throw new Error('The picture cannot be written');
  return { address: URL.createObjectURL(blob), name, type: blob.type, size: blob.size, width: canvas.width, height: canvas.height };
}

export const shrinkPicture = (address: string, limits: PictureLimits): Promise<PickedPicture> => shrink(address, 'picture.jpg', limits);

export async function readBlurHash(address: string, [across, down]: [number, number]): Promise<string> {
  // A small drawing is enough, because the hash keeps only across times down colour components.
  // The library is loaded on first use, while the picture is being drawn.
  const [{ encode }, { canvas, context }] = await Promise.all([import('blurhash'), draw(address, { width: 32, height: 32, quality: 1 })]);
  const { data, width, height } = context.getImageData(0, 0, canvas.width, canvas.height);
  return encode(data, width, height, across, down);
}
