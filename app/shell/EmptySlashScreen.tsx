/*
 * Draws a centred logo on white; it takes no props and calls no hooks itself, so it can serve as a
 * fallback while language or fonts aren't ready.
 */
import { StyleSheet, View } from 'react-native';
import { IMAGES } from '@/shared/ui/images';
import { Picture } from '@/shared/ui/Picture';

/** Shown until it is known which edition to run. */
export function EmptySlashScreen() {
  return (
    <View style={styles.page}>
      <Picture source={IMAGES.WEXMORLOGO_WHITE} style={styles.logo} alt="Orvanta" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
  logo: { width: 150, height: 150 },
});
