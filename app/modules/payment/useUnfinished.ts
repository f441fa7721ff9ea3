import { useEffect, useState } from 'react';
import { useDraftOf } from '@/app/modules/visa';
import { logFailure } from '@/platform/logFailure';
import { refreshApplication } from '@/services/records/documents';
import { isComplete } from '@/shared/domain/declarations/arrivalProgress';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { CheckoutParams } from '@/shared/routeParameters/visas';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

/**
 * The declaration that a traveller had begun and left before they paid for its visa. A complete one is handed in by the payment, and is a draft only
 * until the operator's server has moved it. Null where there is none, undefined until that is known.
 */
export function useUnfinished({ headerKey, formKey, detailKey }: CheckoutParams): ArrivalMovement | null | undefined {
  const [isRead, setRead] = useState(false);
  useEffect(() => {
    if (!formKey) return;
    // Where the answer is missing, the draft on the device counts: nobody should take an unfinished declaration for handed in.
    raceTimeOut(refreshApplication(headerKey, formKey))
      .catch((error: unknown) => logFailure('The declaration of a payment could not be read', error))
      .finally(() => setRead(true));
  }, [headerKey, formKey]);
  const draft = useDraftOf(isRead ? detailKey : null);
  if (formKey && !isRead) return undefined;
  return draft && isComplete(draft) ? null : draft;
}
