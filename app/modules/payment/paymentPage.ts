import { settings } from '@/platform/settings';
import { useAuthStore } from '@/services/session/store';
import { getIdToken } from './checkPayment';

/** The address of the page where an invoice is paid. It contains a fresh token, so the app never logs, shows or stores this address. */
export async function paymentPage(invoiceKey: string): Promise<string> {
  const token = await getIdToken();
  const page = useAuthStore.getState().config?.payment_link || settings.paymentUrl;
  return `${page}?invoiceKey=${encodeURIComponent(invoiceKey)}&token=${encodeURIComponent(token)}`;
}
