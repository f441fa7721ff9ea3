import {
  addListener,
  getAssetInfoAsync,
  getAssetsAsync,
  getPermissionsAsync,
  type PermissionResponse,
  requestPermissionsAsync,
} from 'expo-media-library/legacy';
import type { PhotoPage, PhotoPermission } from './photoLibrary.types';

export type { PhotoPage, PhotoPermission } from './photoLibrary.types';

const permissionOf = ({ status, accessPrivileges }: PermissionResponse): PhotoPermission => (accessPrivileges === 'limited' ? 'limited' : status);

export const readPhotoPermission = async (): Promise<PhotoPermission> => permissionOf(await getPermissionsAsync(false, ['photo']));

/** Asks the person for the permission, unless they have answered before. */
export const requestPhotoPermission = async (): Promise<PhotoPermission> => permissionOf(await requestPermissionsAsync(false, ['photo']));

/** Gives a page of photos, the newest first. */
export async function readPhotos({ count, after }: { count: number; after?: string }): Promise<PhotoPage> {
  const { assets, endCursor, hasNextPage } = await getAssetsAsync({ first: count, after, mediaType: 'photo', sortBy: 'creationTime' });
  return { photos: assets.map(({ id, uri, filename, width, height }) => ({ id, address: uri, name: filename, width, height })), endCursor, hasNextPage };
}

/** The address of the photo's file. A photo that lies in the phone's cloud is fetched first. */
export async function readPhotoFile(id: string): Promise<string> {
  const { localUri, uri } = await getAssetInfoAsync(id);
  return localUri ?? uri;
}

export function subscribePhotoLibrary(listener: () => void): () => void {
  const subscription = addListener(listener);
  return () => subscription.remove();
}
