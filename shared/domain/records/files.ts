import type { Stored } from './values';

/** A file that the traveller has attached: on the device before the upload, on the server after it. */
export type AttachmentFile = {
  /** Tells the files of one list apart. */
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
  /** The id of the item in the device's gallery. */
  id: string;
  duration: number;
  /** The path of the file on the server. */
  filename: string;
  md5Hash: string;
  blurHash: string;
  cover: AttachmentFile;
}>;

/** An uploaded file as records keep it. */
export type FileData = Pick<AttachmentFile, 'key' | 'downloadUrl' | 'fileSize' | 'fileType' | 'filename' | 'name' | 'type'>;
