/*
 * Shows what the visas of a form cost: a block for each cost and, below a border, their sum.
 * VisaPayment gathers form values, edition, configuration and the counter flag, and paymentAmounts
 * turns them into costs and total. Nothing is added up here, so the components below merely lay
 * the result out.
 */
import { StyleSheet, View } from 'react-native';
import { useFormValues } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import { isCountersForm } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { type VisaCost, paymentAmounts } from './paymentAmounts';
import { dollars } from './stayTexts';
import { useVisaTypeTitle } from './useVisaTypeTitle';

/** The amounts to pay, and their total. */
export function VisaPayment() {
  const form = useFormValues('members', 'visaOption', 'visaType', 'isKhmerCitizen', 'payment_option', 'headerKey');
  const edition = useEdition();
  const config = useAuthStore((state) => state.config);
  const isCounter = useAuthStore((state) => isCountersForm(form, state));
  // Costs and total come from the same call. A new charge belongs in paymentAmounts, or the rows
  // and the sum would disagree.
  const { costs, total } = paymentAmounts(form, { edition, config, isCounter, payment_option: form.payment_option });
  return (
    <View style={styles.sum}>
      {costs.map(({ key, ...cost }) => (
        <OneVisa key={key} {...cost} />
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
}

/**
 * The type leaves out `key` because React keeps that for itself and doesn't pass it on as a prop.
 * A price of 30 with a fee of 6 gives two lines, and a fee of 0 leaves the first line alone.
 */
function OneVisa({ name, visaType, price, fee }: Omit<VisaCost, 'key'>) {
  const visaTitle = useVisaTypeTitle(visaType);
  return (
    <View style={styles.cost}>
      {!!name && <Text weight="bold">{name}</Text>}
      <Line label={visaTitle || strings('Visa')} amount={price} />
      {fee > 0 && <Line label={strings('processingCharge')} amount={fee} />}
    </View>
  );
}

/**
 * An amount of 0 hides the figure but keeps the label, so a visa without a price is still listed.
 * The total has no such condition and shows even 0.
 */
const Line = ({ label, amount }: { label: string; amount: number }) => (
  <View style={styles.line}>
    <Text style={styles.label}>{label}</Text>
    {amount > 0 && <Text weight="semi">{dollars(amount)}</Text>}
  </View>
);

const styles = StyleSheet.create({
  sum: { gap: 12, padding: 16 },
  cost: { gap: 4 },
  line: { ...STYLES.rows, alignItems: 'flex-start', justifyContent: 'space-between', gap: 16 },
  label: { flexShrink: 1, color: THEME.DARK_TEXT },
  total: { ...STYLES.rows, justifyContent: 'space-between', paddingTop: 12, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  totalText: { fontSize: THEME.FONT_H4 },
});
