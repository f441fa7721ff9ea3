/*
 * Serves the photos in `window.devicePhotos`, or none when it isn't set, with permission always
 * granted and a subscription that never calls back.
 */
import type { LibraryPhoto, PhotoPage, PhotoPermission } from './photoLibrary.types';

export type { PhotoPage, PhotoPermission } from './photoLibrary.types';

declare global {
  interface Window {
    /** A page can't read the device's photos, so the browser tests put photos here. */
    devicePhotos?: LibraryPhoto[];
  }
}

const photos = () => window.devicePhotos ?? [];

export const readPhotoPermission = async (): Promise<PhotoPermission> => 'granted';
export const requestPhotoPermission = readPhotoPermission;

export async function readPhotos({ count, after }: { count: number; after?: string }): Promise<PhotoPage> {
  // Without `after`, or with an unknown id, `findIndex` gives -1 and the page starts at 0. With
  // five photos and a `count` of 2, the id at index 1 gives start 2, and 4 < 5 announces another
  // page.
  const start = photos().findIndex(({ id }) => id === after) + 1;
  const page = photos().slice(start, start + count);
  return { photos: page, endCursor: page.at(-1)?.id ?? '', hasNextPage: start + count < photos().length };
}

export async function readPhotoFile(id: string): Promise<string> {
  const photo = photos().find((each) => each.id === id);
  if (!photo) throw new Error('There is no such photo');
  return photo.address;
}

export const subscribePhotoLibrary =
  (_listener: () => void): (() => void) =>
  () => {};
