/*
 * Draws a row of floating controls over the top of the map and exports the height of that row, so
 * that other overlays can start below it. The controls and the exported height both derive from
 * one constant. The search button appears only if the caller passes `onSearch`.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/**
 * With the bar's padding of 12 above and below, the height comes to 50 + 24 = 74. Whoever changes
 * that padding must change the 24 too.
 */
const CONTROL = 50;

/** The height of the bar below the top inset. */
export const MAP_TOP_BAR_HEIGHT = CONTROL + 24;

/** The bar over the map, with the back button. On phones it also has the search button. */
export const MapTopBar = ({ goBack, onSearch }: { goBack: () => void; onSearch?: () => void }) => (
  <View style={styles.place}>
    <SafeArea edges="safeTop" />
    <View style={styles.bar}>
      <IconButton icon="chevron-back" label={strings('GoBack')} size={THEME.FONT_H2} onPress={goBack} style={styles.back} />
      {onSearch && (
        <PressableScale onPress={onSearch} style={styles.search}>
          <Glyph name="search-outline" color={THEME.DARK_TEXT} />
          <Text style={styles.word}>{strings('search')}</Text>
        </PressableScale>
      )}
    </View>
  </View>
);

/**
 * With `box-none` the containers take no touches themselves, so the map can still be moved through
 * the gaps, while the buttons stay pressable.
 */
const styles = StyleSheet.create({
  place: { ...STYLES.absoluteTop, pointerEvents: 'box-none' },
  bar: { flexDirection: 'row', gap: 12, padding: 12, pointerEvents: 'box-none' },
  back: { ...STYLES.shadow, width: CONTROL, height: CONTROL, borderRadius: CONTROL / 2, backgroundColor: THEME.WHITE },
  search: {
    ...STYLES.rows,
    ...STYLES.shadow,
    flex: 1,
    gap: 8,
    height: CONTROL,
    paddingHorizontal: 16,
    borderRadius: CONTROL / 2,
    backgroundColor: THEME.WHITE,
  },
  word: { fontSize: THEME.FONT_H6, color: THEME.DARK_TEXT },
});
