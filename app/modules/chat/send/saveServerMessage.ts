import { transact } from '@/services/backend/cloud/transact';
import { openCloud } from '@/services/cloud';
import { getServerTime } from '@/services/serverTime';
import { currentSession } from '@/services/session/current';
import { type ChatMessage, MESSAGE_TYPE } from '@/shared/domain/records/chat';
import { formatFormDate } from '@/shared/utilities/dates';
import { markAsSent, type SendMessagePayload } from '@/storage/outgoingMessages';
import { uploadFileList } from './uploadFiles';

/**
 * The job that sends a message: first its files, then the message itself. The job fails until everything is on the server. Another try writes the
 * same message again, never a second one.
 */
export async function saveServerMessage({ account, message }: SendMessagePayload): Promise<void> {
  const session = currentSession();
  if (session.account !== account) throw new Error('Only the sender may send a message');
  const asked = getServerTime();
  const files = await uploadFileList(session, message.files, message.message_type_key === MESSAGE_TYPE.IMAGE);
  const cloud = await session.during(openCloud());
  const { database, doc, serverTimestamp } = cloud.transactions;
  const room = cloud.chatRoomRef().path;

  await transact(cloud, session, async (transaction) => {
    // Officers only look into rooms that they have opened.
    const [opened, now] = await Promise.all([transaction.get(doc(database, room, message.roomKey)), asked]);
    if (!opened.exists()) throw new Error('The officers have not opened the room yet');
    transaction.set(
      doc(database, cloud.chatMessagesRef(message.roomKey).path, message.key),
      { ...message, files, sendSuccess: true, created_at: timeOf(message, now), updated_at: serverTimestamp() },
      { merge: true },
    );
  });
  await markAsSent(message.key);
}

/**
 * A message that was written without a connection has the device's time. If the device's clock is ahead, the officers' answers would stand above the
 * question; so the time is never later than the server's.
 */
const timeOf = ({ created_at }: ChatMessage, now: Date) => new Date(Math.min(formatFormDate(created_at)?.getTime() ?? Infinity, now.getTime()));
