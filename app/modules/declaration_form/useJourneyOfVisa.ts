import { useEffect } from 'react';
import type { StepForm } from '@/app/modules/form';
import { logFailure } from '@/platform/logFailure';
import { getBackend } from '@/services/backend';
import { isAtCountersPort, isCounterDevice } from '@/services/session/counter';
import { patchVisaToArrival } from '@/shared/domain/declarations/visaJourney';

/**
 * When the traveller chooses a visa application, this hook fills in the journey from it, so that they needn't type it again. Elsewhere the save of
 * the visa step does that, but a counter saves only at the end.
 */
export function useJourneyOfVisa({ store, fill }: StepForm): void {
  useEffect(() => {
    if (!isCounterDevice()) return undefined;
    const chosen = () => store.getState().values.visaOption?.visaDetailKey;
    const fillFrom = async (key: string) => {
      const visa = await (await getBackend()).getVisaByKey(key);
      if (chosen() !== key) return;
      const { values } = store.getState();
      // Somebody at a counter enters there, whatever port the application names.
      fill({ ...patchVisaToArrival(visa, values), ...(isAtCountersPort(values) && { portOfEntry: values.portOfEntry }) });
    };
    return store.subscribe(({ isLoading, values }, before) => {
      const key = values.visaOption?.visaDetailKey;
      // The visa of a stored declaration was chosen earlier.
      if (!key || isLoading || key === before.values.visaOption?.visaDetailKey) return;
      fillFrom(key).catch((error: unknown) => logFailure('The journey of the visa cannot be read', error));
    });
  }, [store, fill]);
}
