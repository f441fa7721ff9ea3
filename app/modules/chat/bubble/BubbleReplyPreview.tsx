/*
 * Draws a short quote of another message inside a bubble. It looks that message up in the device's
 * database, derives a kind from its type and its first file, and shows a bar, a small picture
 * where there is one, the sender, the kind and the first words. The colours follow the side of the
 * bubble that holds the quote, not the author of the quoted message.
 */
import { StyleSheet, View } from 'react-native';
import { MESSAGE_TYPE } from '@/shared/domain/records/chat';
import { isPicture } from '@/services/uploads';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { ChatMessageDAO } from '@/storage/DBLocal';
import { useRow } from '@/storage/useRows';
import type { ChatMessageRow } from '@/storage/tables/chatMessages';
import { ChatImageView } from '../files/ChatImageView';
import { useMessage } from './messageContext';
import { isFilm, isMedia } from './messageKinds';
import { PlayBadge } from './PlayBadge';
import { shownFiles } from './shownFiles';

/** The kind of a message's files. */
function kindOf(message: ChatMessageRow, hasFilm: boolean): string | undefined {
  // Asked first, so a message of documents is an attachment even if its first file is a film.
  if (message.message_type_key === MESSAGE_TYPE.FILE) return 'Attachment';
  if (!isMedia(message)) return undefined;
  return hasFilm ? 'Video' : 'Photo';
}

/** The beginning of the message to which this message is an answer. Nothing shows where the device doesn't have that message. */
export function BubbleReplyPreview({ messageReplyKey }: { messageReplyKey: string }) {
  // `shown` is the message of this bubble, `message` the quoted one. The room is part of the
  // search, so a key from another room finds nothing.
  const { message: shown, isReceiver } = useMessage();
  const message = useRow(ChatMessageDAO, {
    where: [
      ['key', '=', messageReplyKey],
      ['roomKey', '=', shown?.roomKey ?? ''],
    ],
  });
  if (!message) return null;
  const color = isReceiver ? THEME.BLUE_LABEL : THEME.DARKGREEN;
  // Only the first file counts. The list may be empty, and then `first` is undefined and the quote
  // has no picture.
  const [first] = shownFiles(message);
  const hasFilm = first !== undefined && isFilm(first);
  const kind = kindOf(message, hasFilm);
  // A message without a kind gives undefined here, so its files are ignored.
  const file = kind && first;
  // A file gets a picture only if it has a cover or is a picture itself; other documents show
  // words alone. The text is cut to 300 characters before the three-line limit applies, so a very
  // long message isn't laid out whole.
  return (
    <View style={styles.line}>
      <View style={[styles.bar, { backgroundColor: color }]} />
      {file && (file.cover || isPicture(file)) && (
        <View style={styles.picture}>
          <ChatImageView messageKey={message.key} file={file} style={STYLES.flx1} />
          {hasFilm && <PlayBadge scale={0.7} />}
        </View>
      )}
      <View style={styles.words}>
        {!!message.senderName && (
          <Text weight="semi" numberOfLines={1} style={[styles.text, { color }]}>
            {message.senderName}
          </Text>
        )}
        {!!kind && (
          <Text numberOfLines={1} style={[styles.text, { color }]}>
            {kind}
          </Text>
        )}
        {!!message.message && (
          <Text numberOfLines={3} style={styles.text}>
            {message.message.slice(0, 300)}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The bar has no height: a row stretches its children, so it grows with the words and is at least
 * 32 high.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12, minHeight: 32, marginTop: 8, marginHorizontal: 12, overflow: 'hidden' },
  bar: { width: 3, borderRadius: 99 },
  picture: { ...STYLES.center, width: 45, height: 45, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden', alignItems: 'stretch' },
  words: { flexShrink: 1 },
  text: { fontSize: THEME.FONT_P },
});
