import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useSubscribeVisaInvoice } from '@/app/modules/visa';
import { WebViewScreen } from '@/app/modules/web';
import { holdEdition, useEdition } from '@/shared/edition';
import { needsCheckout } from '@/shared/domain/bills/invoices';
import { isOneOf, PAYMENT_STATUS } from '@/shared/domain/statuses/statuses';
import { strings } from '@/shared/i18n/catalogue';
import type { CheckoutParams } from '@/shared/routeParameters/visas';
import { type Navigation, openFromStart } from '@/shared/routes';
import { AbsoluteLoading } from '@/shared/ui/screen/AbsoluteLoading';
import { showAlert } from '@/shared/ui/popups/alerts';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { checkPayment } from './checkPayment';
import { CheckoutNotice } from './CheckoutNotice';
import { usePaymentPage } from './usePaymentPage';

/** Whether the receipt opens by itself after the payment. In the mainland edition the page stays open, and a button continues. */
const LEADS_ON = { global: true, mainland: false };

/** The page where a bill is paid. The app doesn't trust what that page says: a payment counts only once the bill on the server is paid. */
export function Checkout({ bill }: { bill: CheckoutParams }) {
  const { invoiceKey, headerKey, formKey } = bill;
  const navigation = useNavigation<Navigation>();
  useEffect(holdEdition, []);
  const leadsOn = LEADS_ON[useEdition()];
  const isOffline = useIsOffline();
  const { address, openAnew } = usePaymentPage(invoiceKey);
  /** The number of pages that were opened inside the checkout. From the second page on, the person may have paid. */
  const [pages, setPages] = useState(0);
  const [isChecking, setChecking] = useState(false);

  const invoice = useSubscribeVisaInvoice(headerKey, formKey, invoiceKey, pages);
  const isPaid = isOneOf(invoice?.isPaid, PAYMENT_STATUS.Paid);
  const takeAlertAway = useRef(() => {});
  const showReceipt = useCallback(() => {
    takeAlertAway.current();
    openFromStart(navigation, 'TRANSACTION', bill);
  }, [navigation, bill]);
  useEffect(() => {
    if (isPaid && leadsOn) showReceipt();
  }, [isPaid, leadsOn, showReceipt]);

  const check = async () => {
    setChecking(true);
    const { code } = await checkPayment(invoiceKey).catch(() => ({ code: 0 }));
    setChecking(false);
    return code;
  };

  /** After a page was shown, the bill may be paid already. So this asks the server before it opens the page again. */
  const retry = async () => {
    if (isPaid || (pages > 0 && (await check()) === 1)) showReceipt();
    else openAnew();
  };

  /** The payment may still be on its way when the person closes the page. */
  const close = async () => {
    if (isPaid) return showReceipt();
    if (pages < 2) return navigation.goBack();
    const code = await check();
    // During the check the payment has arrived, or the traveller has gone back.
    if (!navigation.isFocused()) return;
    if (code === 1) return showReceipt();
    // The bill was withdrawn on another device, and its page has said so.
    if (invoice && !needsCheckout(invoice)) return navigation.goBack();
    takeAlertAway.current = showAlert(strings('PaymentNotReceived'), strings('PaymentNotReceivedDes'), [
      { text: strings('GoBack'), style: 'cancel', onPress: () => navigation.goBack() },
      { text: strings('Paynow') },
    ]);
  };

  return (
    <>
      <WebViewScreen
        key={address}
        link={address}
        hideRoute
        name={strings('CheckOut')}
        close={() => void close()}
        onOpened={() => setPages(pages + 1)}
        onRetry={() => void retry()}
      >
        {isPaid && !leadsOn && <CheckoutNotice kind="paid" onPress={showReceipt} />}
        {!isPaid && isOffline && <CheckoutNotice kind="offline" />}
      </WebViewScreen>
      {isChecking && <AbsoluteLoading label={strings('checkPayment')} />}
    </>
  );
}
