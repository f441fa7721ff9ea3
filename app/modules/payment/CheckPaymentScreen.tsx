/*
 * Shows the bill of one application, live from the local storage, and lets the traveller start the
 * checkout again. The bill and the retry lock together decide what can be pressed: "Retry" needs a
 * bill that still needs a checkout and a pause that has run out. The lock lives outside the
 * component, so leaving and reopening the page doesn't shorten the pause.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { InvoiceCard } from '@/app/modules/record_cards';
import { useSubscribeSelectedInvoice } from '@/app/modules/visa';
import { needsCheckout } from '@/shared/domain/bills/invoices';
import type { Navigation } from '@/shared/routes';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';
import { usePageLock } from '@/shared/ui/overlay/usePageBack';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { secondTommss } from '@/shared/utilities/dateTexts';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';
import { useRows } from '@/storage/useRows';
import { openCheckout } from './openCheckout';
import { lockRetry, RETRY_PAUSE, useRetryLock } from './retryLock';

/** Opens the checkout again when a payment hasn't arrived. */
export function CheckPaymentScreen({ visa_header_key, goBack }: { visa_header_key: string; goBack: () => void }) {
  const navigation = useNavigation<Navigation>();
  const invoice = useSubscribeSelectedInvoice(visa_header_key);
  const travellers = useRows(VisaOnlineMovementDAO, {
    where: [
      ['headerKey', '=', visa_header_key],
      ['isHeader', '=', false],
    ],
  });
  // Changes each second while the pause runs, so the page renders again and the shown time counts
  // down.
  const left = useRetryLock();
  const paddingHorizontal = usePagePadding();
  usePageLock(left > 0);

  // The pause starts before the page closes, so it already holds if the traveller comes straight
  // back. Closing this page first means that the checkout isn't opened on top of it. The
  // traveller's row is the one that carries this bill's key; if there is none, as with a bill for
  // a whole group, the first row stands in.
  const retry = () => {
    lockRetry();
    goBack();
    openCheckout(navigation, invoice, travellers?.find(({ invoice_id }) => invoice_id === invoice?.key) ?? travellers?.[0]);
  };

  // At 0 the clock shows the full pause of 60 seconds, not zero, as a preview of what "Retry"
  // starts. While it runs, "Cancel" has no handler.
  return (
    <View style={STYLES.containerPrimary}>
      <ArrowBackHeader isNotSafe title="Check Payment" rightText="Cancel" onRightPress={left ? undefined : goBack} />
      <ScrollView style={STYLES.flx1} contentContainerStyle={[styles.page, { paddingHorizontal }]}>
        <Text style={styles.time}>{secondTommss(left || RETRY_PAUSE)}</Text>
        <Text style={styles.note}>If you’ve paid for your visa application but the status isn’t "In Review", please click button "Retry"</Text>
        <InvoiceCard item={invoice} isLoading={invoice === undefined} />
      </ScrollView>
      <ActivityButton mainButtonLabel="Retry" disableSave={left > 0 || !needsCheckout(invoice)} onSave={retry} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: 24 },
  time: { ...RobotoMonoBold, fontSize: THEME.FONT_H2, textAlign: 'center' },
  note: { maxWidth: 420, marginVertical: 12, paddingHorizontal: 24, alignSelf: 'center', textAlign: 'center', color: THEME.DARK_TEXT },
});
