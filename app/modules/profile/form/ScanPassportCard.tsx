import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** A card with which the traveller lets the camera fill in the form. */
export const ScanPassportCard = ({ onPress }: { onPress: () => void }) => (
  <PressableScale onPress={onPress} style={[STYLES.card, styles.card]}>
    <LinearGradient colors={THEME.TENSOR} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.face}>
      <Glyph set="material" name="passport" size={32} color={THEME.TEXT} />
      <View style={STYLES.flx1}>
        <Text weight="bold" style={styles.title}>
          {strings('SCANPASSPORT')}
        </Text>
        <Text style={styles.description}>{strings('scanPassportDescription')}</Text>
      </View>
      <Glyph name="chevron-forward" color={THEME.TEXT} />
    </LinearGradient>
  </PressableScale>
);

const styles = StyleSheet.create({
  card: { marginTop: 16 },
  face: { ...STYLES.rows, gap: 12, padding: 16 },
  title: { fontSize: THEME.FONT_H5 },
  description: { fontSize: THEME.FONT_P },
});
