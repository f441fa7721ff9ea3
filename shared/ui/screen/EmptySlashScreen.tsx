/*
 * Draws one logo, 150 points wide and high, in the centre of a plain page, without props or state
 * of its own.
 */
import { StyleSheet, View } from 'react-native';
import { IMAGES } from '../pictures/images';
import { Picture } from '../pictures/Picture';

/** Shown until the first screen is ready. */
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
