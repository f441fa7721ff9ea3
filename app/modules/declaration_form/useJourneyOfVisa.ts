import { useEffect } from 'react';
import { useStore } from 'zustand';
import type { StepForm } from '@/app/modules/form';
import { useSelectedVisaProfile } from '@/services/queries';
import { isCounterDevice } from '@/services/session/counter';
import { patchVisaToArrival } from '@/shared/domain/builders/arrivalRecords';

/** At a counter nothing is saved on the way, which elsewhere brings the journey of the traveller's own visa along. */
export function useJourneyOfVisa({ store, replace }: StepForm): void {
  const chosen = useStore(store, ({ values }) => values.visaOption?.visaDetailKey);
  const { data: visa } = useSelectedVisaProfile((isCounterDevice() && chosen) || '');
  useEffect(() => {
    if (visa) replace(patchVisaToArrival(visa, store.getState().values));
  }, [visa, store, replace]);
}
