import type { CreateByObj } from '../chatAuthor';
import type { Status } from '../statuses/statuses';
import type { AttachmentFile } from './files';
import type { Stored, TimeValue } from './values';

/** The kind of a chat message's content. */
export enum MESSAGE_TYPE {
  TEXT = 1,
  IMAGE,
  VIDEO,
  AUDIO,
  FILE,
  VOICE,
  LOCATION,
  CONTACT,
  STICKER,
  GIF,
  POOL,
  LINK,
  MEMO,
  EMOJI,
}

/** A chat room, `contact_room_chat/<key>`. It belongs to one visa application and has the same key. */
export interface ChatRoom {
  key: string;
}

/** A message of a room, `contact_room_chat/<room>/contact_room_chat_messages/<key>`. */
export type ChatMessage = {
  key: string;
  roomKey: string;
  /** The time by the sender's clock. Messages are sorted by this time. */
  created_at: TimeValue;
} & Stored<{
  /** The text, or the caption of the pictures. */
  message: string;
  message_type_key: MESSAGE_TYPE;
  status: Status;
  /** The message to which this message is an answer. */
  reply_from_message_key: string;
  isPin: boolean;
  senderKey: string;
  senderName: string;
  files: AttachmentFile[];
  /** Whether the server has the message. */
  sendSuccess: boolean;
  created_by: CreateByObj;
  updated_by: CreateByObj;
  updated_at: TimeValue;
}>;
