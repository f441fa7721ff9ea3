/*
 * Draws the bill from charges and a total that are both handed in. Nothing is added up here, so
 * the caller must keep the two in step: a price of 50 and a fee of 7 give two lines, and the total
 * shows whatever was passed.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import type { Charge } from './paymentAmounts';
import { dollars } from './stayTexts';

/** What is to pay, and how it adds up. */
export const VisaPayment = ({ charges, total }: { charges: readonly Charge[]; total: number }) => (
  <View style={styles.sum}>
    {charges.map(({ key, name, visaType, price, fee }) => (
      <View key={key} style={styles.charge}>
        {!!name && <Text weight="bold">{name}</Text>}
        <Line label={`${strings('Visa')} ${visaType?.code ?? ''}`} amount={price} />
        {fee > 0 && <Line label={strings('processingCharge')} amount={fee} />}
      </View>
    ))}
    <View style={styles.total}>
      <Text weight="bold" style={styles.totalText}>
        {strings('Total')}
      </Text>
      <Text weight="bold" style={styles.totalText}>
        {dollars(total)}
      </Text>
    </View>
  </View>
);

/**
 * An amount of zero leaves the label without a figure. A visa with price 0 therefore keeps its
 * line, whereas a fee of 0 is dropped by the caller above.
 */
const Line = ({ label, amount }: { label: string; amount: number }) => (
  <View style={styles.line}>
    <Text style={styles.label}>{label}</Text>
    {amount > 0 && <Text weight="semi">{dollars(amount)}</Text>}
  </View>
);

/**
 * The label may shrink, so a long text wraps instead of pushing the amount off the line.
 */
const styles = StyleSheet.create({
  sum: { gap: 12, padding: 16 },
  charge: { gap: 4 },
  line: { ...STYLES.rows, alignItems: 'flex-start', justifyContent: 'space-between', gap: 16 },
  label: { flexShrink: 1, color: THEME.DARK_TEXT },
  total: { ...STYLES.rows, justifyContent: 'space-between', paddingTop: 12, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  totalText: { fontSize: THEME.FONT_H4 },
});
