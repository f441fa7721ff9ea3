/*
 * Confirms a successful scan with a card that fades in over the camera's picture. The role
 * `status` lets a screen reader announce it without moving the focus.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { useEntered } from '@/shared/ui/motion/useEntered';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import type { ScanRecord } from '@/shared/utilities/passportScan';

/** The name and number in the document that was read. The card shows for a moment, until the next screen opens. */
export function ReadingCard({ surname, givenNames, documentNumber }: ScanRecord) {
  // The opacity goes from 0 to 1 once this turns true, and `moving` spreads that change over 150
  // milliseconds.
  const entered = useEntered();
  return (
    <MovingView role="status" style={[styles.card, moving(150, 'opacity'), { opacity: entered ? 1 : 0 }]}>
      <Glyph name="checkmark-circle" size={36} color={THEME.DARKGREEN} />
      <View style={STYLES.flx1}>
        <Text weight="bold" numberOfLines={1} style={styles.name}>
          {`${surname} ${givenNames}`.trim()}
        </Text>
        <Text style={styles.number}>{documentNumber}</Text>
      </View>
    </MovingView>
  );
}

/**
 * Setting both left and right stretches the card across the picture with 16 free on either side.
 * The shared styles are spread first, so the values after them win.
 */
const styles = StyleSheet.create({
  card: {
    ...STYLES.rows,
    ...STYLES.shadowDark,
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 45,
    gap: 12,
    padding: 16,
    borderRadius: THEME.CARD_RADIUS,
    backgroundColor: THEME.WHITE,
  },
  name: { fontSize: THEME.FONT_H5 },
  number: { ...RobotoMonoBold, fontSize: THEME.FONT_H6, color: THEME.DARK_TEXT },
});
