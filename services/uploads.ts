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

/** In milliseconds: an upload without any progress for so long has failed. */
const STANDSTILL = 10_000;

/** Gives an address from which the file can be read. Addresses of the phone's photo library can't be read directly. */
export async function checkIsPhOrContact(address: string): Promise<string> {
  if (!address.startsWith('ph://')) return address;
  const { readPhotoFile } = await import('@/platform/photoLibrary');
  return readPhotoFile(address.slice('ph://'.length));
}

/** Makes the copy of a picture that is uploaded: small, and without the place where it was taken. */
export async function shrinkForUpload(address: string, quality = 0.6): Promise<PickedPicture> {
  const { shrinkPicture } = await import('@/platform/pictures');
  return shrinkPicture(await checkIsPhOrContact(address), { width: 720, height: 720, quality });
}

export const isPicture = ({ type }: Pick<AttachmentFile, 'type'>): boolean => /image|photo/.test(type ?? '');

/** The path for a new file in the cloud. */
export const storagePath = ({ type, name }: Pick<AttachmentFile, 'type' | 'name'>, id: string): string =>
  `/${type || 'file'}/${id}_${pageKey()}_${name || `name_${id}`}`;

function send({ ref, storageRef, uploadBytesResumable }: Cloud, session: Session, path: string, content: Blob, contentType?: string): Promise<void> {
  session.check();
  // Without this, browsers would keep pictures of passports and faces after the person has signed out.
  const details = { cacheControl: 'private, no-store', ...(contentType && { contentType }) };
  const task = uploadBytesResumable(ref(storageRef(), path), content, details);
  // Cancel at the sign-out: otherwise the rest of the file would be sent in the next person's name.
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

/** Uploads content to the cloud and gives its address there. */
export async function storeFile(path: string, content: Blob, contentType?: string, session = currentSession()): Promise<string> {
  const cloud = await openCloud();
  await session.during(send(cloud, session, path, content, contentType));
  return raceTimeOut(cloud.getDownloadURL(cloud.ref(cloud.storageRef(), path)));
}

/** Uploads a file of this device and gives its new address. A file that is already stored keeps its address. */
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

/** Uploads one file and gives its record. */
type Put = (file: AttachmentFile, path: string, id: string) => Promise<FileData>;

/** The files that the person has sent since the app started, by their address on the device. After a failure, only the others are sent again. */
const uploaded = new Map<string, AttachmentFile>();
onPersonLeft(() => uploaded.clear());

/** The record of a file that was already uploaded. */
export const storedCopyOf = ({ downloadUrl }: Pick<AttachmentFile, 'downloadUrl'>): FileData | undefined => uploaded.get(downloadUrl);

/** Uploads a file, unless it was already uploaded. */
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

/**
 * Uploads files. The result has one entry for each file: null when the upload has failed, the file itself
 * when it was stored before. Pictures are made smaller unless `compress` is false.
 */
export function uploadMultiFile(files: readonly AttachmentFile[], compress = true, session = currentSession()): Promise<(FileData | null)[]> {
  const put: Put = async (file, path, id) => {
    const { downloadUrl, fileSize, fileType, name, type } = file;
    const address = await uploadImage(path, downloadUrl, { compress: compress && isPicture(file), fileType }, session);
    return { key: id, downloadUrl: address, fileSize: fileSize ?? 0, fileType, filename: path, name, type };
  };
  return uploadEach(files, put, session);
}
