import type { PickedFile } from '@/platform/files.types';
import { newKey } from '@/services/newKey';
import type { AttachmentFile } from '@/shared/domain/records/files';

/** "image" of "image/jpeg" */
const imageFileType = (mimeType: string): string => mimeType.split('/', 1)[0]!;

/** A file that was just taken or chosen, in the shape that forms and messages keep until the upload. */
export const attachmentOf = ({ address, name, type, size }: PickedFile): AttachmentFile => ({
  key: newKey(),
  downloadUrl: address,
  type: imageFileType(type || 'file'),
  name,
  fileSize: size,
  fileType: type || 'file',
});
