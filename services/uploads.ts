import { readBlob } from '@/platform/files';
import type { AttachmentFile, FileData } from '@/shared/domain/records/files';
import { pageKey } from '@/shared/utilities/dates';
import { checkUrl } from '@/shared/utilities/fileNames';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { type Cloud, openCloud } from './cloud';
import { reasonOf } from './reasonOf';

/** An upload that moves nothing for so long has failed. */
const STANDSTILL = 10_000;

const PICTURE_LIMITS = { width: 720, height: 720, quality: 0.6 };

/** An address from which a file can be read; the photo library's own are none. */
export async function checkIsPhOrContact(address: string): Promise<string> {
  if (!address.startsWith('ph://')) return address;
  const { readPhotoFile } = await import('@/platform/photoLibrary');
  return readPhotoFile(address.slice('ph://'.length));
}

/** A picture as it goes up, small and without the place where it was taken. */
export async function shrinkForUpload(address: string): Promise<string> {
  const { shrinkPicture } = await import('@/platform/pictures');
  return (await shrinkPicture(await checkIsPhOrContact(address), PICTURE_LIMITS)).address;
}

export const isPicture = ({ type }: Pick<AttachmentFile, 'type'>): boolean => /image|photo/.test(type ?? '');

/** Where a new file is stored. */
export const storagePath = ({ type, name }: Pick<AttachmentFile, 'type' | 'name'>, id: string): string => `/${type || 'file'}/${id}_${pageKey()}_${name || `name_${id}`}`;

function send({ ref, storageRef, uploadBytesResumable }: Cloud, path: string, content: Blob, contentType?: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const task = uploadBytesResumable(ref(storageRef(), path), content, contentType ? { contentType } : undefined);
    const watch = () => setTimeout(() => task.cancel(), STANDSTILL);
    let timer = watch();
    const isMoving = () => {
      clearTimeout(timer);
      timer = watch();
    };
    task.on(
      'state_changed',
      isMoving,
      (error) => {
        clearTimeout(timer);
        reject(error);
      },
      () => {
        clearTimeout(timer);
        resolve();
      },
    );
  });
}

/** Stores what is at hand already, and gives its address. */
export async function storeFile(path: string, content: Blob, contentType?: string): Promise<string> {
  const cloud = await openCloud();
  await send(cloud, path, content, contentType);
  return raceTimeOut(cloud.getDownloadURL(cloud.ref(cloud.storageRef(), path)));
}

/** Stores a file of this device and gives its address. One that is stored already keeps its own. */
export async function uploadImage(path: string, source: string, { compress = false, fileType }: { compress?: boolean; fileType?: string | null } = {}): Promise<string> {
  if (checkUrl(source)) return source;
  if (compress) return storeFile(path, await readBlob(await shrinkForUpload(source)), 'image/jpeg');
  return storeFile(path, await readBlob(await checkIsPhOrContact(source)), fileType ?? undefined);
}

/** Puts one file somewhere and gives its record there. */
type Put = (file: AttachmentFile, path: string, id: string) => Promise<FileData>;

/** What went up in this run, by its address on the device: after a failure only the rest is sent again. */
const uploaded = new Map<string, FileData>();

export async function uploadEach(files: readonly AttachmentFile[], put: Put): Promise<(FileData | null)[]> {
  const { createId } = await openCloud();
  return Promise.all(
    files.map(async (file) => {
      if (file.key && checkUrl(file.downloadUrl)) return file;
      const before = uploaded.get(file.downloadUrl);
      if (before) return before;
      const id = createId();
      try {
        const stored = await put(file, storagePath(file, id), id);
        uploaded.set(file.downloadUrl, stored);
        return stored;
      } catch (error) {
        console.warn('A file could not be uploaded:', reasonOf(error));
        return null;
      }
    }),
  );
}

/** One entry a file, in their order: null for one that failed, the file itself when it was stored before. Pictures are made smaller unless `compress` is false. */
export const uploadMultiFile = (files: readonly AttachmentFile[], compress = true): Promise<(FileData | null)[]> =>
  uploadEach(files, async (file, path, id) => {
    const { downloadUrl, fileSize, fileType, name, type } = file;
    const address = await uploadImage(path, downloadUrl, { compress: compress && isPicture(file), fileType });
    return { key: id, downloadUrl: address, fileSize: fileSize ?? 0, fileType, filename: path, name, type };
  });
