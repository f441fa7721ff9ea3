/*
 * Reads the message being answered from the room's store and shows its sender and a one-line
 * extract. Choosing a message fills the store and makes the bar appear; the close button sets it
 * back to null, as does sending, through `takeSender`.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { useEntered } from '@/shared/ui/motion/useEntered';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { kindText } from '../bubble/messageKinds';
import { useChatRoom, useRoomActions } from '../room/chatRoom';

/** Shows the message that is being answered, above the text field. */
export function MessageEditReply() {
  // Selects only this part of the store, so a new `newest` time doesn't render the bar again.
  const message = useChatRoom(({ replyMessage }) => replyMessage);
  const { setReplyMessage } = useRoomActions();
  const isUp = useEntered(message !== null);
  const padding = usePagePadding();
  // Has to stay below the hooks, which React needs in the same order on each render, with or
  // without an answer.
  if (!message) return null;
  // The row's text is renamed because `message` already stands for the row. A missing or empty
  // text falls back to the word for the message's type.
  const { senderName, message: text } = message;
  return (
    <MovingView style={[styles.bar, { paddingLeft: 16 + padding, paddingRight: 4 + padding, opacity: isUp ? 1 : 0 }]}>
      <Glyph name="arrow-undo-outline" color={THEME.LINK} />
      <View style={styles.words}>
        <Text weight="semi" numberOfLines={1} style={styles.title}>
          {`Reply to ${senderName ?? ''}`}
        </Text>
        <Text numberOfLines={1} style={styles.text}>
          {text?.slice(0, 200) || kindText(message)}
        </Text>
      </View>
      <IconButton icon="close" label={strings('cancel')} onPress={() => setReplyMessage(null)} />
    </MovingView>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...STYLES.rows,
    ...moving(150, 'opacity'),
    gap: 12,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER,
    backgroundColor: THEME.WHITE,
  },
  words: { flex: 1, paddingLeft: 12, borderLeftWidth: 2, borderLeftColor: THEME.LINK },
  title: { fontSize: THEME.FONT_P, color: THEME.LINK },
  text: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
});
