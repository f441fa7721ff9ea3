/*
 * Defines the table for chat messages, whose rows belong to a room and not to an account. Its
 * `sync` names no `worker`, so `isFilled` leaves it out: no first download is registered for it
 * and `useSnapshotBackground` does not count it. Its source takes a room's key as the owner.
 */
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { Status } from '@/shared/domain/statuses/statuses';
import { date, flag, json, now, number, required, text } from '../columns';
import { defineTable, type RowOf } from '../defineTable';

/** The messages of every chat room that was opened on this device. */
export const chatMessages = defineTable<{ status: Status; files: AttachmentFile[] }>()(
  'contact_room_chat_messages',
  {
    key: required(text),
    created_at: { ...required(date), missing: now },
    updated_at: { ...required(date), missing: now },
    isPin: flag,
    message: text,
    reply_from_message_key: text,
    roomKey: text,
    senderKey: text,
    senderName: text,
    sendSuccess: flag,
    status: json,
    status_key: { ...number, from: 'status.key' },
    files: json,
    message_type_key: number,
  },
  { indexes: ['created_at'], rowsOf: 'room', sync: { source: ({ chatMessagesRef }, roomKey) => chatMessagesRef(roomKey) } },
);

/**
 * A message as the columns above describe it.
 */
export type ChatMessageRow = RowOf<typeof chatMessages>;
