import { StyleSheet } from 'react-native';
import { pulsing } from '@/shared/ui/motion/moving';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { PulsingBadge } from './PulsingBadge';

/** A badge on the corner of the card that leads to the visas. */
export const VisaBadge = () => (
  <PulsingBadge style={styles.disc} pulse={styles.pulse}>
    <Text weight="bold" maxFontSizeMultiplier={1.2} style={styles.word}>
      Visa
    </Text>
  </PulsingBadge>
);

const styles = StyleSheet.create({
  disc: { top: 4, left: 4, width: 36, height: 36, backgroundColor: THEME.RED },
  pulse: pulsing(0.9),
  word: { fontSize: THEME.FONT_S, color: THEME.WHITE },
});
