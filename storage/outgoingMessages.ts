import type { ChatMessage } from '@/shared/domain/records/chat';
import { addition } from './jobs/queue';
import { replaceRows } from './rows';
import { readSql, writeSql } from './store';
import { chatMessages } from './tables/chatMessages';

/** The data of the job that sends a message, stored as JSON. */
export interface SendMessagePayload {
  /** The account that has written the message. It is sent only in this account's name. */
  account: string;
  message: ChatMessage;
}

/** Stores a new message on the device, together with the job that sends it. Fails when somebody else has signed in meanwhile. */
export async function keepMessage(payload: SendMessagePayload): Promise<void> {
  const isKept = await writeSql({
    onlyIf: { sql: 'SELECT 1 FROM account WHERE uid = ?', values: [payload.account] },
    statements: [...replaceRows(chatMessages, [payload.message]), addition('SEND_MESSAGE', payload)],
    tables: [chatMessages.name, 'jobs'],
  });
  if (!isKept) throw new Error('Somebody else has signed in');
}

const MARK = `UPDATE ${chatMessages.name} SET sendSuccess = 1, updated_at = ? WHERE key = ? AND sendSuccess = 0`;

/** Marks a message as sent, unless the synchronisation has already brought it from the server. */
export const markAsSent = async (key: string): Promise<void> => {
  await writeSql({ statements: [{ sql: MARK, values: [Date.now(), key] }], tables: [chatMessages.name] });
};

export const hasUnsentMessages = async (): Promise<boolean> => (await readSql({ sql: "SELECT 1 FROM jobs WHERE worker = 'SEND_MESSAGE' LIMIT 1" })).length > 0;
