import { settings } from '@/platform/settings';
import { askServer } from '@/services/backend/askServer';
import { useAuthStore } from '@/services/session/store';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

/** A fresh token of the signed-in person for the payment side. It is never logged, shown or kept. */
export const getIdToken = askServer({
  global: async ({ auth, getIdToken: renewToken }) => (auth.currentUser ? raceTimeOut(renewToken(auth.currentUser, true)) : ''),
  mainland: ({ getToken }) => getToken(),
});

/**
 * Asks the payment side to look at an invoice again that the traveller has paid. Code 1
 * says that it is settled. Rejects with the answer when it refuses.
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
