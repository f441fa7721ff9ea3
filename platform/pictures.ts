import { File } from 'expo-file-system';
import { Image } from 'expo-image';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { type ImagePickerAsset, type ImagePickerResult, launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { type PickedPicture, type PictureChoice, type PictureLimits, scaleToFit } from './pictures.types';

export type { PickedPicture, PictureLimits } from './pictures.types';

/** Empty when the person chose none. */
export async function pickPictures({ multiple = false, ...choice }: PictureChoice & { multiple?: boolean }): Promise<PickedPicture[]> {
  return shrinkAll(await launchImageLibraryAsync({ mediaTypes: ['images'], allowsMultipleSelection: multiple, orderedSelection: true }), choice);
}

/** Nothing when the person took none. Fails without access to the camera. */
export async function takePicture(choice: PictureChoice): Promise<PickedPicture | undefined> {
  const { granted } = await requestCameraPermissionsAsync();
  if (!granted) throw new Error('The camera may not be used');
  const [picture] = await shrinkAll(await launchCameraAsync({ mediaTypes: ['images'] }), choice);
  return picture;
}

async function shrinkAll({ assets }: ImagePickerResult, { onChosen, ...limits }: PictureChoice): Promise<PickedPicture[]> {
  onChosen?.();
  const pictures: PickedPicture[] = [];
  // One after the other: a phone's memory holds few at their full size.
  for (const asset of assets ?? []) pictures.push(await shrink(asset, limits));
  return pictures;
}

async function shrink({ uri, fileName }: Pick<ImagePickerAsset, 'uri' | 'fileName'>, limits: PictureLimits): Promise<PickedPicture> {
  const original = await ImageManipulator.manipulate(uri).renderAsync();
  const scale = scaleToFit(original, limits);
  const fitting =
    scale < 1
      ? await ImageManipulator.manipulate(original)
          .resize({ width: Math.round(original.width * scale) })
          .renderAsync()
      : original;
  const { uri: address, width, height } = await fitting.saveAsync({ compress: limits.quality, format: SaveFormat.JPEG });
  for (const image of new Set([original, fitting])) image.release();
  const file = new File(address);
  return { address, name: fileName ?? file.name, type: 'image/jpeg', size: file.size, width, height };
}

/** Makes a smaller JPEG beside the picture, without the place and time that a camera writes into it. */
export const shrinkPicture = (address: string, limits: PictureLimits): Promise<PickedPicture> => shrink({ uri: address }, limits);

/** A short text that draws as a blurred preview; the components are details across and down. */
export async function readBlurHash(address: string, components: [number, number]): Promise<string> {
  const hash = await Image.generateBlurhashAsync(address, components);
  if (!hash) throw new Error('The picture cannot be read');
  return hash;
}
