import type { PickedFile } from '@/platform/files.types';
import { newKey } from '@/services/newKey';
import type { AttachmentFile } from '@/shared/domain/records/files';

/** "image" of "image/jpeg" */
const imageFileType = (mimeType: string): string => mimeType.split('/', 1)[0]!;

/** What was just taken or chosen, as forms and messages keep it until it is uploaded. */
export const attachmentOf = ({ address, name, type, size }: PickedFile): AttachmentFile => ({
  key: newKey(),
  downloadUrl: address,
  type: imageFileType(type || 'file'),
  name,
  fileSize: size,
  fileType: type || 'file',
});
