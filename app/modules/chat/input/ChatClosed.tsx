/*
 * Shows a notice with the application's status, its top border in the colour of that status. It
 * only reads the room's context and changes nothing.
 */
import { StyleSheet, View } from 'react-native';
import { getVisaStatusColor } from '@/shared/ui/theme/statusColors';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useChatRoomRef } from '../room/chatRoom';

/** Replaces the text field once the officers have decided. The messages can still be read. */
export function ChatClosed() {
  // The context prefers the stored application to the one the previous screen passed on, so a
  // changed status shows here without reopening the room.
  const status = useChatRoomRef().visa_detail?.status;
  return (
    <View role="status" style={[styles.notice, { borderTopColor: getVisaStatusColor(status) }]}>
      <Text weight="semi" style={styles.text}>
        Chat not available
      </Text>
      <Text style={styles.text}>
        Your application has been <Text weight="bold">{status?.text}</Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', paddingVertical: 12, paddingHorizontal: 16, borderTopWidth: 2, backgroundColor: THEME.WHITE },
  text: { textAlign: 'center' },
});
