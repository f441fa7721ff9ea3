import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MESSAGE_TYPE } from '@/shared/domain/records/chat';
import { THEME } from '@/shared/ui/theme';
import type { ChatMessageRow } from '@/storage/tables/chatMessages';
import { useChatRoom } from '../room/chatRoom';
import { BubbleFooter } from './BubbleFooter';
import { BubbleTail } from './BubbleTail';
import { MessageProvider, useMessage } from './messageContext';
import { MessageFile } from './MessageFile';
import { MessageMedia } from './MessageMedia';
import { MessageSwipeable } from './MessageSwipeable';
import { MessageText } from './MessageText';

/** A row of the conversation. The list hands on the same object until the message changes, so only what is new is drawn. */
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

function MessageContent() {
  const { message, isReceiver } = useMessage();
  const type = message?.message_type_key;
  const isMedia = type === MESSAGE_TYPE.IMAGE || type === MESSAGE_TYPE.VIDEO;
  const isFile = type === MESSAGE_TYPE.FILE;
  const isWide = isFile || (isMedia && (message?.files?.length ?? 0) > 1);
  return (
    <View style={[styles.bubble, isReceiver ? styles.received : styles.own, isWide && styles.wide]}>
      <BubbleTail />
      {isMedia ? <MessageMedia /> : isFile ? <MessageFile /> : <MessageText />}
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
