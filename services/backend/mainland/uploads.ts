import { readBlob } from '@/platform/files';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { Session } from '@/services/session/current';
import { checkIsPhOrContact, isPicture, shrinkForUpload, uploadEach } from '@/services/uploads';
import type { AttachmentFile, FileData } from '@/shared/domain/records/files';
import type { Service } from './serviceOf';

/** In milliseconds. On a weak connection a document takes longer than a record. */
const LIMIT = 60_000;

const asDataAddress = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(new Error('The file cannot be read'));
    reader.readAsDataURL(content);
  });

async function readBase64(address: string): Promise<string> {
  const dataAddress = address.startsWith('data:') ? address : await asDataAddress(await readBlob(address));
  return dataAddress.slice(dataAddress.indexOf(',') + 1);
}

const putTo =
  ({ post }: Service) =>
  async (file: AttachmentFile, path: string): Promise<FileData> => {
    const isImage = isPicture(file);
    const address = isImage ? (await shrinkForUpload(file.downloadUrl)).address : await checkIsPhOrContact(file.downloadUrl);
    const type = isImage ? 'image/jpeg' : (file.fileType ?? 'application/octet-stream');
    const body = { file: `data:${type};base64,${await readBase64(address)}`, path: { value: path } };
    const stored = await post<FileData>(API_ENDPOINT.UPLOAD_FILE, body, { limit: LIMIT });
    if (!stored?.downloadUrl) throw new Error('The service stored no file');
    // The service's answer names the file after its place there, so keep the person's own name for it.
    return { ...stored, name: file.name || stored.name };
  };

/** Sends files to the service. The result has one entry for each file, null for a file that failed. */
export const uploadMultiImagesApi = (service: Service, session: Session) => (files: readonly AttachmentFile[]) => uploadEach(files, putTo(service), session);
