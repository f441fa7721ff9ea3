import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubscribeSelectedInvoice, useSubscribeSelectedVisa } from '@/app/modules/visa';
import { useAuthStore } from '@/services/session/store';
import { billTotal } from '@/shared/domain/bills/billLines';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { PaymentCheckSheet } from './PaymentCheckSheet';
import { setRetried, useRetried } from './retriedFlag';

/** Below an application that waits for its payment: the price, and a button for people who have already paid. */
export function PaymentInvoice({ application }: { application: VisaMovement }) {
  const sheet = useRef<PopupModalHandle>(null);
  const isOff = useAuthStore(({ config }) => Boolean(config?.disable_check_payment));
  const isRetried = useRetried(application.key);
  // The device's copies of the application and of its invoice show at once.
  const visa = useSubscribeSelectedVisa(application.key) ?? application;
  const invoice = useSubscribeSelectedInvoice(visa.headerKey, visa.invoice_id);
  // The row of a group's member names the member's bill. Whoever applies alone has the only bill of their application.
  const invoice_id = visa.invoice_id ?? (isOneOf(visa.type, E_FORM_TYPE.GROUP) ? null : invoice?.key);
  if (isOff || isRetried || !invoice_id || invoice?.isDelete || visa.isPaid) return null;

  const open = () => {
    setRetried(visa.key, false);
    sheet.current?.open();
  };
  return (
    <View style={styles.prompt}>
      <Text weight="bold">{`${strings('Total')} ${billTotal(invoice ?? visa)}`}</Text>
      <Text style={styles.note}>{strings('checkPaymentNote')}</Text>
      <Button kind="quiet" label={strings('checkUpdate')} onPress={open} style={styles.button} />
      <PaymentCheckSheet ref={sheet} invoice_id={invoice_id} invoice={invoice} visa={visa} />
    </View>
  );
}

const styles = StyleSheet.create({
  prompt: { gap: 4, marginTop: 8, marginHorizontal: 12, padding: 12, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.WHITE },
  note: { fontSize: THEME.FONT_H7, color: THEME.DARK_TEXT },
  button: { marginTop: 8 },
});
