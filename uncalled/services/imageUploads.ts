import { appendToFile, deleteFile, fileAddress, readBlob } from '@/platform/files';
import { logFailure } from '@/platform/logFailure';
import type { Service } from '@/services/backend/mainland/serviceOf';
import { uploadMultiImagesApi } from '@/services/backend/mainland/uploads';
import { openCloud } from '@/services/cloud';
import { currentSession, type Session } from '@/services/session/current';
import { checkIsPhOrContact, storagePath, storeFile, uploadImage } from '@/services/uploads';
import type { AttachmentFile, FileData } from '@/shared/domain/records/files';
import { pageKey } from '@/shared/utilities/dates';
import { checkUrl, splitExtension } from '@/shared/utilities/fileNames';
import { detectMimeType } from '@/uncalled/utilities/texts';

// Uploads single pictures, some of which are given as text in base64.

type Picture = Partial<AttachmentFile>;

const IMAGE_DATA = /^data:image\/(gif|png|jpe?g|bmp|webp|svg\+xml)(;charset=utf-8)?;base64,/i;

const base64Of = (data: string) => data.slice(data.indexOf(',') + 1);

const kindOf = (data: string) => /^data:([^;,]+)/.exec(data)?.[1] ?? detectMimeType(base64Of(data));

const newId = async () => (await openCloud()).createId();

const logRefusal = (error: unknown) => logFailure('A picture could not be uploaded', error);

/** Android can't read "data:" addresses, so the content is first written to a file. */
async function readData(data: string): Promise<Blob> {
  const path = `uploads/${await newId()}`;
  await appendToFile(
    path,
    Uint8Array.from(atob(base64Of(data)), (letter) => letter.charCodeAt(0)),
  );
  try {
    return await readBlob(await fileAddress(path));
  } finally {
    await deleteFile(path);
  }
}

/** Uploads a picture that is given as text in base64, and gives its address. */
export async function uploadBase64Image(path: string, data: string): Promise<string> {
  const session = currentSession();
  return storeFile(path, await readData(data), kindOf(data) ?? undefined, session);
}

/** Uploads a picture, or `data` in its place, and gives its new record; null when this fails. */
export async function uploadImageFile(picture: Picture | { file: Picture }, data?: string): Promise<Picture | null> {
  const file = 'file' in picture ? picture.file : picture;
  const source = data || file.downloadUrl;
  if (!source) return null;
  if (checkUrl(source)) return file;

  const session = currentSession();
  try {
    const isData = Boolean(data) || IMAGE_DATA.test(source);
    const content = isData ? await readData(source) : await readBlob(await checkIsPhOrContact(source));
    const kind = isData ? kindOf(source) : null;
    const fileType = kind ?? file.fileType;
    const extension = kind?.split('/')[1] ?? (splitExtension(file.filename ?? '').slice(1) || fileType?.split('/').at(-1));

    const key = file.key || (await newId());
    const name = file.name || key;
    const type = file.type || 'photo';
    const filename = [`${type}/${name.split('.')[0]}_${pageKey()}`, extension].filter(Boolean).join('.');
    const downloadUrl = await storeFile(filename, content, fileType ?? undefined, session);
    return { ...file, key, name, type, filename, downloadUrl, fileType, fileSize: file.fileSize || content.size };
  } catch (error) {
    logRefusal(error);
    return null;
  }
}

/** Uploads a picture under its own key and gives its new record, in which the address is empty when the upload has failed. */
export async function uploadImageV2({ key, downloadUrl, fileSize, fileType, name, type }: Picture): Promise<FileData> {
  const session = currentSession();
  const id = key || (await newId());
  const filename = storagePath({ type, name }, id);
  const address = downloadUrl && (await uploadImage(filename, downloadUrl, { fileType }, session).catch(logRefusal));
  return { key: id, downloadUrl: address || '', fileSize: fileSize || 0, fileType: fileType ?? '', filename, name: name ?? '', type: type ?? '' };
}

/** Uploads one file and gives its new record: the empty text for a file without an address, undefined when the upload has failed. */
export async function uploadImageApi(service: Service, session: Session, file: AttachmentFile): Promise<FileData | '' | undefined> {
  if (!file.downloadUrl) return '';
  const [stored] = await uploadMultiImagesApi(service, session)([file]);
  return stored ?? undefined;
}
