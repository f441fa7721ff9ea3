import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { IMAGES } from '@/shared/ui/images';

/** Shown until it is known which edition to run. */
export function EmptySlashScreen() {
  return (
    <View style={styles.page}>
      <Image source={IMAGES.WEXMORLOGO_WHITE} style={styles.logo} accessibilityLabel="Orvanta" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
  logo: { width: 150, height: 150 },
});
