import type { AttachmentFile } from '@/shared/domain/records/files';
import type { ChatMessageRow } from '@/storage/tables/chatMessages';

/** Nobody picks more at once, and nobody else's message may fill the memory. */
const MOST = 100;

/** The files of a message that can be shown. They come from other devices: anything may stand there. */
export function shownFiles({ files }: Pick<ChatMessageRow, 'files'>): AttachmentFile[] {
  const list: unknown[] = Array.isArray(files) ? files : [];
  return list.filter((file): file is AttachmentFile => typeof (file as AttachmentFile | null)?.downloadUrl === 'string').slice(0, MOST);
}
