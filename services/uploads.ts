import { readBlob } from '@/platform/files';
import { logFailure } from '@/platform/logFailure';
import type { PickedPicture } from '@/platform/pictures.types';
import type { AttachmentFile, FileData } from '@/shared/domain/records/files';
import { pageKey } from '@/shared/utilities/dates';
import { checkUrl } from '@/shared/utilities/fileNames';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { watchStandstill } from '@/shared/utilities/standstill';
import { type Cloud, openCloud } from './cloud';
import { currentSession, type Session } from './session/current';
import { onPersonLeft } from './session/events';

/** An upload that moves nothing for so long has failed. */
const STANDSTILL = 10_000;

/** An address from which a file can be read; the photo library's own are none. */
export async function checkIsPhOrContact(address: string): Promise<string> {
  if (!address.startsWith('ph://')) return address;
  const { readPhotoFile } = await import('@/platform/photoLibrary');
  return readPhotoFile(address.slice('ph://'.length));
}

/** A picture as it goes up, small and without the place where it was taken. */
export async function shrinkForUpload(address: string, quality = 0.6): Promise<PickedPicture> {
  const { shrinkPicture } = await import('@/platform/pictures');
  return shrinkPicture(await checkIsPhOrContact(address), { width: 720, height: 720, quality });
}

export const isPicture = ({ type }: Pick<AttachmentFile, 'type'>): boolean => /image|photo/.test(type ?? '');

/** Where a new file is stored. */
export const storagePath = ({ type, name }: Pick<AttachmentFile, 'type' | 'name'>, id: string): string =>
  `/${type || 'file'}/${id}_${pageKey()}_${name || `name_${id}`}`;

function send({ ref, storageRef, uploadBytesResumable }: Cloud, session: Session, path: string, content: Blob, contentType?: string): Promise<void> {
  session.check();
  // Passports and faces: browsers would keep them when their person has left.
  const details = { cacheControl: 'private, no-store', ...(contentType && { contentType }) };
  const task = uploadBytesResumable(ref(storageRef(), path), content, details);
  // Each part of a file goes up in the name of whoever is signed in at that moment.
  const forget = session.onEnd(() => task.cancel());
  const watch = watchStandstill(STANDSTILL, () => task.cancel());
  const sending = new Promise<void>((resolve, reject) => {
    task.on('state_changed', watch.moved, reject, resolve);
  });
  return sending.finally(() => {
    watch.end();
    forget();
  });
}

/** Stores what is at hand already, and gives its address. */
export async function storeFile(path: string, content: Blob, contentType?: string, session = currentSession()): Promise<string> {
  const cloud = await openCloud();
  await session.during(send(cloud, session, path, content, contentType));
  return raceTimeOut(cloud.getDownloadURL(cloud.ref(cloud.storageRef(), path)));
}

/** Stores a file of this device and gives its address. One that is stored already keeps its own. */
export async function uploadImage(
  path: string,
  source: string,
  { compress = false, fileType }: { compress?: boolean; fileType?: string | null } = {},
  session = currentSession(),
): Promise<string> {
  if (checkUrl(source)) return source;
  if (compress) return storeFile(path, await readBlob((await shrinkForUpload(source)).address), 'image/jpeg', session);
  return storeFile(path, await readBlob(await checkIsPhOrContact(source)), fileType ?? undefined, session);
}

/** Puts one file somewhere and gives its record there. */
type Put = (file: AttachmentFile, path: string, id: string) => Promise<FileData>;

/** What the person has sent in this run, by its address on the device: after a failure only the rest is sent again. */
const uploaded = new Map<string, AttachmentFile>();
onPersonLeft(() => uploaded.clear());

/** The record of a file that has gone up already. */
export const storedCopyOf = ({ downloadUrl }: Pick<AttachmentFile, 'downloadUrl'>): FileData | undefined => uploaded.get(downloadUrl);

/** Sends a file, unless it has gone up already. */
export async function sendOnce(session: Session, file: AttachmentFile, send: () => Promise<AttachmentFile>): Promise<AttachmentFile> {
  const stored = uploaded.get(file.downloadUrl) ?? (await session.during(send()));
  uploaded.set(file.downloadUrl, stored);
  return stored;
}

export async function uploadEach(files: readonly AttachmentFile[], put: Put, session: Session): Promise<(FileData | null)[]> {
  const { createId } = await openCloud();
  return Promise.all(
    files.map(async (file) => {
      if (file.key && checkUrl(file.downloadUrl)) return file;
      const id = createId();
      try {
        return await sendOnce(session, file, () => put(file, storagePath(file, id), id));
      } catch (error) {
        logFailure('A file could not be uploaded', error);
        return null;
      }
    }),
  );
}

/** One entry a file, in their order: null for one that failed, the file itself when it was stored before. Pictures are made smaller unless `compress` is false. */
export function uploadMultiFile(files: readonly AttachmentFile[], compress = true, session = currentSession()): Promise<(FileData | null)[]> {
  const put: Put = async (file, path, id) => {
    const { downloadUrl, fileSize, fileType, name, type } = file;
    const address = await uploadImage(path, downloadUrl, { compress: compress && isPicture(file), fileType }, session);
    return { key: id, downloadUrl: address, fileSize: fileSize ?? 0, fileType, filename: path, name, type };
  };
  return uploadEach(files, put, session);
}
