import { settings } from '@/platform/settings';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { useAuthStore } from '../session/store';

/** Asks the payment side to look at an invoice again. Rejects with its answer when it refuses. */
export async function askPaymentSide(invoice_id: string, token: string): Promise<{ code?: number }> {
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
