import type { Nothing, Stored } from '@/shared/domain/records/values';
import { pickTruthy } from '@/shared/utilities/fields';

// Files in the form in which other records contain them.

export type FileLink = Stored<{ downloadUrl: string; name: string }>;

export const mapSignatureUrl = (file: FileLink | Nothing) => (file ? pickTruthy(file, 'downloadUrl') : null);

type PickedPicture = Stored<
  Record<'key' | 'data' | 'path' | 'uri' | 'downloadUrl' | 'mime' | 'fileType' | 'type' | 'filename' | 'name', string> & { size: number }
>;

/** Builds the record of a picture from what the system's picker gives. With `isFromData`, the content of the picture replaces its address. */
export function toFileDataNoDocType(file: PickedPicture | Nothing, isFromData: boolean, createId: () => string) {
  if (!file) return null;
  const name = file.filename || file.name || null;
  return {
    key: file.key || createId(),
    downloadUrl: isFromData ? file.data : file.path || file.uri || file.downloadUrl || null,
    fileData: null,
    fileSize: file.size || null,
    fileType: file.mime || file.fileType || file.type || null,
    filename: name,
    name,
    type: 'image',
  };
}
