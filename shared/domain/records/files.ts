import type { Stored } from './values';

/** A file that the traveller attached: on the device before it is uploaded, on the server after. */
export type AttachmentFile = {
  /** Identity within a list of attachments. */
  key: string;
  /** A local address before the upload, a web address after it. */
  downloadUrl: string;
} & Stored<{
  /** The major part of the MIME type, or "photo" for a gallery item. */
  type: string;
  name: string;
  fileSize: number;
  /** The full MIME type. */
  fileType: string;
  width: number;
  height: number;
  /** The gallery's own id of the item. */
  id: string;
  duration: number;
  /** The path of the stored object. */
  filename: string;
  md5Hash: string;
  blurHash: string;
  cover: AttachmentFile;
}>;

/** An uploaded file as records keep it. */
export type FileData = Pick<AttachmentFile, 'key' | 'downloadUrl' | 'fileSize' | 'fileType' | 'filename' | 'name' | 'type'>;
