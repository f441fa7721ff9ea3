/*
 * Keeps the fees stored in an open form equal to those in the fetched list of visas. The effect
 * runs when the list arrives, when loading ends, and when the visa or the members change. It
 * writes to the store only what differs, so its own writes don't set it off endlessly.
 */
import { useEffect } from 'react';
import { useStore } from 'zustand';
import type { StepForm } from '@/app/modules/form';
import type { Payer } from '@/shared/domain/bills/amounts';
import type { VisaType } from '@/shared/domain/records/references';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import { toNumber } from '@/shared/utilities/numbers';
import { useFetchVisaType } from './visaReads';

const FEES = ['fee_usd', 'transaction_fee'] as const;

/** The same traveller when nothing has changed, or when their visa was applied for already. */
function withCurrentFees<Traveller extends Payer>(traveller: Traveller, visaTypes: readonly VisaType[]): Traveller {
  // Fees are compared as numbers. A stored fee of 30 against a current 35 gives a new object; on
  // the next run 35 equals 35 and the same object comes back.
  const { visaOption, visaStatus: status, visaType } = traveller;
  const current = visaTypes.find(({ key }) => key === visaType?.key);
  if (!current || visaOption?.visaHeaderKey || isHandedIn({ status })) return traveller;
  if (FEES.every((fee) => toNumber(current[fee]) === toNumber(visaType?.[fee]))) return traveller;
  // Only the two fees are replaced; the rest of the visa stays as it was chosen.
  return { ...traveller, visaType: { ...visaType, fee_usd: current.fee_usd, transaction_fee: current.transaction_fee } };
}

/** A visa costs what the operator asks now, however long ago it was chosen, until the form is handed in. */
export function useCurrentFees({ store, set }: StepForm, isLocked?: () => boolean): void {
  const { data: visaTypes } = useFetchVisaType();
  const isLoading = useStore(store, (state) => state.isLoading);
  const visaType = useStore(store, ({ values }) => values.visaType);
  const members = useStore(store, ({ values }) => values.members);

  useEffect(() => {
    if (!visaTypes || isLoading || isLocked?.()) return;
    const { values } = store.getState();
    const own = withCurrentFees(values, visaTypes);
    // Identity tells whether anything changed, so withCurrentFees must return the very same object
    // otherwise.
    if (own !== values) set('visaType', own.visaType);
    const present = members?.map((member) => withCurrentFees(member, visaTypes));
    if (present?.some((member, place) => member !== members?.[place])) set('members', present);
  }, [store, set, isLocked, visaTypes, isLoading, visaType, members]);
}
