import { useNavigation } from '@react-navigation/native';
import { type RefObject, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { checkPayment } from '@/app/modules/payment';
import { onVisaCard } from '@/app/modules/visa';
import { InvoiceCard } from '@/app/modules/record_cards';
import { logFailure } from '@/platform/logFailure';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation } from '@/shared/routes';
import { showAlert } from '@/shared/ui/popups/alerts';
import { Button } from '@/shared/ui/buttons/Button';
import { PopupModal, type PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { SheetHeader } from '@/shared/ui/headers/SheetHeader';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useSheetPlace } from '@/shared/ui/popups/useSheetPlace';
import { setRetried } from './retriedFlag';

interface PaymentCheckSheetProps {
  ref: RefObject<PopupModalHandle | null>;
  invoice_id: string;
  /** Undefined until the invoice was read. The row of the application also has the amounts. */
  invoice: Invoice | null | undefined;
  visa: VisaMovement;
}

const PAID = 1;

/** The hint below the application stays for this time, until the sheet has closed. */
const HINT_STAYS = 1_000;

/** Shows the bill of an application and checks whether it was paid. If not, the application's form opens, where the person can pay. */
export function PaymentCheckSheet({ ref, invoice_id, invoice, visa }: PaymentCheckSheetProps) {
  const navigation = useNavigation<Navigation>();
  const [isBusy, setBusy] = useState(false);

  const check = async () => {
    setBusy(true);
    try {
      const { code } = await checkPayment(invoice_id);
      if (code === PAID) {
        ref.current?.close();
        setTimeout(() => setRetried(visa.key, true), HINT_STAYS);
      } else if (navigation.isFocused()) {
        ref.current?.close();
        // Prices, days and passports may have changed. The form checks them and makes the bill anew.
        onVisaCard(visa, navigation);
      }
    } catch (error) {
      logFailure('The payment could not be checked', error);
      if (navigation.isFocused()) showAlert(strings('Somethingwentwrongpleasetryagain'));
    }
    setBusy(false);
  };

  return (
    <PopupModal ref={ref} notCancelable label={strings('checkPayment')} containerStyle={useSheetPlace()}>
      <SheetHeader title={strings('checkPayment')} onClose={() => ref.current?.close()} />
      <ScrollView style={styles.page}>
        <Text style={styles.note}>{strings('checkPaymentNote')}</Text>
        <InvoiceCard item={{ ...visa, paid_at: null, ...invoice }} style={styles.bill} />
      </ScrollView>
      <Button label={strings('checkUpdate')} loading={isBusy} onPress={() => void check()} style={styles.button} />
    </PopupModal>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 0 },
  note: { paddingHorizontal: 16, color: THEME.DARK_TEXT },
  bill: { borderWidth: 1, borderColor: THEME.BORDER },
  button: { minHeight: 48, margin: 16 },
});
