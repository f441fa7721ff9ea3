import { impactLight } from '@/platform/haptics';
import { logFailure } from '@/platform/logFailure';
import { newKey } from '@/services/newKey';
import { presentTime } from '@/services/serverTime';
import type { Session } from '@/services/session/current';
import { useAuthStore } from '@/services/session/store';
import type { Account } from '@/services/session/types';
import { toCreateBy } from '@/shared/domain/chatAuthor';
import { type ChatMessage, MESSAGE_TYPE } from '@/shared/domain/records/chat';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { Stored } from '@/shared/domain/records/values';
import { STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { keepMessage } from '@/storage/outgoingMessages';
import { keepFiles } from './keepFiles';

/** The author of a message and the room, noted when the button is pressed. So a message that takes long can't get into another room. */
export interface Sender {
  session: Session;
  roomKey: string;
  /** The key of the message that is being answered. */
  replyTo?: string | null;
  /** The time of the newest message on the screen. */
  newest: number;
}

type Names = Stored<{ last_name_en: string; last_name: string; first_name_en: string; first_name: string }>;

function nameOf(user: (Account & Names) | null): string {
  const names = [user?.last_name_en || user?.last_name, user?.first_name_en || user?.first_name];
  return names.filter(Boolean).join(' ') || user?.fullName || '';
}

let last = 0;

/** A message stands below the messages that its sender saw, even if the device's clock is behind. */
function timeOf({ newest }: Sender): Date {
  last = Math.max(presentTime().getTime(), newest + 1, last + 1);
  return new Date(last);
}

/** Stores a message on the device, where it shows at once, and sends it as soon as possible. */
async function saveMessage(sender: Sender, content: Pick<ChatMessage, 'message' | 'message_type_key'>, chosen: readonly AttachmentFile[] = []): Promise<void> {
  const created_at = timeOf(sender);
  impactLight();
  const { session, roomKey, replyTo } = sender;
  const { user } = useAuthStore.getState();
  const author = toCreateBy({ key: session.account, displayName: user?.fullName, file: { downloadUrl: user?.socialPhotoUrl } });
  const key = newKey();
  const files = await keepFiles(session, key, chosen, content.message_type_key === MESSAGE_TYPE.IMAGE);
  if (chosen.length > 0 && files.length === 0) return;
  session.check();
  const message: ChatMessage = {
    ...content,
    ...(replyTo && { reply_from_message_key: replyTo }),
    key,
    roomKey,
    files,
    status: STATUS_OBJ.ACTIVE,
    senderKey: session.account,
    senderName: nameOf(user),
    sendSuccess: false,
    created_by: author,
    updated_by: author,
    created_at,
    updated_at: created_at,
  };
  await keepMessage({ account: session.account, message });
}

/** Resolves when the text is safe on the device. A text of only spaces isn't sent. */
export async function onSendText(sender: Sender, text: string): Promise<void> {
  const message = text.trim();
  if (message) await saveMessage(sender, { message, message_type_key: MESSAGE_TYPE.TEXT });
}

export const onSendImages = (sender: Sender, files: readonly AttachmentFile[], caption = ''): Promise<void> =>
  saveMessage(sender, { message: caption.trim(), message_type_key: MESSAGE_TYPE.IMAGE }, files);

export const onSendFiles = (sender: Sender, files: readonly AttachmentFile[]): Promise<void> =>
  saveMessage(sender, { message_type_key: MESSAGE_TYPE.FILE }, files);

/** Tells the person that a message couldn't be stored on the device, unless somebody else has signed in since. */
export function tellNotKept({ session }: Sender, error: unknown): void {
  logFailure('A message could not be kept', error);
  if (!session.isOver) showAlert(strings('Somethingwentwrongpleasetryagain'));
}
