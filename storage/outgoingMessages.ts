import type { ChatMessage } from '@/shared/domain/records/chat';
import { addition } from './jobs/queue';
import { replaceRows } from './rows';
import { readSql, writeSql } from './store';
import { chatMessages } from './tables/chatMessages';

/** What the job that sends a message is given, as JSON. */
export interface SendMessagePayload {
  /** Whose message it is: it goes in no other name. */
  account: string;
  message: ChatMessage;
}

/** Puts a new message on the device, and with it the work of sending it. Fails when the device is somebody else's by now. */
export async function keepMessage(payload: SendMessagePayload): Promise<void> {
  const isKept = await writeSql({
    onlyIf: { sql: 'SELECT 1 FROM account WHERE uid = ?', values: [payload.account] },
    statements: [...replaceRows(chatMessages, [payload.message]), addition('SEND_MESSAGE', payload)],
    tables: [chatMessages.name, 'jobs'],
  });
  if (!isKept) throw new Error('Somebody else has signed in');
}

const MARK = `UPDATE ${chatMessages.name} SET sendSuccess = 1, updated_at = ? WHERE key = ? AND sendSuccess = 0`;

/** Shows that the server has the message, unless its copy has come from there already. */
export const markAsSent = async (key: string): Promise<void> => {
  await writeSql({ statements: [{ sql: MARK, values: [Date.now(), key] }], tables: [chatMessages.name] });
};

export const hasUnsentMessages = async (): Promise<boolean> => (await readSql({ sql: "SELECT 1 FROM jobs WHERE worker = 'SEND_MESSAGE' LIMIT 1" })).length > 0;
