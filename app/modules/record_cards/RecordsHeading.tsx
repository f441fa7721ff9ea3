/*
 * Lays out a title that takes the free width and, at the end of the row, a button that hands the
 * press to `onAll`. The button's visible text is the same under each title, so its accessibility
 * label adds the title to tell one list from another.
 */
import { StyleSheet, View } from 'react-native';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** The heading above the newest records of a kind, with a button that opens the list of all. */
export const RecordsHeading = ({ title, onAll }: { title: string; onAll: () => void }) => (
  <View style={styles.heading}>
    <Text weight="bold" subheading style={styles.title}>
      {title}
    </Text>
    <PressableScale onPress={onAll} accessibilityLabel={`${withColon(strings('viewAll'))}${title}`} style={styles.all}>
      <Text weight="semi" style={styles.allText}>
        {strings('viewAll')}
      </Text>
      <Glyph name="chevron-forward" size={THEME.FONT_H6} color={THEME.BLUE_LABEL} />
    </PressableScale>
  </View>
);

/**
 * `minHeight` keeps the button 44 high although its text is small, and the negative bottom margin
 * draws whatever follows 8 closer to the row.
 */
const styles = StyleSheet.create({
  heading: { ...STYLES.rows, gap: 8, marginTop: 16, marginBottom: -8, paddingLeft: 16, paddingRight: 4 },
  title: { flex: 1, fontSize: THEME.FONT_H5 },
  all: { ...STYLES.rows, gap: 4, minHeight: 44, paddingHorizontal: 8 },
  allText: { fontSize: THEME.FONT_H7, color: THEME.BLUE_LABEL },
});
