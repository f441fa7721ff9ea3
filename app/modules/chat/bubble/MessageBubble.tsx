/*
 * Puts one message together: the context for its parts, the swipe that answers it, and the bubble
 * with its content. The parts read the message from the context instead of props. From top to
 * bottom a bubble holds the quote, the pictures or documents, the text and the footer, and each
 * part appears only if the message calls for it.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MESSAGE_TYPE } from '@/shared/domain/records/chat';
import { THEME } from '@/shared/ui/theme/theme';
import type { ChatMessageRow } from '@/storage/tables/chatMessages';
import { useChatRoom } from '../room/chatRoom';
import { BubbleFooter } from './BubbleFooter';
import { BubbleReplyPreview } from './BubbleReplyPreview';
import { BubbleTail } from './BubbleTail';
import { MessageProvider, useMessage } from './messageContext';
import { MessageFile } from './MessageFile';
import { isMedia } from './messageKinds';
import { MessageMedia } from './MessageMedia';
import { MessageSwipeable } from './MessageSwipeable';
import { MessageText } from './MessageText';

/** A row of the conversation. The list passes the same object until the message changes, so only new and changed messages are drawn. */
export const MessageBubble = memo(({ message }: { message: ChatMessageRow }) => {
  const uid = useChatRoom(({ session }) => session.account);
  return (
    <MessageProvider uid={uid} message={message}>
      <MessageSwipeable>
        <MessageContent />
      </MessageSwipeable>
    </MessageProvider>
  );
});

/**
 * A component of its own, because `useMessage` has to run below the `MessageProvider` that
 * `MessageBubble` draws.
 */
function MessageContent() {
  const { message, isReceiver } = useMessage();
  if (!message) return null;
  const hasMedia = isMedia(message);
  const isFile = message.message_type_key === MESSAGE_TYPE.FILE;
  // Several pictures share lines and grow to fill them, so they need a bubble of fixed width. A
  // single picture brings its own size, and the bubble fits itself to it.
  const isWide = isFile || (hasMedia && (message.files?.length ?? 0) > 1);
  // The text is also drawn when a message has no words, pictures or documents; `MessageText` then
  // names the kind, so the bubble isn't left empty.
  return (
    <View style={[styles.bubble, isReceiver ? styles.received : styles.own, isWide && styles.wide]}>
      <BubbleTail />
      {!!message.reply_from_message_key && <BubbleReplyPreview messageReplyKey={message.reply_from_message_key} />}
      {hasMedia && <MessageMedia />}
      {isFile && <MessageFile />}
      {(!!message.message || !(hasMedia || isFile)) && <MessageText />}
      <BubbleFooter />
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { minWidth: 60, maxWidth: '100%', marginBottom: 6, borderRadius: THEME.CARD_RADIUS },
  own: { alignSelf: 'flex-end', backgroundColor: THEME.BUBBLE },
  received: { alignSelf: 'flex-start', backgroundColor: THEME.WHITE },
  wide: { width: 325 },
});
