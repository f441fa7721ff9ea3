import { useEffect } from 'react';
import { useStore } from 'zustand';
import type { StepForm } from '@/app/modules/form';
import { useSelectedVisaProfile } from '@/services/queries';
import { isCounterDevice } from '@/services/session/counter';
import { patchVisaToArrival } from '@/shared/domain/builders/arrivalRecords';

/** Fills in the journey of the visa application that the traveller chose. Elsewhere the save of the visa step does that, but a counter saves only at the end. */
export function useJourneyOfVisa({ store, replace }: StepForm): void {
  const chosen = useStore(store, ({ values }) => values.visaOption?.visaDetailKey);
  const { data: visa } = useSelectedVisaProfile((isCounterDevice() && chosen) || '');
  useEffect(() => {
    if (visa) replace(patchVisaToArrival(visa, store.getState().values));
  }, [visa, store, replace]);
}
