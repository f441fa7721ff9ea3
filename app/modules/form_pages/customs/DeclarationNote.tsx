import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** The amounts that a traveller may bring in free of duty. A plain number is a number of pieces. */
const ALLOWANCES = [
  { goods: 'alcohol', amount: '2L' },
  { goods: 'cigarettes', amount: 200 },
  { goods: 'cigar', amount: 50 },
  { goods: 'tobacco', amount: 250 },
  { goods: 'perfume', amount: '35ml' },
] as const satisfies readonly { goods: TextKey; amount: string | number }[];

/** Explains which goods are free, which have to be declared, and what is punished. */
export const DeclarationNote = () => (
  <View style={styles.note}>
    <Text weight="bold" style={styles.text}>
      {strings('customsDeclaration4')}
    </Text>
    <View style={styles.table}>
      {ALLOWANCES.map(({ goods, amount }) => (
        <View key={goods} style={styles.column}>
          <View style={styles.head}>
            <Text weight="bold" style={styles.cell}>
              {strings(goods)}
            </Text>
          </View>
          <Text style={[styles.cell, styles.amount]}>{typeof amount === 'number' ? `${amount}\n${strings('sticks')}` : amount}</Text>
        </View>
      ))}
    </View>
    <Text style={styles.text}>{strings('customsDeclaration5')}</Text>
    <Text weight="bold" style={styles.text}>
      {strings('goodsToDeclare')}
    </Text>
    <Text style={styles.text}>{strings('customsDeclaration6')}</Text>
    <Text style={styles.text}>{strings('customsDeclaration7')}</Text>
    <Text weight="bold" style={styles.warning}>
      {strings('customsDeclaration8')}
    </Text>
    <Text weight="bold" style={styles.text}>
      {strings('note')}
    </Text>
    <Text style={styles.text}>{strings('customsDeclaration9')}</Text>
  </View>
);

const styles = StyleSheet.create({
  note: { gap: 8, padding: 16 },
  text: { fontSize: THEME.FONT },
  warning: { fontSize: THEME.FONT_H6, color: THEME.RED },
  // The background of the table shows through the gaps between the cells and looks like lines.
  table: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 1,
    marginVertical: 8,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.RADIUS,
    overflow: 'hidden',
    backgroundColor: THEME.BORDER_COLOR,
  },
  // Each column is at least as wide as its word.
  column: { flexGrow: 1, backgroundColor: THEME.WHITE },
  head: { ...STYLES.center, minHeight: 44, paddingHorizontal: 4, paddingVertical: 8, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  cell: { fontSize: THEME.FONT_S, textAlign: 'center' },
  amount: { flexGrow: 1, minHeight: 52, paddingVertical: 8 },
});
