import { StyleSheet, View } from 'react-native';
import { lightenDarkenColor } from '@/shared/utilities/colours';
import { contrast } from '../theme/contrast';
import { Text } from './Text';
import { THEME } from '../theme/theme';

/** In percent: the colour of the status is made darker in these steps until the text can be read. */
const SHADES = [-25, -40, -55, -70];

/** The status of a record, as a word on a pale background. */
export function StatusChip({ text, color }: { text: string; color: string }) {
  const shades = SHADES.map((percentage) => lightenDarkenColor(color, percentage));
  const shade = shades.find((candidate) => contrast(candidate, THEME.WHITE) >= 5) ?? THEME.TEXT;
  return (
    <View style={[styles.chip, { backgroundColor: `${lightenDarkenColor(color, 50)}26` }]}>
      <Text weight="semi" numberOfLines={1} style={[styles.text, { color: shade }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: THEME.RADIUS_BUTTON },
  text: { fontSize: THEME.FONT_P },
});
