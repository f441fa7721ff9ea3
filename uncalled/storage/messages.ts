import type { AttachmentFile } from '@/shared/domain/records/files';
import type { Status } from '@/shared/domain/statuses/statuses';
import { accessTo, ChatMessageDAO } from '@/storage/DBLocal';
import { symptoms } from '@/storage/tables/symptoms';

interface MessageChanges {
  isPin?: boolean;
  message?: string | null;
  status?: Status;
  files?: AttachmentFile[];
  message_type_key?: number;
}

/** Shows a change of a chat message at once; the server's copy of it follows. An empty text or list changes nothing. */
export const updateMessage = (key: string, { message, files, ...changes }: MessageChanges): Promise<void> =>
  ChatMessageDAO.merge([{ ...changes, key, updated_at: new Date(), ...(message && { message }), ...(files?.length && { files }) }]);

export const SymptomDAO = accessTo(symptoms);
