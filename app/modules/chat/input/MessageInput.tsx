/*
 * Decides between the closed notice and the writing bar, and sends what is typed. The text lives
 * in local state and is mirrored to a draft for the room, while the answered message comes from
 * the room's store. Sending empties the field at once, takes the sender from the store and hands
 * both to `onSendText`; a failure puts the text back.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dropDraft, keepDraft, readDraft } from '@/app/modules/saved_forms';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text, useTextStyle } from '@/shared/ui/texts/Text';
import { TextField, type TextFieldHandle } from '@/shared/ui/texts/TextField';
import { THEME } from '@/shared/ui/theme/theme';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { LONGEST_TEXT } from '../bubble/MessageText';
import { useChatRoom, useIsOpen, useRoomActions } from '../room/chatRoom';
import { onSendText, tellNotKept } from '../send/sendMessage';
import { ChatClosed } from './ChatClosed';
import { MessageEditReply } from './MessageEditReply';

interface InputProps {
  onAttach: () => void;
  /** Chosen files are being copied, which takes a moment with many photos. */
  isAttaching: boolean;
}

/** The text field for a message. People can write while the officers review the application. */
export function MessageInput(props: InputProps) {
  const isOpen = useIsOpen();
  // Only null counts as no room. While the value is still undefined, the buttons stay usable and
  // no notice shows.
  const hasNoRoom = useChatRoom(({ selectedRoom }) => selectedRoom === null);
  if (!isOpen) return <ChatClosed />;
  return (
    <View>
      {hasNoRoom && (
        <Text role="status" style={styles.notice}>
          {strings('chatNotOpened')}
        </Text>
      )}
      <MessageEditReply />
      <OpenInput {...props} hasNoRoom={hasNoRoom} />
    </View>
  );
}

/** A text that wasn't sent is there again when the person comes back to the room. */
function useDraftText() {
  // The room's key is part of the draft's name, so each room keeps its own text.
  const draft = `chat ${useChatRoom(({ roomKey }) => roomKey)}`;
  // The function form reads the draft only on the first render; later changes come from typing and
  // sending.
  const [text, setText] = useState(() => (readDraft(draft) as { text?: string }).text ?? '');
  // An empty text removes the draft, so clearing the field on sending clears the draft too, and a
  // text put back after a failure is kept again.
  useEffect(() => {
    if (text) keepDraft(draft, { text });
    else dropDraft(draft);
  }, [draft, text]);
  return [text, setText] as const;
}

function OpenInput({ onAttach, isAttaching, hasNoRoom }: InputProps & { hasNoRoom: boolean }) {
  const field = useRef<TextFieldHandle>(null);
  const [text, setText] = useDraftText();
  const [height, setHeight] = useState(0);
  const { takeSender } = useRoomActions();
  const replyKey = useChatRoom(({ replyMessage }) => replyMessage?.key);
  const textStyle = useTextStyle(styles.text);
  const padding = usePagePadding();
  // A single line stands in the middle of the bar in every script.
  const paddingVertical = Math.max(4, (LEAST_HEIGHT - (textStyle.lineHeight ?? 24)) / 2);

  useEffect(() => {
    // Depends on the key alone, so the field gets the focus when another message is chosen. The
    // cleanup cancels the timer if the answer is cancelled or changed within the 250 milliseconds.
    if (!replyKey) return undefined;
    const timer = setTimeout(() => field.current?.focus(), 250);
    return () => clearTimeout(timer);
  }, [replyKey]);

  const send = async () => {
    // A text of nothing but spaces or line breaks is cleared and not sent, and the answer stays
    // open.
    if (!text.trim()) return setText('');
    setText('');
    // Taken before the first await, because the call also ends the answer. Whatever the person
    // chooses to answer while this message is being sent belongs to the next one.
    const sender = takeSender();
    try {
      await onSendText(sender, text);
    } catch (error) {
      // The person may have typed on in the meantime. A failed "Hello" and a newly typed "again"
      // become two lines, in that order; an empty field adds no line break.
      setText((typed) => [text, typed].filter(Boolean).join('\n'));
      tellNotKept(sender, error);
    }
  };

  return (
    <View style={[styles.bar, { paddingHorizontal: 4 + padding }]}>
      {isAttaching ? (
        <View role="progressbar" aria-label={strings('loading')} style={styles.busy}>
          <Spinner />
        </View>
      ) : (
        <IconButton icon="attach" label={strings('Attachments')} color={THEME.LINK} disabled={hasNoRoom} onPress={onAttach} />
      )}
      <TextField
        ref={field}
        multiline
        maxLength={LONGEST_TEXT}
        accessibilityLabel="Message"
        placeholder="Message"
        placeholderTextColor={THEME.SUB_TEXT}
        autoCorrect
        spellCheck
        value={text}
        onChangeText={setText}
        onContentSizeChange={({ nativeEvent }) => setHeight(nativeEvent.contentSize.height)}
        style={[textStyle, styles.field, { paddingVertical, height: text ? Math.min(MOST_HEIGHT, Math.max(LEAST_HEIGHT, height)) : LEAST_HEIGHT }]}
      />
      <IconButton haptic icon="arrow-up-circle" label={strings('send')} size={32} color={THEME.LINK} disabled={hasNoRoom} onPress={() => void send()} />
    </View>
  );
}

/**
 * With a line height of 24 the padding is (44 - 24) / 2 = 10, so a single line fills the bar
 * exactly. Line heights above 36 keep the minimum padding of 4.
 */
const LEAST_HEIGHT = 44;
/**
 * Content 90 high gives a field of 90, content 300 high stops at 140. An empty field uses the
 * least height, whatever was measured last.
 */
const MOST_HEIGHT = 140;

const styles = StyleSheet.create({
  notice: { paddingVertical: 12, paddingHorizontal: 16, textAlign: 'center', color: THEME.DARK_TEXT, backgroundColor: THEME.WHITE },
  bar: {
    ...STYLES.rows,
    alignItems: 'flex-end',
    paddingVertical: 4,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER,
    backgroundColor: THEME.WHITE,
  },
  busy: { ...STYLES.center, width: 44, height: 44 },
  text: { fontSize: THEME.FONT_H6 },
  field: { flex: 1, paddingHorizontal: 4, textAlignVertical: 'top', outlineStyle: 'solid', outlineWidth: 0 },
});
