import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkPayment, openCheckout } from '@/app/modules/payment';
import { useSubscribeSelectedInvoice, useSubscribeSelectedVisa } from '@/app/modules/visa';
import { reasonOf } from '@/services/reasonOf';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation } from '@/shared/routes';
import { showAlert } from '@/shared/ui/alerts';
import { Button } from '@/shared/ui/Button';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';

const PAID = 1;

/** For an application that waits for its payment: looks whether that has arrived, and else leads to where it is made. */
export function PaymentInvoice({ visa_key }: { visa_key: string }) {
  const navigation = useNavigation<Navigation>();
  const [isBusy, setBusy] = useState(false);
  const isOff = useAuthStore(({ config }) => Boolean(config?.disable_check_payment));
  const visa = useSubscribeSelectedVisa(visa_key);
  const invoice = useSubscribeSelectedInvoice(visa?.headerKey, visa?.invoice_id);
  if (isOff || !invoice || !visa?.invoice_id || visa.isPaid) return null;

  const check = async () => {
    setBusy(true);
    try {
      // Once it is paid, the application leaves the drafts by itself.
      const { code } = await checkPayment(invoice.key);
      if (code !== PAID && navigation.isFocused()) openCheckout(navigation, invoice, visa);
    } catch (error) {
      console.warn('The payment could not be checked:', reasonOf(error));
      if (navigation.isFocused()) showAlert(strings('Somethingwentwrongpleasetryagain'));
    }
    setBusy(false);
  };

  return (
    <View style={styles.prompt}>
      <Text style={styles.note}>{strings('checkPaymentNote')}</Text>
      <Button kind="quiet" label={strings('checkUpdate')} loading={isBusy} onPress={() => void check()} />
    </View>
  );
}

const styles = StyleSheet.create({
  prompt: { gap: 12, marginTop: 8, marginHorizontal: 12, padding: 12, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.WHITE },
  note: { fontSize: THEME.FONT_H7, color: THEME.DARK_TEXT },
});
