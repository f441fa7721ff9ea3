import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';

/** The sign on a film's picture that shows that it can be played. */
export const PlayBadge = ({ scale = 1 }: { scale?: number }) => (
  <View style={styles.place}>
    <View style={[styles.disc, { transform: [{ scale }] }]}>
      <Glyph name="play" size={THEME.FONT_H4} color={THEME.WHITE} style={styles.sign} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, ...STYLES.center, pointerEvents: 'none' },
  disc: { padding: 6, borderRadius: 99, backgroundColor: THEME.BLACK_AL },
  // A triangle in the exact middle looks too far to the left.
  sign: { transform: [{ translateX: 2 }] },
});
