import { type ChatMessage, MESSAGE_TYPE } from '@/shared/domain/records/chat';
import type { AttachmentFile } from '@/shared/domain/records/files';

type Kind = Pick<ChatMessage, 'message_type_key'>;

/** Whether it shows pictures or films, which may come together. */
export const isMedia = ({ message_type_key: type }: Kind): boolean => type === MESSAGE_TYPE.IMAGE || type === MESSAGE_TYPE.VIDEO;

export const isFilm = ({ fileType }: Pick<AttachmentFile, 'fileType'>): boolean => fileType === 'video';

/** Stands for a message in which nothing is written. */
export const kindText = ({ message_type_key: type }: Kind): string | undefined => (type ? MESSAGE_TYPE[type]?.toLowerCase() : undefined);
