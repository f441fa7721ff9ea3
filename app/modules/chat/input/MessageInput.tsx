import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { reasonOf } from '@/services/reasonOf';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/alerts';
import { IconButton } from '@/shared/ui/IconButton';
import { STYLES } from '@/shared/ui/styles';
import { useTextStyle } from '@/shared/ui/Text';
import { TextField, type TextFieldHandle } from '@/shared/ui/TextField';
import { THEME } from '@/shared/ui/theme';
import { useChatRoom, useIsOpen, useRoomActions } from '../room/chatRoom';
import { onSendText } from '../send/sendMessage';
import { ChatClosed } from './ChatClosed';
import { MessageEditReply } from './MessageEditReply';

/** The field for a message. It is open while the officers review the application. */
export function MessageInput({ onAttach }: { onAttach: () => void }) {
  const isOpen = useIsOpen();
  if (!isOpen) return <ChatClosed />;
  return (
    <View>
      <MessageEditReply />
      <OpenInput onAttach={onAttach} />
    </View>
  );
}

function OpenInput({ onAttach }: { onAttach: () => void }) {
  const field = useRef<TextFieldHandle>(null);
  const [text, setText] = useState('');
  const [height, setHeight] = useState(0);
  const { takeSender } = useRoomActions();
  const replyKey = useChatRoom(({ replyMessage }) => replyMessage?.key);
  const hasNoRoom = useChatRoom(({ selectedRoom }) => selectedRoom === null);
  const textStyle = useTextStyle(styles.text);

  useEffect(() => {
    if (!replyKey) return undefined;
    const timer = setTimeout(() => field.current?.focus(), 250);
    return () => clearTimeout(timer);
  }, [replyKey]);

  const send = async () => {
    if (!text.trim()) return setText('');
    setText('');
    try {
      await onSendText(takeSender(), text);
    } catch (error) {
      console.warn('The message could not be kept:', reasonOf(error));
      setText((typed) => [text, typed].filter(Boolean).join('\n'));
      showAlert(strings('Somethingwentwrongpleasetryagain'));
    }
  };

  return (
    <View style={styles.bar}>
      <IconButton icon="attach" label={strings('Attachments')} color={THEME.LINK} disabled={hasNoRoom} onPress={onAttach} />
      <TextField
        ref={field}
        multiline
        accessibilityLabel="Message"
        placeholder="Message"
        placeholderTextColor={THEME.SUB_TEXT}
        autoCorrect
        spellCheck
        value={text}
        onChangeText={setText}
        onContentSizeChange={({ nativeEvent }) => setHeight(nativeEvent.contentSize.height)}
        style={[textStyle, styles.field, { height: text ? Math.min(MOST_HEIGHT, Math.max(LEAST_HEIGHT, height)) : LEAST_HEIGHT }]}
      />
      <IconButton haptic icon="arrow-up-circle" label={strings('send')} size={32} color={THEME.LINK} disabled={hasNoRoom} onPress={() => void send()} />
    </View>
  );
}

const LEAST_HEIGHT = 44;
const MOST_HEIGHT = 140;

const styles = StyleSheet.create({
  bar: {
    ...STYLES.rows,
    alignItems: 'flex-end',
    paddingHorizontal: 4,
    paddingVertical: 4,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER,
    backgroundColor: THEME.WHITE,
  },
  text: { fontSize: THEME.FONT_H6 },
  field: { flex: 1, paddingVertical: 10, paddingHorizontal: 4, textAlignVertical: 'center', outlineStyle: 'solid', outlineWidth: 0 },
});
