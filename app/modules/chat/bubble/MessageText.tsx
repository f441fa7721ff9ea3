/*
 * Writes the words of a message or, if it has none, a text for its kind. In the one-line layout
 * the time stands in the same row, and `BubbleFooter` leaves it out. Screen readers get an action
 * for answering, since swiping is hard to do with them.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { MessageTime, useSideColor } from './BubbleFooter';
import { useMessage } from './messageContext';
import { kindText } from './messageKinds';
import { useReply } from './useReply';

/** Longer texts are cut, since devices can't draw texts of any length. */
export const LONGEST_TEXT = 20_000;

/** What is written in a message. */
export function MessageText() {
  const { message, isOneLine } = useMessage();
  const color = useSideColor();
  const reply = useReply();
  // Stands below the hooks, which must run in the same order in every render.
  if (!message) return null;
  // `||` lets an empty text fall back to the kind as well.
  return (
    <View style={styles.line}>
      <Text selectable accessibilityActions={[{ name: 'reply', label: strings('reply') }]} onAccessibilityAction={reply} style={styles.text}>
        {message.message?.slice(0, LONGEST_TEXT) || kindText(message)}
      </Text>
      {isOneLine && <MessageTime time={message.created_at} color={color} />}
    </View>
  );
}

/**
 * The row wraps, so the time moves below the words when both don't fit.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    columnGap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  // Long words break at the bubble's edge.
  text: { flexShrink: 1, minWidth: 0, fontSize: THEME.FONT_H5 },
});
