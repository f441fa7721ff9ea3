/*
 * Draws a bill as a card: the traveller's name, the priced lines, and a foot with the visa and the
 * total. The lines and the total are both worked out from the same bill by the shared helpers, so
 * the card does no sums itself. It can be drawn before the bill has arrived.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Bill, billLines, billTotal } from '@/shared/domain/bills/billLines';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { entriesText } from '@/shared/domain/visas/visaTexts';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { LabelValueRow } from '@/shared/ui/texts/LabelValueRow';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface InvoiceCardProps {
  item?: Bill | null;
  /**
   * Passed on to each line, and hides the total, which would otherwise be worked out from a bill
   * that isn't there yet.
   */
  isLoading?: boolean;
  /** Without this function the card can't be pressed. */
  onPress?: () => void;
  /**
   * Applied after the card's own style, so it can replace the margin or padding.
   */
  style?: StyleProp<ViewStyle>;
}

/** The price of a visa and whether it is paid, for a bill or an application. */
export function InvoiceCard({ item, isLoading, onPress, style }: InvoiceCardProps) {
  const { language } = useHookLanguage();
  // A missing bill becomes an empty one, so the helpers below get an object in either case.
  // Without a visa type the foot shows just the word for visa, and the line with the entries is
  // left out.
  const bill = item ?? {};
  return (
    <PressableScale disabled={!onPress} accessibilityRole={onPress ? 'button' : 'none'} onPress={onPress} style={[styles.card, style]}>
      <Text weight="bold" style={styles.name}>
        {fullName(bill)}
      </Text>
      {billLines(bill, language === 'kh').map(([label, value]) => (
        <LabelValueRow key={label} title={strings(label)} value={value} isLoading={isLoading} />
      ))}
      <View style={styles.foot}>
        <View style={STYLES.flx1}>
          <Text weight="semi" style={styles.visa}>{`${strings('Visa')} ${bill.visaType?.code ?? ''}`}</Text>
          {bill.visaType && <Text style={styles.entries}>{`(${entriesText(bill.visaType)})`}</Text>}
        </View>
        <Text weight="bold" style={styles.total}>
          {!isLoading && `${strings('Total')} ${billTotal(bill)}`}
        </Text>
      </View>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  card: { ...STYLES.card, marginTop: 12, padding: 16 },
  name: { marginBottom: 4, fontSize: THEME.FONT_H6 },
  foot: { ...STYLES.rows, alignItems: 'flex-end', gap: 12, marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: THEME.BORDER },
  visa: { fontSize: THEME.FONT_H6 },
  entries: { fontSize: THEME.FONT_S, color: THEME.SUB_TEXT },
  total: { fontSize: THEME.FONT_H5 },
});
