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

/** Changes a chat message in the local table at once, before the server's copy arrives. An empty text or list leaves the old one. */
export const updateMessage = (key: string, { message, files, ...changes }: MessageChanges): Promise<void> =>
  ChatMessageDAO.merge([{ ...changes, key, updated_at: new Date(), ...(message && { message }), ...(files?.length && { files }) }]);

export const SymptomDAO = accessTo(symptoms);
