/*
 * Draws a title and a close button in one row. It keeps no state: closing is left entirely to the
 * caller's `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '../buttons/IconButton';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

/** The header of a pop-up, with a title and a button that closes the pop-up. */
export function SheetHeader({ title, onClose }: { title: string; onClose: () => void }) {
  return (
    <View style={styles.header}>
      <Text accessibilityRole="header" weight="bold" style={styles.title}>
        {title}
      </Text>
      <IconButton icon="close" label={strings('cancel')} size={THEME.FONT_H4} onPress={onClose} style={styles.close} />
    </View>
  );
}

/**
 * The title takes the free width, which keeps the button at the right edge. It has no line limit,
 * so a long title wraps.
 */
const styles = StyleSheet.create({
  header: { ...STYLES.rows, gap: 12, padding: 16 },
  title: { flex: 1, fontSize: THEME.FONT_H5 },
  close: { borderRadius: 22, backgroundColor: THEME.BACKGROUND_BUTTON },
});
