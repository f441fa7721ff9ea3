import { useEffect, useState } from 'react';
import { useDraftOf } from '@/app/modules/visa';
import { logFailure } from '@/platform/logFailure';
import { refreshApplication } from '@/services/records/documents';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { CheckoutParams } from '@/shared/routeParameters/visas';

/**
 * The declaration that a traveller had begun and left before they paid for its visa. A declaration that was complete is handed in by the payment, and
 * looks like a draft until the device has the changed records.
 */
export function useUnfinished({ headerKey, formKey, detailKey }: CheckoutParams): ArrivalMovement | null {
  const [isRead, setRead] = useState(false);
  useEffect(() => {
    if (!formKey) return;
    // Where the answer is missing, the draft on the device counts: nobody should take an unfinished declaration for handed in.
    refreshApplication(headerKey, formKey)
      .catch((error: unknown) => logFailure('The declaration of a payment could not be read', error))
      .finally(() => setRead(true));
  }, [headerKey, formKey]);
  return useDraftOf(isRead ? detailKey : null) ?? null;
}
