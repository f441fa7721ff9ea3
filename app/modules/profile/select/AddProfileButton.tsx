/*
 * Draws a pressable row with a round sign, a label and a chevron, and passes each press to onAdd.
 * It keeps no state and opens nothing itself: SelectProfile hands it to the list as the header and
 * decides there which form opens.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** The first row of the list, with which another traveller is added. */
export const AddProfileButton = ({ onAdd }: { onAdd: () => void }) => (
  <PressableScale onPress={onAdd} style={[STYLES.section, styles.row]}>
    <View style={styles.sign}>
      <Glyph name="person-add" size={22} color={THEME.LINK} />
    </View>
    <Text weight="semi" style={styles.text}>
      {strings('addNewProfile')}
    </Text>
    <Glyph name="chevron-forward" size={18} color={THEME.SUB_TITLE} />
  </PressableScale>
);

/**
 * The radius 28 is half of 56, which makes the sign a circle, so the three numbers change
 * together.
 */
const styles = StyleSheet.create({
  row: { ...STYLES.rows, padding: 12, gap: 12 },
  sign: { ...STYLES.center, width: 56, height: 56, borderRadius: 28, backgroundColor: THEME.LIGHT_BLUE },
  text: { flex: 1, fontSize: THEME.FONT_H5, color: THEME.BLUE_LABEL },
});
