import { StyleSheet, View } from 'react-native';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { useEntered } from '@/shared/ui/motion/useEntered';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';

/** Stands in a room in which nobody has written. */
export function MessageEmpty({ isShown }: { isShown: boolean }) {
  const isUp = useEntered(isShown);
  return (
    <View style={styles.place}>
      {isShown && (
        <MovingView style={[styles.box, { opacity: isUp ? 1 : 0, transform: [{ scale: isUp ? 1 : 0.5 }] }]}>
          <Text weight="bold" style={styles.title}>
            No messages here yet
          </Text>
          <Text style={styles.text}>Ask question or any support regarding your visa application</Text>
        </MovingView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { ...STYLES.center, flex: 1 },
  box: {
    ...moving(150, 'opacity', 'transform'),
    width: 275,
    gap: 8,
    padding: 24,
    borderRadius: THEME.APPLE_CARD_RADIUS,
    backgroundColor: 'rgba(0,0,0,.6)',
  },
  title: { fontSize: THEME.FONT_H5, textAlign: 'center', color: THEME.WHITE },
  text: { textAlign: 'center', color: THEME.WHITE },
});
