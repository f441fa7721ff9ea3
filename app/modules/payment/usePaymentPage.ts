import { useEffect, useState } from 'react';
import { logFailure } from '@/platform/logFailure';
import { paymentPage } from './paymentPage';

/** The address of the payment page; undefined while its token is being fetched, empty if there is no token. */
export function usePaymentPage(invoiceKey: string) {
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<{ attempt: number; address: string }>();

  useEffect(() => {
    let isGone = false;
    const take = (address: string) => {
      if (!isGone) setAnswer({ attempt, address });
    };
    paymentPage(invoiceKey).then(take, (error: unknown) => {
      logFailure('The payment page has no address', error);
      take('');
    });
    return () => {
      isGone = true;
    };
  }, [invoiceKey, attempt]);

  return { address: answer?.attempt === attempt ? answer.address : undefined, openAnew: () => setAttempt(attempt + 1) };
}
