/*
 * Lets an officer write into a traveller's chat room, with a sample picture or PDF if asked. The
 * file is stored first, because the message carries its size, hash and address. Message and notice
 * are then written together, and the notice is pushed last.
 */
import { randomUUID } from 'node:crypto';
import { type ChatMessage, MESSAGE_TYPE } from '@/shared/domain/records/chat';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import type { ServerContext } from '../context';
import { addressOf } from '../files/resource';
import type { FileStore } from '../files/store';
import { drawPortrait } from '../pages/portrait';
import { findRow } from './applications';
import { noticeFor, pushNotices } from './notices';
import { writePdf } from './pdf';

/**
 * The key does more than name the sender: messages with any other sender key count as the
 * traveller's when a reply is looked up.
 */
const officer = { key: 'officers', displayName: 'Sok Dara', photoURL: null };

/**
 * With no field set, an empty text message is still written.
 */
export interface OfficersWords {
  message?: string;
  /** Attaches a sample file of this kind. */
  file?: 'picture' | 'document';
  /** The key of the message to which the officer replies; true for the traveller's last message. */
  answers?: string | true;
}

/**
 * The words appear only in the PDF; a picture ignores them.
 */
async function sampleOf(files: FileStore, kind: 'picture' | 'document', words: string): Promise<AttachmentFile> {
  const isPicture = kind === 'picture';
  const [type, fileType, name] = isPicture ? ['image', 'image/jpeg', 'Photo.jpg'] : ['application', 'application/pdf', 'Letter.pdf'];
  const key = randomUUID();
  const content = isPicture ? drawPortrait() : writePdf(words);
  const stored = await files.save(`${type}/${key}_${name}`, officer.key, content, { contentType: fileType });
  const size = isPicture ? { width: 256, height: 256 } : {};
  return { key, type, name, fileType, fileSize: stored.size, md5Hash: stored.md5Hash, downloadUrl: addressOf(stored, ''), ...size };
}

/** Writes a message as an officer in the chat room of an application, and tells its owner. False when the application has no room. */
export async function writeAsOfficer(context: ServerContext, files: FileStore, room: string, { message = '', file, answers }: OfficersWords) {
  const { documents, clock } = context;
  const path = `contact_room_chat/${room}`;
  const row = findRow(context, room);
  // One key finds both, since a room has the key of its traveller's row. The check comes before a
  // sample is saved, so a refused call leaves no file behind.
  if (!row || !documents.read(path)) return false;
  const attached = file ? [await sampleOf(files, file, message || 'Orvanta')] : [];
  const messages = documents.find(`${path}/contact_room_chat_messages`, {}) as unknown as ChatMessage[];
  // Newest first, so the first entry is the traveller's last message.
  const theirs = messages.filter(({ senderKey }) => senderKey !== officer.key).sort((one, other) => Number(other.created_at) - Number(one.created_at));
  // If the traveller has written nothing yet, true gives undefined here, and the record gets no
  // reply field. A key passed in is used as it is, without a look at whether that message exists.
  const answered = answers === true ? theirs[0]?.key : answers;
  const now = clock.now();
  const key = randomUUID();
  const record = {
    key,
    roomKey: room,
    message,
    message_type_key: file === 'picture' ? MESSAGE_TYPE.IMAGE : file ? MESSAGE_TYPE.FILE : MESSAGE_TYPE.TEXT,
    ...(answered && { reply_from_message_key: answered }),
    status: STATUS_OBJ.ACTIVE,
    senderKey: officer.key,
    senderName: officer.displayName,
    files: attached,
    sendSuccess: true,
    created_by: officer,
    updated_by: officer,
    created_at: now,
    updated_at: now,
  };
  // A message without text is announced by its file's name, such as "Letter.pdf".
  const notice = noticeFor(context, row, 'The officers have written to you', message || attached[0]?.name || '');
  documents.mergeAll([{ path: `${path}/contact_room_chat_messages/${key}`, record }, notice]);
  // Pushed only after the write, so a failed write announces nothing.
  pushNotices(context, [notice]);
  return true;
}
