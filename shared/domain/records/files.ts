import type { Stored } from './values';

/** A file that the traveller attached: on the device before it is uploaded, on the server after. */
export interface AttachmentFile {
  /** Identity within a list of attachments. */
  key: string;
  /** A local address before the upload, a web address after it. */
  downloadUrl: string;
  /** The major part of the MIME type, or "photo" for a gallery item. */
  type?: string;
  name?: string;
  fileSize?: number;
  /** The full MIME type. */
  fileType?: string;
  width?: number | null;
  height?: number | null;
  /** The gallery's own id of the item. */
  id?: string;
  duration?: number | null;
  /** The path of the stored object. */
  filename?: string;
  md5Hash?: string;
  blurHash?: string;
  cover?: AttachmentFile;
}

/** An uploaded file as records keep it. */
export type FileData = Stored<Pick<AttachmentFile, 'fileSize' | 'fileType' | 'filename' | 'name' | 'type'>> &
  Pick<AttachmentFile, 'key' | 'downloadUrl'>;
