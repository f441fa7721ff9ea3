import type { CreateByObj } from '../chatAuthor';
import type { Status } from '../statuses/statuses';
import type { AttachmentFile } from './files';
import type { Stored, TimeValue } from './values';

/** What a chat message carries; also the name of a number. */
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

/** A room belongs to one visa application and has its key, `contact_room_chat/<key>`. */
export interface ChatRoom {
  key: string;
}

/** A message of a room, `contact_room_chat/<room>/contact_room_chat_messages/<key>`. */
export type ChatMessage = {
  key: string;
  roomKey: string;
  /** By the sender's clock. It gives the messages their order. */
  created_at: TimeValue;
} & Stored<{
  /** The text, or what is written to the pictures. */
  message: string;
  message_type_key: MESSAGE_TYPE;
  status: Status;
  /** The message that this one answers. */
  reply_from_message_key: string;
  isPin: boolean;
  senderKey: string;
  senderName: string;
  files: AttachmentFile[];
  /** The server has it. */
  sendSuccess: boolean;
  created_by: CreateByObj;
  updated_by: CreateByObj;
  updated_at: TimeValue;
}>;
