import { type ChatMessage, MESSAGE_TYPE } from '@/shared/domain/records/chat';
import type { AttachmentFile } from '@/shared/domain/records/files';

type Kind = Pick<ChatMessage, 'message_type_key'>;

/** Whether a message shows pictures or films. One message can have both. */
export const isMedia = ({ message_type_key: type }: Kind): boolean => type === MESSAGE_TYPE.IMAGE || type === MESSAGE_TYPE.VIDEO;

export const isFilm = ({ fileType }: Pick<AttachmentFile, 'fileType'>): boolean => fileType === 'video';

/** The word that stands for a message without text. */
export const kindText = ({ message_type_key: type }: Kind): string | undefined => (type ? MESSAGE_TYPE[type]?.toLowerCase() : undefined);
