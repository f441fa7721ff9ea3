import { Directory, File, Paths } from 'expo-file-system';
import { Image } from 'expo-image';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { type ImagePickerResult, launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { type ChosenPictures, type PickedPicture, type PictureChoice, type PictureLimits, readEach, scaleToFit } from './pictures.types';

export type { ChosenPictures, PickedPicture, PictureLimits } from './pictures.types';

/** Opens the system's picture chooser, which needs no permission. */
export const pickPictures = async ({ multiple = false, ...choice }: PictureChoice & { multiple?: boolean }): Promise<ChosenPictures> =>
  readAll(await launchImageLibraryAsync({ mediaTypes: ['images'], allowsMultipleSelection: multiple, orderedSelection: true }), choice);

/** Opens the camera; "refused" when the app may not use it. */
export async function takePicture(choice: PictureChoice): Promise<ChosenPictures | 'refused'> {
  const { granted } = await requestCameraPermissionsAsync();
  return granted ? readAll(await launchCameraAsync({ mediaTypes: ['images'] }), choice) : 'refused';
}

/**
 * Finds the photo that somebody took while the system ended the app to free memory; `since` is when
 * the camera was opened. The package gives such a photo only where the system had closed the screen
 * first, which doesn't happen here. But the photo still lies in the folder where the camera wrote it.
 */
export async function findLostPicture(since: number, limits: PictureLimits): Promise<PickedPicture | undefined> {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  const entries = folder.exists ? folder.list() : [];
  const [photo] = entries.filter((entry) => entry instanceof File && entry.size > 0 && (entry.info().modificationTime ?? 0) > since);
  return photo && shrink(photo.uri, limits);
}

function readAll({ assets }: ImagePickerResult, { onChosen, ...limits }: PictureChoice): Promise<ChosenPictures> {
  onChosen?.();
  const files = (assets ?? []).map(({ uri, fileName }) => ({ address: uri, name: fileName ?? new File(uri).name }));
  return readEach(files, ({ address, name }) => shrink(address, limits, name));
}

async function shrink(source: string, limits: PictureLimits, name?: string): Promise<PickedPicture> {
  const original = await ImageManipulator.manipulate(source).renderAsync();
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
  return { address, name: name ?? file.name, type: 'image/jpeg', size: file.size, width, height };
}

/** Makes a smaller JPEG copy of the picture, without the place and time that a camera writes into its photos. */
export const shrinkPicture = (address: string, limits: PictureLimits): Promise<PickedPicture> => shrink(address, limits);

/** A short text from which a blurred preview is drawn. The components say how much detail it has horizontally and vertically. */
export async function readBlurHash(address: string, components: [number, number]): Promise<string> {
  const hash = await Image.generateBlurhashAsync(address, components);
  if (!hash) throw new Error('The picture cannot be read');
  return hash;
}
