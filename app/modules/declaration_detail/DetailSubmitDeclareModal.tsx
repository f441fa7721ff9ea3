/*
 * Lists goods one below the other, each with a numbered title and four labelled lines. The number
 * is the position in the list plus one, so the first item is "#1". The position is also the React
 * key, which is enough because the items have no state and can't be edited here. Missing amounts
 * become empty texts before they reach `Line`, so an item has the same four lines whatever was
 * filled in.
 */
import { StyleSheet, View } from 'react-native';
import type { GoodDeclaration } from '@/shared/domain/records/arrival';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { FontGSansSemiBold } from '@/shared/ui/fonts/fonts';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** The goods that a traveller declares at customs. They can only be read here. */
export const DetailSubmitDeclareModal = ({ items }: { items: readonly GoodDeclaration[] }) =>
  items.map(({ quantity, weight, unit, price, currency, description }, index) => (
    <View key={index} style={styles.item}>
      <Text weight="bold" subheading style={styles.title}>{`${strings('Goods')} #${index + 1}`}</Text>
      <Line label="quantity" value={quantity || ''} />
      <Line label="weight" value={`${weight || ''} ${unit?.text ?? ''}`} />
      <Line label="price" value={`${price || ''} ${currency?.name ?? ''}`} />
      <Line label="description" value={description || 'None'} isBelow />
    </View>
  ));

/**
 * Takes a text key and translates it itself, whereas `value` is shown as it comes: a weight of 2
 * with the unit "kg" arrives as "2 kg". By default the value stands at the right end of the
 * label's row. With `isBelow` it goes under the label and keeps the normal alignment, which suits
 * a long description.
 */
const Line = ({ label, value, isBelow }: { label: TextKey; value: string | number; isBelow?: boolean }) => (
  <View style={[styles.line, !isBelow && STYLES.rows]}>
    <Text style={styles.label}>{`${strings(label)}:`}</Text>
    <Text style={[FontGSansSemiBold, styles.value, !isBelow && styles.atEnd]}>{value}</Text>
  </View>
);

/**
 * `minHeight` keeps a line with an empty value as tall as its neighbours. `atEnd` makes the value
 * fill the rest of the row, and only then does the right alignment bring it to the edge.
 */
const styles = StyleSheet.create({
  item: { marginHorizontal: 16, paddingVertical: 12 },
  title: { fontSize: THEME.FONT_H5, color: THEME.SUB_TEXT },
  line: { gap: 8, minHeight: 40, paddingVertical: 8, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: THEME.BORDER_COLOR },
  label: { color: THEME.SUB_TEXT },
  value: { flexShrink: 1 },
  atEnd: { flex: 1, textAlign: 'right' },
});
