/*
 * Shows when a message was sent and whether it is still waiting. The footer picks one of three
 * layouts from the message in the context: a pill over pictures, nothing, or a line of its own
 * below the content. `MessageTime` and the colour are exported because the text component draws
 * the time itself in the one-line layout.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { getHour } from '@/shared/utilities/dateTexts';
import { useMessage } from './messageContext';
import { isMedia } from './messageKinds';

/** The time of a message. A clock beside it means that the message hasn't reached the officers yet. */
export function MessageTime({ time, color }: { time: unknown; color: string }) {
  const { message, isReceiver } = useMessage();
  // Compares with `false`, so a row in which the field isn't set gets no clock. Received messages
  // don't get one either.
  const isWaiting = !isReceiver && message?.sendSuccess === false;
  return (
    <View style={styles.time}>
      <Text style={[styles.hour, { color }]}>{getHour(time)}</Text>
      {isWaiting && (
        <View role="img" aria-label={strings('notSentYet')}>
          <Glyph name="time-outline" size={14} color={color} />
        </View>
      )}
    </View>
  );
}

export const useSideColor = (): string => (useMessage().isReceiver ? THEME.SUB_TEXT : THEME.DARKGREEN);

export function BubbleFooter() {
  const { message, isOneLine } = useMessage();
  const color = useSideColor();
  if (!message) return null;
  const { message: text, created_at, updated_at } = message;
  // On pictures without a caption, the time lies on the pictures.
  if (!text && isMedia(message)) {
    // This case comes before the one for one-line messages, since without a caption no text is
    // drawn that could carry the time.
    return (
      <View style={styles.pill}>
        <MessageTime time={updated_at} color={THEME.WHITE} />
      </View>
    );
  }
  // `MessageText` puts the time beside the words in this case; a second one here would repeat it.
  if (isOneLine) return null;
  return (
    <View style={styles.line}>
      <MessageTime time={created_at} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  time: { ...STYLES.rows, gap: 4, marginLeft: 'auto' },
  hour: { fontSize: THEME.FONT_S },
  pill: { position: 'absolute', right: 6, bottom: 6, paddingVertical: 2, paddingHorizontal: 8, borderRadius: 99, backgroundColor: THEME.BLACK_AL },
  line: { alignItems: 'flex-end', marginTop: -4, marginRight: 12, marginBottom: 8 },
});
