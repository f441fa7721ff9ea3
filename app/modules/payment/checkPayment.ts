import { settings } from '@/platform/settings';
import { askServer } from '@/services/backend/askServer';
import { useAuthStore } from '@/services/session/store';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

/** A fresh token of the signed-in person, for the payment side. The app never logs, shows or stores this token. */
export const getIdToken = askServer({
  global: async ({ auth, getIdToken: renewToken }) => (auth.currentUser ? raceTimeOut(renewToken(auth.currentUser, true)) : ''),
  mainland: ({ getToken }) => getToken(),
});

/**
 * Asks the payment side to check an invoice again after the traveller has paid. Code 1 means that the invoice is settled. Rejects with the server's
 * answer if the payment side refuses.
 */
export async function checkPayment(invoice_id: string): Promise<{ code?: number }> {
  const token = await getIdToken();
  const address = useAuthStore.getState().config?.check_payment_url || settings.checkPaymentUrl;
  const request = fetch(address, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
    body: JSON.stringify({ invoice_id }),
  });
  const response = await raceTimeOut(request);
  const answer = (await raceTimeOut(response.json())) as { code?: number };
  if (!response.ok) throw answer;
  return answer;
}
