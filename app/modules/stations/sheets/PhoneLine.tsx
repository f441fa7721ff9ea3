/*
 * Shows a number beside a phone icon as a link, and passes it to callNumber exactly as it is
 * displayed.
 */
import { StyleSheet } from 'react-native';
import { callNumber } from '@/services/links';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** A phone number. A press calls it. */
export const PhoneLine = ({ number }: { number: string }) => (
  <PressableScale accessibilityRole="link" onPress={() => void callNumber(number)} style={styles.line}>
    <Glyph name="call" size={18} color={THEME.LINK} />
    <Text weight="bold" style={styles.number}>
      {number}
    </Text>
  </PressableScale>
);

/**
 * With alignSelf the press area is just as wide as its content, so in NearbyPlace a press to the
 * right of the number still opens the station.
 */
const styles = StyleSheet.create({
  line: { ...STYLES.rows, gap: 8, minHeight: 44, alignSelf: 'flex-start', paddingRight: 12 },
  number: { fontSize: THEME.FONT_H6, color: THEME.LINK },
});
